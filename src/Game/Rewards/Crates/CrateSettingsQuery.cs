namespace Greenstack.Game;

/// <summary>Which box a crate opens, what it is called, and which free crate comes next.</summary>
public static class CrateSettingsQuery
{
    /// <summary>The first crates of a new player.</summary>
    public static CrateScheduleSetting[] OneTimeChestSchedule => Schedules.Current.OneTime;

    public static CrateScheduleSetting[] RegularChestSchedule => Schedules.Current.Regular;

    public static CrateScheduleSetting CurrentFreeCrateSchedule => GetNextFreeCrateScheduleX(0);

    public static CrateScheduleSetting NextFreeCrateSchedule => GetNextFreeCrateScheduleX(1);

    public static string NextFreeLootBoxId => CurrentFreeCrateSchedule.LootBoxIdOverride is { Length: > 0 } boxId
        ? boxId
        : LootBoxIdByType(CurrentFreeCrateSchedule.CrateType);

    /// <summary>The look of the next free crate, which is that of its box.</summary>
    public static CrateSkinType NextFreeCrateType => GameSettingsManager.Instance.FindLootBox(NextFreeLootBoxId).CrateSkinType;

    /// <summary>The box that a crate opens at the furthest location that the player has reached.</summary>
    public static string LootBoxIdByType(CrateSkinType crateType)
    {
        LocationGameSettings? location =
            GameSettingsManager.Instance.FindLocation(GameStateQuery.Instance.HighestUnlockedLocation);
        return crateType switch
        {
            CrateSkinType.Crate1 => location?.Crate1Id,
            CrateSkinType.Crate2 => location?.Crate2Id,
            CrateSkinType.Crate3 => location?.Crate3Id,
            CrateSkinType.Crate4 => location?.Crate4Id,
            CrateSkinType.Crate5 => location?.Crate5Id,
            CrateSkinType.Crate6 => location?.Crate6Id,
            CrateSkinType.Manager1 => location?.Manager1CrateId,
            CrateSkinType.Manager2 => location?.Manager2CrateId,
            _ => Unknown($"CrateSettings::CrateIdByType Unknown crate type: {crateType}"),
        } ?? "";
    }

    public static LootBoxSetting LootBoxByType(CrateSkinType crateType) =>
        GameSettingsManager.Instance.FindLootBox(LootBoxIdByType(crateType));

    /// <summary>Null for trophy crates and the envelope, which have no name of their own.</summary>
    public static string? GetNameKey(CrateSkinType skinType) => skinType switch
    {
        CrateSkinType.Crate1 => "free-crate",
        CrateSkinType.Crate2 => "chest0-name",
        CrateSkinType.Crate3 => "chest1-name",
        CrateSkinType.Crate4 => "chest2-name",
        CrateSkinType.Crate5 => "chest3-name",
        CrateSkinType.Crate6 => "chest4-name",
        CrateSkinType.Manager1 => "manager-chest1-name",
        CrateSkinType.Manager2 => "manager-chest2-name",
        _ => null,
    };

    public static string GetName(CrateSkinType skinType) => GetNameKey(skinType) is { } key
        ? LocalizationController.Format(key)
        : Unknown($"CrateSettings::GetName Unsure how to name crate of type: {skinType}");

    /// <summary>Case-sensitive.</summary>
    public static bool TryParseCrateSkin(string? val, out CrateSkinType skin) =>
        Enum.TryParse(val, out skin) && Enum.IsDefined(skin);

    /// <summary>A misspelt name gives a plain crate, so that the reward is still paid.</summary>
    public static CrateSkinType ParseCrateSkin(string? val)
    {
        if (TryParseCrateSkin(val, out CrateSkinType skin))
            return skin;
        Log.Warning($"There is no crate '{val}'; a plain one takes its place.");
        return CrateSkinType.Crate1;
    }

    /// <summary>The row <paramref name="x"/> places after the current free crate; past the end, the last row.</summary>
    public static CrateScheduleSetting GetNextFreeCrateScheduleX(int x)
    {
        GameState state = LiveState.Required;
        CrateScheduleSetting[] oneTime = OneTimeChestSchedule;
        CrateScheduleSetting[] inUse = state.TotalFreeChestsCollected + 1 < oneTime[^1].Index ? oneTime : RegularChestSchedule;
        return inUse[Math.Clamp(state.FreeChestIndex + x, 0, inUse.Length - 1)];
    }

    private static string Unknown(string warning)
    {
        Log.Warning(warning);
        return "";
    }

    /// <summary>
    /// The two halves of the schedule. They are needed in every frame, so they are split only once per design document.
    /// </summary>
    private sealed class Schedules
    {
        private CrateScheduleSetting[]? source;

        public static Schedules Current => World.Shared<Schedules>().Of(GameSettingsManager.Instance.Settings.FreeChestSchedule);

        public CrateScheduleSetting[] OneTime { get; private set; } = [];

        public CrateScheduleSetting[] Regular { get; private set; } = [];

        private Schedules Of(CrateScheduleSetting[] rows)
        {
            if (rows == source)
                return this;
            source = rows;
            OneTime = Array.FindAll(rows, static row => row.IsOneTime);
            Regular = Array.FindAll(rows, static row => !row.IsOneTime);
            return this;
        }
    }
}
