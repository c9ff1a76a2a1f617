/*
 * Draws one strain that an event assigns, from the row passed to Show, which may be called again
 * to reuse the card for another row. Rarity, picture and name come from the strain's settings,
 * while seed count and level come from the row itself.
 */
namespace Greenstack.Game;

/// <summary>
/// A strain that an event lends the player, at the event's level and with its seeds, whether they own it or not.
/// </summary>
public sealed class AssignedStrainCard : Widget
{
    private const float CardZoom = 0.7f;

    private readonly CardFrame RarityBackground = new();
    private readonly PlantPicture StrainIcon = new(1.13f);
    private readonly UILabel StrainName = new(TextStyles.OnPaper(17.5f, FontWeight.Bold));
    private readonly UILabel StrainSeedCount = new(new TextStyle { Size = 18 });
    private readonly LevelPlate StrainLevel = new(1.2f);

    /// <summary>
    /// Children are placed on a 120 by 168 grid and zoomed as a group, so the outer widget must
    /// take the zoomed size, 84 by 117.6.
    /// </summary>
    public AssignedStrainCard() => this.Sized(120 * CardZoom, 168 * CardZoom).AddChild(
        new Widget { Zoom = CardZoom }.Sized(120, 168).Pin(Anchor.Center).Holding(
            RarityBackground.Stretch(),
            StrainIcon.CenterAt(60, 103),
            StrainName.CenterAt(60, 126).Sized(98, 22),
            StrainSeedCount.CenterAt(60, 151.5f),
            StrainLevel.CenterAt(16, 17)));

    public void Show(EventAssignedStrain row)
    {
        // An unknown strain id gives null: the card then has the Common frame with no picture or
        // name, but still shows seeds and level.
        StrainSetting? strain = GameSettingsManager.Instance.FindStrain(row.StrainId);
        RarityBackground.Sprite = RarityFrames.Lookup(strain?.Rarity ?? RarityLevels.Common);
        StrainIcon.Sprite = strain?.PlantImageSprite;
        StrainName.text = strain?.Name;
        StrainSeedCount.text = $"x{row.SeedCount}";
        StrainLevel.Label.text = $"{row.StrainLevel}";
    }
}
