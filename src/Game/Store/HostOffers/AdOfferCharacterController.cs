/*
 * Moves the host through a loop of states, driven by whether AdOfferManager has an active offer.
 * None waits for one, Show brings her in, Idle keeps the bubble matched to the offer, and Finished
 * sends her out and pauses before None. The handlers belong to their states by name, as in
 * Show_Enter, so a renamed state needs its handlers renamed too. She only reacts to the offer: its
 * start, end and claim are decided in the manager.
 */
namespace Greenstack.Game;

/// <summary>The host. While there is an offer, she walks into the dispensary with her tray and shows it in a bubble.</summary>
public sealed class AdOfferCharacterController : StateBehaviour<AdOfferCharacterState>
{
    private const float FigureZoom = 1.18f;
    private const float StandX = 30;
    private const float OutsideX = ShopLayout.Left - 70;
    private const float FeetY = 12;
    private const float WalkSeconds = 1.5f;
    /// <summary>
    /// Counted from the moment she turns to leave, so it must not be less than WalkSeconds. Here 5
    /// - 1.5 leaves 3.5 seconds out of sight.
    /// </summary>
    private const float AbsenceSeconds = 5;

    private readonly SceneObject characterRoot = new("Host") { Active = false, Position = new Vector2(OutsideX, FeetY) };
    private readonly Puppet puppet = new("host") { Layer = SortingLayer.Foreground };
    private readonly WorldCanvas offerBubbleRoot = new(92, 210) { Active = false, Handle = Anchor.Bottom, Pivot = Anchor.Bottom };
    private readonly Image bubble = new("people/host-bubble");
    private readonly Icon offerIcon = new(null, 44);
    /// <summary>
    /// The offer that the bubble last displayed, kept so that the icon and its animation change
    /// only with the offer.
    /// </summary>
    private AdOfferSetting? shownOffer;

    public static AdOfferSetting? ActiveOffer => AdOfferManager.Instance.ActiveOffer;

    public bool IsShowing => characterRoot.Active;

    public static void OnClick() => PopupAdOffer.ShowActiveOffer();

    protected override void OnAttach()
    {
        Owner.Y = ShopLayout.DispensaryY;
        Owner.AddChild(characterRoot).Place(puppet, zoom: FigureZoom);
        bubble.OnRefresh = () => bubble.Offset = new Vector2(0, 3 * (float)Math.Sin(FrameTime.Now * 3));
        var touch = new GameButton(OnClick) { Name = "Host offer" };
        offerBubbleRoot.AddChild(touch.Stretch().Holding(bubble.CenterAt(66, 36).Holding(offerIcon.CenterAt(35.5f, 30.5f))));
        // The bubble hangs on an object of its own beside the standing place, at 30 + 12 = 42, so
        // it doesn't move with her as she walks.
        Owner.AddChild(new SceneObject("Bubble") { Position = new Vector2(StandX + 12, FeetY) }).AddChild(offerBubbleRoot);
    }

    protected override void OnWake() => Initialize();

    protected override void OnStart() => ChangeState(AdOfferCharacterState.None);

    private void None_Enter() => characterRoot.Active = false;

    private void None_Update()
    {
        if (ActiveOffer is not null)
            ChangeState(AdOfferCharacterState.Show);
    }

    private IEnumerator<Wait> Show_Enter()
    {
        // With no popup controller the pattern also passes, and she needn't wait.
        yield return Wait.Until(static () => PopupController is not { IsPopupVisible: true });
        // The offer may have run out during the wait, and then she goes back to None without
        // having appeared.
        if (ActiveOffer is null)
        {
            ChangeState(AdOfferCharacterState.None);
            yield break;
        }

        characterRoot.Active = true;
        WalkTo(StandX);
        yield return Wait.Seconds(WalkSeconds);
        ChangeState(AdOfferCharacterState.Idle);
    }

    private void Idle_Enter()
    {
        puppet.Play("present");
        // Clearing this makes the update below treat the offer as new, even if it is the same one
        // as on her last visit. If the offer ended while she walked in, that update sends her
        // straight out again.
        shownOffer = null;
        Idle_Update();
    }

    private void Idle_Update()
    {
        // One offer replaced directly by another keeps her standing there, and only the icon
        // changes, with the bubble popping up afresh.
        if (ActiveOffer is not { } offer)
        {
            ChangeState(AdOfferCharacterState.Finished);
        }
        else if (offer != shownOffer)
        {
            shownOffer = offer;
            offerIcon.Sprite = offer.IconSprite;
            offerBubbleRoot.Active = true;
            bubble.TweenZoom(1, 0.25f).From(0).Eased(Ease.OutBack);
        }
    }

    private IEnumerator<Wait> Finished_Enter()
    {
        offerBubbleRoot.Active = false;
        WalkTo(OutsideX);
        yield return Wait.Seconds(WalkSeconds);

        // A wide window shows the street beside the house, and she mustn't be left there walking on the spot.
        characterRoot.Active = false;
        // An offer that starts during this pause waits for None, which is the state that looks for
        // one.
        yield return Wait.Seconds(AbsenceSeconds - WalkSeconds);
        ChangeState(AdOfferCharacterState.None);
    }

    private void WalkTo(float x)
    {
        // The sign of the distance gives the direction, so it is taken before the tween starts to
        // move her.
        puppet.Face(x - characterRoot.X);
        puppet.Play("walk");
        characterRoot.TweenX(x, WalkSeconds).Eased(Ease.Linear);
    }
}
