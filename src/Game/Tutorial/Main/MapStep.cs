/*
 * Waits until the second shop is affordable, guides the player to its tile on the map and advances
 * on a tap there, whether or not the shop gets bought. If the shop is already unlocked, the step
 * ends at once.
 */
namespace Greenstack.Game;

/// <summary>When the cash allows a second shop, Wendrick shows where to buy it.</summary>
public sealed class MapStep : TutorialBaseStep<BaseGameTutorialController>
{
    public const string Varrowmere = "2";

    protected override void Play()
    {
        GrowLocationState second = GameState.FindOrCreateLocationState(Varrowmere);
        if (second.IsUnlocked)
        {
            AdvanceTutorial();
            return;
        }

        // Cash must exceed the cost, so an equal amount still waits. A missing setting makes the
        // comparison false and waits too.
        if (!HasBegun && !(second.CountryState.Cash > second.LocationSetting?.UnlockCost))
            return;
        if (Begin())
        {
            SetAnim(Wendrick, Humor.Default, "tutorial-locunlock-step1");
            PointAt(HUDButton.Map);
        }
        else if (TopScreen is PopupMap || IsBeingTapped)
        {
            PointingToVarrowmere();
        }
    }

    private static void PointingToVarrowmere()
    {
        if (PopupController.Required.Find<PopupMap>()?.VarrowdownMapBtnObj is { } tile)
            Stage.PointAt(tile.FindBelow<PriceButton>() ?? tile, on: tile);
        if (Stage.AwaitTap())
            AdvanceTutorial();
    }
}
