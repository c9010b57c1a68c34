using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Marrowick.Engine;

/// <summary>What designers write: JSON files under content/, kinds by their names. A mistake costs one line that names the file and the member.</summary>
public static class Content
{
    static readonly JsonSerializerOptions s_Strict = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter(), new PictureName() },
    };

    /// <summary>For whoever looks through a file by itself: what designers may write in all of them.</summary>
    public static JsonDocumentOptions Loose => new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    static readonly JsonSerializerOptions s_ByLetter = new(s_Strict) { PropertyNameCaseInsensitive = false };

    /// <summary>If it can't be read, the record's own defaults serve.</summary>
    public static T Read<T>(string name) where T : class, new() => TryRead<T>(name) ?? new T();

    /// <summary>Null if it can't be read, which costs a line.</summary>
    /// <param name="usual">Makes what the file changes: all that it leaves out stays. Without it, the record's own defaults serve.</param>
    public static T? TryRead<T>(string name, Func<T>? usual = null) where T : class
    {
        try
        {
            return Convert<T>(File.ReadAllText(Assets.Path($"content/{name}")), usual == null ? s_Strict : Over(usual));
        }
        catch (Exception fault) when (IsBadFile(fault))
        {
            Log.Error($"content/{name}: {Told(fault)}");
            return null;
        }
    }

    /// <summary>What holds in each month, January first: as usual, but for what "season-pass-12.json" says of December.</summary>
    /// <param name="name">Of the usual file. The others lie beside it.</param>
    /// <param name="copy">Makes another one like the usual.</param>
    /// <param name="check">Hears the file's name, and finds nothing in one that can't be right.</param>
    public static T[] ReadMonths<T>(string name, T usual, Func<T> copy, Func<string, T, T?> check) where T : class =>
        [.. Enumerable.Range(1, 12).Select(month => $"{Path.ChangeExtension(name, null)}-{month:00}.json").Select(file =>
            File.Exists(Assets.Path($"content/{file}")) && TryRead(file, copy) is { } own ? check(file, own) ?? usual : usual)];

    static JsonSerializerOptions Over<T>(Func<T> usual) where T : class => new(s_Strict)
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver
        {
            Modifiers =
            {
                type =>
                {
                    if (type.Type == typeof(T)) type.CreateObject = usual;
                },
            },
        },
    };

    /// <summary>For whoever complains differently, and looks for null by itself: a file with a mistake fails.</summary>
    public static T Parse<T>(string path) => Deserialize<T>(File.ReadAllText(path), s_Strict);

    static T Convert<T>(string json, JsonSerializerOptions options)
    {
        RefuseNull(Encoding.UTF8.GetBytes(json));
        return Deserialize<T>(json, options);
    }

    static T Deserialize<T>(string json, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<T>(json, options) ?? throw new FormatException("it is empty");

    /// <summary>A file of rows, each with a name of its own. A mistake costs a line, and no more than its row.</summary>
    /// <param name="take">Fails for a row that can't be right.</param>
    public static void ReadRows(string path, Action<string> complain, Action<string, JsonElement> take)
    {
        var names = new HashSet<string>();
        try
        {
            using var file = JsonDocument.Parse(File.ReadAllBytes(path), Loose);
            foreach (var row in file.RootElement.EnumerateObject())
                try
                {
                    if (!names.Add(row.Name)) throw new FormatException("another row has the same name");
                    take(row.Name, row.Value);
                }
                catch (Exception fault) when (IsBadFile(fault) || fault is InvalidOperationException or ArgumentException)
                {
                    complain($"{NameOf(path)}: \"{row.Name}\" is left out: {Told(fault, isPart: true)}");
                }
        }
        catch (Exception fault) when (IsBadFile(fault) || fault is InvalidOperationException)
        {
            complain($"{NameOf(path)} can't be read: {Told(fault)}");
        }
    }

    /// <summary>For one row of a file: a mistake fails.</summary>
    public static T As<T>(JsonElement row) => Convert<T>(row.GetRawText(), s_Strict);

    /// <summary>As designers know it: "content/topics/topics.json".</summary>
    public static string NameOf(string path) => path.Replace(AppContext.BaseDirectory, "").Replace('\\', '/');

    /// <summary>What is wrong, after its place: lines count from 1, as in an editor.</summary>
    /// <param name="isPart">Its own lines aren't those of the file.</param>
    public static string Told(Exception fault, bool isPart = false)
    {
        if (fault is not JsonException json) return fault.Message;
        string[] place = [isPart || json.LineNumber is not { } line ? "" : $"line {line + 1}", json.Path?.Split('.', '$', ']')[^1] ?? ""];
        var what = Plain(json.Message.Split(" Path: ")[0].Split(" LineNumber: ")[0]);
        return string.Join(": ", [.. place.Where(static word => word != ""), what]);
    }

    /// <summary>The usual mistakes in the words of who made them, not of the program.</summary>
    static string Plain(string message) =>
        message.Split(" missing required properties including: ") is [_, var names] ? $"{names.TrimEnd('.')} is missing"
        : message.Contains(" could not be mapped to any .NET member") ? "this name isn't known here"
        : message.Split(" could not be converted to ") is not [_, var kind] ? message
        : kind switch
        {
            "System.Int32." or "System.Int64." => "this must be a whole number",
            "System.Single." or "System.Double." => "this must be a number",
            "System.Boolean." => "this must be true or false",
            "System.String." => "this must be a text in quotes",
            _ => "this can't stand here",
        };

    static void RefuseNull(ReadOnlySpan<byte> json)
    {
        var reader = new Utf8JsonReader(json, new JsonReaderOptions { CommentHandling = s_Strict.ReadCommentHandling, AllowTrailingCommas = true });
        while (reader.Read())
            if (reader.TokenType == JsonTokenType.Null)
                throw new JsonException("null says nothing; what there is none of is left out", null, json[..(int)reader.TokenStartIndex].Count((byte)'\n'), null);
    }

    /// <summary>Null if all is well. For what <see cref="JsonText"/> reads, which passes over names that it doesn't know.</summary>
    public static string? MistakeIn<T>(string json)
    {
        try
        {
            JsonSerializer.Deserialize<T>(json, s_ByLetter);
            return null;
        }
        catch (JsonException fault)
        {
            return Told(fault, isPart: true);
        }
    }

    /// <summary>"" if there is none.</summary>
    public static string ReadText(string name)
    {
        try
        {
            return File.ReadAllText(Assets.Path($"content/{name}"));
        }
        catch (Exception fault) when (IsBadFile(fault))
        {
            Log.Error($"content/{name}: {fault.Message}");
            return "";
        }
    }

    /// <summary>Missing, locked, forbidden, or not what it should hold.</summary>
    public static bool IsBadFile(Exception fault) => fault is IOException or UnauthorizedAccessException or JsonException or FormatException;

    /// <summary>Pictures stand there by their names. What the reader says of an unknown one tells its place.</summary>
    sealed class PictureName : JsonConverter<Picture>
    {
        public override Picture Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String && Pictures.Has(reader.GetString()!) ? new Picture(reader.GetString()!) : throw new JsonException();

        public override void Write(Utf8JsonWriter writer, Picture picture, JsonSerializerOptions options) => writer.WriteStringValue(picture.Name);
    }
}
