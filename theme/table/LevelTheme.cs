using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Marrowick;

/// <summary>Colours of the table, which show at a glance how hard a level is. Only the few themes that stand here exist.</summary>
public sealed record LevelTheme
{
    public static readonly LevelTheme Normal = new()
    {
        Ground = Fill.Down(("#5FDFC9", 0, 1), ("#27AFB9", .3f, 1), ("#12759C", .72f, 1), ("#0E4F80", 1, 1)),
        Stripe = SKColor.Parse("#FF6F61"), PaleStripe = SKColor.Parse("#FFF3DC"), Hem = SKColor.Parse("#B92A48"), Plate = SKColor.Parse("#08395F"),
        Tray = SKColor.Parse("#8C58E0"), TrayFoot = SKColor.Parse("#54299F"), TrayEdge = SKColor.Parse("#2B1259"), Plaque = Hue.Plum,
        Gear = Hue.Gold, Helper = Hue.Cream,
    };

    public static readonly LevelTheme Hard = new()
    {
        Ground = Fill.Down(("#B48BFF", 0, 1), ("#7B4FE0", .3f, 1), ("#4B2AA8", .72f, 1), ("#2A1570", 1, 1)),
        Stripe = SKColor.Parse("#8A45E8"), PaleStripe = SKColor.Parse("#F3E6FF"), Hem = SKColor.Parse("#3A1580"), Plate = SKColor.Parse("#1F0C58"),
        Tray = SKColor.Parse("#FF8E6B"), TrayFoot = SKColor.Parse("#D43F63"), TrayEdge = SKColor.Parse("#6B1030"),
        Plaque = Hue.Coral, Digits = Hue.Plum, Gear = Hue.Rose, Helper = new Hue("#FFF8FB", "#FFD0DF", "#DE7291", "#6B1030"), Warning = "Hard",
    };

    public static readonly LevelTheme SupperHard = new()
    {
        Ground = Fill.Down(("#FF9A5A", 0, 1), ("#D8383F", .3f, 1), ("#861638", .72f, 1), ("#3E0A2E", 1, 1)),
        Stripe = SKColor.Parse("#3B1430"), PaleStripe = SKColor.Parse("#FFC246"), Hem = SKColor.Parse("#16040F"), Plate = SKColor.Parse("#3A0620"),
        Tray = SKColor.Parse("#5A2342"), TrayFoot = SKColor.Parse("#34102A"), TrayEdge = SKColor.Parse("#16040F"),
        Plaque = Hue.Gold, Digits = Hue.Gold with { Mid = Hue.Gold.Lip, Lip = Hue.Bronze.Lip }, Gear = Hue.Coral,
        Helper = new Hue("#FFF4CC", "#FFCE5C", "#D17F17", "#5B2410"), Warning = "Super_Hard",
    };

    /// <summary>The same themes for the nights around Halloween, when the market is open.</summary>
    static readonly LevelTheme
        s_NormalNight = Normal with
        {
            IsNight = true,
            Ground = Fill.Down(("#26A6AA", 0, 1), ("#147C98", .3f, 1), ("#104C7C", .7f, 1), ("#0C2F5C", 1, 1)),
            Stripe = SKColor.Parse("#FF8A2E"),
            PaleStripe = SKColor.Parse("#FFF0CE"),
            Hem = SKColor.Parse("#B5480E"),
            Plate = SKColor.Parse("#06223F"),
        },
        s_HardNight = Hard with
        {
            IsNight = true,
            Ground = Fill.Down(("#8A5AE0", 0, 1), ("#5E38B8", .3f, 1), ("#3A1F86", .7f, 1), ("#1E0E50", 1, 1)),
            Plate = SKColor.Parse("#180A44"),
        },
        s_SupperHardNight = SupperHard with
        {
            IsNight = true,
            Ground = Fill.Down(("#D85A3A", 0, 1), ("#A32A3E", .3f, 1), ("#651238", .7f, 1), ("#2E0828", 1, 1)),
            Plate = SKColor.Parse("#2C061C"),
        };

    bool IsNight { get; init; }

    public required Fill Ground { get; init; }
    public required SKColor Stripe { get; init; }
    public required SKColor PaleStripe { get; init; }
    public required SKColor Hem { get; init; }

    /// <summary>Colour in which docks and columns are sunk into the ground.</summary>
    public required SKColor Plate { get; init; }

    /// <summary>Everything behind the board, except for the awning.</summary>
    public Look Scene => field ??= IsNight ? new NightGround(this) : new Ground(this);

    public Look Awning => field ??= new Awning(this);
    public Look Dock => field ??= new EmptyDock(Plate);

    /// <summary>Look of a dock on which something else stands, because it is for sale or frozen.</summary>
    public Look DockWithoutMark => field ??= new EmptyDock(Plate, Mark: false);

    public Look Column => field ??= new Plate(Plate);
    public Look ReadyRow => field ??= new Plate(Plate, Sunken: true);

    public required SKColor Tray { get; init; }
    public required SKColor TrayFoot { get; init; }
    public required SKColor TrayEdge { get; init; }

    /// <summary>Colour of the level's name, and of the number of moves unless <see cref="Digits"/> is set.</summary>
    public required Hue Plaque { get; init; }

    /// <summary>Colour of the number of moves. Never a red one, because red says that few moves are left.</summary>
    public Hue Digits { get => field ?? Plaque; init; }

    public required Hue Gear { get; init; }

    /// <summary>Colour of the boosters' buttons.</summary>
    public required Hue Helper { get; init; }

    /// <summary>Key of the text that says how hard the level is, or null for ordinary levels.</summary>
    public string? Warning { get; init; }

    public static LevelTheme Of(TypeLevel type, ThemeType theme = ThemeType.Normal) => (type, theme) switch
    {
        (TypeLevel.Hard, ThemeType.Normal) => Hard,
        (TypeLevel.Hard, _) => s_HardNight,
        (TypeLevel.SupperHard, ThemeType.Normal) => SupperHard,
        (TypeLevel.SupperHard, _) => s_SupperHardNight,
        (_, ThemeType.Normal) => Normal,
        _ => s_NormalNight,
    };

    public bool Equals(LevelTheme? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}
