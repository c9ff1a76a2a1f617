namespace Greenstack.Game;

/// <summary>Writes the configured text version into a label, for developers.</summary>
public sealed class LocLabel(UILabel locDisplay) : BaseComponent
{
    public UILabel LocDisplay { get; } = locDisplay;

    protected override void OnStart() => LocDisplay.text = $"LOC: {DefaultSettings.TextVersion}";
}
