/*
 * Shows a total and keeps the counts behind it until a tap, when Breakdown turns them into text
 * for the PopupSocial above to explain. Outside a PopupSocial the tap does nothing. The caller
 * gives total and counts separately, and they aren't checked against each other.
 */
namespace Greenstack.Game;

/// <summary>How many strains or trophies a player has. A tap shows the numbers for each of the four kinds.</summary>
public sealed class TallyPill : GameButton
{
    private static readonly string[] RarityKeys = ["label-common", "label-rare", "label-epic", "label-legendary"];
    private static readonly string[] TrophyKeys = ["label-trophy1", "label-trophy2", "label-trophy3", "label-trophy4"];

    private readonly UILabel total = new(TextStyles.Figure with { Size = 16 });
    private readonly string[] kindKeys;
    private int[] counts = [];

    private TallyPill(string name, string icon, string[] kindKeys)
    {
        this.kindKeys = kindKeys;
        Name = name;
        ClickSound = null;
        Clicked += () => FindAbove<PopupSocial>()?.Explain(this, Breakdown());
        this.Sized(84, 44).Holding(new Pill(total, icon, Pill.OnPaper).Sized(80, 30).Pin(Anchor.Right));
    }

    public static TallyPill ForStrains() => new("Strains", "icons/strain", RarityKeys);

    public static TallyPill ForTrophies() => new("Trophies", "icons/trophy-3", TrophyKeys);

    /// <param name="countsByKind">From the lowest kind to the highest.</param>
    public TallyPill Showing(int count, int[] countsByKind)
    {
        counts = countsByKind;
        total.text = ((double)count).ToFigure();
        return this;
    }

    /// <summary>
    /// Each count takes the key at its own index: on a strain pill, [12, 5, 0, 1] gives four lines,
    /// the first with 12 and the text of "label-common". A fifth count would throw.
    /// </summary>
    private string Breakdown() =>
        string.Join('\n', counts.Select((count, kind) => $"{count} {LocalizationController.Format(kindKeys[kind])}"));
}
