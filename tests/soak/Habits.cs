namespace Marrowick.Soak;

/// <summary>How a person errs: chances of mistakes in each move, from 0 to 1.</summary>
/// <param name="Overlooks">Chance that a useful move isn't seen, for each of them.</param>
/// <param name="DrawsEarly">Chance that the pile is tapped without a look at the docks.</param>
/// <param name="Fidgets">Chance that cards are moved to no purpose, or the pile is tapped.</param>
/// <param name="Rash">Chance that a title card goes to the first place that takes it.</param>
sealed record Habits(double Overlooks, double DrawsEarly, double Fidgets, double Rash)
{
    public static readonly Habits None = new(0, 0, 0, 0);
    public static readonly Habits Careful = new(.05, .03, .02, .15);
    public static readonly Habits Typical = new(.12, .07, .05, .4);
    public static readonly Habits Hasty = new(.2, .12, .09, .7);

    /// <summary>Returns the habits of a single day, with a third up to three times as many slips as usual.</summary>
    public Habits Today(Random random)
    {
        var slips = Math.Pow(2, 2 * random.NextDouble() + random.NextDouble() - 1.5);
        return new Habits(Overlooks * slips, DrawsEarly * slips, Fidgets * slips, Rash);
    }
}
