/*
 * A button that stays inactive until Init gives it a picture and an action. A press runs
 * EventHUDBtnPressed, which hands the button itself to that action, so one handler can serve
 * several icons.
 */
namespace Greenstack.Game;

/// <summary>A plain HUD button for an event: a picture above a clock or a word.</summary>
public sealed class EventIcon : GameButton
{
    private readonly Icon _iconImage = new(null, 52);
    private readonly UILabel _timerLabel = new(new TextStyle { Size = 13 });
    private Action<EventIcon>? _action;

    public EventIcon()
    {
        Active = false;
        Clicked += EventHUDBtnPressed;
        this.Sized(68, 76).Holding(
            _iconImage.CenterAt(34, 30),
            new Image("hud/offer-plate").CenterAt(34, 65),
            _timerLabel.Sized(62, 20).CenterAt(34, 65));
    }

    public string TimerText { get => _timerLabel.text; set => _timerLabel.text = value; }

    public void Init(Sprite? icon, Action<EventIcon> action)
    {
        Active = true;
        _iconImage.Sprite = icon;
        // Replaces any earlier action, so after a second Init a press runs only the new one.
        _action = action;
    }

    public void EventHUDBtnPressed() => _action?.Invoke(this);
}
