namespace Greenstack.Game;

/// <summary>Passes the touch on to the world: to whatever it touches, and as a drag to the camera.</summary>
public sealed class TouchController(DraggableCamera camera) : Singleton<TouchController>
{
    public const string InteractableLayer = "Gameplay Interactable";

    /// <summary>How far a finger may move and still count as a tap.</summary>
    public const float ScrollMoveDelta = 12;

    /// <summary>The tap that closes a screen mustn't also hit what is behind it.</summary>
    private const double DeafAfterPopup = 0.1;

    private readonly TouchIndicator indicator = new();

    public enum InputStates
    {
        None,
        TouchStart,
        Scrolling,
    }

    /// <summary>The current or last touch was a drag, so buttons in the world ignore the click that ends it.</summary>
    public static bool DidScrollLastTouch => Instance is { DidScroll: true };

    /// <summary>The camera follows the finger.</summary>
    public static bool ScrollStarted => Instance is { DidScroll: true, TouchInputState: InputStates.Scrolling };

    public DraggableCamera DraggableCamera => camera;

    public InputStates TouchInputState { get; private set; }

    public Vector2 TouchStartScreenPosition { get; private set; }

    public Vector2 TouchStartWorldPosition { get; private set; }

    /// <summary>The newest touch, whether it reached the world or not.</summary>
    public Touch LastTouch { get; private set; }

    public Vector2 LastTouchWorldPosition => GetWorldPosition(LastTouch.Position);

    public ITouchInteractable? LastTouchedObject { get; private set; }

    public bool IsTouchEventConsumed { get; private set; }

    /// <summary>The touch is on a widget that isn't part of anything touchable in the world.</summary>
    public bool IsTouchOverUI =>
        UiPointer.Current.HitAt(LastTouch.Position) is { } hit && hit.FindAbove<TouchableObject>() is null;

    private bool DidScroll { get; set; }

    private static bool IsBehindScreen =>
        PopupController is { IsPopupVisible: true } or { TimeSincePopupHidden: < DeafAfterPopup };

    public ReadOnlyList<Touch> GetTouches() => InputState.Current.Touches;

    public int GetTouchCount() => GetTouches().Count;

    /// <summary>Nothing more of the touch reaches the world.</summary>
    public void ConsumeTouch() => IsTouchEventConsumed = true;

    public Vector2 GetWorldPosition(Vector2 screenPosition) => camera.Camera.ScreenToWorld(screenPosition);

    public ITouchInteractable? GetTouchedObject(Vector2 worldPosition) =>
        BoxCollider.At(worldPosition, InteractableLayer)?.Owner.FindAbove<ITouchInteractable>();

    public void ShowTouchAtPosition(Vector2 worldPosition) => indicator.ShowAt(worldPosition);

    protected override void OnAttach() => Owner.AddChildWith(indicator);

    protected override void OnUpdate()
    {
        if (InputState.Current.Wheel is not 0 and float notches && !UiPointer.Current.TookWheel && !IsBehindScreen)
            camera.TurnWheel(notches);

        if (GetTouches() is not [Touch touch])
        {
            TouchInputState = InputStates.None;
            IsTouchEventConsumed = false;
            camera.Press(false);
            return;
        }

        LastTouch = touch;
        if (touch.Phase == TouchPhase.Began)
        {
            TouchInputState = InputStates.None;
            DidScroll = false;
        }

        // A finger that came down on the HUD stays there; one that came down on the world may drag across the HUD.
        if (!IsTouchEventConsumed && !IsBehindScreen && !UiPointer.Current.TookTouch)
            Dispatch(touch);
    }

    private void Dispatch(Touch touch)
    {
        Vector2 point = GetWorldPosition(touch.Position);
        ITouchInteractable? touched = IsTouchOverUI ? null : GetTouchedObject(point);
        if (touch.Phase != TouchPhase.Cancelled)
            touched?.Interact(touch);

        if (touch.Phase == TouchPhase.Began)
            Begin(touch, point, touched);
        else if (TouchInputState == InputStates.Scrolling && touch.IsOver)
            End(touch, touched);
        else if (TouchInputState == InputStates.Scrolling)
            FollowDrag(touch);
    }

    private void Begin(Touch touch, Vector2 point, ITouchInteractable? touched)
    {
        TouchInputState = InputStates.TouchStart;
        TouchStartScreenPosition = touch.Position;
        TouchStartWorldPosition = point;
        LastTouchedObject = touched;
        touched?.TouchStarted(touch);
        ShowTouchAtPosition(point);

        // Whoever stops the view didn't aim at what was passing by.
        DidScroll = camera.IsUnderWay;
        if (DidScroll)
            UiPointer.Current.CancelPress();
        camera.Press(true);
        TouchInputState = InputStates.Scrolling;
    }

    private void FollowDrag(Touch touch)
    {
        DidScroll |= !IsNearStart(touch);
        if (!ScrollStarted)
            return;

        // A button in the world moves along with the finger, so it would never notice that the finger has left.
        UiPointer.Current.CancelPress();
        camera.Drag(new Vector2(0, touch.Delta.Y * GameScene.Required.WorldUnitsPerPixel), FrameTime.SmoothDelta);
    }

    private void End(Touch touch, ITouchInteractable? touched)
    {
        TouchInputState = InputStates.None;
        if (touch.Phase == TouchPhase.Ended && !DidScroll && IsNearStart(touch)
            && touched == GetTouchedObject(TouchStartWorldPosition))
            touched?.Tapped(touch);
    }

    private bool IsNearStart(Touch touch) => Vector2.Distance(TouchStartScreenPosition, touch.Position) < ScrollMoveDelta;
}
