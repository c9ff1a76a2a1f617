namespace Greenstack.Game;

/// <summary>Pays what crates hold. All of it is granted and counted here, at once; the crate screen only shows it.</summary>
public static class CratePayout
{
    private static GameState GameState => LiveState.Required;

    /// <summary>Rolls a box and grants its drops.</summary>
    public static List<LootDropData> Open(LootBoxSetting box)
    {
        AnalyticsManager.Instance.Send("open_crate", new() { ["crate_id"] = box.Id });
        CountOpening();
        // Older saves don't count strain crates separately, because all crates were strain crates then.
        if (box.CrateSkinType is CrateSkinType.Manager1 or CrateSkinType.Manager2)
            GameState.TotalManagerCratesOpened++;
        else if (GameState.TotalStrainCratesOpened <= 0)
            GameState.TotalStrainCratesOpened = GameState.TotalCratesOpened;
        else
            GameState.TotalStrainCratesOpened++;

        List<LootDropData> drops = LootDropController.ForLootBox(box).DropsAvailable;
        foreach (LootDropData drop in drops)
            drop.Award();
        return drops;
    }

    /// <summary>Grants a single drop that comes in an envelope.</summary>
    public static void Open(LootDropData drop)
    {
        CountOpening();
        drop.Award();
    }

    /// <summary>
    /// Counts a crate, an envelope or a purchase, and has the game saved at the end of the frame. By then the caller has noted
    /// its claim too, so a crash during the show neither loses the goods nor offers them again.
    /// </summary>
    public static void CountOpening()
    {
        GameState.TotalCratesOpened++;
        GameStateManager.Instance.SaveManager.RequestSave();
    }
}
