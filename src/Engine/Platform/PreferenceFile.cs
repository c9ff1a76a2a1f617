using System.Text.Encodings.Web;
using System.Text.Json;

namespace Greenstack.Engine;

/// <summary>
/// The preferences on the disk: one JSON object, replaced atomically, with the previous one as backup. A long value that
/// hasn't changed since the last write moves to its own file, which the JSON names, so that a write costs little more than
/// what has changed.
/// </summary>
internal sealed class PreferenceFile(string path)
{
    private const int PieceLength = 4096;
    private const int LongLength = 4096;

    private static readonly JsonWriterOptions Readable = new()
    {
        Indented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private readonly string backupPath = path + ".bak";
    private readonly ValueFolder longValues = new(path + ".values");
    private Content written = new();
    private Content backup = new();
    private Task writes = Task.CompletedTask;
    private Dictionary<string, string>? unwritten;
    private volatile Exception? writeFailure;
    private volatile bool isDistrusted;

    public bool WasLost { get; private set; }

    public bool WasReadFromBackup { get; private set; }

    public Exception? WriteFailure => writeFailure;

    public bool IsWriting => !writes.IsCompleted;

    public Dictionary<string, string> Read()
    {
        // If an earlier recovery was interrupted, the long values may be all that is left.
        bool existed = File.Exists(path) || File.Exists(backupPath) || longValues.IsInUse;
        written = ReadOrSetAside(path);
        if (existed && !written.IsWhole)
        {
            backup = ReadOrSetAside(backupPath);
            WasReadFromBackup = true;
            WasLost |= !backup.IsWhole;
            written = backup.IsWhole ? backup : SaveWhatIsLeft();
        }

        return new Dictionary<string, string>(written.Values);
    }

    /// <summary>
    /// What else is on the disk: the previous write, and the latest long values, even those that no file names. The next
    /// write replaces the file without making it the backup.
    /// </summary>
    public Dictionary<string, string>[] ReadCopies()
    {
        WaitForWrites();
        backup = ReadOrSetAside(backupPath);
        isDistrusted = true;
        return [backup.Values, longValues.ReadLatest()];
    }

    public void WriteInBackground(Dictionary<string, string> snapshot)
    {
        // A snapshot that still waits for its turn is simply overtaken.
        if (Interlocked.Exchange(ref unwritten, snapshot) is null)
            writes = writes.ContinueWith(_ => WriteNewest(), TaskScheduler.Default);
    }

    public void WaitForWrites() => writes.Wait();

    /// <summary>
    /// Writes long values in pieces. For a whole one the writer needs a buffer of megabytes, which its thread then keeps.
    /// </summary>
    private static void Write(Stream stream, Content content)
    {
        using var writer = new Utf8JsonWriter(stream, Readable);
        writer.WriteStartObject();
        foreach ((string key, string value) in content.Values)
        {
            writer.WritePropertyName(key);
            if (content.FileNames.TryGetValue(key, out string? name))
            {
                writer.WriteStartArray();
                writer.WriteStringValue(name);
                writer.WriteEndArray();
                continue;
            }

            ReadOnlySpan<char> rest = value;
            for (; rest.Length > PieceLength; rest = rest[PieceLength..])
            {
                writer.WriteStringValueSegment(rest[..PieceLength], isFinalSegment: false);
                writer.Flush();
            }

            writer.WriteStringValueSegment(rest, isFinalSegment: true);
        }

        writer.WriteEndObject();
    }

    /// <summary>
    /// Both files are damaged. What comes before the damage is good, and so are the values in files of their own.
    /// </summary>
    private Content SaveWhatIsLeft()
    {
        Dictionary<string, string> values = longValues.ReadLatest();
        foreach ((string key, string value) in backup.Values.Concat(written.Values))
            values[key] = value;
        return new Content { Values = values };
    }

    private Content ReadOrSetAside(string file)
    {
        var content = new Content();
        if (!File.Exists(file))
            return content;
        try
        {
            ReadInto(content, Files.ReadPatiently(file));
            content.IsWhole = true;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            Files.SetAside(file, failure.Message);
        }

        return content;
    }

    private void ReadInto(Content content, byte[] json)
    {
        var reader = new Utf8JsonReader(json);
        reader.Read();
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new JsonException("It is no object.");
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            string key = reader.GetString()!;
            reader.Read();
            if (reader.TokenType != JsonTokenType.StartArray)
            {
                content.Values[key] = reader.GetString()!;
                continue;
            }

            reader.Read();
            string name = reader.GetString()!;
            reader.Read();
            if (longValues.Read(name) is { } value)
                (content.FileNames[key], content.Values[key]) = (name, value);
            else
                WasLost = true;
        }

        // Anything after the object is damage too.
        reader.Read();
    }

    private void WriteNewest()
    {
        Dictionary<string, string> values = Interlocked.Exchange(ref unwritten, null) ?? [];
        try
        {
            var content = new Content { Values = values, FileNames = MoveLongValues(values) };
            bool replacesBackup = !isDistrusted && File.Exists(path);
            Files.WriteAtomically(path, stream => Write(stream, content), replacesBackup ? backupPath : null);
            if (replacesBackup)
                backup = written;
            written = content;
            isDistrusted = false;
            writeFailure = null;
            longValues.RemoveAllBut(written.FileNames.Values.Concat(backup.FileNames.Values));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            writeFailure = failure;
        }
    }

    /// <summary>Answers, by key, the files of the long values that haven't changed.</summary>
    private Dictionary<string, string> MoveLongValues(Dictionary<string, string> values)
    {
        Dictionary<string, string> names = [];
        foreach ((string key, string value) in values)
        {
            if (value.Length < LongLength || written.Values.GetValueOrDefault(key) != value)
                continue;
            names[key] = written.FileNames.TryGetValue(key, out string? name) && longValues.Has(name)
                ? name
                : longValues.Write(key, value);
        }

        return names;
    }

    /// <summary>What one of the two files holds.</summary>
    private sealed class Content
    {
        public Dictionary<string, string> Values { get; init; } = [];

        /// <summary>By key, for the values that lie in files of their own.</summary>
        public Dictionary<string, string> FileNames { get; init; } = [];

        public bool IsWhole { get; set; }
    }
}
