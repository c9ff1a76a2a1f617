/*
 * Lays out the buttons that change balances, levels and cards. Gift buttons run a cheat and send
 * icons flying from the button, while the "Set to" buttons share one amount field, each with its
 * own upper limit. Crate buttons hand over to the controller, which plays the opening as a
 * routine.
 */
using static Greenstack.Game.CheatLook;

namespace Greenstack.Game;

/// <summary>The cheat panel's tab for balances, cards and crates.</summary>
internal static class GivePage
{
    /// <summary>
    /// Still below the largest double, which is about 1.8e308.
    /// </summary>
    private const double MostCash = 1e300;
    /// <summary>
    /// Must stay within an int, whose maximum is 2,147,483,647, because the amounts are cast after
    /// this check. The cast drops fractions, so 2.7 sets 2.
    /// </summary>
    private const double MostItems = 1e9;
    private const double MostLevels = 1000;

    /// <summary>
    /// Looked up at each use, so the page can be built before there is a live state. Only the click
    /// needs one.
    /// </summary>
    private static GameState State => LiveState.Required;

    public static Column Build(CheatController panel)
    {
        // Parsed as 1,000,000,000, exactly the limit for gems and elixir, which is still allowed.
        // It exceeds the limit of 1000 for levels and referrals, so those two buttons are grey
        // until a smaller number is entered.
        InputField amount = Field("Amount", "1e9");
        return Page(
            Heading("Multiply"),
            Line(
                Gift("Cash", "icons/cash", Cheats.AddCash, (icons, from) => icons.DropCash(State.CurrentCountryState.Cash, from)),
                Gift("Gems", "icons/gem", Cheats.AddGems, (icons, from) => icons.DropGems(State.Gems, from)),
                Gift("Elixir", "icons/elixir", Cheats.AddBuds, (icons, from) => icons.DropTokins(State.Tokins, from)),
                Gift("Points", "icons/goal-point", Cheats.AddGoalPoints, (icons, from) => icons.DropGoalPoints(1, from))),
            Heading("Set to"),
            Line(
                amount,
                Taking(amount, Tone.Orange, "Cash", MostCash, Cheats.SetCash).Named("Set cash"),
                Taking(amount, Tone.Orange, "Gems", MostItems, count => Cheats.SetGems((int)count)).Named("Set gems"),
                Taking(amount, Tone.Orange, "Elixir", MostItems, count => Cheats.SetTokins((int)count)).Named("Set Elixir")),
            Line(
                Control(Tone.Red, "All to 0", Cheats.ResetCurrency),
                Taking(amount, Tone.Orange, "Renovation level", MostLevels, count => Cheats.SetRenovationLevel((int)count)),
                Taking(amount, Tone.Orange, "Referrals", MostLevels, count => Cheats.SetReferralCount((int)count))),
            Heading("Cards and managers"),
            Line(
                Control(Tone.Violet, "Strain cards", CollectionCheats.AddStrainCards),
                Control(Tone.Violet, "New strain", CollectionCheats.UnlockNextStrain),
                Control(Tone.Violet, "Staff all rooms", CollectionCheats.StaffRooms)),
            Heading("Open a crate, then level up"),
            Line(
                Crate(panel, "Crate 3", CrateSkinType.Crate3),
                Crate(panel, "Crate 6", CrateSkinType.Crate6),
                Crate(panel, "Manager 2", CrateSkinType.Manager2)),
            Heading("Highest strain level"),
            new Panel(Panel.Inset).Holding(Line(
                HighestLevel(RarityLevels.Common),
                HighestLevel(RarityLevels.Rare),
                HighestLevel(RarityLevels.Epic),
                HighestLevel(RarityLevels.Legendary))));
    }

    private static TextButton Gift(string caption, string icon, Action cheat, Action<DooberController, DooberOrigin> fly)
    {
        TextButton button = Control(Tone.Green, caption, cheat, icon);
        // The balance is read at the click and not when the page is built. The button itself is
        // passed as the place where the flight starts.
        button.Clicked += () => fly(DooberController.Required, button);
        return button;
    }

    private static TextButton Crate(CheatController panel, string caption, CrateSkinType crate)
    {
        TextButton button = Control(Tone.Blue, caption, () => panel.OpenAndUpgrade(crate));
        // Control is given no icon name here, because the picture comes from the crate's skin. The
        // sprite is set afterwards and the icon switched on by hand.
        button.Icon.Sprite = CrateSkinsPrefab.FindIcon(crate);
        button.Icon.Active = true;
        return button;
    }

    /// <summary>
    /// Shows 0 without the shop, and the query is asked only when the shop exists.
    /// </summary>
    private static NumberLabel HighestLevel(RarityLevels rarity) => new NumberLabel(
        () => GameScene.Instance is null ? 0 : StrainStateQuery.Instance.GetHighestLevelByRarity(rarity),
        level => $"{rarity}: {level}",
        TextStyles.OnPaper(14, FontWeight.Bold)).Flexible();
}
