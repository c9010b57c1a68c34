using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Marrowick.Engine;

/// <summary>
/// Reads what designers write: JSON files under content/, with kinds by their names. A mistake is logged with its file and member.
/// </summary>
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

    /// <summary>Options for those who read a file by themselves. They allow what designers may write in all files.</summary>
    public static JsonDocumentOptions Loose => new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    static readonly JsonSerializerOptions s_ByLetter = new(s_Strict) { PropertyNameCaseInsensitive = false };

    /// <summary>Reads a content file. If that fails, the record has its own defaults.</summary>
    public static T Read<T>(string name) where T : class, new() => TryRead<T>(name) ?? new T();

    /// <summary>Reads a content file. If that fails, the mistake is logged, and null returned.</summary>
    /// <param name="usual">Makes the record that the file changes. Null: one with the record's own defaults.</param>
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

    /// <summary>
    /// Returns the values for each month, January first. They are the usual ones, apart from what
    /// files such as "season-pass-12.json" say of December.
    /// </summary>
    /// <param name="name">Name of the usual file. Those of the months lie beside it.</param>
    /// <param name="copy">Makes a copy of the usual values.</param>
    /// <param name="check">Checks the values of a file, by its name. Returns null if they can't be right.</param>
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

    /// <summary>Reads a file and throws if there is a mistake. Callers have to report that, and look for null values themselves.</summary>
    public static T Parse<T>(string path) => Deserialize<T>(File.ReadAllText(path), s_Strict);

    static T Convert<T>(string json, JsonSerializerOptions options)
    {
        RefuseNull(Encoding.UTF8.GetBytes(json));
        return Deserialize<T>(json, options);
    }

    static T Deserialize<T>(string json, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<T>(json, options) ?? throw new FormatException("it is empty");

    /// <summary>Reads a file of rows, each with a name of its own. A mistake is reported, and costs no more than its row.</summary>
    /// <param name="take">Takes a row by its name. Throws if the row can't be right.</param>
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

    /// <summary>Reads one row of a file. Throws if there is a mistake.</summary>
    public static T As<T>(JsonElement row) => Convert<T>(row.GetRawText(), s_Strict);

    /// <summary>Returns the name by which designers know a file: "content/topics/topics.json".</summary>
    public static string NameOf(string path) => path.Replace(AppContext.BaseDirectory, "").Replace('\\', '/');

    /// <summary>Returns what is wrong in a file, after its place. Lines count from 1, as in an editor.</summary>
    /// <param name="isPart">True if only a part of the file was read, so that its lines aren't those of the file.</param>
    public static string Told(Exception fault, bool isPart = false)
    {
        if (fault is not JsonException json) return fault.Message;
        string[] place = [isPart || json.LineNumber is not { } line ? "" : $"line {line + 1}", json.Path?.Split('.', '$', ']')[^1] ?? ""];
        var what = Plain(json.Message.Split(" Path: ")[0].Split(" LineNumber: ")[0]);
        return string.Join(": ", [.. place.Where(static word => word != ""), what]);
    }

    /// <summary>Says the usual mistakes in the words of designers, not of the program.</summary>
    static string Plain(string message)
    {
        if (message.Split(" missing required properties including: ") is [_, var names]) return $"{names.TrimEnd('.')} is missing";
        if (message.Contains(" could not be mapped to any .NET member")) return "this name isn't known here";
        if (message.Split(" could not be converted to ") is not [_, var kind]) return message;
        return kind switch
        {
            "System.Int32." or "System.Int64." => "this must be a whole number",
            "System.Single." or "System.Double." => "this must be a number",
            "System.Boolean." => "this must be true or false",
            "System.String." => "this must be a text in quotes",
            _ => "this value is unknown or has the wrong form",
        };
    }

    static void RefuseNull(ReadOnlySpan<byte> json)
    {
        var reader = new Utf8JsonReader(json, new JsonReaderOptions { CommentHandling = s_Strict.ReadCommentHandling, AllowTrailingCommas = true });
        while (reader.Read())
            if (reader.TokenType == JsonTokenType.Null)
                throw new JsonException("null isn't allowed here; remove the entry instead", null, json[..(int)reader.TokenStartIndex].Count((byte)'\n'), null);
    }

    /// <summary>
    /// Returns the mistake in a text, or null. For texts read by <see cref="JsonText"/>, which ignores names that it doesn't know.
    /// </summary>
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

    /// <summary>Returns the text of a content file, or "" if it can't be read.</summary>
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

    /// <summary>Returns true for the errors of a file that is missing, locked, forbidden, or doesn't hold what it should.</summary>
    public static bool IsBadFile(Exception fault) => fault is IOException or UnauthorizedAccessException or JsonException or FormatException;

    /// <summary>Reads pictures by their names. For an unknown one, the reader's own message tells the place.</summary>
    sealed class PictureName : JsonConverter<Picture>
    {
        public override Picture Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String && Pictures.Has(reader.GetString()!) ? new Picture(reader.GetString()!) : throw new JsonException();

        public override void Write(Utf8JsonWriter writer, Picture picture, JsonSerializerOptions options) => writer.WriteStringValue(picture.Name);
    }
}
