namespace Greenstack.Game;

/// <summary>A time on a dark plate with a clock.</summary>
public class UI_Timer : UI_Component
{
    public UI_Timer() => AddChild(new Pill(TimeText, look: Pill.Timer) { MinWidth = 130 });

    public UILabel TimeText { get; } = new(TextStyles.OnDark);

    public void setText(string? text) => TimeText.text = text;

    public void setText(int secondsUntil) => setText(TimeSpan.FromSeconds(secondsUntil).ToString("c"));

    /// <param name="date">By the game clock.</param>
    public void setText(DateTime date) => setText((date - TimeManager.NowDateTime).ToString("c"));
}
