using Marrowick;
using Marrowick.Engine;
using Marrowick.Soak;
World.Headless().MakeCurrent();
// explore structures
var names = TopicCatalogue.Shipped.ListTopic.Select(t => t.TopicName).ToList();
const int deals = 300;
foreach (var nd in new[] { 4, 5 })
foreach (var td in new[] { 3, 4, 5 })
foreach (var first in new[] { 2, 3, 4, 5 })
foreach (var n in new[] { 5, 6, 7, 8, 9, 10, 12 })
{
    if (nd == 5 && first > 4 || n <= td) continue;
    var topics = Enumerable.Range(0, n).ToDictionary(i => names[i], i => 4 + i % 3);
    var docks = Enumerable.Range(first, nd).ToArray();
    if (docks.Sum() + 6 > topics.Values.Sum() + n) continue;
    var json = Path.GetTempFileName();
    LevelRecipe.Save(json, [new LevelRecipe { Moves = 100, Topics = topics, Docks = docks, TopicDocks = td }]);
    var level = LevelRecipe.Load(json, TopicCatalogue.Shipped, Console.WriteLine)[0];
    var line = $"docks {nd} td {td} first {first} topics {n,2} cards {level.NumberCardInDock}";
    foreach (var retry in (int[])[0, 1, 3, 5])
    {
        var steps = new List<int>();
        for (var k = 0; k < deals; k++)
        {
            var d = Deal.Of(level); var deal = new Deal(level, d.Docks, d.Pack) { Retries = retry }; deal.Run();
            var t = new Table(level, deal, null, new Random(k)); new Player(t).Play(400);
            if (t.TopicsLeft == 0) steps.Add(t.Steps);
        }
        steps.Sort();
        line += $" | r{retry} {100 * steps.Count / deals,3}% {(steps.Count > 9 ? $"{steps[steps.Count / 2]} {steps[steps.Count * 9 / 10]}" : "")}";
    }
    Console.WriteLine(line);
}
