namespace Greenstack.Game;

/// <summary>Briefly tells the player why something can't be done. It takes no input and needs no answer.</summary>
public sealed class OverlayMessageManager : Singleton<OverlayMessageManager>
{
    private readonly Canvas canvas = new(SortingLayer.Overlay, OverlayOrder.Messages);
    private OverlayMessage? newest;
    private long saidInFrame;
    private IPopup? saidOver;

    /// <summary>The text that can be read now, if any.</summary>
    public string? ShownText => newest.OrNull()?.Message.Text;

    /// <summary>Shows the text of a key, with its placeholders filled. Between scenes, nothing happens.</summary>
    public static void Say(string textKey, params ReadOnlySpan<object?> values) =>
        Instance?.Show(LocalizationController.Format(textKey, values));

    public void Show(string? message)
    {
        if (!string.IsNullOrEmpty(message))
            Owner.World.Try(() => Add(message));
    }

    /// <summary>A headline with a smaller line below it.</summary>
    public void Show(string headline, string detail) => Show($"{headline}\n<size=16>{detail}</size>");

    protected override void OnAttach() => Owner.AddChild(canvas);

    protected override void OnStart() => Listen(GameEvents.OnPopupStateChanged, MakeWayForScreen);

    private void Add(string message)
    {
        // The bands are translucent, so the words of an earlier one would shine through.
        newest.OrNull()?.Message.Alpha = 0;
        newest = canvas.AddChild(new OverlayMessage(message));
        saidInFrame = FrameTime.Frame;
        saidOver = PopupController?.TopMostPopup;
        SoundManager.Play("Alert-Popup");
    }

    /// <summary>A message belongs to what the player was looking at, or to a screen that came with it.</summary>
    private void MakeWayForScreen()
    {
        IPopup? top = PopupController?.TopMostPopup;
        if (FrameTime.Frame == saidInFrame)
            saidOver = top;
        else if (top is not null && top != saidOver)
            canvas.DestroyChildrenImmediate();
    }
}
