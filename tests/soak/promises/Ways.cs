namespace Marrowick.Soak;

/// <summary>How somebody leaves screens and what they press there. Each kind of screen is always left in the same way.</summary>
/// <param name="seed">Null for somebody who answers every screen and takes all that can be had.</param>
/// <param name="joins">That one begins each event that invites, too.</param>
sealed class Ways(int? seed, bool joins = false)
{
    /// <summary>After so many tries a way that doesn't lead out is given up for another.</summary>
    const int c_Stubborn = 3;

    static readonly Way[] s_All = [Way.Answer, Way.Answer, Way.Back, Way.Cross, Way.Enter, Way.Beside, Way.Play];

    /// <summary>Presses what can be had for nothing: one visitor nearly all of it, another hardly anything.</summary>
    readonly double m_Takes = seed is { } own ? new Random(own).NextDouble() * 1.4 : 2;

    public bool IsTidy => seed == null;

    /// <summary>Nobody has to begin anything.</summary>
    public bool Declines(UICanvas screen) => IsTidy && !joins && screen is EventPopup;

    /// <param name="tries">Made since the last deed on screens of this kind.</param>
    public Way Of(UICanvas screen, int tries)
    {
        if (tries >= c_Stubborn) return (tries % 3) switch { 0 => Way.Back, 1 => Way.Answer, _ => Way.Enter };
        if (IsTidy) return Declines(screen) ? Way.Back : Way.Answer;
        return s_All[(int)(Chance(screen.GetType().Name) * s_All.Length)];
    }

    /// <summary>By what stands on it, so that it is always the same one.</summary>
    public bool Presses(BaseButton button, UICanvas screen) =>
        m_Takes >= 1 || Chance($"{screen.GetType().Name} {button.GetType().Name} {button.Find<Label>()?.Text}") < m_Takes;

    double Chance(string what) => (uint)StableHash.Of($"{seed} {what}") % 1009 / 1009.0;
}

enum Way { Answer, Back, Cross, Enter, Beside, Play }
