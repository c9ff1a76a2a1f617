/*
 * Shows and hides a bubble by zooming its whole object, so the background, icon and caption move
 * as one. SetShown animates the change and HideAtOnce skips the animation; both keep IsShown in
 * step with the zoom.
 */
namespace Greenstack.Game;

/// <summary>
/// A small bubble with a picture and perhaps a caption. It grows out of its tail, which is at the object's position.
/// </summary>
public class SpeechBubble : BaseComponent
{
    private const float IconSize = 32;

    private static readonly Vector2 Middle = new(-17, 39);

    private readonly SpriteRenderer icon = new();
    private readonly TextRenderer caption =
        new(TextStyles.Outlined(15, Palette.DarkOutline, 3.6f) with { Color = Palette.Gold }, new Vector2(64, 22));

    public bool IsShown { get; private set; }

    public Sprite? Icon
    {
        get => icon.Sprite;
        set
        {
            icon.Sprite = value;
            // Fits the longer side to IconSize: a 64 by 48 picture gets zoom 0.5. Without a
            // picture there are no bounds to divide by.
            icon.Owner.Zoom = value is null ? 1 : IconSize / Math.Max(value.Bounds.Width, value.Bounds.Height);
        }
    }

    protected string Caption { get => caption.Text; set => caption.Text = value; }

    public void SetShown(bool shown)
    {
        // Repeating the same request doesn't restart the animation.
        if (shown == IsShown)
            return;
        IsShown = shown;
        Owner.KillTweens();
        Owner.TweenZoom(shown ? 1 : 0, shown ? 0.3f : 0.15f).Eased(shown ? Ease.OutBack : Ease.InQuad);
    }

    public void HideAtOnce()
    {
        // A growing tween left running would enlarge the bubble again after the zoom is set to 0.
        Owner.KillTweens();
        IsShown = false;
        Owner.Zoom = 0;
    }

    protected override void OnAttach()
    {
        Owner.PlaceSprite("ui/bubble-right", Middle.X, Middle.Y, zoom: 0.62f);
        Owner.Place(icon, Middle.X, Middle.Y);
        Owner.Place(caption, Middle.X, Middle.Y - 17);
    }
}
