/*
 * Extends the timer plate with a picture and a title, both of which callers can replace.
 */
namespace Greenstack.Game;

/// <summary>A timer below a picture and a title.</summary>
public sealed class UI_TimerClock : UI_Timer
{
    /// <summary>
    /// The base constructor has already added the plate, so index 0 puts the row above it.
    /// </summary>
    public UI_TimerClock() => AddChild(new Row { Justify = Alignment.Center, Children = [TimeImage, Title] }).SetSiblingIndex(0);

    public Image TimeImage { get; } = new Icon("icons/timer", 32);

    public UILabel Title { get; } = new(TextStyles.Name);

    public void setTitle(string? text) => Title.text = text;

    public void setImage(Sprite? sprite) => TimeImage.Sprite = sprite;
}
