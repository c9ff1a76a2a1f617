namespace Greenstack.Game;

/// <summary>Grows its object from nothing whenever it is enabled.</summary>
/// <param name="durationTime">By which share of its full size it grows per second.</param>
public sealed class PopupScriptAnimation(float durationTime = 6) : Component
{
    private Tween growth;

    protected override void OnEnable() => growth = Owner.TweenZoom(1, 1 / durationTime).From(0).Eased(Ease.Linear);

    protected override void OnDisable() => growth.Kill();
}
