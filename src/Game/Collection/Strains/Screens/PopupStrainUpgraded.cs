/*
 * Supplies PopupLevelUp with a plant picture, a strain's new figures and the growth animation.
 * ShowForStrain reads the current level, so it must be called after the level has been raised.
 */
namespace Greenstack.Game;

/// <summary>Celebrates a strain's new level: the plant grows, and its new profit and number of seeds appear.</summary>
public sealed class PopupStrainUpgraded : PopupLevelUp
{
    private const float PlantZoom = 4.3f;

    private readonly PlantPicture Strain = new(PlantZoom);

    protected override Widget Subject => Strain;

    public void ShowForStrain(StrainSetting strain)
    {
        StrainState? state = GameState.FindStrainState(strain.Key);
        // Without a record the rate is that of 0 and the seeds text is empty.
        string rate = StrainFigures.Rate(state?.BaseProductionPPS ?? 0);
        string seeds = $"{state?.CurrentLevelSettings?.PlacementLimit}";
        Strain.Sprite = strain.PlantImageSprite;
        Celebrate(strain.Name, strain.Rarity, state,
        [
            (Money.CashIcon(), LocalizationController.Format("label-strain-worth"), rate),
            (SpriteCatalog.Current.Get("icons/replant"), LocalizationController.Format("label-strain-seeds"), seeds),
        ]);
    }

    /// <summary>
    /// Zoom starts at 4.3 * 0.6 = 2.58 and ends at 4.3.
    /// </summary>
    protected override void AnimateSubject(float appeared) =>
        Strain.Zoom = PlantZoom * MathHelper.Lerp(0.6f, 1, Ease.OutBack.At(appeared));
}
