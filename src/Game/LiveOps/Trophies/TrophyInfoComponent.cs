namespace Greenstack.Game;

/// <summary>The parts of a trophy's look, which its list fills.</summary>
public sealed class TrophyInfoComponent(UILabel title, UILabel description, Image image) : BaseComponent
{
    public UILabel TrophyTitle => title;

    public UILabel TrophyDescription => description;

    public Image TrophyImage => image;
}
