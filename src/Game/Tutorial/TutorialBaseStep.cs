namespace Greenstack.Game;

/// <summary>
/// One step of a tutorial. It runs while it is the current one, and tells the stage in every frame what to show. It works that
/// out from the present state of the game, so no restart, stray tap or unexpected screen can throw it off.
/// </summary>
public abstract class TutorialBaseStep<T> : BaseComponent
    where T : TutorialController<T>
{
    protected const CharacterName Wendrick = CharacterName.Wendrick;
    protected const CharacterName Pell = CharacterName.Pell;
    protected const CharacterName Diziz = CharacterName.Diziz;

    /// <summary>Camera heights: the dispensary above the main buttons, and the first table above the advisor.</summary>
    protected const float AtTheCounter = 0;

    protected const float AtFirstTable = ShopLayout.GrowRoomY - 56;

    private const float CameraSpeed = 1200;
    private const float EaseInSeconds = 0.5f;
    private const float EaseOutWay = 100;

    /// <summary>How often the pointer comes back, for a few moments, to advice that wasn't taken.</summary>
    private const float ReminderInterval = 30;
    private const float ReminderSeconds = 3;

    /// <summary>How long players are left alone who have been where a step led them, and have gone away again.</summary>
    private const float SecondsToNextVisit = 300;

    /// <summary>So near to where a step leads, its subject is in sight.</summary>
    private const float InSight = 100;

    private float mTimeScrolling;
    private bool hasArrived;
    private double leadsFrom;
    private int linesHeard;
    private float adviceAge;
    private bool isAdviceHeard;

    public int StepNumber => Owner.SiblingIndex;

    protected static T TutorialController => Singleton<T>.Required;

    protected static TutorialStage Stage => TutorialStage.Required;

    /// <summary>Null while the shop is in view. Under a screen that it doesn't expect, a step shows nothing.</summary>
    protected static IPopup? TopScreen => PopupController.Required.TopMostPopup;

    /// <summary>If the tap that a step awaits opens a screen, that is already up when the step hears of the tap.</summary>
    protected static bool IsBeingTapped => Stage.IsAwaitingTap && InputState.Current.Touches.Count > 0;

    protected static PlotComponent FirstPlot => GrowRoomController.Required.Plots[0];

    protected bool IsCurrent => TutorialController.ActiveStepComponent == this;

    /// <summary>The step holds the scene, so whatever it was waiting for has happened.</summary>
    protected bool HasBegun => TutorialController.IsTutorialControllingScene;

    protected bool HasAdvised => adviceAge > 0;

    public virtual void OnTutorialAdvanced()
    {
    }

    /// <summary>Whether the step keeps running under a screen although it doesn't hold the scene.</summary>
    public virtual bool Expects(IPopup screen) => false;

    /// <summary>Converts a rectangle of an object in the shop to the screen.</summary>
    protected static Rect OnScreen(SceneObject place, Rect area) =>
        GameScene.Required.Camera.WorldToScreenTransform.Apply(place.LocalToWorld).Apply(area);

    /// <summary>The inside of a screen's window, without the title and the cross, which looks like a way out.</summary>
    protected static Rect InsideWindow(BasePopup screen) =>
        screen.Owner.FindBelow<Window>()!.ScreenRect.Shrink(new Edges(20, 56, 20, 20));

    /// <summary>A table with its button.</summary>
    protected static Rect RowOf(PlotComponent plot) => OnScreen(plot.Owner, Rect.FromEdges(34, 8, 482, ShopLayout.RowHeight - 8));

    protected static void AdvanceTutorial() => TutorialController.AdvanceTutorial();

    protected static void SetAnim(CharacterName character, Humor humor, string _locID) =>
        Stage.Say(new Line(character, humor, _locID));

    /// <summary>Runs once, when the step is first shown.</summary>
    protected virtual void PostStart()
    {
    }

    /// <summary>Runs in every frame in which the step is shown.</summary>
    protected abstract void Play();

    /// <summary>
    /// Holds the scene from now on, and tells whether the shop is in view. If the player is reading a message, which would cover
    /// the advisor, the step waits until it is gone.
    /// </summary>
    protected bool Begin()
    {
        if (!HasBegun && OverlayMessage?.ShownText is not null)
            return false;
        if (!HasBegun)
            TutorialController.LockDown();
        return TopScreen is null;
    }

    /// <summary>
    /// Like <see cref="Begin()"/>, but also moves the camera to a height and keeps it there; false until it has arrived.
    /// </summary>
    protected bool Begin(float cameraLocalY)
    {
        if (!Begin())
            return false;
        UpdateCameraPosition(cameraLocalY);
        if (!hasArrived)
            Stage.Block();
        return hasArrived;
    }

    /// <summary>Says the lines, one per tap; true when the last has been tapped away.</summary>
    protected bool Tell(ReadOnlySpan<Line> lines)
    {
        if (linesHeard < lines.Length)
        {
            Stage.Say(lines[linesHeard]);
            linesHeard += Stage.AwaitTap() ? 1 : 0;
        }

        return linesHeard >= lines.Length;
    }

    /// <summary>
    /// Says a line but leaves the game to the player: nothing is locked or dimmed. Once there has been time to read it, the next
    /// touch sends the advisor away, and the pointer too, since it covers prices. The pointer comes back briefly now and then.
    /// </summary>
    protected void Advise(Line line)
    {
        // A screen that is about to open would cut the advisor short.
        if (HasAdvised || !PopupController.Required.IsSomethingBeingShown)
        {
            adviceAge += FrameTime.Delta;
            isAdviceHeard |= adviceAge > TutorialStage.ReadingSeconds && InputState.Current.Touches.Count > 0;
            if (!isAdviceHeard)
                Stage.Say(line);
        }

        Stage.StandBack(keepsPointing: !isAdviceHeard || adviceAge % ReminderInterval < ReminderSeconds);
    }

    /// <summary>
    /// Scrolls to a height as soon as the player's hand rests, and says the advice again, since its subject may have been out of
    /// sight. If the player stops the view on its way there, it sets off again with the next reminder.
    /// </summary>
    protected void LeadTo(float cameraLocalY)
    {
        DraggableCamera camera = GameScene.Required.DraggableCamera;
        if (!QuietMoment.IsPlayerWatching)
            return;
        if (Math.Abs(camera.Owner.Y - camera.Confine(cameraLocalY)) < InSight)
        {
            leadsFrom = FrameTime.Now + SecondsToNextVisit;
        }
        else if (FrameTime.Now >= leadsFrom)
        {
            leadsFrom = FrameTime.Now + ReminderInterval;
            (adviceAge, isAdviceHeard) = (0, false);

            // The player has been there then, even if their hand never rests.
            camera.ScrollTo(cameraLocalY, 1).OnComplete(() => leadsFrom = FrameTime.Now + SecondsToNextVisit);
        }
    }

    /// <summary>Unlocks one button of the HUD, and points at it.</summary>
    protected void PointAt(HUDButton button, PointerKind pointer = PointerKind.Arrow)
    {
        if (TutorialController.EnableHUDButton(button, true) is { } target)
            Stage.PointAt(target, pointer);
    }

    /// <summary>Brings the banners back into view, and points at one.</summary>
    protected static void PointAt(AlertPreset banner, PointerKind pointer = PointerKind.Hand)
    {
        AlertBannerController.Required.ShowAllAlerts(true);
        Stage.PointAt(banner, pointer);
    }

    protected sealed override void OnStart() => PostStart();

    protected override void OnEnable()
    {
        hasArrived = false;
        mTimeScrolling = 0;
        linesHeard = 0;
    }

    protected sealed override void OnUpdate() => Play();

    private void UpdateCameraPosition(float cameraLocalY)
    {
        DraggableCamera camera = GameScene.Required.DraggableCamera;
        float target = Math.Max(camera.CameraMinY, Math.Min(camera.CameraMaxY, cameraLocalY));
        float way = Math.Abs(target - camera.Owner.Y);
        hasArrived |= way <= 1;
        mTimeScrolling += FrameTime.SmoothDelta;
        float pace = mTimeScrolling < EaseInSeconds ? mTimeScrolling / EaseInSeconds : Math.Min(1, way / EaseOutWay);
        float stride = hasArrived ? way : CameraSpeed * pace * FrameTime.SmoothDelta;
        camera.Press(true);
        camera.Owner.Y = Math.Clamp(target, camera.Owner.Y - stride, camera.Owner.Y + stride);
    }
}
