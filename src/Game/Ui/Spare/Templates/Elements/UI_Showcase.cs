/*
 * Stands a picture on a stage above a heading and a line of body text. The stage uses the look of
 * the Rare level whatever is shown. Both texts are optional labels, which take no room while
 * empty.
 */
namespace Greenstack.Game;

/// <summary>A large picture on a stage with turning rays, and two lines below it.</summary>
public sealed class UI_Showcase : UI_Component
{
    public UI_Showcase(string picture)
    {
        itemToShowcase = new Icon(picture, 150).Pin(Anchor.Bottom);
        this.Holding(new Stage(Stage.Of(RarityLevels.Rare)).Tall(170).Holding(itemToShowcase), titleText, subtitleText);
    }

    public Image itemToShowcase { get; }

    public UILabel titleText { get; } = OptionalLabel(TextStyles.Heading);

    public UILabel subtitleText { get; } = OptionalLabel(TextStyles.Body);

    public void setTitle(string? text) => titleText.text = text;

    public void setSubText(string? text) => subtitleText.text = text;

    /// <summary>
    /// Swaps the sprite only; unlike UI_ListElement's setImage, it leaves Active as it was.
    /// </summary>
    public void setImage(Sprite? sprite) => itemToShowcase.Sprite = sprite;
}
