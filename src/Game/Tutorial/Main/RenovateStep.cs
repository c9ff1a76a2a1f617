namespace Greenstack.Game;

/// <summary>From the second shop, the player renovates the first.</summary>
public sealed class RenovateStep : TutorialBaseStep<BaseGameTutorialController>
{
    public const string BoughtKey = "BoughtRenovation";

    private static readonly Line[] LastTalk =
    [
        new(Diziz, Humor.Happy, "tutorial-post-reno1"),
        new(Pell, Humor.Surprised, "tutorial-post-reno2"),
    ];

    private float WaitUntilTrigger = 3;
    private Button? PrestigePurchaseButton;

    private static GrowLocationState Tollmarsh => GameState.FindOrCreateLocationState(GameState.FirstLocationId);

    private static bool HasPressedBuy => Preferences.Current.GetInt(BoughtKey) == 1;

    private static bool IsDue =>
        GameState.CurrentLocationId == MapStep.Varrowmere && Tollmarsh.CountryState.Cash > Tollmarsh.NextPrestige?.Cost;

    protected override void Play()
    {
        if (Tollmarsh.PrestigeCount > 0)
        {
            // The closing words are for players who were led here, not for those who found the way by themselves.
            if (!HasPressedBuy || (Begin() && Tell(LastTalk)))
                AdvanceTutorial();
        }
        else if (HasPressedBuy || (PrestigePurchaseButton is not null && TopScreen is not PopupPrestige))
        {
            // The money wasn't enough after all, or the player would rather keep it and the shop as it is. Whoever has seen the
            // offer knows the way, and there is nothing to celebrate yet.
            AdvanceTutorial();
        }
        else if ((HasBegun || IsDue) && (WaitUntilTrigger -= FrameTime.Delta) < 0)
        {
            Begin();
            LeadTheWay();
        }
    }

    private static void MapOpened(PopupMap map)
    {
        if (map.PrestigeBarRoot.FindBelow<PopupMapPrestigeListItem>() is { } row)
            Stage.PointAt(row.PrestigeButton, on: row);
        else if (map.Owner.FindBelow<RenovateButton>()?.Button is { } button)
            Stage.PointAt(button, PointerKind.Arrow);
    }

    private void LeadTheWay()
    {
        switch (TopScreen)
        {
            case null:
                SetAnim(Wendrick, Humor.Surprised, "tutorial-renovate-step1");
                PointAt(HUDButton.Map);
                break;
            case PopupMap map:
                MapOpened(map);
                break;
            case PopupPrestige screen when screen.LocationState == Tollmarsh:
                PrestigeOpened(screen);
                break;
        }
    }

    private void PrestigeOpened(PopupPrestige screen)
    {
        Button button = screen.PrestigePurchaseButton;
        if (PrestigePurchaseButton != button)
            (PrestigePurchaseButton = button).Clicked += () => Preferences.Current.SetInt(BoughtKey, 1);

        // Nobody is made to pay this much and to give up a shop's tables for it, so every way out is open.
        Stage.PointAt(button.ScreenRect);
        Stage.StandBack(keepsPointing: true);
    }
}
