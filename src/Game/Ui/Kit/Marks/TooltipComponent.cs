namespace Greenstack.Game;

/// <summary>
/// Makes its widget a hint that is hidden until it is asked for, and that a tap anywhere closes: <c>new
/// Panel(TooltipComponent.Look).Holding(text).With(tooltip)</c>.
/// </summary>
public sealed class TooltipComponent : BaseComponent
{
    public const string Look = "ui/tooltip";

    public string ShowSoundName { get; set; } = "Pop-In";

    public string HideSoundName { get; set; } = "Pop-Out";

    /// <summary>Invisible, and large enough to cover the screen wherever the hint is.</summary>
    public Button HideButtonRoot { get; } = new Button { PressedZoom = 1, TouchMargin = Screen.Height }.Stretch();

    public bool IsVisible => Owner.IsActiveInScene;

    /// <summary>Hides the hint if it is already shown.</summary>
    public void Show()
    {
        if (IsVisible)
        {
            Hide();
            return;
        }

        SoundManager.Play(ShowSoundName);
        Owner.Active = true;
        Owner.TweenZoom(1, 0.15f).From(0.8f).Eased(Ease.OutBack).Unscaled();
    }

    public void Hide()
    {
        SoundManager.Play(HideSoundName);
        Owner.Active = false;
    }

    protected override void OnAttach()
    {
        Owner.Active = false;
        Owner.AddChild(HideButtonRoot).SetSiblingIndex(0);
        HideButtonRoot.Clicked += Hide;
    }
}
