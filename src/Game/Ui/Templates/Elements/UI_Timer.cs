namespace Greenstack.Game;

/// <summary>A time on a dark plate with a clock.</summary>
public class UI_Timer : UI_Component
{
    public UI_Timer() => AddChild(new Pill(TimeText, look: Pill.Timer) { MinWidth = 130 });

    public UILabel TimeText { get; } = new(TextStyles.OnDark);

    public void setText(string? text) => TimeText.text = text;

    public void setText(int secondsUntil) => setText(TimeSpan.FromSeconds(secondsUntil).ToString("c"));

    /// <param name="date">By the device's local clock.</param>
    public void setText(DateTime date) => setText((date - DateTime.Now).ToString("c"));
}

/// <summary>A timer below a picture and a title.</summary>
public sealed class UI_TimerClock : UI_Timer
{
    public UI_TimerClock() => AddChild(new Row { Justify = Alignment.Center, Children = [TimeImage, Title] }).SetSiblingIndex(0);

    public Image TimeImage { get; } = new Icon("icons/timer", 32);

    public UILabel Title { get; } = new(TextStyles.Name);

    public void setTitle(string? text) => Title.text = text;

    public void setImage(Sprite? sprite) => TimeImage.Sprite = sprite;
}
