namespace Greenstack.Game;

/// <summary>
/// Scrolls a store's list to its anchors. Does nothing for an anchor that the list doesn't have or that is hidden.
/// </summary>
public sealed class PopupStoreButtonToAnchor(ScrollView listToMove)
{
    public ScrollView ListToMove => listToMove;

    /// <summary>How far below the list's upper edge an anchor comes to rest.</summary>
    public int Offset { get; init; }

    public Widget? DailyPromotionTransform { get; init; }

    public Widget? ChestTransform { get; init; }

    public Widget? BoostTransform { get; init; }

    public Widget? GemsTransform { get; init; }

    public Widget? ElixirTransform { get; init; }

    public Widget? CoinsTransform { get; init; }

    /// <summary>The sections that this store has, from top to bottom.</summary>
    public IEnumerable<Widget> Sections =>
        new[] { ChestTransform, BoostTransform, CoinsTransform, GemsTransform, ElixirTransform }.OfType<Widget>();

    public void GoToAnchor(int number) => GoToAnchor((PopupStoreGoToSelection)number);

    public void GoToAnchor(PopupStoreGoToSelection anchor) => GoTo(Find(anchor));

    /// <summary>Accepts any part of the list.</summary>
    public void GoTo(Widget? part)
    {
        listToMove.ForceLayout();
        if (ScrollOf(part) is { } scroll)
            listToMove.Scroll = new Vector2(0, scroll);
    }

    /// <summary>
    /// Whether the anchor has reached its place, give or take some slack, or is as close to it as the list can scroll.
    /// </summary>
    public bool HasReached(PopupStoreGoToSelection anchor, float slack) =>
        ScrollOf(Find(anchor)) is { } scroll && listToMove.Scroll.Y >= Math.Min(scroll - slack, listToMove.Range.Y - 1);

    private Widget? Find(PopupStoreGoToSelection anchor) => anchor switch
    {
        PopupStoreGoToSelection.DailyPromotion => DailyPromotionTransform,
        PopupStoreGoToSelection.Chest => ChestTransform,
        PopupStoreGoToSelection.Boost => BoostTransform,
        PopupStoreGoToSelection.Gems => GemsTransform,
        PopupStoreGoToSelection.Elixir => ElixirTransform,
        PopupStoreGoToSelection.Coins => CoinsTransform,
        _ => null,
    };

    private float? ScrollOf(Widget? part)
    {
        if (part is not { IsActiveInScene: true })
            return null;
        Widget content = listToMove.Content;
        return content.Rect.Top - content.ToLocal(part.ToWorld(new Vector2(0, part.Rect.Top))).Y - Offset;
    }
}
