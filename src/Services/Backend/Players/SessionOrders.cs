/*
 * Holds one pending order for the next session and turns it into the reply to the session's start.
 * The order lives in a field backed by the store, so Next can be set in one run and delivered in
 * another.
 */
using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>
/// Stored by name, so renaming a member loses an order kept under the old name.
/// </summary>
public enum SessionOrder
{
    Nothing,
    SupportGift,
    ForcedRestore,
}

/// <summary>
/// What support wants to give the player when the next session starts. It is delivered once, even after a restart.
/// </summary>
public sealed class SessionOrders(BackendStore store, PlayerDirectory players, CloudSaves saves)
{
    private const string Collection = "orders";
    private const string Key = "next-session";

    /// <summary>
    /// Sent as a string that contains JSON, not as a nested array.
    /// </summary>
    private const string Gift = """
        [{"reward":"Gems","qty":"100"}, {"reward":"Tokins","qty":"40"},
         {"reward":"Crate3","qty":"2"}, {"reward":"Cash","qty":"2500"}]
        """;

    private SessionOrder next = Enum.TryParse(store.Read(Collection, Key), out SessionOrder kept) ? kept : SessionOrder.Nothing;

    public SessionOrder Next
    {
        get => next;
        set
        {
            // Writing comes before the field changes, so a failed write leaves the old order in
            // force.
            if (value != next)
                store.Write(Collection, Key, value.ToString());
            next = value;
        }
    }

    public SessionOrders MapOn(PlayerEndpoints endpoints)
    {
        endpoints.Map("players/session/start", Start);
        return this;
    }

    private JsonObject Start(BackendCall call)
    {
        JsonObject reply = Next switch
        {
            SessionOrder.SupportGift =>
                new() { ["rewards"] = Gift, ["message"] = BackendTexts.For(players.Caller(call), "backend-support-message") },
            SessionOrder.ForcedRestore when saves.Find(call.PlayerId) is { } save => new() { ["force_restore"] = save },
            _ => [],
        };
        // Cleared only once the reply is built, so an exception above keeps the order for the next
        // start. A ForcedRestore without a save gives an empty reply and is used up too.
        Next = SessionOrder.Nothing;
        return reply;
    }
}
