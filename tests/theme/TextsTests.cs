/*
 * Checks the texts in content/texts against each other, against the Mac's list of languages and
 * against the source code that names them. Texts.Load gives an array of translations for each key,
 * in the order of Texts.Languages, and reports faults to the callback it gets. The larger checks
 * gather their findings and join them into the failure message, so that one run shows them
 * together.
 */
using System.Text.RegularExpressions;

namespace Marrowick.Tests;

public class TextsTests
{
    static string Folder => Assets.Path("content/texts");

    [Fact]
    public void EveryTextExistsInAllLanguagesWithTheSamePlaceholders()
    {
        var faults = new List<string>();
        var texts = Texts.Load(Folder, faults.Add);
        // Index 0 is the reference for the others. A missing translation is null and is skipped
        // here, as Load has reported it already.
        foreach (var (key, all) in texts)
            for (var i = 1; i < all.Length; i++)
                if (all[i] != null && Marks(all[i]) != Marks(all[0]))
                    faults.Add($"{key}, {Texts.Languages[i]}: {Marks(all[i])} in place of {Marks(all[0])}");
        Assert.True(faults.Count == 0, string.Join('\n', faults)); // in a new language, this lists all that is still to be translated

        // Sorted, because another language may need another word order. The lookahead leaves out
        // the format, so "{0:N0}" counts as "{0", while a placeholder that is never closed doesn't
        // count.
        static string Marks(string? text) =>
            string.Join(' ', Regex.Matches(text ?? "", @"\{\d+(?=[^}]*\})|</?color[^>]*>").Select(mark => mark.Value).Order());
    }

    [Fact] // otherwise the game begins in English on a Mac
    public void AMacHearsOfAllLanguages()
    {
        // Picks the two-letter entries out of the list; they must also stand in the same order as
        // Texts.Languages.
        var listed = Regex.Matches(File.ReadAllText(Assets.Source("art/Info.plist")), "<string>([a-z]{2})</string>");
        Assert.Equal(Texts.Languages, listed.Select(code => code.Groups[1].Value));
    }

    [Theory] // names that stand side by side, or run in the same month, must differ
    [InlineData("^Topic_")]
    [InlineData("^Album_[a-z]")]
    [InlineData(@"^Card_\d")]
    [InlineData("^Season_| Season$")]
    public void NoTwoHaveTheSameName(string keys)
    {
        var texts = Texts.Load(Folder, Assert.Fail);
        // Groups the chosen keys by their translation within one language, so a group with two
        // keys is a name used twice.
        var same = from language in Enumerable.Range(0, Texts.Languages.Count)
                   from named in texts.Where(text => Regex.IsMatch(text.Key, keys)).GroupBy(text => text.Value[language], text => text.Key)
                   where named.Count() > 1
                   select $"{Texts.Languages[language]}: {named.Key} is {string.Join(" and ", named)}";
        Assert.True(!same.Any(), string.Join('\n', same));
    }

    [Fact]
    public void EveryTextAndPictureNamedInTheCodeExists()
    {
        // Climbs from the folder of the built tests to the one with the solution, so the tests
        // must run somewhere below it.
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(root.FullName, "Marrowick.slnx"))) root = root.Parent!;
        // Finds only keys written as plain literals; one put together at run time goes unchecked.
        // A call with two keys fills the same group twice, which is why the query looks at
        // Captures.
        const string uses = @"(?:Texts\.Get|\.Say|base|new (?:PopupFrame|TitleRibbon|InfoPanel))\(""(?<text>\w+)""(?:, ""(?<text>\w+)"")?"
            + @"|new TextButton\([\w.]+, ""(?<text>\w+)""|\bPicture\(""(?<picture>[^""]+)""";
        var missing = from folder in new[] { "theme", "common", "cards", "game" }
                      from file in Directory.EnumerateFiles(Path.Combine(root.FullName, folder), "*.cs", SearchOption.AllDirectories)
                      from Match use in Regex.Matches(File.ReadAllText(file), uses)
                      where !use.Groups["text"].Captures.All(key => Texts.Has(key.Value))
                          || !use.Groups["picture"].Captures.All(name => Pictures.Has(name.Value))
                      select $"{Path.GetFileName(file)} names a text or picture that doesn't exist: {use}";
        Assert.True(!missing.Any(), string.Join('\n', missing));
    }

    [Fact]
    public void DamagedFilesCostALineEachAndEnglishServes()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        // Only German is good here: Russian is missing, Spanish never closes its placeholder and
        // Portuguese has {1} where English has {0}.
        File.WriteAllText(Path.Combine(folder, "a.json"), """
            { // as in all of content
              "Hello": { "en": "Hello {0}", "de": "Hallo {0}", "es": "Hola {0", "pt": "Oi {1}" },
            }
            """);
        File.WriteAllText(Path.Combine(folder, "b.json"), """{"Bye": """);
        var faults = new List<string>();
        var texts = Texts.Load(folder, faults.Add);
        Directory.Delete(folder, true);

        Assert.Contains(faults, fault => fault.Contains("b.json can't be read"));
        Assert.Contains(faults, fault => fault.Contains("a.json") && fault.Contains("Hello") && fault.Contains("ru"));
        Assert.Contains(faults, static fault => fault.Contains("Hola {0"));
        Assert.Equal(["Hallo {0}", "Hello {0}", "Hello {0}", "Hello {0}"], new[] { "de", "ru", "es", "pt" }.Select(language => Texts.Find(texts, "Hello", language)));
        // The file with this text broke off and couldn't be read, so the key itself is returned.
        Assert.Equal("Bye", Texts.Find(texts, "Bye", "de"));
    }

    [Fact]
    public void LabelsTurnWithTheLanguage()
    {
        var world = World.Headless();
        var label = world.Root.Add(new Label(new TextLook(50, SkiaSharp.SKColors.White)).Say("Redeem_Level", 12));
        foreach (var language in (string[])["en", "ru"])
        {
            // Say isn't called again and no frame runs, so the label must find the new words, with
            // its 12, by itself.
            world.Get<Language>().Code = language;
            Assert.Equal(string.Format(Texts.In(language, "Redeem_Level"), 12), label.Text);
        }
    }
}
