namespace Greenstack.Game;

/// <summary>The name of a rarity on a band of its colour.</summary>
public sealed class RarityRibbon : Image
{
    private readonly UILocSheet caption = new(null, TextStyles.Outlined(14.5f, Palette.VioletOutline));

    public RarityRibbon()
        : base("ui/ribbon-small")
    {
        MinWidth = 120;
        Height = 23;
        Padding = new Edges(16, 0);
        AddChild(caption);
    }

    /// <param name="textKey">A text into which the rarity's name is put. If left out, only the name is shown.</param>
    public void Show(RarityLevels rarity, string? textKey = null, bool isManager = false)
    {
        RarityColorsPrefab colors = RarityColorsPrefab.Reference;
        Color fill = colors.GetRarityFillColor(rarity);
        Color = ColorHelper.Lighten(fill, colors.CardBackgroundLightenAmount);
        string nameKey = isManager
            ? CollectibleSetting.RarityLevelToMasculineLocString(rarity) : CollectibleSetting.RarityLevelToLocString(rarity);
        if (textKey is null)
            caption.SetText(nameKey);
        else
            caption.SetText(textKey, LocalizationController.Format(nameKey));
    }
}
