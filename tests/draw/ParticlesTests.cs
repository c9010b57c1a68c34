/*
 * Plays particle effects in headless worlds and checks their traces: the state of the world's
 * random generator, its Changed flag, and the pixels of a drawn picture.
 */
namespace Marrowick.Tests;

public class ParticlesTests
{
    [Fact]
    public void TheyComeDownAndLeaveTheGamesChanceAlone()
    {
        var world = World.Headless(seed: 7);
        // Read before the effects start, so that a number they draw from the world's generator
        // shows in the comparison.
        var chance = world.Random.State;
        var burst = Effects.Burst.PlayOn(world.Root);
        var sparkle = world.Root.Add(new Particles(Effects.Sparkle)).Play();
        world.Run(5);

        Assert.Equal(chance, world.Random.State);
        Assert.False(burst);
        Assert.True(sparkle.Playing);
    }

    [Fact]
    public void BetweenTwoPuffsThePictureRests()
    {
        var world = World.Headless();
        // At this rate puffs are ten seconds apart: the runs add up to 9 before the first check
        // and 11 before the second.
        world.Root.Add(new Particles(Effects.Smoke with { Burst = 1, Rate = .1f })).Play();
        Draw();
        world.Run(5);
        Draw();
        world.Run(4);
        Assert.False(world.Changed);
        world.Run(2);
        Assert.True(world.Changed);

        void Draw() => world.Draw(new SkiaSharp.SKCanvas(new SkiaSharp.SKBitmap(108, 192)), 108, 192);
    }

    /// <summary>Particles must repeat exactly, so that films from before and after a change can be compared.</summary>
    [Fact]
    public void WhatFliesTakesTheSameWaysEachTime()
    {
        Assert.Equal(Picture(), Picture());

        static byte[] Picture()
        {
            var world = World.Headless();
            Effects.Burst.PlayOn(world.Root);
            world.Root.Add(new PrizeFlight(new CoinIcon(), Vector2.Zero, static () => Vector2.One, 8, null));
            // The picture is taken in mid-flight, since empty pictures would be equal whatever the
            // ways.
            world.Run(.3f);
            using var pixels = new SkiaSharp.SKBitmap(108, 192);
            using var canvas = new SkiaSharp.SKCanvas(pixels);
            world.Draw(canvas, 108, 192);
            return pixels.Bytes;
        }
    }
}
