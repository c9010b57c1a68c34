using System.Collections.Concurrent;
using System.IO.MemoryMappedFiles;
using System.Text.Json;
using SkiaSharp;
using Svg.Skia;

namespace Marrowick.Engine;

/// <summary>The colourful pictures by name. Read from their package when first asked for; safe from any thread.</summary>
public static class Pictures
{
    /// <summary>Width and height of every picture as it is drawn.</summary>
    public const float Size = 128;

    /// <summary>
    /// Number of drawings that are kept, about 20 KB each. There are thousands, and each is needed again only when its bitmap has gone.
    /// </summary>
    const int c_Most = 300;

    const string c_Unknown = """
        <rect x="14" y="14" width="100" height="100" rx="26" fill="#D9D2E6"/><circle cx="64" cy="64" r="22" fill="#A79DBD"/>
        """;

    static readonly ConcurrentDictionary<string, Lazy<SKPicture>> s_Pictures = new();
    static readonly Lazy<Dictionary<string, Entry>> s_Index = new(ReadIndex);

    /// <summary>Place of a picture's drawing in the file, or the name of the picture whose drawing it shares.</summary>
    readonly record struct Entry(long Start, int Length, string? SameAs);

    static string File => Assets.Path("pictures/icons.json");

    /// <summary>
    /// Returns true if there is such a picture. If the file can't be read, all names count: blank cards are better than none.
    /// </summary>
    public static bool Has(string name) => s_Index.Value.Count == 0 || s_Index.Value.ContainsKey(PictureForm.Of(name).Drawing);

    /// <summary>Returns a picture by its name, also "star*3" for three of them and "star@60" for a small one.</summary>
    public static SKPicture Get(string name) => s_Pictures.GetOrAdd(name, static key => new Lazy<SKPicture>(() => Make(key))).Value;

    /// <summary>
    /// Draws a picture as its name asks: the drawing as it is, smaller, or several times. Each drawing is cut to its square, as some have
    /// leftovers beside it.
    /// </summary>
    static SKPicture Make(string name)
    {
        if (s_Pictures.Count > c_Most) s_Pictures.Clear();
        var form = PictureForm.Of(name);
        var drawing = form.IsPlain ? Parse(name) : Get(form.Drawing);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(Size, Size));
        foreach (var (middle, size) in form.Parts())
        {
            canvas.Save();
            canvas.Translate((middle.X - size / 2) * Size, (middle.Y - size / 2) * Size);
            canvas.Scale(size);
            canvas.ClipRect(SKRect.Create(Size, Size));
            canvas.DrawPicture(drawing);
            canvas.Restore();
        }
        return recorder.EndRecording();
    }

    static SKPicture Parse(string name)
    {
        if (!Has(name)) Log.Warn($"no picture is called \"{name}\"");
        var body = Read(name) ?? c_Unknown;
        return new SKSvg().FromSvg($"""
            <svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="128" height="128" viewBox="0 0 128 128">
            {body}</svg>
            """)!;
    }

    static string? Read(string name)
    {
        if (!s_Index.Value.TryGetValue(name, out var entry)) return null;
        if (entry.SameAs != null) return Read(entry.SameAs);
        using var file = System.IO.File.OpenHandle(File);
        var bytes = new byte[entry.Length];
        RandomAccess.Read(file, bytes, entry.Start);
        return JsonSerializer.Deserialize<string>(bytes);
    }

    /// <summary>
    /// Finds the place of each drawing in the file. All of them together take 25 MB, so the file is mapped instead of loaded.
    /// </summary>
    static unsafe Dictionary<string, Entry> ReadIndex()
    {
        var index = new Dictionary<string, Entry>(4500);
        try
        {
            using var file = MemoryMappedFile.CreateFromFile(File, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
            using var view = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
            var start = (void*)view.SafeMemoryMappedViewHandle.DangerousGetHandle();
            var reader = new Utf8JsonReader(new ReadOnlySpan<byte>(start, (int)new FileInfo(File).Length));
            var section = "";
            var name = "";
            while (reader.Read())
            {
                if (reader.TokenType != JsonTokenType.PropertyName) continue;
                if (reader.CurrentDepth == 1) section = reader.GetString();
                else if (reader.CurrentDepth == 2) name = reader.GetString()!;
                else if (section == "icons" && reader.ValueTextEquals("body"))
                {
                    reader.Read();
                    index[name] = new Entry(reader.TokenStartIndex, (int)(reader.BytesConsumed - reader.TokenStartIndex), null);
                }
                else if (section == "aliases" && reader.ValueTextEquals("parent"))
                {
                    reader.Read();
                    index[name] = new Entry(0, 0, reader.GetString());
                }
            }
        }
        catch (Exception problem) when (Content.IsBadFile(problem) || problem is ArgumentException) // an empty file can't be mapped
        {
            Log.Error($"pictures/icons.json can't be read, pictures stay blank: {problem.Message}");
            index.Clear();
        }
        return index;
    }
}
