namespace Marrowick;

/// <summary>Celebrates a purchase with a crate full of what it brought. Everything is booked already.</summary>
public partial class IAPClaim : FadingUI
{
    const float c_FirstPrize = .55f;
    const float c_Stagger = .12f;
    const float c_BeforeButton = .5f;

    IReadOnlyList<Reward> m_Rewards = [];
    bool m_HasNoAds;

    public override TopBar? Bar => TopBar.Hidden;

    public override void BackKey() => m_Done.Click();

    /// <param name="hasNoAds">True if the purchase has ended the ads.</param>
    /// <param name="moves">Number of moves that the purchase has added to the level.</param>
    public void ShowReward(IReadOnlyList<Reward> rewards, bool hasNoAds = false, int moves = 0)
    {
        m_Rewards = rewards;
        m_HasNoAds = hasNoAds;
        m_Prizes.DestroyChildren();
        var things = new List<Func<float, Rect>>();
        foreach (var reward in rewards) things.Add(size => new RewardSlot(reward, size));
        if (hasNoAds) things.Insert(0, size => Thing(new NoAdsIcon(), "", size));
        if (moves > 0) things.Add(size => Thing(new MoveTag(Hue.Plum.Lip), $"+{moves}", size));
        for (var i = 0; i < things.Count; i++)
        {
            var isAlone = things.Count % 2 == 0 && i == things.Count - 1; // all but the first stand in pairs, so one may be left over
            AddPrize(things[i], isAlone ? s_Places[^1] : s_Places[i]);
        }
        Play();
    }

    void AddPrize(Func<float, Rect> make, Vector3 place)
    {
        var (x, y, size) = (place.X, place.Y, place.Z);
        var prize = m_Prizes.Add(new Rect(size, size)).At(x - size / 2, y - size / 2);
        prize.Add(new Image(new Halo("#FFFBE0", .85f), size * 1.5f, size * 1.5f));
        prize.Add(make(size));
    }

    /// <summary>Plays the animation: the crate drops, the fox looks up in a burst of light, and the rewards fly to their places.</summary>
    void Play()
    {
        m_Title.PopIn(.35f);
        foreach (var part in (Rect[])[m_Back, m_Coins, m_Front]) Drop(part);
        m_Beam.Alpha = 0;
        m_Beam.FadeTo(1, .25f).Delay(.4f);
        m_Fox.KillTweens();
        m_Fox.At(375, 1250);
        m_Fox.Alpha = 0;
        m_Fox.FadeTo(1, .05f).Delay(.4f);
        m_Fox.MoveY(m_Fox.Position.Y + 273, .35f).Ease(Ease.OutBack).Delay(.45f);
        var at = c_FirstPrize;
        foreach (var prize in m_Prizes.Children)
        {
            var place = prize.Position;
            prize.Position = new Vector2(0, -260);
            prize.MoveTo(place, .4f).Ease(Ease.OutCubic).Delay(at);
            prize.PopIn(.4f).Delay(at);
            at += c_Stagger;
        }
        Tween.Call(c_FirstPrize, Cheer).Link(this);
        m_Done.PopIn(.3f).Delay(at + c_BeforeButton);
    }

    static void Drop(Node crate)
    {
        var rest = crate.Position;
        crate.Position = rest + new Vector2(0, 900);
        crate.MoveTo(rest, .4f).Ease(Ease.InQuad);
        crate.Scale = Vector2.One;
        crate.PunchScale(new Vector2(.06f, -.06f), .3f, 2).Delay(.4f);
    }

    /// <summary>Throws confetti, with a sound that depends on the number of undos in the purchase.</summary>
    void Cheer()
    {
        var undos = m_Rewards.FirstOrDefault(reward => reward.Type == RewardType.Booster1).Amount;
        AudioControler.Ins.PlayAudio(undos switch
        {
            1 or 2 => AudioControler.IAP2,
            > 3 => AudioControler.IAP3,
            _ => AudioControler.IAP1,
        });
        Effects.Confetti.PlayOn(m_Front);
    }

    void Leave()
    {
        Close(c_FadeTime);
        Rewards.Fly(m_Rewards, [.. m_Prizes.Children.Skip(m_HasNoAds ? 1 : 0)]);
    }
}
