namespace Greenstack.Game;

/// <summary>One booster of a manager's ability on one line: its icon, and what it does.</summary>
public sealed class ManagerBoostInfoComponent : Row
{
    /// <param name="boostNumber">1 for the first booster, 2 for the second.</param>
    /// <param name="icon">Only for a line that says something else in the same style.</param>
    public ManagerBoostInfoComponent(int boostNumber, string? icon = null)
    {
        BoostNumber = boostNumber;
        Gap = 4;
        BoostIcon = AddChild(new Icon(icon, 24));
        AddChild(DescriptionLabel.Flexible());
    }

    public int BoostNumber { get; }

    public Icon BoostIcon { get; }

    public UILabel DescriptionLabel { get; } =
        new(TextStyles.OnPaper(13, FontWeight.SemiBold) with { LineSpacing = 1 }) { Align = TextAlign.Left, Wrap = true };

    /// <summary>Takes up no space if the manager has no such booster.</summary>
    public void Show(ManagerSetting manager, ManagerState state)
    {
        Booster? booster = state.CurrentUpgradeLevelSettings?.BoostOfNumber(BoostNumber);
        Active = booster is not null;
        if (booster is null)
            return;

        DescriptionLabel.text = booster.ToReadable(manager.Role);
        BoostIcon.Sprite = manager.BoostIcon(BoostNumber);
    }
}
