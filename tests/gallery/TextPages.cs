/*
 * Draws a sheet of lettering without starting the game: short labels and wrapped sentences in
 * several scripts, prize and logo letters, a text field and an appearing word. The nodes go
 * straight into the root at fixed places, so a longer list must be checked against the block below
 * it.
 */
namespace Marrowick.Gallery;

static class TextPages
{
    [Page("text")]
    static void Styles(World world)
    {
        world.Root.Add(new Image(new Frame(), 1070, 1890));
        var rows = new (string Language, string Text, Hue Hue)[]
        {
            ("en", "Level 24 • Play", Hue.Leaf), ("pl", "Żółw i Łabędź", Hue.Coral), ("de", "Süß • Ça • ¡Más!", Hue.Gold),
            ("vi", "Tiếp tục chơi", Hue.Lagoon), ("ru", "Уровень 24", Hue.Plum), ("ja", "つぎのレベル", Hue.Coral),
            ("ko", "다음 레벨", Hue.Leaf), ("ar", "المستوى التالي", Hue.Lagoon), ("ar", "رحلة 3/5 مع Anna (50%)", Hue.Plum),
            ("en", "꧁Ahmed محمد꧂ हिन्दी 罗伟婷", Hue.Gold),
        };
        // Fills two columns with rows 120 apart: label 3 lands at 550, 170. The tenth label starts
        // at 530 and ends at 630, above the sentences at 680.
        for (var i = 0; i < rows.Length; i++)
            world.Root.Add(new Label(Letters.On(rows[i].Hue), rows[i].Text) { WrittenIn = rows[i].Language })
                .Box(50 + i % 2 * 500, 50 + i / 2 * 120, 480, 100);

        var lines = new (string Language, string Text)[]
        {
            ("en", "Collect <color=#E8384D>five lemons</color> before the stall closes and win a chest full of coins!"),
            ("de", "Sammle <color=#E8384D>fünf Zitronen</color>, bevor der Marktstand schließt, und gewinne eine Truhe voller Münzen!"),
            ("ja", "お店がしまるまえに<color=#E8384D>レモンを5つ</color>あつめると、コインでいっぱいの宝箱がもらえます。"),
            ("ar", "اجمع <color=#E8384D>خمس ليمونات</color> قبل إغلاق الكشك واربح صندوقًا مليئًا بالعملات!"),
        };
        // Here rows are 280 apart, so sentence 3 lands at 550, 960 and ends at 1220, above the
        // 1270 of the next block. The left column is centred and the right one aligned left.
        for (var i = 0; i < lines.Length; i++)
            world.Root.Add(new Label(Letters.OnCream(), lines[i].Text)
            {
                Wrap = true, WrittenIn = lines[i].Language, Align = i % 2 == 0 ? Align.Center : Align.Left,
            }).Box(50 + i % 2 * 500, 680 + i / 2 * 280, 480, 260);

        world.Root.Add(new Label(Letters.Prize(), "×2 500")).Box(50, 1270, 480, 150);
        world.Root.Add(new Label(Letters.On(Hue.Plum, 100) with { Logo = true }, "ZELTO")).Box(550, 1270, 480, 150);

        var field = world.Root.Add(new TextInput(Letters.OnCream(), 480, 100) { Text = "Marrowick" }).At(50, 1450);
        // The field is focused and its text selected, so the picture shows the selection as well
        // as the letters.
        field.Focus();
        field.SelectAll();

        world.Root.Add(new LayerText(Letters.On(Hue.Coral, 120), "Fantastic!") { needAppearAnimation = true }).Box(50, 1620, 980, 200);
        // Moves time on by .3 seconds, so the word with the appear animation is drawn after its
        // start.
        world.Step(.3f);
    }
}
