namespace Greenstack.Game;

/// <summary>The name of a rarity on a band of its colour.</summary>
public sealed class RarityRibbon : Image
{
    private readonly UILocSheet caption = new(null);

    public RarityRibbon()
        : base("ui/ribbon-small")
    {
        (MinWidth, Height) = (120, 23);
        Padding = new Edges(16, 0);
        AddChild(caption);
    }

    public void Show(RarityLevels rarity)
    {
        RarityColorsPrefab colors = RarityColorsPrefab.Reference;
        Color fill = colors.GetRarityFillColor(rarity);
        Color = ColorHelper.Lighten(fill, 0.2f);
        caption.Style = TextStyles.Outlined(14.5f, ColorHelper.Darken(fill, colors.CardBorderDarkenAmount));
        caption.SetText(CollectibleSetting.RarityLevelToLocString(rarity));
    }
}
