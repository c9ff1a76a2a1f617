/*
 * Shows a gift and pays it out when the player collects it. Open fetches the screen hidden, and
 * ShowForReward parses the gift, queues it as a waiting link and only then shows the screen, where
 * OnShow builds the tiles. RewardCollected hands the entries to GiftCollection and withdraws the
 * link. Processing a waiting link leads back to Open, so a returning gift takes the same path and
 * is queued under a new link.
 */
namespace Greenstack.Game;

/// <summary>A gift from support. Only "Collect" ends it: if the player closes it in any other way, it comes back.</summary>
public sealed class PopupAdminReward : BasePopup
{
    private const float TileDelay = 0.08f;
    private const int LongestMessage = 600;

    private readonly UILabel MessageLabel = new(NoticeParts.Prompt with { LineSpacing = 1.3f }) { Wrap = true };
    private readonly Grid RewardListItemRoot = new()
    {
        Columns = 4,
        CellSize = new Vector2(96, 116),
        Gap = new Vector2(8),
        Justify = Alignment.Center,
    };

    private List<GiftEntry> rewardsFromRequest = [];

    /// <summary>The gift stays among the waiting links until it is collected, so that not even a crash can lose it.</summary>
    private string? uncollectedLink;

    public PopupAdminReward()
    {
        TapAnywhereToHide = false;
        ShowTopBar();
    }

    public static void Open(string? rewardJson, string message) =>
        PopupController?.Get<PopupAdminReward>(ePopupAppeareance.SHOW_BUT_HIDDEN).ShowForReward(rewardJson, message);

    public void ShowForReward(string? rewardJson, string message)
    {
        rewardsFromRequest = string.IsNullOrEmpty(rewardJson) ? [] : GiftEntry.Parse(rewardJson);
        // No entry can mean empty text, text that isn't a list, or a list whose entries were all
        // dropped as invalid. Nothing is queued then, so such a gift doesn't come back.
        if (rewardsFromRequest.Count == 0)
        {
            ReportFailure(rewardJson);

            // If the screen stayed on the stack unseen, it would hold up everything that waits until no screen is open.
            close();
            return;
        }

        MessageLabel.text = OutsideText.Plain(message, LongestMessage);
        // Queued before Show, so that the gift is already waiting when the player first sees it.
        // The link carries the whole reward text, which is parsed again if the gift returns.
        uncollectedLink = AdminRewardAction.Queue(rewardJson!, MessageLabel.text);
        Show();
    }

    /// <summary>
    /// Old tiles are removed first, or a second showing would add the same rewards again. The new
    /// ones start at zoom 0 and grow in turn, after delays of 0.08, 0.16, 0.24 and so on.
    /// </summary>
    public override void OnShow()
    {
        RewardListItemRoot.FindAllBelow<PopupAdminRewardListItem>().ForEach(tile => tile.DestroyNow());
        foreach ((int index, GiftEntry entry) in rewardsFromRequest.Index())
        {
            PopupAdminRewardListItem tile = RewardListItemRoot.AddChild(new PopupAdminRewardListItem(entry) { Zoom = 0 });
            After(TileDelay * (index + 1), () => tile.TweenZoom(1, 0.25f).Eased(Ease.OutBack));
        }
    }

    public void RewardCollected()
    {
        Hide();
        // A null link means that nothing is waiting to be paid, so a second tap on the button
        // can't credit the gift twice.
        if (uncollectedLink is null)
            return;
        GiftCollection.Collect(rewardsFromRequest);
        // Withdrawn only after Collect has credited and saved the gift, so that an interruption
        // before this point leaves it waiting.
        LinkActionManager.Instance.Withdraw(uncollectedLink);
        uncollectedLink = null;
    }

    protected override Widget Build() => new Window(WindowFrame.Gold, "popup-gift-title")
    {
        Width = 460,
        HasCloseButton = false,
    }.Holding(
        new Stage(Stage.Of(RarityLevels.Legendary)) { Clips = true }.Tall(138).Holding(
            new Confetti(360, 110).Pin(Anchor.Center),
            new Icon("goods/envelope", 138) { Rotation = 6 }.Pin(Anchor.Center)),
        new ScrollList(new Column { Gap = 12 }.Holding(MessageLabel, RewardListItemRoot)) { MaxHeight = 480 },
        NoticeParts.Foot(new TextButton(Tone.Green, "label-collect", RewardCollected) { ClickSound = "Store-Collect-Reward" }));

    private static void ReportFailure(string? rewardJson) => AnalyticsManager.Send(
        "admin_reward_fail",
        string.IsNullOrEmpty(rewardJson)
            ? new() { ["reason"] = "empty result json" }
            : new() { ["reason"] = "json failed to parse", ["json"] = SaveRestorer.ForReport(rewardJson) });
}
