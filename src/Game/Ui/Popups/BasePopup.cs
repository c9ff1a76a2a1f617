namespace Greenstack.Game;

/// <summary>
/// The base of every screen. A screen builds its widgets in <see cref="Build"/> and sets its flags in its constructor;
/// <see cref="PopupController"/> finds it by the name of its class.
/// </summary>
public abstract class BasePopup : BaseComponent, IPopup
{
    private const float ShowSeconds = 0.22f;
    private const float HideSeconds = 0.14f;
    private const float SmallestZoom = 0.9f;
    private const float SlideWay = 320;

    /// <summary>Nobody reads a price any faster.</summary>
    private const double ReadingSeconds = 0.3;

    /// <summary>A player who didn't ask for the screen takes a while to notice it.</summary>
    private const double SurpriseSeconds = 0.5;

    private PopupController? m_popupManagerRef;
    private bool m_isHiding = true;
    private bool wasAskedToHide;
    private Button? m_CloseButton;
    private Tween motion;
    private float openness;
    private double shownAt;
    private GameSettings? termsSource;

    protected BasePopup()
    {
        RootCanvas = new Canvas(SortingLayer.Popup) { Active = false, Children = [Overlay, Content] };
        RootCanvas.ContentChanged += NoteChange;
    }

    /// <summary>If empty, the controller's sound is used.</summary>
    public string ShowSoundName { get; set; } = "";

    public string HideSoundName { get; set; } = "";

    /// <summary>This and the next four lift a part of the HUD above the screen's shade.</summary>
    public bool ShowCashHUD { get; set; }

    public bool ShowIdleCashHUD { get; set; }

    public bool ShowBudsHUD { get; set; }

    public bool ShowGemsHUD { get; set; }

    public bool ShowSettings { get; set; }

    public PopupEntrance Entrance { get; init; }

    public virtual float FootHeight => 0;

    public bool UseShowAnimation { get; set; } = true;

    public bool HideTooltipsOnShow { get; set; } = true;

    /// <summary>A tap outside the window hides the screen, unless it was made during a tutorial.</summary>
    public bool TapAnywhereToHide { get; init; } = true;

    /// <summary>Neither a tap outside nor the back key takes the screen away from a tutorial, which may need it.</summary>
    public bool StaysForTutorials { get; init; } = true;

    /// <summary>The game mustn't go on behind it, so <see cref="PopupController.HideAll(bool)"/> doesn't close it.</summary>
    public bool BlocksPlay { get; init; }

    /// <summary>Toasts stand at the top edge over this screen, whose foot must stay in sight.</summary>
    public bool WantsToastsHigh { get; init; }

    /// <summary>
    /// The terms on which the screen asks for money, gems, Elixir or a video. It closes when they no longer hold, and when the
    /// design data that they come from changes.
    /// </summary>
    public Func<bool>? HoldsWhile
    {
        get;
        set => (field, termsSource) = (value, GameSettingsManager.Settings);
    }

    public bool IsVisible => !m_isHiding;

    /// <summary>For <see cref="HoldsWhile"/>, if the terms only depend on the design data.</summary>
    protected static Func<bool> SameDesign { get; } = static () => true;

    /// <summary>It has only just opened, so nobody can have read what its buttons cost.</summary>
    public bool IsJustOpened => Age < ReadingSeconds;

    private bool IsHeldByTutorial => StaysForTutorials && GameState.IsAnyTutorialActive;

    private double Age => FrameTime.WatchedNow - Math.Max(shownAt, Content.InSightFrom);

    public string PopupName => field ??= GetType().Name;

    public SceneObject PopupGameObject => Owner;

    public Canvas RootCanvas { get; }

    public SceneObject ContentRoot => RootCanvas;

    /// <summary>The shade behind the window, which keeps all touches from what lies below.</summary>
    public Button Overlay { get; } = new Button
    {
        Name = "[Overlay]",
        Sprite = Sprite.White,
        Color = Palette.Shade,
        KeepsProportions = false,
        PressedZoom = 1,
    }.Stretch();

    /// <summary>As large as the screen; holds what <see cref="Build"/> gave, and is what springs open.</summary>
    public Curtain Content { get; } = new Curtain { Name = "[Content]" }.Stretch();

    public PopupController popupController => m_popupManagerRef ??= PopupController.Required;

    public virtual bool GetShowCashHUD => ShowCashHUD;

    public virtual bool GetShowIdleCashHUD => ShowIdleCashHUD;

    public virtual bool GetShowBudsHUD => ShowBudsHUD;

    public virtual bool GetShowGemsHUD => ShowGemsHUD;

    public virtual bool GetShowSettings => ShowSettings;

    /// <summary>The first active button with a <see cref="HidePopupButton"/>.</summary>
    public Button? CloseButton => m_CloseButton =
        m_CloseButton is { IsActiveInScene: true } ? m_CloseButton : Owner.FindBelow<HidePopupButton>()?.Button;

    /// <summary>Whether the back key may close the screen.</summary>
    public bool IsAbleToHideItself => !IsHeldByTutorial && CloseButton is { IsActiveInScene: true, IsEnabled: true };

    /// <summary>Its shade is opaque, so that the shop and the HUD needn't be drawn.</summary>
    public bool CoversScene => RootCanvas is { Active: true, Alpha: >= 1 } && Overlay is { Alpha: >= 1, Color.A: byte.MaxValue };

    public virtual void Init(PopupController controller) => m_popupManagerRef = controller;

    /// <summary>May be called again on a screen that is up, and brings back one that is hiding.</summary>
    public virtual void Show()
    {
        bool wasVisible = IsVisible;
        shownAt = FrameTime.WatchedNow;
        m_isHiding = wasAskedToHide = false;
        popupController.ReturnToStack(this);

        // Whoever opens or closes the screen goes on if a handler fails, since they may still owe the player something.
        Owner.World.Try(OnBeforeShow);
        RootCanvas.Active = true;
        Owner.MoveToFront();
        popupController.RefreshPopupOrder();

        // A screen may find that it has nothing to show, and hide itself from one of its handlers.
        if (IsVisible && !wasVisible)
            pShow();
        if (HideTooltipsOnShow)
            Owner.FindAllBelow<TooltipComponent>().ForEach(tooltip => tooltip.Hide());
        Owner.World.Try(OnShow);
        GameEvents.Trigger_PopupStateChanged();
    }

    public virtual void Hide() => Hide(force: false);

    public virtual void Hide(bool force)
    {
        if (!wasAskedToHide)
        {
            m_isHiding = wasAskedToHide = true;
            pHide();
            Owner.World.Try(OnHide);
        }

        GameEvents.Trigger_PopupStateChanged();
    }

    public virtual void OnBeforeShow()
    {
    }

    public virtual void OnShow()
    {
    }

    /// <summary>The back key was pressed, and may close the screen.</summary>
    public virtual void OnBackKey() => Hide();

    public virtual void OnHide()
    {
    }

    public virtual void OnShowAnimationFinished()
    {
    }

    /// <summary>Called once a frame, after everything that may have changed the terms.</summary>
    internal void Follow()
    {
        if (!IsVisible)
            return;

        // The next clicks only come with the next frame.
        RootCanvas.Interactable |= Age + FrameTime.WatchedDelta > SurpriseSeconds;
        if (HoldsWhile is { } holds && !(termsSource == GameSettingsManager.Settings && holds()))
            Hide();
    }

    /// <summary>Removes the screen at once, without calling <see cref="OnHide"/>.</summary>
    public void close()
    {
        m_isHiding = true;
        motion.Kill();
        RootCanvas.Active = false;
        popupController.Remove(this);
    }

    public void MoveToTop() => popupController.MoveToTop(PopupName);

    public void MoveToBottom() => popupController.MoveToBottom(PopupName);

    public void EnableTapAnywhereToHide() => Overlay.Clicked += Hide;

    /// <summary>
    /// The screen's widgets, usually a <see cref="Window"/>. Called once, before the screen wakes and before any
    /// caller has handed it what to show.
    /// </summary>
    protected abstract Widget Build();

    /// <summary>Lifts the whole top bar above the shade.</summary>
    protected void ShowTopBar() => ShowCashHUD = ShowIdleCashHUD = ShowBudsHUD = ShowGemsHUD = ShowSettings = true;

    protected override void OnAttach()
    {
        Owner.AddChild(RootCanvas);
        Content.AddChild(Build());
    }

    protected override void OnWake()
    {
        if (TapAnywhereToHide && !IsHeldByTutorial)
            EnableTapAnywhereToHide();
    }

    private void pShow()
    {
        // The player may be about to click something that an unasked screen has just covered.
        RootCanvas.Interactable = InputState.Current.IsBeingAnswered;
        motion.Kill();
        bool isAnimated = UseShowAnimation && Entrance != PopupEntrance.None;
        SetOpenness(isAnimated ? openness : 1);
        if (isAnimated)
        {
            motion = Tweens.Value(this, openness, 1, ShowSeconds, SetOpenness)
                .Eased(Ease.Linear).Unscaled().OnComplete(OnShowAnimationFinished);
        }
    }

    private void pHide()
    {
        RootCanvas.Interactable = false;
        motion.Kill();
        popupController.PopupIsHiding(this);
        if (Entrance == PopupEntrance.None)
            close();
        else
            motion = Tweens.Value(this, openness, 0, HideSeconds, SetOpenness).Eased(Ease.Linear).Unscaled().OnComplete(close);
    }

    /// <summary>Nobody can be about to click what another screen covers.</summary>
    private void NoteChange()
    {
        if (PopupController?.TopMostPopup == this)
            UiPointer.Current.NoteChange();
    }

    private void SetOpenness(float value)
    {
        openness = value;
        Overlay.Alpha = value;

        // The window is opaque early, so that its parts don't shine through each other for long.
        Content.Alpha = Entrance == PopupEntrance.Fade ? value : Math.Min(1, value * 2.5f);
        if (Entrance == PopupEntrance.Spring)
            Content.Zoom = MathHelper.Lerp(SmallestZoom, 1, Ease.OutBack.At(value));
        else if (Entrance == PopupEntrance.SlideUp)
            Content.Offset = new Vector2(0, SlideWay * (Ease.OutCubic.At(value) - 1));
    }
}
