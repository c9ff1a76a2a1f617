/*
 * Shows what CustomerController decides. Dress clears the traces of the previous customer before a
 * pooled figure is reused, and FollowPlace must run after every move, since it derives depth,
 * fading and clipping from the owner's position. At the counter, WaitForStock hides the progress
 * bar and may show the wish, Pay does the reverse, and Carry hides the bar and puts the labelled
 * bag in the hand.
 */
namespace Greenstack.Game;

/// <summary>How a customer looks: the person, the bag, and what floats over the head.</summary>
internal sealed class CustomerFigure : Component
{
    public const float Zoom = 1.18f;

    private const float SecondsBeforeAsking = 1.2f;

    /// <summary>Customers who leave fade away behind the lift, and are gone by here.</summary>
    private const float GoneX = -12;
    private const float FadingWay = 40;

    /// <summary>Large enough for the person and the bubble.</summary>
    private static readonly Rect Reach = Rect.FromEdges(-100, -20, 100, 240);

    /// <summary>Cuts off the part that is behind the wall next to the door.</summary>
    private readonly ClippingGroup group = new(Reach);

    private readonly SceneObject body = new("Body") { Zoom = Zoom };
    private readonly Puppet puppet = new("customer-a") { FacesLeft = true };
    private readonly SpriteRenderer progressFill = new(SpriteCatalog.Current.Get("hud/work-fill"));
    private readonly SceneObject progressRoot = new("Progress") { Position = new Vector2(0, 160), Zoom = 0 };
    private readonly SpeechBubble wish = new();
    private readonly BagLabel bagLabel;
    private bool isPaying;
    private float waited;

    /// <summary>
    /// Built here because a field initializer can't refer to another instance field.
    /// </summary>
    public CustomerFigure() => bagLabel = new BagLabel(puppet);

    public CustomerLootDropUI LootDropUI { get; } = new();

    public void Dress(string look)
    {
        puppet.Look = look;
        puppet.Holds = null;
        bagLabel.Bud = null;
        wish.HideAtOnce();
        LootDropUI.HideAtOnce();
        // A bar still zooming would overwrite the zero set next.
        progressRoot.KillTweens();
        progressRoot.Zoom = 0;
        isPaying = false;
        waited = 0;
    }

    public void FollowPlace()
    {
        group.Order = CustomerController.OrderAt(Owner.Y);
        // Opaque from X 28 rightwards, half faded at 8 and gone at -12.
        group.Alpha = Math.Clamp((Owner.X - GoneX) / FadingWay, 0, 1);
        // The window is relative to the figure, hence the subtraction of Owner.X. The wall starts
        // to cut once the figure is less than 101 left of the hinge.
        group.Window = Rect.FromEdges(Reach.Left, Reach.Bottom, Math.Min(Reach.Right, ShopDoor.HingeX - 1 - Owner.X), Reach.Top);
    }

    public void Walk() => puppet.Play("walk", 0.1f);

    public void Stand(bool isTalking = false) => puppet.Play(isTalking ? "talk" : "idle");

    public void WaitForStock(float seconds)
    {
        Stand();
        SetPaying(false);
        // Only Dress resets this, so several waits during one visit add up.
        waited += seconds;
        wish.SetShown(waited > SecondsBeforeAsking && !LootDropUI.IsShown);
    }

    public void Pay(float progress)
    {
        puppet.Play("pay");
        SetPaying(true);
        wish.SetShown(false);
        progressFill.Fill = progress;
    }

    public void Carry(Sprite? bud)
    {
        SetPaying(false);
        puppet.Holds = "prop-bag";
        bagLabel.Bud = bud;
    }

    public void Bounce() => body.Wobble();

    protected override void OnAttach()
    {
        Owner.Add(group);
        Owner.AddChild(body).Add(puppet);
        body.AddChildWith(bagLabel);
        Owner.AddChild(progressRoot).PlaceSprite("hud/work-bar", 0, 0);
        progressRoot.AddChildWith(progressFill);
        Owner.Place(wish, -33, 108).Icon = SpriteCatalog.Current.Get("icons/jar");
        Owner.Place(LootDropUI, -14, 138);
    }

    private void SetPaying(bool paying)
    {
        // Pay runs on every step of a purchase; without this check the zoom would restart each
        // time.
        if (paying == isPaying)
            return;
        isPaying = paying;
        progressRoot.KillTweens();
        // The bar isn't a child of the body, so it needs the same zoom itself.
        progressRoot.TweenZoom(paying ? Zoom : 0, 0.15f).Eased(paying ? Ease.OutBack : Ease.InQuad);
    }

    /// <summary>The strain that was bought, on the bag in the customer's hand.</summary>
    private sealed class BagLabel(Puppet carrier) : Renderer
    {
        private static readonly Vector2 BelowGrip = new(0, -19);

        public Sprite? Bud { get; set; }

        public override void Draw(DrawList list)
        {
            if (Bud is null)
                return;
            // Scale and rotation come from the label, the origin from the hand, so the bud follows
            // the bag.
            Affine hand = Owner.LocalToWorld with { Origin = carrier.HandPosition };
            list.Add(Bud, hand.Apply(Affine.At(BelowGrip, zoom: 0.6f)), Color.White);
        }
    }
}
