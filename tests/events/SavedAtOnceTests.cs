using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marrowick.Tests;

/// <summary>Whatever a player does is saved at once: the game may end at any moment.</summary>
public class SavedAtOnceTests
{
    const BindingFlags c_Own = BindingFlags.Instance | BindingFlags.DeclaredOnly | BindingFlags.Public;

    /// <summary>
    /// Fields that aren't saved: what home has yet to show, which counts as seen after a new start; packs that are being opened; simulated
    /// players, whom the clock moves on, with the player's entry among them; the effects of products.
    /// </summary>
    static readonly string[] s_Passing =
    [
        "Seen", "SeenResource", "m_SeenRank", "CacheScore", "AwaitingNewSeasonStartPresentation", "m_HasGift", "m_Opened", "CoinsToCome",
        "m_Bots", "m_Day", "User", "UserData", "Effects",
    ];

    static readonly JsonSerializerOptions s_Json = new() { ReferenceHandler = ReferenceHandler.IgnoreCycles, IncludeFields = true };

    /// <summary>Calls every method that a manager offers, before and after the end of an album's season. Nothing may be lost.</summary>
    [Fact]
    public void ANewStartFindsAllThatWasDone()
    {
        var game = new EventGame(EventGame.AllOpen, "2026-11-28 10:00");
        foreach (var days in (string[])["WWWLWWW", "+26d R WWWLWWW", "A"])
        {
            game.Play(days);
            foreach (var (manager, deed) in Deeds(game.World).ToList())
            {
                var values = deed.GetParameters().Select(ValueOf).ToArray();
                if (deed.IsGenericMethod || values.Contains(this)) continue;
                deed.Invoke(manager, values);
                game.World.Step(1); // events may begin a new day once this method was called
                var left = StateOf(manager);
                manager.GetType().GetMethod("Load")!.Invoke(manager, null);
                var found = StateOf(manager);
                Assert.True(left.SequenceEqual(found), $"""
                    {deed.DeclaringType}.{deed.Name} leaves {string.Join(", ", left.Except(found))}
                    and a new start finds {string.Join(", ", found.Except(left))}
                    """);
            }
        }
    }

    static IEnumerable<(Node Manager, MethodInfo Deed)> Deeds(World world) =>
        from node in world.FindAll<Rect>()
        where ClassesOf(node).Any(static type => type.GetMethod("Load", c_Own) != null)
        from type in ClassesOf(node)
        from deed in type.GetMethods(c_Own)
        where !deed.IsSpecialName
        select ((Node)node, deed);

    /// <summary>Returns the class of a node and its base classes, down to those of the engine.</summary>
    static IEnumerable<Type> ClassesOf(Node node)
    {
        for (var type = node.GetType(); Floors.All.Contains(type.Assembly); type = type.BaseType!) yield return type;
    }

    static List<string> StateOf(Node manager) =>
    [
        .. from type in ClassesOf(manager)
           from field in type.GetFields(c_Own | BindingFlags.NonPublic)
           let name = field.Name.Split('<', '>') is [_, var property, _] ? property : field.Name
           where !s_Passing.Contains(name)
           select $"{name} {JsonSerializer.Serialize(field.GetValue(manager), s_Json)}",
    ];

    /// <summary>Returns an argument for a parameter, or this test itself if there is none for its type.</summary>
    object? ValueOf(ParameterInfo parameter) => parameter.ParameterType switch
    {
        { IsByRef: true } => null,
        { IsEnum: true } type => Enum.ToObject(type, 0),
        var type when type == typeof(int) => 1,
        var type when type == typeof(bool) => true,
        var type when type == typeof(OnCompleteLevel) => new OnCompleteLevel(3),
        var type when type == typeof(OnLoseLevel) => new OnLoseLevel(),
        var type when type == typeof(CollectionAlbumCard) => CollectionManager.Ins.Cards.First(),
        var type when type == typeof(CollectionAlbum) => CollectionManager.Ins.ActiveAlbums[0],
        var type when type == typeof(IEnumerable<CollectionAlbumCard>) => CollectionManager.Ins.Cards,
        var type when type == typeof(IEnumerable<Reward>) => new Reward[] { new(RewardType.Collection_Pack_Gold, 20) }, // stars enough for the vault
        _ => this,
    };
}
