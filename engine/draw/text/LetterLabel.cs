/*
 * Keeps an outline and a face bitmap for each character, so that letters can be scaled, faded and
 * shifted without painting them again. While Letters is null or all of its entries are settled,
 * the base class draws the text as one picture instead. The bitmaps last until the text, its
 * layout or the pixel scale changes, or Letters becomes null.
 */
using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>A label whose letters can move one by one.</summary>
public class LetterLabel(TextLook look, string text, float width, float height) : Label(look, text, width, height)
{
    Letter[]? m_Letters;
    (SKImage Image, SKRect Box)?[]? m_Under;
    (SKImage Image, SKRect Box)?[]? m_Faces;
    /// <summary>
    /// Centres of the letters' ink, measured from the middle of the text; made together with the
    /// bitmaps.
    /// </summary>
    SKPoint[] m_Middles = [];
    float m_Scale;

    /// <summary>State of each character, or null if the text stands plainly. Must be set again after one was changed.</summary>
    public Letter[]? Letters
    {
        get => m_Letters;
        set
        {
            m_Letters = value;
            if (value == null) ForgetLetters();
            World.Current.Touch();
        }
    }

    /// <summary>Returns the indexes of all letters that can be seen, in reading order. Blanks are left out.</summary>
    public List<int> Drawn()
    {
        Arrange();
        var places = new List<int>();
        // For text from the right, InkOf is empty for all but the first letter of a word, so each
        // word counts once.
        for (var i = 0; i < Count; i++)
            if (!InkOf(i).IsEmpty) places.Add(i);
        return places;
    }

    private protected override void ForgetPicture()
    {
        base.ForgetPicture();
        ForgetLetters();
    }

    void ForgetLetters()
    {
        foreach (var picture in (m_Under ?? []).Concat(m_Faces ?? [])) picture?.Image.Dispose();
        m_Under = m_Faces = null;
    }

    protected internal override void OnDraw(Painter painter)
    {
        if (m_Letters == null || Array.TrueForAll(m_Letters, letter => letter.IsSettled))
        {
            base.OnDraw(painter);
            return;
        }
        // Must come before the check below: a change of language drops the bitmaps here.
        Arrange();
        if (m_Under == null || m_Scale != painter.PixelScale)
        {
            ForgetLetters();
            m_Scale = painter.PixelScale;
            m_Under = PaintAll(under: true);
            m_Faces = PaintAll(under: false);
            m_Middles = [.. Enumerable.Range(0, m_Letters.Length).Select(letter => MiddleOf(InkOf(letter)))];
        }
        // All outlines go before all faces, or an outline would cover the face of its neighbour.
        for (var i = 0; i < m_Letters.Length; i++)
            if (m_Letters[i].IsSettled) Draw(painter, i, m_Under);
        for (var i = 0; i < m_Letters.Length; i++)
            if (m_Letters[i].IsSettled) Draw(painter, i, m_Faces!);
        // Moving letters come last, so they pass over the resting ones.
        for (var i = 0; i < m_Letters.Length; i++)
        {
            if (m_Letters[i].IsSettled) continue;
            Draw(painter, i, m_Under);
            Draw(painter, i, m_Faces!);
        }
    }

    (SKImage, SKRect)?[] PaintAll(bool under) => [.. Enumerable.Range(0, m_Letters!.Length).Select(letter => Paint(m_Scale, letter, under, !under))];

    static SKPoint MiddleOf(SKRect box) => new(box.MidX, box.MidY);

    void Draw(Painter painter, int index, (SKImage Image, SKRect Box)?[] pictures)
    {
        if (index >= pictures.Length || pictures[index] is not var (image, box)) return;
        var letter = m_Letters![index];
        var middle = m_Middles[index];
        // Scales around the ink's centre: with centre 20, a box from 10 to 30 at Scale 1.5 spans 5
        // to 35. A positive OffsetY lifts the letter.
        var place = SKRect.Create(
            Middle + middle.X + (box.Left - middle.X) * letter.Scale,
            Bounds.MidY + middle.Y + (box.Top - middle.Y) * letter.Scale - letter.OffsetY,
            box.Width * letter.Scale, box.Height * letter.Scale);
        painter.Draw(image, place, letter.Alpha);
    }
}
