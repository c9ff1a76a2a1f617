/*
 * Adds a picture to the base's line, moved to index 0 because the text is already there.
 */
namespace Greenstack.Game;

/// <summary>Advice behind a picture.</summary>
public sealed class UI_Advice : UI_AdviceLittle
{
    public UI_Advice() => Line.AddChild(mainImage).SetSiblingIndex(0);

    public Image mainImage { get; } = new Icon("icons/info", 36);

    public void setImage(Sprite? sprite) => mainImage.Sprite = sprite;
}
