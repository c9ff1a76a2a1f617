namespace Greenstack.Game;

/// <summary>The money side of one customer's purchase.</summary>
public sealed class DispensarySale : BaseNonComponent
{
    /// <summary>Sells one portion of the location's stock, and returns the cash that it brought.</summary>
    public static double Make(GrowLocationState location)
    {
        DispensaryState dispensary = location.Dispensary;

        // Design data without the room's curve makes the portion negative.
        double sold = Math.Max(0, Math.Min(dispensary.NimbaraSoldPerSale, dispensary.Balance));
        double cash = GameStateQuery.Multiplied(sold * PresenceMultiplier(location), location);

        // The stock goes first: a listener that saves when the cash arrives mustn't find both.
        dispensary.Balance -= sold;
        location.AddCash(cash);
        return cash;
    }

    /// <summary>Friends, the permanent offer and an event's boost, none of which count while the player is away.</summary>
    public static double PresenceMultiplier(GrowLocationState location) => location.IsEventLocation
        ? EventManager.Instance.ActivePlayerEvent?.ProfitBoostMultiplier ?? 1
        : (1 + (FriendStateManager.Instance.FriendBonus / 100.0)) * GameState.PermanentProfitMultiplier;
}
