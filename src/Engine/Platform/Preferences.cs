using System.Globalization;

namespace Greenstack.Engine;

/// <summary>Texts and integers by key. Changes stay in memory until <see cref="Flush"/>.</summary>
public sealed class Preferences : IDisposable
{
    private const int LastTries = 5;

    private readonly PreferenceFile? file;
    private readonly Dictionary<string, string> values = [];
    private bool hasChanged;
    private bool wasEmptied;

    /// <summary>A store that lives in memory only.</summary>
    public Preferences()
    {
    }

    /// <summary>A store that lives in the file at <paramref name="path"/>.</summary>
    public Preferences(string path)
    {
        file = new PreferenceFile(path);
        values = file.Read();
    }

    /// <summary>The store provided to the current world, or else one in memory.</summary>
    public static Preferences Current => World.Shared<Preferences>();

    /// <summary>
    /// Values were lost: neither the file nor its backup could be read to the end, or a long value's file was damaged.
    /// What is damaged has been set aside, not overwritten.
    /// </summary>
    public bool WasLost => !wasEmptied && file is { WasLost: true };

    /// <summary>The file was missing or damaged, and the values are those of the previous write, or whatever was left.</summary>
    public bool WasReadFromBackup => !wasEmptied && file is { WasReadFromBackup: true };

    /// <summary>Why the last finished write failed; null when it succeeded. The next flush tries again.</summary>
    public Exception? WriteFailure => file?.WriteFailure;

    /// <summary>Everything that was flushed has reached the disk.</summary>
    public bool IsWritten => file is null or { IsWriting: false, WriteFailure: null };

    public bool Has(string key) => values.ContainsKey(key);

    public string GetString(string key, string fallback = "") => values.GetValueOrDefault(key, fallback);

    public int GetInt(string key, int fallback = 0) =>
        int.TryParse(values.GetValueOrDefault(key), CultureInfo.InvariantCulture, out int value) ? value : fallback;

    public void SetString(string key, string value)
    {
        hasChanged |= values.GetValueOrDefault(key) != value;
        values[key] = value;
    }

    public void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public void Delete(string key) => hasChanged |= values.Remove(key);

    public void DeleteAll()
    {
        hasChanged |= values.Count > 0;
        values.Clear();
        wasEmptied = true;
    }

    /// <summary>
    /// For a reader who finds a value damaged: what else is on the disk, beginning with the values of the previous write.
    /// The next write leaves that backup as it is. What <see cref="DeleteAll"/> removed doesn't come back this way.
    /// </summary>
    public IReadOnlyList<IReadOnlyDictionary<string, string>> ConsultCopies() =>
        wasEmptied || file is null ? [] : file.ReadCopies();

    /// <summary>Writes the present values, all or none of them, without holding up the frame.</summary>
    public void Flush()
    {
        if (hasChanged || WriteFailure is not null)
            file?.WriteInBackground(new Dictionary<string, string>(values));
        hasChanged = false;
    }

    /// <summary>Flushes and returns when the values are on the disk; false when they could not be written.</summary>
    public bool FlushAndWait()
    {
        Flush();
        file?.WaitForWrites();
        return WriteFailure is null;
    }

    public void Dispose()
    {
        // On Windows another program may hold the file for longer than one write waits, and there is no later one.
        if (!Enumerable.Range(0, LastTries).Any(_ => FlushAndWait()))
            Log.Error($"The preferences could not be written: {WriteFailure?.Message}");
    }
}
