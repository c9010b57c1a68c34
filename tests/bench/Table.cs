using SkiaSharp;

namespace Marrowick.Bench;

/// <summary>The busiest picture of the game: all docks full and every card on the move.</summary>
sealed class Table
{
    readonly World m_World;
    readonly List<Node> m_Cards = [];

    public Table(World world)
    {
        m_World = world;
        world.Root.Add(new Image(new Card(SKColors.SteelBlue), World.Width, World.Height));
        for (var i = 0; i < 10; i++) world.Root.Add(new Image(new Card(SKColors.SlateGray), 190, 260)).Box(20 + i % 5 * 210, 300 + i / 5 * 300, 190, 260);
        for (var i = 0; i < 60; i++)
        {
            var card = new Image(new Card(SKColor.FromHsl(i * 6, 60, 70)), 180, 250);
            m_Cards.Add(world.Root.Add(card));
        }
    }

    public void Move()
    {
        var time = (float)m_World.Clock.Time;
        for (var i = 0; i < m_Cards.Count; i++)
            m_Cards[i].Position = new Vector2(-420 + i % 5 * 210 + MathF.Sin(time * 3 + i) * 40, 400 - i / 5 * 90 + MathF.Cos(time * 2 + i) * 40);
    }

    sealed record Card(SKColor Color) : Look
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            using var paint = new SKPaint { Color = Color, IsAntialias = true };
            canvas.DrawRoundRect(0, 0, width, height, 20, 20, paint);
        }
    }
}
