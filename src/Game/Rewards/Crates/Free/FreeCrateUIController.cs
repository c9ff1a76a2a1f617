/*
 * Paints the store's free crate tile from the state of FreeCrate and turns taps into claims. The
 * constructor lays out both looks once, and the parts that differ show or hide themselves through
 * IsReady. Poll calls Refresh when the state differs from the pair last painted, so OnClicked only
 * has to change the state.
 */
namespace Greenstack.Game;

/// <summary>The free crate in the store: gold and hopping while one is ready, otherwise with the time until the next.</summary>
public sealed class FreeCrateUIController : StoreTile
{
    private const string FreeChestID = "free-chest-ready";

    /// <summary>
    /// The crate is back down after 0.7 seconds and rests until second 2, when the curve starts
    /// over.
    /// </summary>
    private static readonly Curve Hop = new((0, 0), (0.18f, 9, Ease.OutQuad), (0.7f, 0, Ease.OutBounce), (2, 0));

    private readonly Icon crate = new(null, 122);
    private readonly UILocSheet status = new(null, TextStyles.OnPaper(14)) { Align = TextAlign.Left };
    /// <summary>
    /// Null until the first Refresh, so the first Poll paints. The claim count is needed because a
    /// claim can leave another crate ready, with the flag unchanged but a different icon due.
    /// </summary>
    private (int Claimed, bool IsReady)? shown;

    public FreeCrateUIController()
    {
        Clicked += OnClicked;
        PressedZoom = 0.985f;
        Pays = false;
        var open = new TextButton(Tone.Blue, "label-open") { TextSize = 22, BlocksRays = false };
        var countdown = new CountdownLabel(static () => FreeCrate.SecondsLeft);
        this.Sized(512, 132).Holding(
            new Widget { Clips = true }.Stretch(new Edges(6, 4, 6, 9)).ShownWhen(IsReady)
                .Holding(new Rays(400) { Alpha = 0.55f }.CenterAt(80, 60)),
            crate.CenterAt(86, 64),
            new UILocSheet("free-crate", TextStyles.Heading) { Align = TextAlign.Left }.At(170, 49, Anchor.Left).Wide(158),
            status.At(170, 77, Anchor.Left),
            open.At(332, 33, 164, 60).ShownWhen(IsReady).Holding(new Badge(GetCrateCountReadyToCollect)),
            new Pill(countdown, look: Pill.Timer) { MinWidth = 112 }.At(496, 62, Anchor.Right)
                .ShownWhen(static () => !IsReady()));
    }

    public static int GetCrateCountReadyToCollect() => FreeCrate.ReadyCount;

    /// <summary>Opens a crate if the store is open, and otherwise only opens the store.</summary>
    public static void OnClicked()
    {
        // The wait in the refusal is rounded up, so 0.4 seconds left counts as 1 and not as 0.
        if (!PopupController.Required.IsVisible(nameof(PopupStore)))
            StoreDoor.Open(PopupStoreGoToSelection.Chest);
        else if (!FreeCrate.TryClaim())
            OverlayMessageManager.Say(FreeChestID, Math.Ceiling(FreeCrate.SecondsLeft).ToDuration().ToReadableString(2));
    }

    public void Refresh()
    {
        bool isReady = IsReady();
        shown = (LiveState.Required.TotalFreeChestsCollected, isReady);
        Look = isReady ? Panel.TileGold : Panel.Tile;
        crate.Sprite = CrateSkinsPrefab.FindIcon(CrateSettingsQuery.NextFreeCrateType);
        status.SetText(isReady ? "label-free-crate-ready" : "label-free-crate-coming");
        // The text starts at 170. At 158 wide it ends at 328, before the button at 332; at 206 it
        // ends at 376, before the timer, which starts at 384 or further left.
        status.Width = isReady ? 158 : 206;
    }

    protected override void Poll()
    {
        bool isReady = IsReady();
        if (shown != (LiveState.Required.TotalFreeChestsCollected, isReady))
            Refresh();
        crate.Offset = new Vector2(0, isReady ? Hop.Evaluate((float)(FrameTime.RealNow % Hop.Duration)) : 0);
    }

    private static bool IsReady() => FreeCrate.ReadyCount > 0;
}
