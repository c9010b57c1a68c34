/*
 * Builds the card once in its constructor and fills it anew for each player. The static Show has
 * UIManager open the card, then writes name, portrait, level and tiles from one PlayerEntry. Open
 * puts no player data on it: it hides the tips and plays the entrance.
 */
namespace Marrowick;

/// <summary>Card with the looks and statistics of a player on a leaderboard.</summary>
public sealed class PlayerCardUI : FadingUI
{
    const float c_Width = 860, c_Height = 1180, c_Split = 610;

    readonly Rect m_Card;
    readonly IconLabel m_Name;
    readonly Image m_Portrait;
    readonly CountBadge m_Level;
    readonly FactTile[] m_Tiles;
    readonly SlabButton m_Close;
    readonly Tips m_Tips = new();

    public PlayerCardUI()
    {
        Add(new Dimmer());
        Add(new Image(new Halo("#FFD27A", .5f), 1500, 1500));
        m_Card = Add(new Rect(c_Width, c_Height));
        m_Card.Add(new Image(new ProfileCard(TopicHue.Lagoon, c_Split), c_Width, c_Height));
        m_Name = m_Card.Add(new IconLabel(null!, 88, Letters.Prize(84), 600, 110)).At(130, 36);
        m_Name.Label.Tags = false;
        m_Portrait = m_Card.Add(new Image(null, 226, 226)).At((c_Width - 226) / 2, 264);
        m_Level = m_Card.Add(new CountBadge("", 74));
        m_Level.SetAnchor(.5f, 1).Anchored = new Vector2(0, -534);
        // Four tiles to a row, starting below the split. The sixth (i = 5) gets x = 49 + 194 = 243
        // and y = 610 + 36 + 250 = 896.
        m_Tiles = [.. PlayerFact.All.Select((fact, i) => m_Card
            .Add(new FactTile(fact, m_Tips, isWide: false)).At(49 + i % 4 * 194, c_Split + 36 + i / 4 * 250))];
        m_Close = m_Card.Add(new SlabButton(Hue.Coral, Glyph.Cross, 104)).At(786, -30);
        m_Close.SetListener(() => Close(c_FadeTime));
        Add(m_Tips);
    }

    public static void Show(PlayerEntry player)
    {
        var card = UIManager.Ins.OpenUI<PlayerCardUI>();
        var badge = UserPofileData.Shipped.BadgeOf(player.TokenName);
        card.m_Name.Icon.Look = badge;
        // Set in both cases, so that a width left from another player can't stay.
        card.m_Name.Icon.Width = badge == null ? 0 : 88;
        card.m_Name.Label.Text = player.DisplayName;
        card.m_Name.Label.Look = player.HasZeltoPass ? Letters.Prize(84) : Letters.On(Hue.Lagoon, 84);
        NameShine.Show(card.m_Name.Label, player.HasZeltoPass);
        card.m_Portrait.Look = UserPofileData.Shipped.PortraitOf(player.AvatarName, player.FrameName);
        card.m_Level.Say("Level", player.Level);
        foreach (var tile in card.m_Tiles) tile.Show(player);
    }

    public override void Open()
    {
        base.Open();
        m_Tips.Hide();
        // Tweens left from an earlier opening would compete with the new ones over the card.
        m_Card.KillTweens();
        m_Card.PopIn(.35f, 1.2f);
        m_Card.Rotation = 4;
        m_Card.TurnTo(0, .45f).Ease(Ease.OutBack);
    }

    /// <summary>
    /// Takes the button's path, so that key and tap close the card alike.
    /// </summary>
    public override void BackKey() => m_Close.Click();
}
