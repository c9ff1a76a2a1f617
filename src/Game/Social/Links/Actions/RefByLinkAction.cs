/*
 * Claims the code in a link through InviteManager, passing on the link's source for the analytics,
 * and announces the result when the reply comes. It waits for a connection, because a handled link
 * isn't tried again.
 */
namespace Greenstack.Game;

/// <summary>An invitation, which claims the sender's code.</summary>
public sealed class RefByLinkAction : BaseLinkAction
{
    private const string Key = "refBy";

    public override string[] ActionIds => [Key];

    public override bool ReadyToProcess => IsQuietMoment && DeviceStateManager.IsConnectedToInternet;

    public override bool SupportDynamicLinkSource => true;

    public override void Process(string url, IReadOnlyDictionary<string, string> linkParams, string source)
    {
        if (OutsideText.Line(linkParams[Key]) is { Length: > 0 } code)
            InviteManager.Instance.ClaimInviteCode(code, source, result => result.Announce());
    }
}
