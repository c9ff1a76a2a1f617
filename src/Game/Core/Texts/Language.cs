namespace Greenstack.Game;

/// <summary>The labels of the design data, of which a key may have several variants.</summary>
public static class Language
{
    /// <summary>A random variant, chosen at every call.</summary>
    public static string Lookup(string key, string defaultTxt) =>
        GameSettingsManager.InstanceOrNull?.FindLabels(key).Random()?.Body_En is { Length: > 0 } body ? body : defaultTxt;

    /// <summary>The same, or if the design data has no such label, the text of that key.</summary>
    public static string Lookup(string key) => Lookup(key, LocalizationController.Format(key));

    public static string LookupPlural(string key1, string keyMany, int qty, string default1, string defaultMany) =>
        qty < 2 ? Lookup(key1, default1) : Lookup(keyMany, defaultMany);
}
