/*
 * Builds a podium with a portrait above it and fills in the player who stands there. The
 * constructor fixes everything that depends on the rank, such as sizes and the crown; Show can
 * then be called again for each new player. Rise only animates the stand and leaves its content
 * alone.
 */
namespace Marrowick;

/// <summary>One of the best three players of a leaderboard, standing on a podium.</summary>
public class BoardStand : BaseButton
{
    readonly Image m_Portrait;
    readonly Label m_Name;
    readonly IconLabel m_Score;
    readonly int m_Rank;

    /// <param name="isNumbered">True if the podium also shows the place, with name and score at its foot.</param>
    public BoardStand(int rank, float width, float height, bool isNumbered = false) : base(new Podium(rank), width, height)
    {
        m_Rank = rank;
        SizeClick = .97f;
        Pivot = new Vector2(.5f, 0);
        var letters = Letters.On(Hue.OfRank(rank), rank == 1 ? 60 : 50);
        var size = rank == 1 ? 190 : 150;
        var y = isNumbered ? height - 88 : rank == 1 ? 118 : 104;
        // The negative offset lifts the portrait out of the podium's own box. For the first place,
        // 190 high, it begins 209 above the podium's top and leaves a gap of 19.
        m_Portrait = Add(new Image(null, size, size)).At((width - size) / 2, -size * 1.1f);
        Reach = [m_Portrait];
        if (rank == 1) AddCrown(size);
        // The digit grows with the podium, which must be higher than 176 here: a height of 300
        // gives letters of about 108.
        if (isNumbered) Add(new Label(letters with { Size = (height - 176) * .87f }, $"{rank}", width)).At(0, (height - 52) / 2);
        m_Name = Add(new Label(letters, "", width - 60) { Tags = false }).At(30, y);
        var small = letters with { Size = letters.Size * .8f, Drop = 0 };
        m_Score = Add(new IconLabel(new StarIcon(), 44, small, width - 60, 60)).At(30, y + 30);
    }

    void AddCrown(float size)
    {
        var crown = m_Portrait.Add(new Image(new CrownIcon(), size * .72f, size * .72f) { Pivot = new Vector2(.5f, 0), Rotation = -3 });
        crown.Position = new Vector2(0, size * .36f);
        var tipping = new Sequence();
        // The crown starts at -3 degrees and each round ends there, so the endless loop has no
        // jump. One round takes 2 × (1.8 + .7) = 5 seconds.
        foreach (var turn in (float[])[3, -3]) tipping.Wait(1.8f).Append(crown.TurnTo(turn, .7f).Ease(Ease.OutBack));
        tipping.Loops(-1).On(crown);
    }

    public void Show(PlayerEntry? player)
    {
        // A place without a player hides the whole stand, and a later call with a player brings it
        // back.
        SetActive(player != null);
        if (player == null) return;
        SetListener(() => PlayerCardUI.Show(player));
        // The crown of the first place is a child of the portrait, so the look itself is drawn
        // without one.
        m_Portrait.Look = UserPofileData.Shipped.PortraitOf(player.AvatarName, player.FrameName) with { Crowned = false };
        m_Name.Text = player.ShortName(13);
        // Set on each call, so the letters return to the rank's colour when a player without the
        // pass follows one who has it.
        m_Name.Look = player.HasZeltoPass ? Letters.Prize(m_Name.Look.Size) : Letters.On(Hue.OfRank(m_Rank), m_Name.Look.Size);
        m_Score.Label.Text = player.Score.ToString("N0");
    }

    /// <summary>Lets the podium spring up. The second place comes first, then the first, then the third.</summary>
    public void Rise()
    {
        // Ends a rise that is still running before the next one starts.
        this.KillTweens();
        this.PopIn(.4f).Delay(m_Rank == 2 ? 0 : m_Rank == 1 ? .12f : .24f);
    }
}
