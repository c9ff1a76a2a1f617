namespace Greenstack.Game;

// What the player does with a whole location: buying it, collecting from it and renovating it. None of it needs a screen.
public sealed partial class GrowLocationState
{
    /// <summary>The town's name, or that of the event that is played here.</summary>
    public string Name => (IsEventLocation ? GameSettingsManager.FindEvent(LocationId)?.Title : LocationSetting?.Name) ?? "";

    /// <summary>It is locked, its country is open, and the country's cash covers the price.</summary>
    public bool CanAffordUnlock =>
        !IsUnlocked && CountryState is { IsUnlocked: true } country && LocationSetting?.UnlockCost <= country.Cash;

    public bool CanAffordRenovation => IsUnlocked && NextPrestige?.Cost <= CountryState.Cash;

    /// <summary>Moves the cash that waits here into the country's balance, and returns the sum.</summary>
    public double CollectCash()
    {
        double amount = UncollectedCash;
        if (amount <= 0 || LocationSetting is null)
            return 0;
        UncollectedCash = 0;
        CountryState.AddCash(amount);
        return amount;
    }

    /// <summary>Buys the location with its country's cash. Returns false and changes nothing if that isn't possible.</summary>
    public bool TryUnlock()
    {
        if (IsUnlocked || LocationSetting is not { } setting || !CountryState.IsUnlocked || !DeductCash(setting.UnlockCost))
            return false;
        AnalyticsManager.Send("unlock_location", new() { ["Location"] = LocationId, ["UnlockCost"] = setting.UnlockCost });
        AdjustController.InstanceOrNull?.TrackUnlockLocation(LocationId);
        Unlock();
        return true;
    }

    /// <summary>Opens the location free of charge, and its country with it.</summary>
    public void Unlock()
    {
        IsUnlocked = true;
        if (!IsEventLocation)
            CountryState.IsUnlocked = true;
        GameStateQuery.ClearAllCaches();
        GameStateManager.SaveManager.RequestSave();
    }

    /// <summary>Pays for the next renovation and carries it out; false if there is none or the cash is short.</summary>
    public bool TryRenovate()
    {
        if (!IsUnlocked || NextPrestige is not { } next || !DeductCash(next.Cost))
            return false;

        // Starting over empties the till, and what is in it has already been earned.
        CollectCash();
        Prestige();
        GameStateManager.SaveManager.RequestSave();
        return true;
    }
}
