/*
 * Draws one referral crate and opens it when clicked. ReferralCrateList creates the crates and
 * calls Show to bind each to a reward row; until then RewardSetting is null and the crate counts
 * as locked. Show sets what depends on the row alone, while Poll derives the rest from the
 * player's record, so new friends and collected crates show without another Show.
 */
namespace Greenstack.Game;

/// <summary>One crate of the referral track, above its mark and the number of friends that it takes.</summary>
public sealed class ReferralCrate : GameButton
{
    private readonly Icon Icon = new(null, 70);
    private readonly Rays LightRays = new(120) { Alpha = 0.6f };
    private readonly Icon Checkmark = new("ui/badge-check", 26);
    private readonly Icon AlertIcon = new("ui/badge-alert", 24);
    private readonly Image node = new("ui/bar-node");
    private readonly UILabel friendCount = new(TextStyles.Outlined(18, Palette.DarkOutline));

    public ReferralCrate()
    {
        Clicked += CollectCrate;
        // Read through a callback because the row is bound later and can unlock while the crate is
        // on screen.
        EnabledWhen = () => IsUnlocked;
        PressedZoom = 1;
        this.Tall(184).Flexible().Holding(
            LightRays.Pin(Anchor.Top, 0, 62, Anchor.Center),
            Icon.Pin(Anchor.Top, 0, 62, Anchor.Center),
            Checkmark.Pin(Anchor.Top, 25, 85, Anchor.Center),
            AlertIcon.Pin(Anchor.Top, 34, 28, Anchor.Center),
            node.Pin(Anchor.Top, 0, ReferralCrateList.TrackY, Anchor.Center),
            friendCount.Pin(Anchor.Top, 0, 168, Anchor.Center));
    }

    public ReferralRewardSetting? RewardSetting { get; private set; }

    public bool IsUnlocked => RewardSetting is { IsUnlocked: true };

    public bool IsCollected => RewardSetting is { IsCollected: true };

    public void Show(ReferralRewardSetting reward)
    {
        RewardSetting = reward;
        Name = reward.Id;
        Icon.Sprite = CrateSkinsPrefab.FindIcon(reward.CrateReward);
        friendCount.text = $"{reward.RequiredFriendCount}";
    }

    public void CollectCrate()
    {
        // Locked or unbound crates stop at the pattern, so a false from TryCollect here means that
        // the crate has been collected already.
        if (RewardSetting is { IsUnlocked: true } reward && !reward.TryCollect())
            OverlayMessageManager.Say("om-alreadyReferred");
    }

    protected override void Poll()
    {
        // Earned but not yet opened: the state that gets the rays, the alert and the larger
        // picture.
        bool isWaiting = IsUnlocked && !IsCollected;
        Icon.Alpha = IsUnlocked ? 1 : 0.3f;
        Icon.Zoom = isWaiting ? 1.2f : 1;
        LightRays.Active = isWaiting;
        AlertIcon.Active = isWaiting;
        Checkmark.Active = IsCollected;
        node.SetSprite(IsCollected ? "ui/bar-node-done" : IsUnlocked ? "ui/bar-node-on" : "ui/bar-node");
    }
}
