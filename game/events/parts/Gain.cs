namespace Marrowick;

/// <summary>Shows what a win has earned beside a button at home, then lets it hop in piece by piece, so that no flights cross.</summary>
/// <param name="land">Called for each piece that lands.</param>
/// <param name="then">Called when all of it has landed.</param>
public sealed class Gain(Look prize, int amount, Rect button, Action land, Action? then) : Rect
{
    /// <summary>Most pieces that hop, however much was earned.</summary>
    const int c_MostPieces = 8;

    /// <summary>Distance from the button to the pieces, their size, and their gap to the number.</summary>
    const float c_Beside = 130, c_Size = 100, c_Gap = 8;

    const float c_Look = .4f, c_Apart = .05f, c_Hop = .3f;

    /// <summary>Seconds until the number fades, and for fading. The last piece must have landed by then.</summary>
    const float c_Read = .85f, c_Fade = .25f;

    protected override void OnCreated()
    {
        BlocksInput = false;
        var (to, inwards) = (button.WorldPosition, new Vector2(-MathF.Sign(button.WorldPosition.X), 0));
        var number = Add(new Label(Letters.Prize(72), $"+{amount}"));
        number.WorldPosition = to + inwards * (c_Beside + c_Size / 2 + c_Gap + number.TextSize.X / 2);
        number.PopIn(.2f);
        for (var i = 0; i < Math.Min(amount, c_MostPieces); i++)
        {
            var piece = Add(new Image(prize, c_Size, c_Size));
            piece.WorldPosition = to + inwards * c_Beside;
            piece.PopIn(.2f);
            new Sequence().Wait(c_Look + i * c_Apart)
                .Append(piece.Jump(SpotAt(to), 60, 1, c_Hop))
                .Join(piece.ScaleTo(.7f, c_Hop))
                .Call(land).Link(piece).OnDone(piece.Destroy);
        }
        new Sequence().Wait(c_Read).Append(number.FadeTo(0, c_Fade)).Link(this).OnDone(() =>
        {
            then?.Invoke();
            Destroy();
        });
    }
}
