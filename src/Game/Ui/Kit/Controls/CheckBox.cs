/*
 * Gives Toggle its off and on pictures, and plays the sound that Segment and OnOffSwitch also use
 * when clicked.
 */
namespace Greenstack.Game;

/// <summary>A box that is ticked or not.</summary>
public sealed class CheckBox : Toggle
{
    public CheckBox(Func<bool>? isOn = null, Action<bool>? onChange = null)
        : base(isOn, onChange)
    {
        SetSprite("ui/check-off");
        OnSprite = SpriteCatalog.Current.Get("ui/check-on");
        TouchMargin = 8;
        Clicked += () => SoundManager.Play(Segment.Sound);
    }
}
