namespace Greenstack.Game;

/// <summary>Writes to the log whether each key has a text. It writes errors, so that the console shows them.</summary>
public sealed class LocKeyTester : Component
{
    public IReadOnlyList<string> Keys { get; set; } = [];

    public void Refresh()
    {
        foreach (string key in Keys)
        {
            string? text = LocalizationController.GetText(key);
            Log.Error(string.IsNullOrEmpty(text) ? $"Key : {key} Has not been found!" : $"Text found! {text}");
        }
    }

    protected override void OnStart() => Refresh();
}
