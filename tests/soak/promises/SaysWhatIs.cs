namespace Marrowick.Soak;

/// <summary>Signs on home's buttons must be true: what is over can be left behind, and what waits can be taken.</summary>
sealed class SaysWhatIs : Promise
{
    /// <summary>Signs are checked after one deed in this many.</summary>
    const int c_AskEvery = 40;

    readonly Dictionary<string, int> m_Over = [];

    public override void Ask(Regular life, Deed deed)
    {
        if (deed.Chance % c_AskEvery == 1) AskSigns(life);
        if (deed.Kind != DeedKind.Visit || Sitting.Buttons.FirstOrDefault(button => button.GetType().Name == deed.Name) is not { } button) return;
        var over = m_Over[deed.Name] = button.Shown?.Tag == Texts.Get("Finished") ? m_Over.GetValueOrDefault(deed.Name) + 1 : 0;
        if (over > 2) throw new Finding($"{deed.Name} says that it is over, whatever one does there", $"after {over} visits");
    }

    /// <summary>When all is taken, no sign may say that something waits, except for stars that buy a chest and are about to end.</summary>
    static void AskSigns(Regular life)
    {
        var (_, last, isDone) = life.TakeAll(life.Saved);
        last.World.MakeCurrent();
        if (!isDone || last.World.Clock.Now.Date != life.Now.Date) return;
        if (Sitting.Buttons.FirstOrDefault(static button => button.Shown?.Notice == "!" && !Sitting.Invites(button)) is { } button)
            throw new Finding($"{button.GetType().Name} says that something waits, but there is nothing to take");
        if (HomeTab.Ins.All<TabContainer>().FirstOrDefault(static tab => tab.Find<CountBadge>() is { Active: true }
                && !(tab.Page == TabPage.Collection && CollectionManager.Ins.IsVaultClosing)) is { } tab)
            throw new Finding($"the tab {tab.Page} says that something waits, but there is nothing to take");
    }

    /// <summary>Checks the text beside the hearts, which is always in sight.</summary>
    public static void Glance()
    {
        if (!CurrencyManager.Exists() || !HighCanvas.Exists() || CurrencyManager.Ins is not { IsUnlimited: false } purse) return;
        var text = HighCanvas.Ins.HearDisplay.Label.Text;
        if (text == Texts.Get("FullHeart") && purse.Heart < purse.MaxHearts) throw new Finding("the clock beside the hearts says that all are there", $"{purse.Heart} are");
    }
}
