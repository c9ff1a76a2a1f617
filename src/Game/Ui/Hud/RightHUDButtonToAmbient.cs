namespace Greenstack.Game;

/// <summary>
/// Base of the controls at the right edge of a room: its level button and its manager's banner. Out of sight they do no work,
/// and in sight they read the records at most once a frame, however often they are told to refresh.
/// </summary>
public abstract class RightHUDButtonToAmbient(RightHUDButtonToAmbient.eLevelToManage levelToManage) : BaseComponent
{
    /// <summary>Not everything that a button shows is announced by an event, so it also checks by itself this often.</summary>
    private const double SecondsBetweenLooks = 0.5;

    private double nextLook;

    public enum eLevelToManage
    {
        DispensaryLevel,
        DispensaryManagerLevel,

        /// <summary>The processing room's level.</summary>
        MagicLevel,
        MagicManagerLevel,

        /// <summary>A grow room's manager.</summary>
        ProductionManagerLevel,
    }

    public eLevelToManage LevelToManage => levelToManage;

    public abstract Button UIButton { get; }

    /// <summary>When false the button keeps its look but doesn't answer.</summary>
    public bool Interactable { get => Canvas.Interactable; set => Canvas.Interactable = value; }

    /// <summary>It is centred on the button.</summary>
    protected WorldCanvas Canvas { get; } = new(100, 110);

    /// <summary>Makes the button read the records again before it is next seen.</summary>
    public void Refresh() => nextLook = 0;

    public void HighlightBar() => ButtonShine.Highlight(UIButton);

    /// <summary>Brings the look up to date. Must leave no garbage when nothing has changed.</summary>
    protected abstract void ReadRecords();

    protected override void OnAttach()
    {
        Canvas.OnRefresh = LookIfDue;
        Owner.AddChild(Canvas);
    }

    protected override void OnStart() => RightHUDManager.Instance?.Register(this);

    private void LookIfDue()
    {
        if (FrameTime.RealNow < nextLook)
            return;
        nextLook = FrameTime.RealNow + SecondsBetweenLooks;
        ReadRecords();
    }
}
