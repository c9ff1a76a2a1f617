using System.Globalization;
using System.Text.RegularExpressions;

namespace Greenstack.Services;

/// <summary>
/// Nobody else is there to accept a lone player's invitation, so made-up friends do: one every day and a half, from the
/// day on which the code was first shared.
/// </summary>
public sealed partial class SimulatedGuests(BackendStore store, ServerClock clock) : IShareRecipients
{
    private const string Invitations = "invitations";
    private const double SecondsApart = 36 * 3600;

    public void Receive(string text)
    {
        if (InviteCode().Match(text) is { Success: true } found
            && Friendships.Bare(found.Value) is var code && store.Read(Invitations, code) is null)
            store.TryWrite(Invitations, code, clock.Now.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>The next friend who has had time to accept; null while there is none.</summary>
    internal PlayerProfile? NextFor(PlayerProfile host, string code, double now)
    {
        if (!double.TryParse(store.Read(Invitations, code), CultureInfo.InvariantCulture, out double sharedAt))
            return null;
        int arrived = (int)((now - sharedAt) / SecondsApart);
        return SimulatedPlayers.Guests.Take(arrived).FirstOrDefault(guest => !host.FriendIds.Contains(guest.Id));
    }

    /// <summary>Matches a code on its own and in the invite link.</summary>
    [GeneratedRegex("(?<![A-Z0-9])[A-Z0-9]{3}-[A-Z0-9]{3}(?![A-Z0-9])")]
    private static partial Regex InviteCode();
}
