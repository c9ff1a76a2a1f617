/*
 * The constructor starts one tween sequence that runs the band's whole life and finally destroys
 * it.
 */
namespace Greenstack.Game;

/// <summary>A dark band across the middle of the screen that grows, shows its text and shrinks away.</summary>
public sealed class OverlayMessage : Image
{
    private const float GrowSeconds = 0.2f;
    private const float StaySeconds = 2.4f;

    private static readonly TextStyle Style = TextStyles.Outlined(23, Palette.DarkOutline, 3.5f);

    public OverlayMessage(string text)
        : base("ui/message")
    {
        Message = AddChild(new UILabel(Style) { text = text, Wrap = true });
        this.Wide(Screen.Width).Pin(Anchor.Center);
        // Equals the first tween's start value, so that growth begins without a jump.
        SetPresence(0.3f);
        // Lasts 0.2 + 2.4 + 0.2 = 2.8 seconds.
        Tweens.Sequence(this)
            .Append(Tweens.Value(this, 0.3f, 1, GrowSeconds, SetPresence))
            .AppendInterval(StaySeconds)
            .Append(Tweens.Value(this, 1, 0, GrowSeconds, SetPresence))
            .OnComplete(Destroy);
    }

    /// <summary>
    /// OverlayMessageManager makes just this label transparent when a newer message arrives, while
    /// the band itself plays on.
    /// </summary>
    public UILabel Message { get; }

    private void SetPresence(float presence) => Alpha = Zoom = presence;
}
