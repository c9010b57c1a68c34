namespace Marrowick;

/// <summary>A plate with a picture and what it stands for: one step of an explanation.</summary>
public sealed class InfoLine : Rect
{
    const float c_Wide = 820, c_Tall = 190;

    public InfoLine(Look picture, string key) : base(c_Wide, c_Tall)
    {
        Add(new Image(new ListRow(), 0, 0)).Stretch();
        Add(new Image(picture, 144, 144)).At(30, 23);
        Text = Add(new Label(Letters.OnCream(), "", 590, c_Tall - 32) { Wrap = true, Align = Align.Left }).Say(key).At(204, 16);
    }

    public Label Text { get; }
}
