namespace Greenstack.Game;

/// <summary>
/// The band above a collection, which shows how much of it has been found. Its right half is free for a button.
/// </summary>
public sealed class CollectionHeader : Image
{
    private readonly string textKey;
    private readonly UILocSheet foundLabel = new(null, TextStyles.OnDark with { Size = 14 }) { Align = TextAlign.Left };
    private readonly Bar foundBar = new(Tone.Gold, isThin: true);

    public CollectionHeader(string icon, string textKey)
        : base(Panel.InsetViolet)
    {
        this.textKey = textKey;
        this.Tall(58).Holding(
            new Icon(icon, 38).CenterAt(25, 30),
            foundLabel.At(48, 19, Anchor.Left).Wide(246),
            foundBar.At(48, 33).Wide(246));
    }

    public void Show(int found, int all)
    {
        foundLabel.SetText(textKey, found, all);
        foundBar.Share = (float)found / Math.Max(1, all);
    }
}
