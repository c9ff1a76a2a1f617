namespace Greenstack.Game;

/// <summary>A line of the celebration: one figure of the ability, as it is at the new level.</summary>
public sealed record AbilityChange(Sprite? Icon, string Label, string Value)
{
    /// <summary>The ability's figures at the next level: the times that change, and every booster.</summary>
    public static List<AbilityChange> OfNextLevel(ManagerSetting manager, ManagerState state)
    {
        Sprite clock = SpriteCatalog.Current.Get("UI_Body_Clock Icon");
        ManagerUpgradeSettings? next = state.NextUpgradeLevelSettings;
        string max = LocalizationController.Format("label-max") + "!";

        List<AbilityChange> changes = [];
        if (state.Duration != state.NextDuration)
            changes.Add(TimeChange("label-duration", next?.Duration));
        if (state.Cooldown != state.NextCooldown)
            changes.Add(TimeChange("label-cooldown", next?.Cooldown));

        for (int number = 1; number <= ManagerSetting.MostBoosters; number++)
        {
            Booster? coming = next?.BoostOfNumber(number);
            if ((state.CurrentUpgradeLevelSettings?.BoostOfNumber(number) ?? coming) is not { } booster)
                continue;

            string value = coming is null ? max : AbilityTexts.GetBoostValueLabel(coming, manager.Role);
            changes.Add(new(manager.BoostIcon(number), AbilityTexts.GetBoostLabel(booster, manager.Role), value));
        }

        return changes;

        AbilityChange TimeChange(string key, int? seconds) =>
            new(clock, LocalizationController.Format(key), seconds is { } time ? AbilityTexts.Time(time) : max);
    }
}
