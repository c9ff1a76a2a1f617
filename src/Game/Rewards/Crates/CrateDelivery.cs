namespace Greenstack.Game;

/// <summary>Pays a crate or an envelope: on the crate screen, or unseen where there are no screens.</summary>
public static class CrateDelivery
{
    /// <param name="wasWonWithTrophy">The screen shows the cup's badge beside a trophy crate.</param>
    public static void Give(LootBoxSetting box, bool wasWonWithTrophy = false)
    {
        if (OpenScreen() is not { } screen)
        {
            CratePayout.Open(box);
            return;
        }

        if (wasWonWithTrophy)
            screen.SetOriginCrateIcon(box.CrateSkinType);
        screen.OpenLootBox(box);
    }

    public static void Give(LootDropData drop)
    {
        if (OpenScreen() is { } screen)
            screen.ShowForLootDrop(drop);
        else
            CratePayout.Open(drop);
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

    private static PopupCrateOpen? OpenScreen() => PopupController.Instance?.Create<PopupCrateOpen>();
}
