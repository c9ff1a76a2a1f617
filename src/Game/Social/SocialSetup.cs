namespace Greenstack.Game;

/// <summary>Sign-ins, friends, links, news and reminders.</summary>
public sealed class SocialSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new FriendStateManager(),
    ];
}
