/*
 * Asks a delegate for the current order on each poll and redraws only when the answer has changed.
 * The button stores no order of its own: a tap runs the toggle action, and a later poll picks up
 * the result.
 */
namespace Greenstack.Game;

/// <summary>Reverses the order of a list, and shows the current order with a symbol and a word.</summary>
public sealed class SortButton : TextButton
{
    private readonly Func<bool> isDescending;
    private readonly string descendingKey;
    private readonly string ascendingKey;
    /// <summary>
    /// Null until the first poll, and null equals neither true nor false, so that poll sets symbol
    /// and word.
    /// </summary>
    private bool? shownDescending;

    public SortButton(Func<bool> isDescending, string descendingKey, string ascendingKey, Action toggle)
        : base(Tone.Violet, descendingKey, toggle, "ui/sym-sort-down")
    {
        this.isDescending = isDescending;
        this.descendingKey = descendingKey;
        this.ascendingKey = ascendingKey;
        Name = "Sort";
        TextSize = 16;
        this.Sized(196, 46);
    }

    protected override void Poll()
    {
        base.Poll();
        bool descending = isDescending();
        if (descending == shownDescending)
            return;
        shownDescending = descending;
        Icon.SetSprite(descending ? "ui/sym-sort-down" : "ui/sym-sort-up");
        Caption.SetText(descending ? descendingKey : ascendingKey);
    }
}
