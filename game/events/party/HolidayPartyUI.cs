using System.Collections;

namespace Marrowick;

/// <summary>The snowy square of the holiday party. A full bar opens the present, and one more ball on the fir lights up.</summary>
public sealed partial class HolidayPartyUI : EventScreen
{
    const float c_Fill = .8f, c_Shake = .8f;

    static HolidayPartyManager Party => HolidayPartyManager.Ins;

    protected override void OnEnabled()
    {
        this.Listen<OnCloudNews>(news => Configure());
        this.EverySecond(ShowWay);
        Run(Unwrap());
    }

    protected override void Configure()
    {
        m_Tree.Look = new PartyTree(Party.Claimed);
        m_Gift.Face!.Look = new GiftBox(Hue.Gold, Hue.Coral, Open: Party.Completed);
        ShowWay();
        m_Done.SetActive(Party.Completed);
        if (Party.Next is not { } next) return;
        var (points, required) = Party.Progress;
        m_Bar.Value = 0;
        m_Bar.FillTo((float)points / required, c_Fill);
        m_Bar.Label.Text = $"{points}/{required}";
        m_Prize.Show(Rewards.Now([next.Reward])[0]);
    }

    /// <summary>Hides the bar when no other present can be won: the party may end while the screen is open.</summary>
    void ShowWay() => m_Way.SetActive(Party.IsScoringAllowed || Party.CanClaimMilestone());

    void TellAboutNext(Rect button)
    {
        if (m_Way.ActiveSelf) Tell("HolidayParty_Next", button, new Vector2(0, 110), Party.Claimed + 1, Party.Milestones.Count);
    }

    /// <summary>Opens each present that is due, by itself or at a tap, then lets the bar run on to the next one.</summary>
    IEnumerator Unwrap()
    {
        while (true)
        {
            yield return new Wait.Until(() => Party.CanClaimMilestone() && UIManager.Ins.BackTopUI == this);
            Bakery.Prepare(new PartyTree(Party.Claimed + 1), m_Tree.Width, m_Tree.Height);
            yield return UntilTapped(atMost: c_Fill);
            AudioControler.Ins.PlayAudio(AudioControler.JourneyReward, .6f);
            m_Gift.KillTweens();
            m_Gift.Rotation = 0;
            m_Gift.ShakeTurn(c_Shake, 14, 12);
            yield return UntilTapped(atMost: c_Shake);
            if (Party.ClaimMilestoneLogic() is { } given)
                PrizeUI.Show(given, "HolidayParty_Present", Spotlight.Night, new GiftBox(Hue.Gold, Hue.Coral), voice: AudioControler.PartyReward)
                    .Closed += WhileOpen(Configure);
        }
    }
}
