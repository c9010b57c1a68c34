namespace Marrowick;

/// <summary>
/// Shows what is new in the albums, one screen after another until nothing is left. All of it is saved, so whatever the player doesn't see
/// because they close the game comes the next time.
/// </summary>
public static class CollectionNews
{
    static CollectionManager Album => CollectionManager.Ins;

    public static bool IsDue => Next != null;

    /// <summary>True if a pack comes next. The screen of the last one then opens it, so that home doesn't flash in between.</summary>
    public static bool IsPackNext => Next == (Func<UICanvas>)Open<CollectionPackOpenUI>;

    static Func<UICanvas>? Next
    {
        get
        {
            if (!Album.IsFeatureUnlocked()) return null;
            if (Album.HasOpenedPacks) return Open<CollectionPackOpenUI>; // cards come before the prize of the album that they have filled
            if (Album.AlbumsToClaim.Any()) return Open<CollectionAlbumCompletedUI>;
            if (Album.SeasonPhaseRewardPending) return ShowSeasonPrize;
            if (Album.SeasonEndUiPending) return Open<CollectionSeasonEndUI>;
            if (Album.ResetGiftSeasonStartPending) return Open<CollectionSeasonStartUI>;
            if (Album.HasPacks) return Open<CollectionPackOpenUI>;
            if (Album.KeepsWildCards || Album.NextWildCard is not { } isGold) return null;
            return Album.GetWildCardChoice(isGold).Count > 0 ? Open<CollectionWildCardOpenUI> : Open<CollectionWildCardConvertStarUI>;
        }
    }

    /// <summary>Shows all news. Does nothing over a level or on the way there: they wait for home.</summary>
    public static void Show()
    {
        if (GameManager.Ins.CurrenGameState != GameState.Home || HighCanvas.Ins.IsCovered) return;
        Album.TryRolloverSeasonIfExpired();
        if (UIManager.Ins.IsOpened<CollectionUI>()) UIManager.Ins.GetUI<CollectionUI>().Refresh();
        if (UIManager.Ins.IsOpened<CollectionVaultUI>()) UIManager.Ins.GetUI<CollectionVaultUI>().Refresh();
        if (IsPackNext) UIManager.Ins.OpenUI<CollectionPackOpenUI>(); // that screen opens the next news by itself
        else if (Next is { } open) open().Closed += Show;
    }

    static UICanvas Open<T>() where T : UICanvas, new() => UIManager.Ins.OpenUI<T>();

    /// <summary>Shows the prize for all cards of the season, with a badge unless the player has it already.</summary>
    static UICanvas ShowSeasonPrize()
    {
        var badge = UserPofileData.Shipped.BadgeOf(Album.SeasonPhaseBadge);
        var isNew = !UserProfileManager.Owns(Album.SeasonPhaseBadge);
        var (round, season) = (Album.SeasonPhaseDisplayNumber, CollectionSeason.Of(Album.SeasonMonth));
        return PrizeUI.Show(Album.ClaimSeasonPhaseReward(), "Album_Phase", season.Scene with { Night = true },
            new ChestIcon(ChestIcon.Metal.Royal) { Crest = badge }, isNew ? badge : null, round, AudioControler.AlbumReward).Of(season.Name);
    }
}
