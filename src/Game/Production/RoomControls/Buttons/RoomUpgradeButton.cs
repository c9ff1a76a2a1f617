namespace Greenstack.Game;

/// <summary>
/// The level of a big room, and the button that opens its screen. It is green while the player can pay for the next milestone,
/// gold at the final level, and marked while the room is holding the others back. It glows when a purchase here is worth making.
/// </summary>
public abstract class RoomUpgradeButton : RightHUDButtonToAmbient
{
    /// <summary>The distance from the middle of the manager's banner down to the middle of the button.</summary>
    public const float BelowBanner = 101;

    private readonly ManagerRoles role;
    private readonly ColorButton button;
    private readonly NumberLabel levelFigure;
    private readonly LevelPill LevelLabel;
    private readonly Image glow = new UpgradeGlow().Pin(Anchor.Center);
    private readonly Icon AffordMilestoneRoot = new("ui/sym-arrow-up", 34);
    private readonly Ribbon IsBottleneckRoot = Ribbon.Small("label-slowest", Tone.Red, Palette.Red, minWidth: 84);
    private (int Level, int? Goal) shown;

    protected RoomUpgradeButton(eLevelToManage kind, ManagerRoles role, string icon)
        : base(kind)
    {
        this.role = role;
        IconName = icon;
        levelFigure = new NumberLabel(() => shown.Level, _ => LevelText());
        LevelLabel = new LevelPill(levelFigure);

        // Touches on the level above the button count too.
        button = new ColorButton(Tone.Violet, Tapped) { Name = $"{role} level", TouchMargin = new Edges(4, 27, 4, 4) };
        button.Padding = new Edges(4, 0, 4, 5);
        button.Sized(84, 50).Pin(Anchor.Center).Holding(
            new ButtonShine(() => glow.Active),
            new Row { Justify = Alignment.Center, Children = [AffordMilestoneRoot, new Icon(icon, 38)] });
    }

    public override Button UIButton => button;

    public string IconName { get; }

    public bool CanAffordMilestone => Room.NextLevelMilestone is { } next && Room.CanAffordUpgradeToLevel(next.Level);

    public bool IsBottleneck => GameStateQuery.LowestProducingRole == role;

    protected abstract StateWithLevelMilestones Room { get; }

    protected abstract void OpenScreen(PopupController popups);

    protected override void OnAttach()
    {
        base.OnAttach();
        glow.OnRefresh = () => glow.Alpha = ButtonShine.GlowAlpha;
        Canvas.Holding(LevelLabel, glow, button, IsBottleneckRoot.Pin(Anchor.Center, 0, 32));
    }

    protected override void ReadRecords()
    {
        StateWithLevelMilestones room = Room;
        (int, int?) now = (room.Level, room.NextLevelMilestone?.Level);
        if (now != shown)
        {
            shown = now;
            levelFigure.Reformat();
        }

        bool isAffordable = CanAffordMilestone;
        LevelLabel.ProgressFill.Fill = room.MaxLevelReached ? 1 : room.GetNextLevelUpgradeProgress();
        button.Tone = room.MaxLevelReached ? Tone.Gold : isAffordable ? Tone.Green : Tone.Violet;
        AffordMilestoneRoot.Active = isAffordable;
        IsBottleneckRoot.Active = IsBottleneck;
        glow.Active = isAffordable
            || (IsBottleneckRoot.Active && !room.MaxLevelReached && room.CanAffordUpgradeToLevel(room.Level + 1));
    }

    private string LevelText() => shown.Goal is { } goal ? $"{shown.Level} / {goal}" : LocalizationController.Format("label-max");

    private void Tapped()
    {
        ButtonShine.Bump(button);
        OpenScreen(PopupController.Required);
    }
}
