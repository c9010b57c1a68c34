namespace Marrowick;

/// <summary>Button with a text, and a picture before it if wanted.</summary>
public class TextButton : SlabButton
{
    /// <param name="key">Key of its text. Empty if the screen fills in the text.</param>
    public TextButton(Hue hue, string key, float width, float height = 144, Look? icon = null) : base(hue, width, height)
    {
        Costs = icon is CoinIcon or AdIcon;
        var letters = Letters.On(hue, height * .42f);
        var room = width - height * .4f;
        if (icon == null) Label = Top.Add(new Label(letters, "", room, Top.Height));
        else
        {
            var both = Top.Add(new IconLabel(icon, height * .62f, letters, room, Top.Height));
            Label = both.Label;
            Icon = both.Icon;
        }
        if (key != "") Label.Say(key);
    }

    public Label Label { get; }
    public Image? Icon { get; }

    public override Hue Hue
    {
        set
        {
            base.Hue = value;
            Label.Look = Letters.On(value, Label.FontSize);
        }
    }
}
