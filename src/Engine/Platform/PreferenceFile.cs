using System.Text.Encodings.Web;
using System.Text.Json;

namespace Greenstack.Engine;

/// <summary>The preferences on the disk: one JSON object, replaced atomically, with the previous one as backup.</summary>
internal sealed class PreferenceFile(string path)
{
    private const int PieceLength = 4096;

    private static readonly JsonWriterOptions Readable = new()
    {
        Indented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private readonly string backupPath = path + ".bak";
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
        bool existed = File.Exists(path) || File.Exists(backupPath);
        Dictionary<string, string>? values = ReadOrSetAside(path);
        if (values is null)
        {
            values = ReadOrSetAside(backupPath);
            WasReadFromBackup = values is not null;
        }

        WasLost = existed && values is null;
        return values ?? [];
    }

    public Dictionary<string, string> ReadBackup()
    {
        WaitForWrites();
        return ReadOrSetAside(backupPath) ?? [];
    }

    /// <summary>The next write replaces the file without making it the backup.</summary>
    public void Distrust() => isDistrusted = true;

    public void WriteInBackground(Dictionary<string, string> snapshot)
    {
        // A snapshot that still waits for its turn is simply overtaken.
        if (Interlocked.Exchange(ref unwritten, snapshot) is null)
            writes = writes.ContinueWith(_ => WriteNewest(), TaskScheduler.Default);
    }

    public void WaitForWrites() => writes.Wait();

    private static Dictionary<string, string>? ReadOrSetAside(string file)
    {
        if (!File.Exists(file))
            return null;
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(file));
            Dictionary<string, string> values = [];
            foreach (JsonProperty entry in document.RootElement.EnumerateObject())
                values[entry.Name] = entry.Value.ToString();
            return values;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            string keptAs = $"{file}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
            File.Move(file, keptAs);
            Log.Warning($"{file} is damaged and was kept as {keptAs}: {failure.Message}");
            return null;
        }
    }

    /// <summary>
    /// In small pieces. Handed a long value whole, the writer borrows megabytes, which each thread that ever wrote keeps.
    /// </summary>
    private static void WriteValues(Stream stream, Dictionary<string, string> values)
    {
        using var writer = new Utf8JsonWriter(stream, Readable);
        writer.WriteStartObject();
        foreach ((string key, string value) in values)
        {
            writer.WritePropertyName(key);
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

    private void WriteNewest()
    {
        Dictionary<string, string> values = Interlocked.Exchange(ref unwritten, null) ?? [];
        try
        {
            Files.WriteAtomically(path, stream => WriteValues(stream, values), isDistrusted ? null : backupPath);
            isDistrusted = false;
            writeFailure = null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            writeFailure = failure;
        }
    }
}
