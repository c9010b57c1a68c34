namespace Marrowick.Soak;

/// <summary>How a player leaves screens and what they press there. Each kind of screen is always left in the same way.</summary>
/// <param name="seed">Seed of the player's habits, or null for one who answers every screen and takes all that can be had.</param>
/// <param name="joins">True if a player without a seed also begins each event that invites.</param>
sealed class Ways(int? seed, bool joins = false)
{
    /// <summary>Number of tries after which a way that doesn't lead out is given up for another.</summary>
    const int c_Stubborn = 3;

    static readonly Way[] s_All = [Way.Answer, Way.Answer, Way.Back, Way.Cross, Way.Enter, Way.Beside, Way.Play];

    /// <summary>Share of the free buttons that the player presses, from hardly any to all of them (1 and more).</summary>
    readonly double m_Takes = seed is { } own ? new Random(own).NextDouble() * 1.4 : 2;

    public bool IsTidy => seed == null;

    /// <summary>True if the player leaves this invitation without beginning the event.</summary>
    public bool Declines(UICanvas screen) => IsTidy && !joins && screen is EventPopup;

    /// <param name="tries">Number of tries on screens of this kind since the last deed.</param>
    public Way Of(UICanvas screen, int tries)
    {
        if (tries >= c_Stubborn) return (tries % 3) switch { 0 => Way.Back, 1 => Way.Answer, _ => Way.Enter };
        if (IsTidy) return Declines(screen) ? Way.Back : Way.Answer;
        return s_All[(int)(Chance(screen.GetType().Name) * s_All.Length)];
    }

    /// <summary>True if the player presses this button. That follows from its text, so that the answer is always the same.</summary>
    public bool Presses(BaseButton button, UICanvas screen) =>
        m_Takes >= 1 || Chance($"{screen.GetType().Name} {button.GetType().Name} {button.Find<Label>()?.Text}") < m_Takes;

    double Chance(string what) => (uint)StableHash.Of($"{seed} {what}") % 1009 / 1009.0;
}

enum Way { Answer, Back, Cross, Enter, Beside, Play }
