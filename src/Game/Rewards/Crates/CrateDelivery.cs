namespace Greenstack.Game;

/// <summary>
/// Pays what was won or bought, on the crate screen or, where there are no screens, without showing it. The code that takes the
/// price or notes the claim calls this itself, so that neither can happen without the other.
/// </summary>
public static class CrateDelivery
{
    public static void Give(CrateSkinType crate) => Give(CrateSettingsQuery.LootBoxByType(crate));

    /// <param name="wasWonWithTrophy">Shows the cup's badge next to a trophy crate.</param>
    public static void Give(LootBoxSetting box, bool wasWonWithTrophy = false)
    {
        if (OpenScreen() is not { } screen)
        {
            CratePayout.Open(box);
            return;
        }

        screen.OpenLootBox(box);
        if (wasWonWithTrophy)
            screen.SetOriginCrateIcon(box.CrateSkinType);
    }

    /// <summary>
    /// Cards and boosts come in an envelope. Anything else is granted at once, and the caller shows its flight.
    /// </summary>
    public static void Give(LootDropData drop)
    {
        if (drop.LootEntry is not { ComesInEnvelope: true })
            drop.Award();
        else
            GiveInEnvelope(drop);
    }

    /// <summary>Grants cards or boosts, all on one crate screen.</summary>
    public static void GiveInEnvelope(params LootDropData[] drops)
    {
        if (OpenScreen() is { } screen)
            screen.ShowForLootDrop(drops);
        else
            Array.ForEach(drops, CratePayout.Open);
    }

    public static void Give(StrainSetting strain, int cardCount, string source)
    {
        if (OpenScreen() is { } screen)
            screen.ShowForStrain(strain, cardCount, source);
        else
            CratePayout.Open(LootDropData.ForStrain(strain, cardCount, source));
    }

    public static void Give(ManagerSetting manager, int cardCount, string source)
    {
        if (OpenScreen() is { } screen)
            screen.ShowForManager(manager, cardCount, source);
        else
            CratePayout.Open(LootDropData.ForManager(manager, cardCount, source));
    }

    private static PopupCrateOpen? OpenScreen()
    {
        PopupCrateOpen? screen = null;
        World.Current.Try(() => screen = PopupController.Instance?.Create<PopupCrateOpen>());
        return screen;
    }
}
