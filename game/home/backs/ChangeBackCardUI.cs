/*
 * Opening shows the current back on the table and rebuilds the list of owned backs, with wells for
 * the places left over. A tap on a card goes through Choose, which stores the key, marks the cards
 * and turns the table's cards. Closing compares the back in use with the one remembered at
 * opening.
 */
namespace Marrowick;

/// <summary>Where the player chooses the back of their cards. A choice counts at once, also for cards that lie on the board.</summary>
public sealed partial class ChangeBackCardUI : PopupUI
{
    string m_First = "";

    static VisualGamePlayManager Looks => VisualGamePlayManager.Ins;
    static string InUse => Looks.VisualGamePlayData.BackCardUse!;

    public override void Open()
    {
        base.Open();
        m_First = InUse;
        m_Table.Show(Looks.BackCardNormalUse);
        ShowOwned();
        Closed += Report;
    }

    void ShowOwned()
    {
        m_List.Content.DestroyChildren();
        var owned = Looks.ListBackCardData.Where(back => Looks.VisualGamePlayData.BackCardHave.Contains(back.key)).ToList();
        // With 3 owned backs there are 8 places, so 5 wells; from 8 owned backs on there are none.
        var places = Math.Max(c_FewestPlaces, owned.Count);
        // Backs without an unlock level get no padlock, as nothing could be said about when they
        // come. The others fill the wells from the lowest level up.
        var coming = Looks.ListBackCardData.Except(owned).Where(back => back.LevelUnLock != null).OrderBy(back => back.LevelUnLock).ToList();
        for (var i = owned.Count; i < places; i++)
        {
            var place = Put(m_List.Content.Add(new Image(new Well(26), BackCardContainer.Wide, BackCardContainer.Tall)), i);
            if (coming.ElementAtOrDefault(i - owned.Count) is not { } next) continue;
            place.Add(new Image(new PadlockIcon(KeyHue.Yellow), 96, 96) { Position = new Vector2(0, 42) });
            place.Add(new Label(Letters.Note(), "", 180, 100) { Wrap = true, Position = new Vector2(0, -54) }.Say("OpensAt", next.LevelUnLock + 1));
        }
        for (var i = 0; i < owned.Count; i++)
        {
            var card = Put(m_List.Content.Add(new BackCardContainer(owned[i])), i);
            card.Choose(InUse);
            card.SetListener(() => Choose(card.Back));
        }
        // Rounds up to whole rows: 9 places make (9 + 3) / 4 = 3 rows.
        m_List.Content.Height = (places + c_Columns - 1) / c_Columns * c_PitchY;
        m_List.Offset = 0;
    }

    void Choose(BackCardData back)
    {
        // Tapping the back in use would otherwise turn the whole table for nothing.
        if (back.key == InUse) return;
        Looks.ChangeBackCard(back.key);
        foreach (var card in m_List.Content.All<BackCardContainer>()) card.Choose(back.key);
        m_Table.TurnTo(back.BackCardNormal);
    }

    void Report()
    {
        // Only the first and last back count, so trying several and returning to the first logs
        // nothing.
        if (m_First != InUse) AnalyticManager.LogEvent("change_backside", ("old_backside", m_First), ("new_backside", InUse));
    }
}
