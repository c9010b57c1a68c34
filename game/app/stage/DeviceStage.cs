namespace Marrowick;

/// <summary>Draws what a phone would lay over the game: ads, the banner, the store's sheet and questions of the system.</summary>
public sealed class DeviceStage : Rect, IStage
{
    const int c_AboveAll = 10_000;

    int m_Turn;
    AdBanner? m_Banner;

    public DeviceStage()
    {
        Stretch();
        FollowsReader = true;
        Layer = Layers.Top;
        Order = c_AboveAll;
    }

    protected override void OnEnabled() => World.Current.Quitting += PayForAd;

    Advert NextAdvert => Advert.All[m_Turn++ % Advert.All.Count];

    /// <summary>Shows an ad. The game is silent and stands still until it closes.</summary>
    public void ShowAd(AdSpot ad, Action<AdResult> closed)
    {
        var music = AudioControler.Ins.Music;
        var volume = music.Volume;
        music.Volume = 0;
        Add(new FullScreenAd(NextAdvert, ad, Pause<AdResult>(result =>
        {
            music.Volume = volume;
            closed(result);
        })));
    }

    /// <summary>Stops the game until the returned action is called, as when a phone sends the game to the background.</summary>
    static Action<T> Pause<T>(Action<T> answered)
    {
        var clock = World.Current.Clock;
        var pace = clock.Scale;
        clock.Scale = 0;
        return answer =>
        {
            clock.Scale = pace;
            answered(answer);
        };
    }

    /// <summary>Gives the reward for an ad that was seen to its end, even if the player closes the window instead of the ad.</summary>
    void PayForAd()
    {
        if (Children.LastOrDefault() is FullScreenAd { IsOver: true } ad) ad.Back();
    }

    /// <summary>Shows or hides the banner. It belongs to the level's own screen, so popups dim it like all else.</summary>
    public void ShowBanner(bool on)
    {
        if (on == m_Banner) return;
        if (!on) m_Banner!.Leave();
        m_Banner = on ? UIManager.Ins.GetUI<GameplayUI>().Add(new AdBanner(() => NextAdvert)) : null;
    }

    public void AskToBuy(Product product, Action<bool> answered) => Add(new SystemDialog(Texts.Get(product.Title), Texts.Get("Store_PretendPayment"),
        Texts.Get("Store_Pay", product.PriceText), Texts.Get("System_Cancel"), Pause(answered), new Image(new Picture("shopping-bags"), 190, 190)));

    public void Ask(SystemQuestion question, Action<bool> answered) => Add(new SystemDialog(question.Title, question.Message,
        Texts.Get("System_OK"), question.CanRefuse ? Texts.Get("System_Cancel") : "", answered));

    public void AskForReview(Action<int> answered)
    {
        var stars = new StarRow();
        Add(new SystemDialog("Zelto Marrowick", Texts.Get("Review_Note"), Texts.Get("System_OK"), Texts.Get("Update_Later"),
            isYes => answered(isYes ? stars.Count : 0), stars));
    }

    protected override void OnFrame()
    {
        if (Children.LastOrDefault() is Overlay top && World.Current.Keys.TakeBack()) top.Back();
    }
}
