/*
 * Plays the opening of a crate. displayACard fills the prize and fires the animator's trigger, the
 * opening clip shakes the crate while the prize grows from zoom 0 to 1, and the clip's end raises
 * onAnimationFinished.
 */
namespace Greenstack.Game;

/// <summary>A crate that rattles, and from which a card rises.</summary>
public sealed class UI_Treasure : UI_Component
{
    public const string AC_Key_StartAnimation = "Start";

    private const float OpenSeconds = 0.6f;

    public UI_Treasure()
    {
        var crate = new Icon("goods/crate-2", 130);
        Widget prize = new Row { Zoom = 0, Children = [CardsImage, CardsCount] }.Pin(Anchor.Center, 110, -20);
        // The factor 1 - time / OpenSeconds lets the shaking fade: the swing is at most 8 at the
        // start, 4 after 0.3 seconds and 0 at 0.6, so the crate comes to rest straight.
        AnimationClip opening = new AnimationClip("Open", OpenSeconds)
            .Shows(time => crate.Rotation = 8 * MathF.Sin(time * 40) * (1 - (time / OpenSeconds)))
            .Track(0, 1, Ease.OutBack, zoom => prize.Zoom = zoom)
            .AtEnd(AC_AnimationFinished);
        TreasureAC = Add(new Animator(new AnimationClip("Closed"), opening).OnTrigger(AC_Key_StartAnimation, opening.Name));
        AddChild(new Stage().Tall(150).Holding(crate, prize));
    }

    public event Action? onAnimationFinished;

    public Animator TreasureAC { get; }

    public Image CardsImage { get; } = new Icon(null, 56);

    public UILabel CardsCount { get; } = new(TextStyles.Currency);

    public void displayACard(UI_Card? card, Sprite? image, int amount)
    {
        // The given picture wins over the card's; with neither, the sprite is null.
        CardsImage.Sprite = image ?? card?.itemImage.Sprite;
        CardsCount.text = $"x{amount}";
        playTreasureAnimation();
    }

    public void playTreasureAnimation() => TreasureAC.SetTrigger(AC_Key_StartAnimation);

    public void AC_AnimationFinished() => onAnimationFinished?.Invoke();
}
