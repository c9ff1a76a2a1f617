/*
 * Leads the player from the HUD through the strain collection to one strain's upgrade button. Play
 * chooses the hint anew in every frame from the top screen, so closing a popup just falls back to
 * the earlier hint. An upgrade event, or having no strain that can be levelled, sets a flag that
 * stays set and ends the step.
 */
namespace Greenstack.Game;

/// <summary>The player levels a strain with the cards of the first crate.</summary>
public sealed class UpgradeItemStep : TutorialBaseStep<BaseGameTutorialController>
{
    private StrainState? strain;
    private bool isUpgradeHappening;

    protected override void PostStart() => Listen(GameEvents.OnStrainUpgraded, _ => isUpgradeHappening = true);

    protected override void Play()
    {
        // If no strain that grows here has enough cards, there is nothing to
        // teach. A restart right after the upgrade leads to this.
        strain ??= StrainStateQuery.UnlockedStrains.FirstOrDefault(
            static known => known.CanAffordLevelUp && known.CurrentPlacementCount > 0);
        isUpgradeHappening |= strain is not { CanAffordLevelUp: true };
        // Called ahead of the branches, so that the scene can be locked even under a popup.
        bool isInView = Begin();
        if (isUpgradeHappening)
        {
            UpgradeHappening();
        }
        else if (TopScreen is PopupStrainDetails details)
        {
            UpgradeOpened(details);
        }
        else if (TopScreen is PopupStrains collection)
        {
            ItemCollectionOpened(collection);
        }
        else if (isInView)
        {
            SetAnim(Wendrick, Humor.Default, "tutorial-base-step13");
            PointAt(HUDButton.ItemCollection);
        }
    }

    private static void UpgradeHappening()
    {
        // Under any other screen the step waits, and Play tries again in the next frame.
        if (TopScreen is not (null or PopupStrains or PopupStrainDetails))
            return;
        AdvanceTutorial();
        PopupController.Required.HideAll();
    }

    private void ItemCollectionOpened(PopupStrains collection)
    {
        List<PopupStrainsListItem> cards = collection.Owner.FindAllBelow<PopupStrainsListItem>();
        if (cards.Find(card => card.Strain?.Key == strain?.Key)?.Owner.FindBelow<Button>() is { } button)
            Stage.PointAt(button);
    }

    private void UpgradeOpened(PopupStrainDetails details)
    {
        // If the details show another strain, they are switched to the chosen one.
        if (strain?.StrainSetting is { } setting && details.strainSetting?.Key != setting.Key)
            details.SetItem(setting);
        if (details.Owner.FindBelow<PriceButton>() is not { } button)
            return;
        Stage.PointAt(button);
        // Must follow PointAt, since Light replaces the hole: it grows to take in the outlook,
        // while the pointer stays on the button.
        if (details.Owner.FindBelow<ProfitOutlook>() is { text.Length: > 0 } outlook)
            Stage.Light(button.ScreenRect.Union(outlook.ScreenRect));
    }
}
