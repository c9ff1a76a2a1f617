/*
 * Waits for a free crate, raises a banner that opens the store, points at the crate there and
 * closes with a line from Wendrick. Collection is noticed when PopupCrateOpen is on top and is
 * stored under CollectedKey, so the closing talk also comes after a restart. The banner lives in
 * m_AlertPreset from its raising until the store opens.
 */
namespace Greenstack.Game;

/// <summary>A banner leads to the store, where the first free crate waits.</summary>
public sealed class ChestFreeStep : TutorialBaseStep<BaseGameTutorialController>
{
    public const string CollectedKey = "CollectedFreeChest";

    private static readonly Line[] Lines = [new(Wendrick, Humor.Default, "tutorial-base-step12")];

    private AlertPreset? m_AlertPreset;

    protected override void Play()
    {
        if (TopScreen is PopupCrateOpen)
            Preferences.Current.SetInt(CollectedKey, 1);

        // If the game was killed while the crate opened, only the save knows that it was taken.
        bool isCollected = Preferences.Current.GetInt(CollectedKey) == 1 || GameState.TotalFreeChestsCollected > 0;
        // Readiness matters only before the step has begun; afterwards it carries on even if
        // ReadyCount drops to 0.
        if (!isCollected && !HasBegun && FreeCrate.ReadyCount == 0)
            return;

        bool isInView = Begin(AtFirstTable);
        if (isCollected)
        {
            if (isInView && Tell(Lines))
                AdvanceTutorial();
        }
        else if (TopScreen is PopupStore store)
        {
            StoreOpened(store);
        }
        else if (isInView)
        {
            // Reuses the banner while it exists and raises another if it has gone, so repeated
            // calls do not pile up banners.
            PointAt(m_AlertPreset = m_AlertPreset.OrNull() ?? RaiseBanner());
        }
    }

    private static void OnAlertClicked(AlertPreset _alertClicked) => StoreDoor.Open(PopupStoreGoToSelection.Chest);

    private static AlertPreset RaiseBanner()
    {
        AlertBannerController banners = AlertBannerController.Required;
        AlertPreset banner =
            banners.createAlert(eAlertSize.LITTLE, eAlertLevel.MEDIUM, AssetManager.FindSprite("icons/crate-1"), OnAlertClicked);
        banners.LetThrough(banner);
        return banner;
    }

    private void StoreOpened(PopupStore store)
    {
        AlertBannerController.Required.RemoveFromStack(m_AlertPreset);
        // Cleared so that a player who leaves the store without the crate gets a new banner.
        m_AlertPreset = null;
        if (store.Owner.FindBelow<FreeCrateUIController>() is { } crate)
            Stage.PointAt(crate);
    }
}
