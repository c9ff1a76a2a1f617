namespace Greenstack.Game;

/// <summary>The green and grey switch of the settings.</summary>
public sealed class OnOffSwitch : Switch
{
    private readonly Sprite trackOn = SpriteCatalog.Current.Get("ui/toggle-track-on");
    private readonly Sprite trackOff = SpriteCatalog.Current.Get("ui/toggle-track-off");

    public OnOffSwitch(Func<bool> isOn, Action toggle)
        : base(new Image("ui/toggle-knob"), isOn, _ => toggle())
    {
        SetSprite("ui/toggle-off");
        OnSprite = SpriteCatalog.Current.Get("ui/toggle-on");
        Travel = 17;
        TouchMargin = 8;
        Clicked += () => SoundManager.Play(Segment.Sound);
    }

    // The pictures for a switch at rest include a knob and a mark.
    protected override Sprite? ShownSprite => IsSliding ? (IsOn ? trackOn : trackOff) : base.ShownSprite;
}
