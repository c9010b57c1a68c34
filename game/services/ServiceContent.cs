using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marrowick;

/// <summary>Reads content/services. A mistake costs one line that names the file and the member, and built-in values hold then.</summary>
static class ServiceContent
{
    static readonly JsonSerializerOptions s_Strict = new()
    {
        IncludeFields = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    public static T Read<T>(string file) where T : new()
    {
        try
        {
            return JsonSerializer.Deserialize<T>(ReadText(file), s_Strict) ?? new T();
        }
        catch (JsonException fault)
        {
            Log.Error($"content/services/{file}: {fault.Message}");
            return new T();
        }
    }

    public static string ReadText(string file) => File.ReadAllText(Assets.Path("content/services/" + file));
}
