using System.Globalization;

namespace Marrowick.Engine;

/// <summary>What a picture's name asks for: "star*3" shows three drawings, "star@60" one at 60 % of its size.</summary>
readonly record struct PictureForm(string Drawing, int Count = 1, float Size = 1)
{
    /// <summary>Middles of up to nine drawings on a square of size 1, as on dice.</summary>
    static readonly string[] s_Places = ["5", "46", "279", "1379", "13579", "134679", "1345679", "12346789", "123456789"];

    public bool IsPlain => Count == 1 && Size == 1;

    public static PictureForm Of(string name)
    {
        var mark = name.IndexOfAny(['*', '@']);
        if (mark < 0 || !int.TryParse(name.AsSpan(mark + 1), NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            return new PictureForm(name);
        if (name[mark] == '@') return number is > 0 and <= 100 ? new PictureForm(name[..mark], 1, number / 100f) : new PictureForm(name);
        return number > 0 && number <= s_Places.Length ? new PictureForm(name[..mark], number) : new PictureForm(name);
    }

    /// <summary>Middle and size of each drawing, as shares of the picture.</summary>
    public IEnumerable<(Vector2 Middle, float Size)> Parts()
    {
        if (Count == 1) return [(new Vector2(.5f, 1 - Size / 2), Size)];
        var size = Count switch { 2 => .52f, 3 => .48f, 4 => .46f, 5 => .37f, _ => .33f };
        var down = Count == 2 ? 0 : (1 - size) / 2;
        var right = Count is 2 or 6 ? size / 2 + .02f : down;
        return s_Places[Count - 1].Select(digit => (new Vector2(.5f + ((digit - '1') % 3 - 1) * right, .5f + ((digit - '1') / 3 - 1) * down), size));
    }
}
