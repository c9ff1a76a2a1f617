namespace Greenstack.Game;

/// <summary>The widgets that show a trophy. Its list fills them in.</summary>
public sealed class TrophyInfoComponent(UILabel title, UILabel description, Image image) : BaseComponent
{
    public UILabel TrophyTitle => title;

    public UILabel TrophyDescription => description;

    public Image TrophyImage => image;
}
