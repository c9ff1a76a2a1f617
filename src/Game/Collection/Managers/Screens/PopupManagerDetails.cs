/*
 * Shows one manager through a ManagerInfoComponent, the card, which holds the chosen manager and
 * draws into the widgets that Build and Portrait give it. Whenever the card is redrawn, its
 * Redrawn event runs DrawAbility, which compares this level's ability with the next one's. The
 * upgrade button starts a ManagerUpgrade, and a tap on a booster's row opens a hint above that
 * row.
 */
namespace Greenstack.Game;

/// <summary>A manager whom the player has found: the ability now and at the next level, and the button that buys it.</summary>
public sealed class PopupManagerDetails : BasePopup
{
    private readonly Window window = new(WindowFrame.Large) { Padding = new Edges(26, 58, 26, 34), Gap = 13 };
    private readonly ManagerInfoComponent card = new();
    private readonly UILabel ManagerTypeLabel = new(TextStyles.Outlined(15, Palette.VioletOutline)) { Wrap = true };
    private readonly UILocSheet BoostCooldownLabel = new(null);
    private readonly UILocSheet nextLevelHeading = new(null);
    private readonly ComparisonRow duration = new("icons/clock", "label-duration");
    private readonly ComparisonRow[] boosts = [new(), new()];
    private readonly UILabel boostHint = new(TextStyles.OnDark with { Size = 14.5f }) { Wrap = true };
    private readonly Panel hintPanel = new(TooltipComponent.Look);
    private readonly TooltipComponent tooltip = new();
    private readonly PriceButton upgradeButton;
    private readonly TextButton maxButton;

    public PopupManagerDetails()
    {
        ShowTopBar();
        // The state is passed as a function, since no manager has been chosen yet when the popup
        // is constructed.
        upgradeButton = LevelPurchase.CreateButton(() => ManagerState, UpgradeClicked);
        maxButton = new TextButton(Tone.Gold, "label-max-level", UpgradeClicked);
        card.Redrawn += DrawAbility;
    }

    public ManagerSetting? ManagerSetting => card.ManagerSetting;

    public ManagerState? ManagerState => card.ManagerState;

    /// <summary>Responds to a tap on a manager's card.</summary>
    public static void ShowIfUnlocked(ManagerSetting? manager)
    {
        if (manager is null)
            return;

        if (GameState.FindOrCreateManagerState(manager.Key).IsUnlocked)
            PopupController?.Create<PopupManagerDetails>().ShowManagerDetails(manager);
        else
            OverlayMessageManager.Say("om-notUnlockedYet", manager.Name);
    }

    public void ShowManagerDetails(ManagerSetting manager)
    {
        // The card comes first, because ManagerSetting and ManagerState are read from it and would
        // otherwise still give the previous manager or none.
        card.Show(manager);
        Show();
    }

    public void UpgradeClicked()
    {
        if (ManagerSetting is { } manager)
            new ManagerUpgrade(manager).Buy();
    }

    protected override Widget Build()
    {
        card.NameLabel = window.Title;
        card.CardProgressFill = CardProgress.Standalone(194);
        upgradeButton.AddChild(new ButtonShine(() => ManagerState is { CanAffordLevelUp: true })).SetSiblingIndex(0);
        // Index 0 is booster 1. The silent button covers the row and opens the explanation of its
        // booster.
        foreach ((int index, ComparisonRow row) in boosts.Index())
            row.AddChild(new GameButton(() => Explain(index + 1)) { Name = $"Booster {index + 1}", ClickSound = null }.Stretch());

        return window.With(card).Holding(
            Portrait(),
            ComparisonRow.Table(BoostCooldownLabel, nextLevelHeading, new Column().Holding([duration, .. boosts])),
            new Widget().Tall(60).Holding(
                card.CardProgressFill.At(12, 16),
                upgradeButton.At(220, 3, 208, 58),
                maxButton.At(220, 3, 208, 58)),
            hintPanel.Wide(330).Holding(boostHint).With(tooltip));
    }

    /// <summary>
    /// Hands the card the widgets that it draws into. Each of them has to be assigned to the card
    /// and also placed in the layout: without the first it would not follow the manager, without
    /// the second it would not be seen.
    /// </summary>
    private Widget Portrait()
    {
        var stage = new Stage(raysSize: 620);
        var bust = new ManagerBust(1.04f);
        stage.Rays.CenterAt(125, 100);
        card.Frame = stage;
        card.Frames = static rarity => SpriteCatalog.Current.Find(Stage.Of(rarity));
        card.Icon = bust.Picture;
        card.LevelStarRoot = new LevelPlate(1.3f);
        card.RarityLabel = new RarityRibbon();
        card.RoomIcon = new Icon(null, 62);
        return new Widget().Tall(206).Holding(
            stage.Stretch(),
            bust.At(14, 3, 220, 201),
            card.LevelStarRoot.CenterAt(20, 22),
            card.RarityLabel.CenterAt(322, 35),
            card.RoomIcon.CenterAt(322, 91),
            ManagerTypeLabel.At(322, 130, Anchor.Top).Wide(190));
    }

    private void DrawAbility()
    {
        if (ManagerSetting is not { } manager || ManagerState is not { } state)
            return;

        // Prices and abilities of the levels are separate rows. At the highest level nothing more
        // can be bought, so an ability row for a further level is ignored.
        ManagerUpgradeSettings? next = state.IsMaxLevel ? null : state.NextUpgradeLevelSettings;
        ManagerTypeLabel.text = AbilityTexts.GetRoleLabel(manager);
        // A manager on loan belongs to the event, so no country is named for him.
        if (!state.IsOnLoan && manager.CountryState.Setting is { } country)
            ManagerTypeLabel.text += $"\n{LocalizationController.Format("popup-manager-only-in", country.Name)}";
        BoostCooldownLabel.text = LocalizationController.Format(
            "label-with-value", LocalizationController.Format("label-cooldown"), AbilityTexts.Time(state.Cooldown));
        nextLevelHeading.SetText(state.IsMaxLevel ? "label-max-level" : "label-next-level", state.Level + 1);
        duration.Show(AbilityTexts.Time(state.Duration), next is null ? null : AbilityTexts.Time(next.Duration));
        // Both buttons lie in the same place, so exactly one of them may be active.
        maxButton.Active = state.IsMaxLevel;
        upgradeButton.Active = !state.IsMaxLevel;

        foreach ((int index, ComparisonRow row) in boosts.Index())
        {
            // Null also for a booster without a type, and then its row is hidden. The row goes by
            // the current level, so a booster that only the next level has stays hidden too.
            Booster? booster = state.CurrentUpgradeLevelSettings?.BoostOfNumber(index + 1);
            row.Active = booster is not null;
            if (booster is null)
                continue;

            row.Icon.Sprite = manager.BoostIcon(index + 1);
            row.NameLabel.text = AbilityTexts.GetBoostLabel(booster, manager.Role);
            row.Show(
                AbilityTexts.GetBoostValueLabel(booster, manager.Role),
                next?.BoostOfNumber(index + 1) is { } better ? AbilityTexts.GetBoostValueLabel(better, manager.Role) : null);
        }
    }

    private void Explain(int boostNumber)
    {
        if (ManagerSetting is null || ManagerState?.CurrentUpgradeLevelSettings?.BoostOfNumber(boostNumber) is not { } booster)
            return;

        ComparisonRow row = boosts[boostNumber - 1];
        // Turns the row's upper edge into a distance below the window's top. If the top is at 300
        // and the edge at 120 in the window's coordinates, the result is 180. The panel's bottom
        // left corner is placed there, so the hint stands above the row.
        float rowTop = window.Rect.Top - window.ToLocal(row.ToWorld(new Vector2(0, row.Rect.Top))).Y;
        boostHint.text = AbilityTexts.GetBoostTooltipLabel(booster, ManagerSetting.Role);
        hintPanel.At(36, rowTop, Anchor.BottomLeft);
        tooltip.Show();
    }
}
