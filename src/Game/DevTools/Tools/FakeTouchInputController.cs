/*
 * Plays a finger's tap at a point on the screen. A call records the touch, schedules its end,
 * clicks the button found there and leaves an arrow for two seconds. FakeTouch is the shared state
 * that others can read, and it passes from Began to Ended to null.
 */
namespace Greenstack.Game;

/// <summary>Clicks a widget as a finger would, and marks the spot. What belongs to a table or room is left alone.</summary>
public sealed class FakeTouchInputController : Singleton<FakeTouchInputController>
{
    private const int FingerId = 1;
    private const float TouchSeconds = 0.1f;
    private const float MarkerSeconds = 2;

    public Touch? FakeTouch { get; private set; }

    public bool HasFakeTouch => FakeTouch is not null;

    public void FakeTouchAtWorldPosition(Vector2 worldPos) =>
        FakeTouchAtScreenPosition(GameScene.Required.Camera.WorldToScreen(worldPos));

    public void FakeTouchAtScreenPosition(Vector2 screenPos)
    {
        // Set before the click, so that whatever the click runs already finds the touch.
        FakeTouch = new Touch(FingerId, screenPos, Vector2.Zero, TouchPhase.Began);
        // This one call takes the touch from Began to Ended. HasFakeTouch stays true until
        // EndTouch is called once more.
        CoroutineManager.DoLater(EndTouch, TouchSeconds);
        // Only the first hit without a TouchableObject above it counts. If that one has no button
        // above it, nothing is clicked and later hits are not tried.
        UiPointer.Current.Raycast(screenPos)
            .FirstOrDefault(hit => hit.FindAbove<TouchableObject>() is null)?.FindAbove<Button>()?.Click();
        Mark(screenPos);
    }

    /// <summary>The first call ends the touch, the second removes it.</summary>
    public void EndTouch() =>
        FakeTouch = FakeTouch is { Phase: TouchPhase.Began } touch ? touch with { Phase = TouchPhase.Ended } : null;

    private static void Mark(Vector2 screenPos)
    {
        // Without a main camera only the arrow is left out; the touch and the click have already
        // happened.
        if (Camera.Main is not { } camera)
            return;
        Sprite picture = SpriteCatalog.Current.Get("ui/pointer-arrow");
        var arrow = new SpriteRenderer(picture) { Layer = SortingLayer.Overlay, Order = 500 };
        World.Current.Scenes.ActiveRoot.AddChild(new SceneObject("FakeTouch")
        {
            Position = camera.ScreenToWorld(screenPos),
            Rotation = Jitter.Range(-45, 45),
            Components = [arrow, new DestroyAfterDelay(MarkerSeconds)],
        });
    }
}
