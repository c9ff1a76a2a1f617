namespace Greenstack.Game;

/// <summary>A bar behind a picture of what it counts.</summary>
public sealed class UI_LoadingBar : UI_Component
{
    public UI_LoadingBar(string icon)
    {
        Icon = new Icon(icon, 36);
        AddChild(new Row { Gap = 8, Children = [Icon, LoadingBarBackground.Flexible()] });
    }

    public Image Icon { get; }

    public Bar LoadingBarBackground { get; } = new(Tone.Green);

    public Image LoadingBarFiller => LoadingBarBackground.Filling;
}
