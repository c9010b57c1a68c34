namespace Marrowick.Soak;

/// <summary>How a person errs, as chances for each move.</summary>
/// <param name="Overlooks">A move that would help isn't seen; each rolls for itself.</param>
/// <param name="DrawsEarly">The pile is tapped without a look at the docks.</param>
/// <param name="Fidgets">Cards are moved to no purpose, or the pile is tapped.</param>
/// <param name="Rash">A title card goes to the first place that takes it.</param>
sealed record Habits(double Overlooks, double DrawsEarly, double Fidgets, double Rash)
{
    public static readonly Habits None = new(0, 0, 0, 0);
    public static readonly Habits Careful = new(.05, .03, .02, .15);
    public static readonly Habits Typical = new(.12, .07, .05, .4);
    public static readonly Habits Hasty = new(.2, .12, .09, .7);

    /// <summary>Nobody is equally awake each time: one day brings up to three times as many slips as usual, another a third.</summary>
    public Habits Today(Random random)
    {
        var slips = Math.Pow(2, 2 * random.NextDouble() + random.NextDouble() - 1.5);
        return new Habits(Overlooks * slips, DrawsEarly * slips, Fidgets * slips, Rash);
    }
}
