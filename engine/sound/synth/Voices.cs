/*
 * Builds each instrument once, as a configured Struck, Plucked, Blown, Rushed or Shower, and
 * offers them by name. A note's own pitch and length reach the instrument later, in the Tone given
 * to Play. Names are matched by exact case, and indexing with an unknown one throws.
 */
using System.Collections.Frozen;

namespace Marrowick.Engine;

/// <summary>All instruments that a recipe can name.</summary>
static class Voices
{
    /// <summary>
    /// Must stay above All, as must s_Metal: static fields are set in textual order, so below it
    /// they would still be null when the showers are built. A Shower passes its own pitch to each
    /// hit, so the Pitch of these two doesn't matter there.
    /// </summary>
    static readonly Struck s_Glass = new(.5f, 0, 0, new(1, 1, 1), new(2.32f, .25f, .5f), new(4.25f, .1f, .3f));
    static readonly Struck s_Metal = new(.55f, .1f, 0, new(1, .8f, 1), new(1.52f, .45f, .8f), new(2.46f, .3f, .6f), new(3.9f, .12f, .3f));

    /// <summary>
    /// Sharing one instance per name lets Studio reuse takes: records compare arrays by reference,
    /// so a second Struck with the same partials would not be equal. Damped voices end .12 seconds
    /// after the note at the latest: a bass note of .5 seconds at 82 Hz could ring for 3.8, but
    /// lasts .62.
    /// </summary>
    public static readonly FrozenDictionary<string, Voice> All = new Dictionary<string, Voice>
    {
        ["wood"] = new Struck(.45f, .35f, 0, new(1, 1, 1), new(3.93f, .22f, .35f), new(9.2f, .06f, .12f)),
        ["kalimba"] = new Struck(1.2f, .25f, 0, new(1, 1, 1), new(2.01f, .12f, .6f), new(5.4f, .09f, .18f)),
        ["bell"] = new Struck(1.7f, .05f, 0, new(1, 1, 1), new(2.005f, .22f, .7f), new(3.01f, .12f, .45f), new(5.43f, .06f, .2f)),
        ["glass"] = s_Glass,
        ["metal"] = s_Metal,
        ["bass"] = new Struck(1.9f, .12f, 0, new(1, .7f, 1), new(2, .7f, .8f), new(3, .4f, .55f), new(4, .18f, .4f), new(5, .08f, .3f))
        { Damped = true, Pitch = 82 },
        ["piano"] = new Struck(2.2f, .12f, 0, new(1, 1, 1), new(2.001f, .42f, .7f), new(3.004f, .2f, .5f), new(4.01f, .1f, .35f), new(5.02f, .05f, .25f))
        { Damped = true },
        ["drum"] = new Struck(.3f, .15f, 1.4f, new(1, 1, 1), new(1.59f, .2f, .4f)) { Pitch = 62 },
        ["tom"] = new Struck(.3f, .12f, .5f, new(1, 1, 1), new(1.59f, .3f, .5f)) { Pitch = 130 },
        ["tap"] = new Struck(.09f, .5f, .2f, new(1, .8f, 1), new(2.7f, .3f, .6f)) { Pitch = 880 },
        ["pluck"] = new Plucked(1.8f, .35f),
        ["harp"] = new Plucked(3f, .15f),
        ["flute"] = new Blown(.06f, .16f, .004f, .035f, 1, .16f, .07f, .02f),
        ["whistle"] = new Blown(.04f, .1f, .006f, .02f, 1, .05f),
        ["horn"] = new Blown(.05f, .2f, .002f, 0, .8f, .6f, .42f, .24f, .13f, .06f, .03f) { Choir = 1 },
        ["pad"] = new Blown(.5f, .9f, .002f, 0, 1, .35f, .16f, .07f, .03f) { Choir = 2 },
        ["strings"] = new Blown(.16f, .45f, .003f, 0, .9f, .5f, .3f, .2f, .12f, .07f, .04f) { Choir = 2 },
        ["hum"] = new Blown(.08f, .25f, .006f, 0, 1, .25f, .05f),
        ["paper"] = new Rushed(.12f, .8f, 1.7f) { Pitch = 2400 },
        ["brush"] = new Rushed(.06f, 1.1f, 2.4f) { Pitch = 5200 },
        ["shaker"] = new Rushed(.35f, .7f, 2) { Pitch = 6200 },
        ["air"] = new Rushed(.45f, .35f, 1.6f) { Pitch = 900 },
        ["puff"] = new Rushed(.08f, .6f, 2) { Pitch = 500 },
        ["sparkle"] = new Shower(s_Glass, 26, 1, .2f) { Pitch = 2100 },
        ["coins"] = new Shower(s_Metal, 18, .35f, .3f) { Pitch = 2300, InTune = false },
        ["splinters"] = new Shower(s_Glass with { Ring = .16f, Knock = .5f }, 60, .9f, 1.2f) { Pitch = 2900, InTune = false },
    }.ToFrozenDictionary();
}
