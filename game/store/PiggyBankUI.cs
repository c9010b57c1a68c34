namespace Marrowick;

/// <summary>Popup of the piggy bank, which can be bought once it is half full. In some languages it is a chest, not a pig.</summary>
public sealed partial class PiggyBankUI : PopupUI
{
    static readonly string[] s_NoPig = ["ar", "id", "ms"];

    /// <summary>Picture of the bank, as full as it is. Home shows it, too.</summary>
    public static Look Bank => IAPManager.Ins.PiggyBankCoin / (float)Full is var full && s_NoPig.Contains(Texts.Language)
        ? new CoinChest(full) : new PiggyBank(full);

    public override TopBar? Bar => TopBar.Hidden;

    /// <summary>Updates the bank after news from another device, so that nobody pays for coins that are gone.</summary>
    protected override void OnEnabled() => this.Listen<OnCloudNews>(news => Show());

    public override void Open()
    {
        base.Open();
        Show();
    }

    void Show()
    {
        var coins = IAPManager.Ins.PiggyBankCoin;
        m_Bank.Look = Bank;
        m_Amount.Text = $"{coins:N0}";
        if (coins < Half) m_Text.Show(static () => $"{Texts.Get("PiggyBank_Text")}\n{Texts.Get("PiggyBank_From", $"{Half:N0}")}");
        else m_Text.Say(coins < Full ? "PiggyBank_Text" : "PiggyBank_Full");
        m_HalfLamp.Look = new Bulb(coins >= Half);
        m_FullLamp.Look = new Bulb(coins >= Full);
        m_Price.SetActive(coins >= Half);
        m_Continue.SetActive(coins < Half);
        m_Bar.Value = 0;
        m_Bar.FillTo(coins / (float)Full, 1);
        DropCoin(coins >= Half ? AudioControler.PiggyBankState2 : AudioControler.PiggyBankState1);
    }

    /// <summary>Drops a coin into the bank, which hops and breathes on.</summary>
    void DropCoin(string sound)
    {
        m_Falling.KillTweens();
        m_Falling.Position = new Vector2(m_Bank.Look is PiggyBank ? 45 : 0, 440);
        m_Falling.MoveY(60, .5f).Ease(Ease.InQuad).Delay(.3f);
        m_Bank.Rest().PunchScale(new Vector2(.05f, -.06f), .4f, 3).Delay(.8f)
            .OnStart(() => AudioControler.Ins.PlayAudio(sound))
            .OnDone(() => m_Bank.Breathe(new Vector2(.02f, -.025f), 1.3f))
            .LinkActive(this);
    }

    /// <summary>Leads on to the next level, because wins fill the bank.</summary>
    void Continue()
    {
        Closed += UIManager.Ins.GetUI<HomeUI>().GoOn;
        Close(c_FadeTime);
    }
}
