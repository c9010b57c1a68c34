// Draws what players see, without a window: `--list` names the pages, `--out DIR [NAME...]` writes them as PNG files
// and ten at a time together as contact-1.png, contact-2.png... `--in de` speaks German.
// `--film 2` makes a row of ten pictures of each page instead: the two seconds from its last `world.Run` on.
// `--keep` redraws the pictures that the repository keeps.
//
// A new page is one method in any class of this folder:
//
//     [Page("win")]
//     static void Win(World world) => world.Root.Add(new Image(new Frame(), 860, 900));
//
// Build the nodes, step the world to the moment worth seeing (`world.Run(.5f)`), and return.

using System.Globalization;
using System.Reflection;
using Marrowick.Gallery;
using SkiaSharp;

// Finds the pages by reflection: each Page attribute on a static method, private ones too, makes
// one page, so a method with four attributes gives four. The attribute's arguments follow the
// world and must fit the method's parameters, or Invoke throws when the page is drawn. Ordinal
// sorting keeps the order the same in every culture.
var pages = Assembly.GetExecutingAssembly().GetTypes()
    .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
    .SelectMany(method => method.GetCustomAttributes<PageAttribute>()
        .Select(page => (page.Name, page.Width, page.Height, Draw: (Action<World>)(world => method.Invoke(null, [world, .. page.Arguments])))))
    .OrderBy(page => page.Name, StringComparer.Ordinal).ToList();

if (args is ["--list"])
{
    foreach (var page in pages) Console.WriteLine(page.Name);
    return 0;
}
const int columns = 5, rows = 2;
var (folder, language, film, names) = ("", "en", 0f, new List<string>());
// An option that lacks its value falls through to the names and so ends as an unknown page. --keep
// replaces the folder and names gathered before it, while names after it are added.
for (var i = 0; i < args.Length; i++)
    if (args[i] == "--out" && i + 1 < args.Length) folder = args[++i];
    else if (args[i] == "--keep") (folder, names) = (Directory.CreateTempSubdirectory("gallery").FullName, [.. KeptPictures.Screens]);
    else if (args[i] == "--in" && i + 1 < args.Length) language = args[++i];
    else if (args[i] == "--film" && i + 1 < args.Length) film = float.Parse(args[++i], CultureInfo.InvariantCulture);
    else names.Add(args[i]);
if (folder == "")
{
    Console.WriteLine("""
        Draws the screens of the game as PNG files, without a window.

          --out DIR    draws them into this folder, and overviews of ten at a time as contact-1.png, contact-2.png...
            NAME...    draws only the pages with these names
            --in de    draws them in this language
            --film 2   draws two seconds of animation, as a row of ten pictures for each page
          --list       lists the names of all pages
          --keep       updates the icon of the game and the screenshots of the README
        """);
    return 2;
}
// One unknown name ends the run with code 1 before anything is drawn.
foreach (var name in names.Where(name => pages.All(page => page.Name != name)))
{
    Console.WriteLine($"there is no page \"{name}\"; --list lists all pages");
    return 1;
}

var wanted = pages.Where(page => names.Count == 0 || names.Contains(page.Name)).ToList();
var failed = 0;
// Each page gets its own world, and its failure is caught inside the loop, so one broken page
// doesn't stop the others.
Parallel.ForEach(wanted, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, page =>
{
    try
    {
        var world = Begin(page.Width, page.Height);
        // A film needs two drawings. The first only counts how often the page calls Run; the
        // second, in a new world, counts down from there to find the last Run. A page must
        // therefore call Run equally often both times.
        var (runs, shots) = (0, new List<string>());
        world.Running += () => runs++;
        page.Draw(world);
        if (film == 0)
        {
            world.Step(1 / 60f);
            world.Shot(FileOf(page.Name), page.Width, page.Height);
            return;
        }
        world = Begin(page.Width, page.Height);
        world.Running += () =>
        {
            if (--runs != 0) return;
            // Steps at 60 per second up to the moment of each picture: with film = 2, picture 1 is
            // taken after frames 0 to 12 and named 0.20, picture 9 after frame 108 and named 1.80.
            for (var (i, frame) = (0, 0); i < 10; i++)
            {
                for (; frame <= i * film * 6; frame++) world.Step(1 / 60f);
                shots.Add(string.Create(CultureInfo.InvariantCulture, $"{page.Name}-{i * film / 10:0.00}"));
                world.Shot(FileOf(shots[^1]), page.Width, page.Height);
            }
        };
        page.Draw(world);
        if (shots.Count > 0) DrawSheet(page.Name + "-film", shots, shots.Count); // pages without `world.Run` don't move
    }
    catch (Exception problem)
    {
        // Several threads can fail at once, so the count needs Interlocked. Invoke wraps what a
        // page throws, and the inner exception tells the cause.
        Interlocked.Increment(ref failed);
        Console.WriteLine($"{page.Name}: {(problem as TargetInvocationException)?.InnerException ?? problem}");
    }
});
// Runs after the parallel loop has ended, as the sheets read the finished PNG files back: 23 pages
// make sheets of 10, 10 and 3.
if (film == 0)
    foreach (var (i, sheet) in wanted.Select(static page => page.Name).Chunk(columns * rows).Index()) DrawSheet($"contact-{i + 1}", sheet, columns);
Console.WriteLine($"{wanted.Count - failed} pages in {Path.GetFullPath(folder)}");
// Asks for --keep as the sole argument and no failures, so that a partial set of pictures isn't
// kept.
if (args is ["--keep"] && failed == 0) KeptPictures.Keep(folder);
return failed == 0 ? 0 : 1;

// Gives a new world in the state that pages start from, with the language chosen, lessons seen and
// the player named. A page about a lesson has to delete its mark itself.
World Begin(int width, int height)
{
    var world = World.Headless();
    world.Backdrop = new Marrowick.Surroundings();
    world.Get<Language>().Code = language;
    world.Prefs.Set("CurrentLanguageIndex", Marrowick.Texts.IndexOf(language));
    foreach (var lesson in (string[])["SeasonPass_HasSeenTutorial", "MissionStage_HasSeenTutorial", "KeyFirtShowDailyLogin"])
        world.Prefs.Set(lesson, true); // otherwise the rules would cover their pages
    world.Prefs.Set("KEY_JSON_DATA_ZELTO_RUSH", """{"HasSeenInfo":true,"HasSeenTutorial":true}""");
    world.Prefs.Set("ProfileUserName", "Robin");
    world.Fit(width, height);
    return world;
}

string FileOf(string page) => Path.Combine(folder, page + ".png");

// Reads named pictures back from the folder and sets them in a grid with their names below. Rows
// are rounded up: ten pictures in 5 columns make 20 + 5 * 380 = 1920 by 20 + 2 * 700 = 1420
// pixels.
void DrawSheet(string name, IReadOnlyList<string> sheet, int columns)
{
    const int width = 360, height = 640, gap = 20, line = 40;
    using var surface = SKSurface.Create(
        new SKImageInfo(gap + Math.Min(columns, sheet.Count) * (width + gap), gap + (sheet.Count + columns - 1) / columns * (height + line + gap)));
    using var font = new SKFont(SKTypeface.FromFile(Assets.Path("fonts/Baloo2_800ExtraBold.ttf")), 26);
    using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
    surface.Canvas.Clear(new SKColor(0xFF2B2233));
    for (var i = 0; i < sheet.Count; i++)
    {
        float x = gap + i % columns * (width + gap), y = gap + i / columns * (height + line + gap);
        using var picture = SKImage.FromEncodedData(FileOf(sheet[i]));
        // A page that failed may have left no file; its place then stays empty above its name.
        if (picture != null)
        {
            // Keeps the proportions: a tall page of 1080 by 2340 shrinks to about 295 by 640.
            var place = SKRect.Create(x, y, width, height).AspectFit(picture.Info.Size);
            surface.Canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        surface.Canvas.DrawText(sheet[i], x, y + height + 30, SKTextAlign.Left, font, paint);
    }
    using var image = surface.Snapshot();
    using var data = image.Encode(SKEncodedImageFormat.Png, 90);
    using var file = File.Create(FileOf(name));
    data.SaveTo(file);
}
