namespace Marrowick.Tests;

/// <summary>Plays like somebody who taps at random, presses back, minimises the game, and sometimes kills it.</summary>
public class RandomTapsTests
{
    readonly CloudFile m_Cloud = new();
    readonly List<string> m_Trail = [];
    World m_World = null!;

    string Trail => string.Join(" > ", m_Trail.TakeLast(20));

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NoOrderOfTapsBreaksTheGameOrMiscountsCoins(int seed)
    {
        var random = Begin(seed);
        for (var i = 0; i < 250; i++)
        {
            Act(random, seed);
            m_World.Run(random.NextSingle() * 1.5f);
            Assert.True(m_World.Prefs.GetInt("PLAYER_COIN") == CurrencyManager.Ins.Coin, Trail);
        }
        if (!UIManager.Ins.IsOpened<WinUI>() && !UIManager.Ins.IsOpened<IAPClaim>()) CheckCounter(); // on these two screens the coins fly later
    }

    /// <summary>A player who changes between two devices must find on each what they did on the other.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void NoOrderOfTapsPartsTwoDevices(int seed)
    {
        var random = Begin(seed);
        var other = m_World;
        Start(new Preferences(), seed);
        for (var turn = 0; turn < 16; turn++)
        {
            (m_World, other) = (other, m_World);
            m_World.MakeCurrent();
            m_Trail.Add("the other device");
            for (var i = 0; i < 12; i++)
            {
                Act(random, seed);
                m_World.Run(random.NextSingle() * 1.5f);
            }
            var difference = "";
            for (var exchange = 0; exchange < 8 && difference != null; exchange++)
            {
                if (exchange == 4) GoOn();
                m_World.Run(2);
                other.Run(2);
                difference = Difference(other);
            }
            Assert.True(difference == null, $"{difference}: {Trail}");
        }
    }

    /// <summary>Makes a small change on one device, because two devices with equal progress stay apart until the next one.</summary>
    void GoOn()
    {
        m_World.Tap(new Vector2(9999));
        GameSave.Ins.SoundOn ^= true;
    }

    /// <summary>
    /// Returns a saved number that differs between the two devices, or null. Left out are endless hearts that wait to be claimed here but
    /// run on the other device already, and values that are still to be drawn here (-1), as they may have been drawn there.
    /// </summary>
    string? Difference(World other) => m_World.Prefs.Keys
        .Where(static key => key != "UNLIMITED_UNCLAIMED_SECONDS" && CloudSaveKeyConst.TryGetValueType(key, out var kind) && kind == typeData.Int)
        .Where(key => m_World.Prefs.GetInt(key) is not -1 and var here && here != other.Prefs.GetInt(key))
        .Select(key => $"{key} is {m_World.Prefs.GetInt(key)} here, {other.Prefs.GetInt(key)} on the other device").FirstOrDefault();

    Random Begin(int seed)
    {
        var random = new Random(seed);
        var prefs = new Preferences();
        prefs.Set("ListDataPlayerCloud", """{"ListKeyPlayerKey":[{"type":0,"key":"CurrenIndexLevel"},{"type":0,"key":"PLAYER_COIN"}]}""");
        prefs.Set("CurrenIndexLevel", random.Next(5, 60));
        prefs.Set("PLAYER_COIN", random.Next(3000));
        Start(prefs, seed);
        return random;
    }

    void Start(Preferences prefs, int seed)
    {
        m_World = World.Headless(seed);
        m_World.Watched = false;
        m_World.Prefs = prefs;
        m_World.OnFault = fault => Assert.Fail($"{Trail}\n{fault}");
        m_World.Get<NetworkTime>().IsLocal = true;
        m_World.Set(new Services(null, m_Cloud, "ana"));
        App.Start(m_World);
        m_World.Run(8);
    }

    void Act(Random random, int seed)
    {
        switch (random.Next(20))
        {
            case 0:
                m_Trail.Add("killed");
                Start(m_World.Prefs, seed);
                break;
            case 1:
                m_Trail.Add("minimised");
                m_World.Pause();
                m_World.Resume();
                break;
            case 2 or 3:
                m_Trail.Add("back");
                m_World.Keys.PressBack();
                break;
            case 4 when GameManager.Ins.CurrenGameState == GameState.Play && UIManager.Ins.GetTopUI() is GameplayUI
                && GamePlayManager.Ins.CurrenStateGamePlay == StateGamePlay.Play:
                m_Trail.Add("won");
                GamePlayManager.Ins.WinCheat();
                break;
            default:
                Tap(random);
                break;
        }
    }

    void Tap(Random random)
    {
        var buttons = m_World.FindAll<BaseButton>().Where(button => button is { Active: true, IsReachable: true }).ToArray();
        if (buttons.Length == 0) return;
        var chosen = buttons[random.Next(buttons.Length)];
        m_Trail.Add($"{chosen.Find<Label>()?.Text} ({chosen.GetType().Name})");
        m_World.Tap(chosen.WorldPosition);
    }

    void CheckCounter()
    {
        m_World.Run(6);
        Assert.True(HighCanvas.Ins.CoinDisplay.Label.Text == CurrencyManager.FormatCoinDisplay(CurrencyManager.Ins.Coin), Trail);
    }
}
