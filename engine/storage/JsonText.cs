using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marrowick.Engine;

/// <summary>
/// Writes and reads records as JSON: their public fields in declared order, enumerations as numbers, absent texts as "", absent lists as
/// []. Reading keeps the constructor's value where a member is missing or of another kind, and ignores unknown ones.
/// </summary>
public static class JsonText
{
    /// <summary>
    /// Depth from which on absent records are left out. Above it they are written with their defaults, which would never end for records
    /// that hold their own kind.
    /// </summary>
    const int c_Deepest = 10;

    static readonly ConcurrentDictionary<Type, FieldInfo[]> s_Fields = new();

    public static string Write(object record, bool indented = false)
    {
        using var stream = new MemoryStream();
        using (var json = new Utf8JsonWriter(stream, new JsonWriterOptions { Indented = indented, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
            WriteValue(json, record.GetType(), record, 0);
        return Encoding.UTF8.GetString(stream.GetBuffer(), 0, (int)stream.Length);
    }

    /// <summary>
    /// Returns the record in a text, or null for blank text. Throws a <see cref="FormatException"/> if the text is malformed.
    /// </summary>
    public static T? Read<T>(string? text)
    {
        if (string.IsNullOrWhiteSpace(text)) return default;
        using var json = Parse(text, typeof(T));
        if (json.RootElement.ValueKind == JsonValueKind.Null) return default;
        return (T)(ReadValue(json.RootElement, typeof(T), null) ?? throw Mismatch(typeof(T), json.RootElement));
    }

    /// <summary>Returns the record in a text, or null if the text is blank or malformed.</summary>
    /// <param name="complain">Called with what is wrong in a malformed text.</param>
    public static T? Read<T>(string? text, Action<string> complain)
    {
        try
        {
            return Read<T>(text);
        }
        catch (FormatException fault)
        {
            complain(fault.Message);
            return default;
        }
    }

    /// <summary>
    /// Returns the record in a file. If the file is missing or damaged, or the caller finds a mistake, that is logged, and null returned.
    /// </summary>
    public static T? ReadFile<T>(string path, Func<T, string?> mistakeOf) where T : class
    {
        string? mistake;
        try
        {
            var record = Read<T>(File.ReadAllText(path));
            mistake = record == null ? "it is empty" : mistakeOf(record);
            if (mistake == null) return record;
        }
        catch (Exception fault) when (Content.IsBadFile(fault))
        {
            mistake = fault.Message;
        }
        Log.Warn($"{path} is left aside: {mistake}");
        return null;
    }

    /// <summary>Writes a record into a file. It replaces an older file only once all of it is written.</summary>
    public static void WriteFile(string path, object record)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path + ".new", Write(record, indented: true));
        File.Move(path + ".new", path, overwrite: true);
    }

    /// <summary>Sets the members that the text names in an existing record.</summary>
    public static void Overwrite(string text, object record)
    {
        using var json = Parse(text, record.GetType());
        if (json.RootElement.ValueKind != JsonValueKind.Object) throw Mismatch(record.GetType(), json.RootElement);
        ReadFields(json.RootElement, record);
    }

    static FormatException Mismatch(Type type, JsonElement json) => new($"{type.Name} can't be read, its text holds one {json.ValueKind}");

    static JsonDocument Parse(string text, Type type)
    {
        try
        {
            return JsonDocument.Parse(text, Content.Loose);
        }
        catch (JsonException fault)
        {
            throw new FormatException($"{type.Name} can't be read, its text is no JSON: {Content.Told(fault)}", fault);
        }
    }

    /// <summary>Returns the fields that are saved: those of the base class first, each in declared order.</summary>
    static FieldInfo[] FieldsOf(Type type) => s_Fields.GetOrAdd(type, static type =>
    {
        var own = type.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(field => !field.IsInitOnly && !field.IsDefined(typeof(JsonIgnoreAttribute)) && IsStored(field.FieldType))
            .OrderBy(field => field.MetadataToken);
        return type.BaseType is { } above && above != typeof(object) ? [.. FieldsOf(above), .. own] : [.. own];
    });

    static bool IsStored(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string)) return true;
        if (ItemOf(type) is { } item) return IsStored(item);
        if (typeof(IEnumerable).IsAssignableFrom(type) || typeof(Delegate).IsAssignableFrom(type)) return false;
        return CanMake(type);
    }

    /// <summary>
    /// Returns true if a record of this type can be made from nothing. Pictures and the like can't; their names are saved instead.
    /// </summary>
    static bool CanMake(Type type) => type.IsValueType
        || !type.IsAbstract && type.GetConstructor(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance, []) != null;

    static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    static void WriteValue(Utf8JsonWriter json, Type type, object? value, int depth)
    {
        switch (value)
        {
            case string text: json.WriteStringValue(text); return;
            case bool on: json.WriteBooleanValue(on); return;
            case float number: json.WriteNumberValue(float.IsFinite(number) ? number : 0); return;
            case double number: json.WriteNumberValue(double.IsFinite(number) ? number : 0); return;
            case Enum or sbyte or byte or short or ushort or int or uint or long: json.WriteNumberValue(Convert.ToInt64(value)); return;
            case ulong number: json.WriteNumberValue(number); return;
        }
        if (type == typeof(string))
        {
            json.WriteStringValue("");
        }
        else if (ItemOf(type) is { } item)
        {
            json.WriteStartArray();
            foreach (var entry in (IEnumerable?)value ?? Array.Empty<object>()) WriteValue(json, item, entry, depth + 1);
            json.WriteEndArray();
        }
        else
        {
            value ??= Make(type);
            json.WriteStartObject();
            foreach (var field in FieldsOf(type))
            {
                var member = field.GetValue(value);
                if (member == null && depth >= c_Deepest) continue;
                json.WritePropertyName(field.Name);
                WriteValue(json, field.FieldType, member, depth + 1);
            }
            json.WriteEndObject();
        }
    }

    static object Make(Type type) => Activator.CreateInstance(type, nonPublic: true)!;

    /// <summary>Returns the value in the text, or the present one if the text holds something of another kind.</summary>
    static object? ReadValue(JsonElement json, Type type, object? now)
    {
        if (type.IsEnum) return json.ValueKind == JsonValueKind.Number && json.TryGetInt64(out var code) ? Enum.ToObject(type, code) : now;
        if (type.IsPrimitive) return ReadPrimitive(json, type) ?? now;
        if (type == typeof(string)) return json.ValueKind == JsonValueKind.String ? json.GetString() : now;
        if (ItemOf(type) is { } item) return json.ValueKind == JsonValueKind.Array ? ReadList(json, type, item) : now;
        if (json.ValueKind != JsonValueKind.Object) return now;
        now ??= Make(type);
        ReadFields(json, now);
        return now;
    }

    static object? ReadPrimitive(JsonElement json, Type type)
    {
        if (type == typeof(bool)) return json.ValueKind is JsonValueKind.True or JsonValueKind.False ? json.GetBoolean() : null;
        if (json.ValueKind != JsonValueKind.Number) return null;
        try
        {
            return type == typeof(long) && json.TryGetInt64(out var whole) ? whole : Convert.ChangeType(json.GetDouble(), type);
        }
        catch (OverflowException)
        {
            return null;
        }
    }

    static object ReadList(JsonElement json, Type type, Type item)
    {
        var list = type.IsArray ? (IList)Array.CreateInstance(item, json.GetArrayLength()) : (IList)Make(type);
        var i = 0;
        foreach (var entry in json.EnumerateArray())
        {
            var value = ReadValue(entry, item, null) ?? (item == typeof(string) ? "" : Make(item));
            if (type.IsArray) list[i++] = value;
            else list.Add(value);
        }
        return list;
    }

    static void ReadFields(JsonElement json, object record)
    {
        foreach (var field in FieldsOf(record.GetType()))
            if (json.TryGetProperty(field.Name, out var member)) field.SetValue(record, ReadValue(member, field.FieldType, field.GetValue(record)));
    }
}
