namespace Greenstack.Game;

/// <summary>Fills the label that it sits on from the design data's labels, whenever it is enabled.</summary>
public sealed class UISheetLabel(string labelKey, bool isCountrySpecific = false) : BaseComponent
{
    public string LabelKey { get; set; } = labelKey;

    /// <summary>The key that was last looked up.</summary>
    public string FinalKey { get; private set; } = labelKey;

    public Label? TargetLabel { get => field ??= Owner as Label; set; }

    public void Refresh()
    {
        if (LabelKey.Length == 0 || TargetLabel is not { } label)
            return;
        FinalKey = isCountrySpecific ? $"{LabelKey}_{GameState.CurrentCountryState.CountryId}" : LabelKey;
        label.Text = Language.Lookup(FinalKey, label.Text);
    }

    protected override void OnEnable() => Refresh();

    protected override void OnStart() => Refresh();
}
