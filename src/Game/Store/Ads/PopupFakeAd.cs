namespace Greenstack.Game;

/// <summary>A showman who takes the place of an advertisement, over the whole screen. It gives no reward by itself.</summary>
public class PopupFakeAd : BasePopup
{
    public PopupFakeAd()
    {
        Entrance = PopupEntrance.None;
        TapAnywhereToHide = false;

        // Above messages and flying icons, which stand still while a video plays.
        RootCanvas.Layer = SortingLayer.Overlay;
        RootCanvas.Order = OverlayOrder.Videos;
    }

    /// <summary>Runs whenever the screen is hidden.</summary>
    public Action? Callback { get; set; }

    protected BustPuppet Showman { get; } = new("diziz") { IsTalking = true };

    protected UILocSheet Speech { get; } = new("test-ad-speech", TextStyles.OnPaper(19, FontWeight.SemiBold)) { Wrap = true };

    public void ShowWithCallback(Action? callback)
    {
        Callback = callback;
        Show();
    }

    public override void OnHide() => Callback?.Invoke();

    protected override Widget Build() => new Widget().Stretch().Holding(
        new Image("ui/backdrop-rare") { KeepsProportions = false }.Stretch(),
        new Rays(1300) { Alpha = 0.6f }.CenterAt(270, 470),
        new Widget { Zoom = 1.26f }.CenterAt(222, 812).With(Showman),
        new UILocSheet("test-ad-title", TextStyles.Outlined(38, Tone.Blue.Deep) with { Drop = 2 }) { MaxWidth = 380 }
            .CenterAt(270, 79),
        new UILocSheet("test-ad-subtitle", TextStyles.Outlined(16, Tone.Blue.Deep)) { MaxWidth = 480 }.CenterAt(270, 119),
        new Image("ui/bubble-left").At(124, 150, 392, 92).Holding(Speech),
        BuildFoot(),
        new Image("ui/stripes").CenterAt(270, 15),
        new Image("ui/stripes").CenterAt(270, Screen.Height - 15),
        new CloseCross().CenterAt(502, 66));

    /// <summary>The plate that the showman stands behind.</summary>
    protected virtual Widget BuildFoot() => AsFoot(new Panel()).Holding(
        new TextButton(Tone.Green, "label-done", Hide).Sized(200, 60));

    protected static Panel AsFoot(Panel panel)
    {
        panel.Padding = new Edges(16, 8, 18, 14);
        return panel.At(30, 800, 480, 118);
    }
}
