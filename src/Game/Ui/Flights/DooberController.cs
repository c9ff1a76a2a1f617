/*
 * Turns a reward into a picture, a landing place and a flight shape, and sends pooled icons over
 * an overlay canvas. Amounts go through Burst, which settles the number of icons, while single
 * prizes are built by Glide. Both lead to DOAnimate, which fills in a missing target and picks the
 * pool; only event strains skip it. Release then takes an icon from the pool and arms it with
 * Doober.Setup, and from there the doober runs by itself until it returns to that pool.
 */
namespace Greenstack.Game;

/// <summary>
/// Flies icons from where a reward was earned to where it is counted. It is only for show: the caller credits the reward. A
/// flight without a target of its own goes to the usual place for its kind.
/// </summary>
public sealed class DooberController : Singleton<DooberController>
{
    /// <summary>However large an amount, no more icons than this stand for it.</summary>
    private const int MostIcons = 15;

    /// <summary>The same for Elixir, goal points and crowns.</summary>
    private const int MostSmallIcons = 10;

    private const float MilestoneFlightSeconds = 1.5f;
    private const string GemSprite = "D20_Gem_Small";
    private const string TokinSprite = "UI_TopHUD_Lixir";
    private const string Ping = "Glass-Ping";
    private const string Clink = "Coin-Single";

    /// <summary>
    /// Shared by several kinds of flight. Burst changes the icon count with a copy, so this one
    /// keeps its values.
    /// </summary>
    private static readonly RadialDooberSettings Tight = new() { EmitRadius = 30 };

    private readonly Canvas canvas = new(SortingLayer.Overlay, OverlayOrder.Flights);
    private readonly PoolManager radialPool;
    private readonly PoolManager linearPool;
    private readonly PoolManager eventStrainPool;

    public DooberController()
    {
        radialPool = AddPool<RadialDoober>();
        linearPool = AddPool<LinearDoober>();
        eventStrainPool = AddPool<EventStrainDoober>();
    }

    /// <summary>Elixir that has been credited, but that the top bar only counts when it has arrived.</summary>
    public int MilestoneTokinsInFlight { get; private set; }

    /// <summary>Where jars go; the dispensary sets it.</summary>
    public SceneObject? JarsTarget { get; set; }

    /// <summary>Where buds go; the processing room sets it.</summary>
    public SceneObject? BudsTarget { get; set; }

    private static HUDController Hud => HUDController.Required;

    public void DropCash(double amount, DooberOrigin from, SceneObject? target = null) =>
        DropCashForCountry(null, amount, from, target);

    /// <param name="country">Whose money flies; null for the current country's.</param>
    public void DropCashForCountry(CountryState? country, double amount, DooberOrigin from, SceneObject? target = null)
    {
        target ??= MarkerOr<CashDooberTarget>(Hud.CashDooberTarget);
        Burst(Money.CashIcon(country), amount, from, target, "Cash-Collect");
    }

    public void DropGems(double amount, DooberOrigin from, SceneObject? target = null) =>
        Burst(Picture(GemSprite), amount, from, target ?? MarkerOr<GemsDooberTarget>(Hud.GemsDooberTarget), Ping);

    public void DropTokins(double amount, DooberOrigin from, SceneObject? target = null)
    {
        target ??= MarkerOr<TokinDooberTarget>(Hud.BudDooberTarget);
        // A single Elixir starts practically at the origin, while two or more spread out to a
        // radius of 90.
        var shape = new RadialDooberSettings { EmitRadius = amount < 2 ? 1 : 90 };
        Burst(Picture(TokinSprite), Math.Min(amount, MostSmallIcons), from, target, Clink, shape);
    }

    public void DropMilestoneTokin(int count, DooberOrigin from, IMilestoneTokin? tokin = null)
    {
        tokin?.PlayTokinAnimation();
        // The count falls by timer and not by landings, so it returns to its old value even if no
        // icon could fly, and overlapping calls each take back their own share: 3 and then 2 make
        // 5, then 2, then 0. It holds the full count, though Burst shows 15 icons at most. The
        // first icon leaves 0.5 seconds into the 1.5.
        MilestoneTokinsInFlight += count;
        CallLater(MilestoneFlightSeconds, () => MilestoneTokinsInFlight -= count);
        var singleFile = new RadialDooberSettings { EmitRadius = 1, SpinSpeed = 1 };
        Burst(Picture(TokinSprite), count, from, Hud.BudDooberTarget, Clink, singleFile, delay: 0.5f);
    }

    /// <summary>
    /// Until JarsTarget is set, the target may be null here, and DOAnimate then sends the burst to
    /// the bottom left of the HUD.
    /// </summary>
    public void DropJars(double amount, DooberOrigin from, SceneObject? target = null) =>
        Burst(Picture("Icon_Scroll_Small"), amount, from, target ?? JarsTarget, Ping);

    public void DropBuds(double amount, DooberOrigin from, SceneObject? target = null, Sprite? budSprite = null) =>
        Burst(budSprite ?? Picture("Product10-Bud"), amount, from, target ?? BudsTarget, Ping);

    public void DropStrainCards(StrainSetting strain, double amount, DooberOrigin from, SceneObject? target = null) =>
        Burst(
            strain.PlantImageSprite, amount, from, target ?? StrainsButtonController.Required.DooberTarget,
            "Swipe-Plant-Collect");

    public void DropBoost(ConsumableBoostSetting boost, double amount, DooberOrigin from, SceneObject? target = null) =>
        DropBoost(boost.IconSprite, amount, from, target);

    public void DropBoost(Sprite? boostSprite, double amount, DooberOrigin from, SceneObject? target = null)
    {
        target ??= BoostLanding();
        // For a single boost the null makes Burst use the default shape.
        Burst(boostSprite, amount, from, target, Ping, amount > 1 ? new() { EmitRadius = 100 } : null);
    }

    public void DropInstantIncome(ConsumableBoostSetting boost, DooberOrigin from) =>
        Burst(boost.IconSprite, 1, from, BoostLanding(), Ping);

    public void DropGoalPoints(double amount, DooberOrigin from)
    {
        // Takes a marker below the popups without asking whether a popup is visible, unlike
        // MarkerOr.
        SceneObject target = Marker<GoalPointDooberTarget>() ?? Hud.GoalPointDooberTarget;
        Burst(Picture("Icon-Goal-Point"), Math.Min(amount, MostSmallIcons), from, target, Ping, Tight);
    }

    /// <param name="inPlaceOfChip">Where they land unless an open screen has a place for them.</param>
    public void DropTournamentPoints(double amount, DooberOrigin from, SceneObject? inPlaceOfChip = null)
    {
        SceneObject? onHud = Hud.Owner.FindBelow<TournamentPointDooberTarget>()?.Owner;
        // The order is the visible popup's marker, the caller's replacement, the marker on the
        // HUD, and last the bottom left corner.
        SceneObject target = MarkerOr<TournamentPointDooberTarget>(inPlaceOfChip ?? onHud ?? Hud.BottomLeft);
        Burst(Picture("Tournament_Crown_Currency"), Math.Min(amount, MostSmallIcons), from, target, Ping, Tight);
    }

    public void DropOneCoin(DooberOrigin from, float delay = 0) =>
        DOAnimate(Flight(Money.CashIcon(), Hud.CashDooberTarget), from, delay);

    /// <summary>
    /// The sprite name is built from the enum member's name, so renaming a member also changes
    /// which picture is looked up. The store button is brought out only if no marker for crates is
    /// found.
    /// </summary>
    public Icon? DropCrate(CrateSkinType crateType, DooberOrigin from, float delay = 0) =>
        DOAnimate(Glide(Picture($"{crateType}-Icon"), Marker<CrateDooberTarget>() ?? ShownStoreButton()), from, delay);

    public Icon? DropBoostSingle(Sprite? sprite, DooberOrigin from, float delay = 0) =>
        DOAnimate(Glide(sprite, BoostLanding()), from, delay);

    /// <summary>Flies to the goal's cup on the event's strip; where there is none, nothing flies.</summary>
    public void DropTrophy(EventRewardSetting reward, DooberOrigin from, SceneObject? target = null)
    {
        if (reward.AwardsTrophy && (target ?? DotOf(reward)?.Picture) is { } cup)
            DOAnimate(Glide(reward.TrophySprite, cup), from);
    }

    /// <summary>Flies to the goal's dot on the event's strip; where there is none, nothing flies.</summary>
    public void DropEventStrain(EventRewardSetting reward, DooberOrigin from, SceneObject? target = null)
    {
        if (reward.AwardedStrain is not { } strain || (target ?? DotOf(reward)) is not { } dot)
            return;
        // DOAnimate would send a flight with RadialSettings to the radial pool, so this one goes
        // straight to Release, and one icon flies whatever the shape's ObjectCount is. It has no
        // sprite of its own; the strain's key travels in Data.
        DooberSettings flight = Glide(null, dot) with { Data = strain.Key, HitSound = Ping, RadialSettings = Tight };
        Release(eventStrainPool, flight, from, delay: 0);
    }

    /// <summary>Starts any flight. Returns the icon of a linear one, and null for a burst.</summary>
    public Icon? DOAnimate(DooberSettings setting, DooberOrigin from, float delay = 0)
    {
        // A fault that the world survives ends here, so the caller's reward code goes on and gets
        // null, as for a burst. Icons released before the fault keep flying.
        try
        {
            SceneObject usual = setting.RadialSettings is null ? Hud.GrowthBoostDooberTarget : Hud.BottomLeft;
            // Only the destination is filled in. Pulsate stays as the caller gave it, so an icon
            // sent to the usual place for lack of a target doesn't make that place pulse.
            setting = setting with { TargetTransform = setting.TargetTransform.OrNull() ?? usual };
            if (setting.RadialSettings is not { } shape)
                return Release(linearPool, setting, from, delay);
            // The icons are all taken from the pool at once and differ only in their delay: with
            // an interval of 0.1 and a delay of 0.5, the third waits 0.7 seconds.
            for (int i = 0; i < shape.ObjectCount; i++)
                Release(radialPool, setting, from, delay + (i * shape.ReleaseInterval));
        }
        catch (Exception fault) when (Owner.World.Survives(fault))
        {
        }

        return null;
    }

    protected override void OnAttach() => Owner.AddChild(canvas);

    private static Sprite? Picture(string name) => AssetManager.FindSprite(name);

    private static DooberSettings Flight(Sprite? sprite, SceneObject? target) =>
        new() { Sprite = sprite, TargetTransform = target, Pulsate = target };

    /// <summary>A single prize, which starts out large.</summary>
    private static DooberSettings Glide(Sprite? sprite, SceneObject target) => Flight(sprite, target) with { StartScale = 2 };

    /// <summary>
    /// Has a side effect: it asks the store button to show itself for the landing. Call it only
    /// once it is certain that the flight goes there, as the callers do by placing it after ??.
    /// </summary>
    private static Widget ShownStoreButton()
    {
        StoreButtonController store = StoreButtonController.Required;
        store.ShowForDoober();
        return store.DooberTarget;
    }

    private static SceneObject BoostLanding() => Marker<BoostDooberTarget>() ?? ShownStoreButton();

    /// <summary>
    /// Inactive dots count too, so a goal is found even while its part of the strip is switched
    /// off. Null if no dot stands for the reward.
    /// </summary>
    private static GoalProgressDot? DotOf(EventRewardSetting reward) =>
        Hud.Owner.FindAllBelow<GoalProgressDot>(includeInactive: true).Find(dot => dot.GoalState?.RewardKey == reward.Key);

    private static SceneObject? Marker<TMarker>()
        where TMarker : Component => PopupController?.Owner.FindBelow<TMarker>()?.Owner;

    /// <summary>
    /// Looks for a marker only while a popup is visible; otherwise the usual place is taken at
    /// once.
    /// </summary>
    private static SceneObject MarkerOr<TMarker>(SceneObject usual)
        where TMarker : Component => (PopupController is { IsPopupVisible: true } ? Marker<TMarker>() : null) ?? usual;

    private static Icon? Release(PoolManager pool, in DooberSettings flight, DooberOrigin from, float delay)
    {
        Doober? doober = pool.Pull()?.Find<Doober>();
        // The pool is written into the settings here because Land puts the icon back through them.
        // Without it the icon would never return. If the pool yields nothing, nothing flies and
        // the result is null.
        doober?.Setup(flight with { PoolManager = pool }, from, delay);
        return doober?.Icon;
    }

    private void Burst(
        Sprite? sprite, double amount, DooberOrigin from, SceneObject? target, string sound,
        RadialDooberSettings? shape = null, float delay = 0)
    {
        RadialDooberSettings burst = shape ?? new RadialDooberSettings();
        // The cap comes before the cast, so a huge amount can't overflow the int, and the cast
        // drops fractions: 7.9 gives 7 icons, 2,000,000 gives 15. An amount below 1 gives no
        // positive number, and the shape keeps its own ObjectCount.
        if ((int)Math.Min(amount, MostIcons) is > 0 and var icons)
            burst = burst with { ObjectCount = icons };
        DOAnimate(Flight(sprite, target) with { HitSound = sound, RadialSettings = burst }, from, delay);
    }

    /// <summary>
    /// What the pool holds is the icon, with the doober attached as its component. That is why
    /// Release searches the pulled object for a Doober and Land puts back the Icon.
    /// </summary>
    private PoolManager AddPool<T>()
        where T : Doober, new() => canvas.Add(new PoolManager(static () =>
        {
            var doober = new T();
            return doober.Icon.With(doober);
        }));
}
