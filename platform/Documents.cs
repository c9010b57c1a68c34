using System.Text.Json;
using System.Text.Json.Nodes;

namespace Marrowick.Platform;

/// <summary>
/// Documents in the cloud, by path: "collection/id". A document is a set of fields: texts, numbers, booleans. Everything fails
/// with an <see cref="IOException"/> without a network.
/// </summary>
public interface IDocuments
{
    /// <summary>Anonymous id of the signed-in player, or null before <see cref="SignIn"/>.</summary>
    string? UserId { get; }

    Task<string> SignIn();

    /// <summary>Returns the document's fields, or null if there is no such document.</summary>
    Task<JsonObject?> Get(string path);

    /// <summary>Writes these fields and leaves the others as they are.</summary>
    Task Merge(string path, JsonObject fields);

    /// <summary>
    /// Writes fields like <see cref="Merge"/>, but only if the document exists and this field still
    /// has the expected value. Returns false if not.
    /// </summary>
    Task<bool> UpdateIf(string path, string field, JsonNode expected, JsonObject fields);

    Task Delete(string path);
}

public sealed class LocalDocuments(Services services, CloudFile file, Preferences device) : IDocuments
{
    const string c_UserKey = "anonymous user";

    /// <summary>Documents that the makers have put there before anybody played, by path.</summary>
    static readonly Lazy<Dictionary<string, JsonObject>> s_Prepared = new(() => Content.Read<Dictionary<string, JsonObject>>("services/documents.json"));

    public string? UserId { get; private set; }

    public Task<string> SignIn() => services.Answer(() =>
    {
        if (!device.Has(c_UserKey)) device.Set(c_UserKey, Guid.NewGuid().ToString("N"));
        UserId = device.GetString(c_UserKey);
        return UserId;
    });

    public Task<JsonObject?> Get(string path) => services.Answer(() => BoardServer.Build(file, path, services.Crowd) ?? Read(path));

    public Task Merge(string path, JsonObject fields) => services.Answer(() => file.InOneStep(() => Write(path, Read(path) ?? [], fields)));

    public Task<bool> UpdateIf(string path, string field, JsonNode expected, JsonObject fields) => services.Answer(() => file.InOneStep(() =>
        Read(path) is { } now && JsonNode.DeepEquals(now[field], expected) && Write(path, now, fields)));

    public Task Delete(string path) => services.Answer(() =>
    {
        file.DeleteDocument(path);
        return true;
    });

    JsonObject? Read(string path) =>
        file.ReadDocument(path) is { } fields ? Parse(fields) : s_Prepared.Value.GetValueOrDefault(path)?.DeepClone().AsObject();

    static JsonObject Parse(string fields) => JsonNode.Parse(fields)!.AsObject();

    bool Write(string path, JsonObject now, JsonObject fields)
    {
        foreach (var (name, value) in fields) now[name] = value?.DeepClone();
        file.WriteDocument(path, now.ToJsonString(JsonSerializerOptions.Web));
        return true;
    }
}
