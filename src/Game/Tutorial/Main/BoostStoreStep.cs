/*
 * Hands the player one boost, leads them to its row in the store and finishes once they have used
 * it. Play works as a chain: the gift is collected with a tap, then the store button is pointed
 * at, then the row in the open store. Two preference keys carry the progress over a restart,
 * GivenKey for the gift and UsedKey for the use, while the private fields last only as long as
 * this object. When the settings hold no boost for BoostKey, the step is skipped.
 */
namespace Greenstack.Game;

/// <summary>Wendrick gives a boost, and the player uses it in the store.</summary>
public sealed class BoostStoreStep : TutorialBaseStep<BaseGameTutorialController>
{
    public const string GivenKey = "TutorialStoreBoost";
    public const string UsedKey = "TutorialStoreBoostVitruallyFinished";

    private PopupStore? pStore;
    private bool hasGiven;
    private bool isCollected;

    private static string BoostKey => DefaultSettings.TutorialBoostKey;

    private static ConsumableBoostSetting? Boost => GameSettingsManager.FindConsumableBoost(BoostKey);

    private Widget BoostImageWOverlay => field ??= BuildCard();

    public override void OnTutorialAdvanced() => GameState.HasCompletedBoostTutorial = true;

    protected override void Play()
    {
        bool isInView = Begin();
        // Must come before the check of UsedKey. As long as the overlay is up, the step only
        // records the use and waits; the branch below would otherwise advance and hide the store
        // at once.
        if (pStore?.Boosts.isBoostOverlayBeingShown == true)
        {
            Preferences.Current.SetInt(UsedKey, 1);
        }
        else if (Preferences.Current.GetInt(UsedKey) == 1 || Boost is null)
        {
            AdvanceTutorial();
            PopupController.Required.Hide(nameof(PopupStore));
        }
        else if (TopScreen is PopupStore store)
        {
            StoreOpened(store);
        }
        else if (isInView && isCollected)
        {
            PointAt(HUDButton.Store);
        }
        else if (isInView)
        {
            WendrickTalk();
        }
    }

    private void StoreOpened(PopupStore store)
    {
        // Remembering the instance makes the scroll to the boosts happen once per opened store, so
        // the player can scroll freely afterwards. The overlay check in Play reads the same field.
        if (pStore != store)
            (pStore = store).GoToAnchorOnShow(PopupStoreGoToSelection.Boost);

        // Others, which the player may have been saving, can stand above it.
        if (store.Owner.FindAllBelow<StoreBoostListItem>().Find(row => row.Boost?.Key == BoostKey) is not { } boostItem)
            return;
        SetAnim(Wendrick, Humor.Default, "tutorial-boost-step1");
        Stage.PointAt(boostItem.CostLabel, on: (Widget)boostItem.Owner);
    }

    private static Button BuildCard()
    {
        var card = new BoostCard(iconSize: 120);
        card.Info.Show(Boost);

        // It costs nothing, but a tap must be aimed at it, since it appears where players may be tapping away.
        return new Button { PressedZoom = 1, Pays = true }.CenterAt(270, 290).Sized(180, 250).Holding(
            new Rays(560) { Alpha = 0.5f }.Pin(Anchor.Center),
            new Panel(Panel.TileGold) { Align = Alignment.Center }.Holding(card),
            new Twinkle(26).CenterAt(-28, 44),
            new Twinkle(20).CenterAt(210, 70),
            new Twinkle(15).CenterAt(-18, 206));
    }

    private void WendrickTalk()
    {
        // After a restart with GivenKey at 1 and the boost still in the inventory, nothing is
        // added. If the key is 0 or the boost is gone, one is added, and hasGiven keeps the
        // following calls from adding more.
        if (!hasGiven && (Preferences.Current.GetInt(GivenKey) == 0 || !InventoryManager.HasItem(BoostKey, 1)))
            InventoryManager.AddItem(BoostKey, 1);
        hasGiven = true;
        Preferences.Current.SetInt(GivenKey, 1);

        SetAnim(Wendrick, Humor.Happy, "tutorial-base-step16");
        Stage.Exhibit(BoostImageWOverlay);
        Stage.PointAt(BoostImageWOverlay.ScreenRect);
        // Stays false until the tap, so this talk repeats; once true, Play moves on to the store
        // button.
        isCollected = Stage.AwaitTap();
        if (isCollected)
            DooberController?.DropBoost(AssetManager.FindSprite("Lightning"), 1, BoostImageWOverlay);
    }
}
