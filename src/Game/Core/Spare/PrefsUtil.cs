/*
 * Keeps longs and doubles as invariant-culture text, so they read back the same under another
 * culture, and booleans as the integers 1 and 0.
 */
using System.Globalization;

namespace Greenstack.Game;

/// <summary>Longs, booleans and doubles in the preferences. A missing or unreadable value gives the default.</summary>
public static class PrefsUtil
{
    private static Preferences Store => Preferences.Current;

    public static void SetLong(string key, long val) => Store.SetString(key, val.ToString(CultureInfo.InvariantCulture));

    public static long GetLong(string key, long defaultValue = 0) =>
        long.TryParse(Store.GetString(key), CultureInfo.InvariantCulture, out long value) ? value : defaultValue;

    public static void SetBool(string key, bool val) => Store.SetInt(key, val ? 1 : 0);

    /// <summary>
    /// The default passes through the same 1 or 0 encoding, and a stored number above zero counts
    /// as true.
    /// </summary>
    public static bool GetBool(string key, bool defaultValue = false) => Store.GetInt(key, defaultValue ? 1 : 0) > 0;

    /// <summary>
    /// G15 keeps 15 significant digits, so 0.1 + 0.2 reads back as 0.3.
    /// </summary>
    public static void SetDouble(string key, double val) =>
        Store.SetString(key, val.ToString("G15", CultureInfo.InvariantCulture));

    public static double GetDouble(string key, double defaultValue = 0)
    {
        // Leaves before the parse, so a missing key logs no warning.
        if (!Store.Has(key))
            return defaultValue;
        if (double.TryParse(Store.GetString(key), CultureInfo.InvariantCulture, out double value))
            return value;
        Log.Warning($"Key: {key}, failed to parse as a Double");
        return defaultValue;
    }
}
