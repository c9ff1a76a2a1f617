namespace Greenstack.Game;

/// <summary>
/// Flies icons from where a reward was earned to where it is counted. It is only a show: the caller credits the reward.
/// A flight without a target of its own goes to the usual place of its kind.
/// </summary>
public sealed class DooberController : Singleton<DooberController>
{
    /// <summary>However large a reward, no more icons than this stand for it.</summary>
    public const int MostIcons = 30;

    private const float MilestoneFlightSeconds = 1.5f;
    private const string GemSprite = "D20_Gem_Small";
    private const string TokinSprite = "UI_TopHUD_Lixir";
    private const string Ping = "Glass-Ping";
    private const string Clink = "Coin-Single";

    private readonly Canvas canvas = new(SortingLayer.Overlay, OverlayOrder.Flights);
    private readonly Pool<RadialDoober> radialPool;
    private readonly Pool<LinearDoober> linearPool;

    public DooberController()
    {
        radialPool = new Pool<RadialDoober>(MakeRadial);
        linearPool = new Pool<LinearDoober>(MakeLinear);
    }

    /// <summary>Elixir that is credited already, but that the top bar counts only when it has arrived.</summary>
    public int MilestoneTokinsInFlight { get; private set; }

    /// <summary>Where jars go; the dispensary sets it.</summary>
    public SceneObject? JarsTarget { get; set; }

    /// <summary>Where buds go; the processing room sets it.</summary>
    public SceneObject? BudsTarget { get; set; }

    private static HUDController Hud => HUDController.Required;

    public void DropCash(int count, DooberOrigin from, SceneObject? target = null) =>
        DropCashForCountry(null, count, from, target);

    /// <param name="country">Whose money flies; null for the current country's.</param>
    public void DropCashForCountry(CountryState? country, int count, DooberOrigin from, SceneObject? target = null) =>
        Burst(CashSprite(country), count, from, target ?? MarkerOr<CashDooberTarget>(Hud.CashDooberTarget), "Cash-Collect");

    public void DropGems(int count, DooberOrigin from, SceneObject? target = null) =>
        Burst(Picture(GemSprite), count, from, target ?? MarkerOr<GemsDooberTarget>(Hud.GemsDooberTarget), Ping);

    public void DropTokins(int count, DooberOrigin from, SceneObject? target = null)
    {
        target ??= MarkerOr<TokinDooberTarget>(Hud.BudDooberTarget);
        Burst(Picture(TokinSprite), count, from, target, Clink, new() { EmitRadius = count < 2 ? 1 : 90 });
    }

    public void DropMilestoneTokin(int count, DooberOrigin from, IMilestoneTokin? tokin = null)
    {
        tokin?.PlayTokinAnimation();
        MilestoneTokinsInFlight += count;
        CallLater(MilestoneFlightSeconds, () => MilestoneTokinsInFlight -= count);
        var singleFile = new RadialDooberSettings { EmitRadius = 1, SpinSpeed = 1 };
        Burst(Picture(TokinSprite), count, from, Hud.BudDooberTarget, Clink, singleFile, delay: 0.5f);
    }

    public void DropJars(int count, DooberOrigin from, SceneObject? target = null) =>
        Burst(Picture("Icon_Scroll_Small"), count, from, target ?? JarsTarget, Ping);

    public void DropBuds(int count, DooberOrigin from, SceneObject? target = null, Sprite? budSprite = null) =>
        Burst(budSprite ?? Picture("Product10-Bud"), count, from, target ?? BudsTarget, Ping);

    public void DropStrainCards(StrainSetting strain, int count, DooberOrigin from, SceneObject? target = null) =>
        Burst(strain.PlantImageSprite, count, from, target ?? Hud.StrainDooberTarget, "Swipe-Plant-Collect");

    public void DropBoost(Sprite? boostSprite, int count, DooberOrigin from, SceneObject? target = null) =>
        Burst(boostSprite, count, from, target ?? Hud.StoreDooberTarget, Ping, count > 1 ? new() { EmitRadius = 100 } : null);

    public void DropGoalPoints(int count, DooberOrigin from) =>
        Burst(Picture("Icon-Goal-Point"), count, from, Hud.GoalPointDooberTarget, Ping, new() { EmitRadius = 30 });

    public void DropOneCoin(DooberOrigin from, float delay = 0) =>
        DOAnimate(Flight(CashSprite(null), Hud.CashDooberTarget), from, delay);

    /// <summary>Starts any flight. The answer is the icon of a linear one, and null for a burst.</summary>
    public Icon? DOAnimate(DooberSettings setting, DooberOrigin from, float delay = 0)
    {
        setting = setting with { TargetTransform = setting.TargetTransform.OrNull() ?? Hud.BottomLeft };
        if (setting.RadialSettings is { } shape)
        {
            for (int i = 0; i < shape.ObjectCount; i++)
                radialPool.Take().Setup(setting, from, delay + (i * shape.ReleaseInterval));
            return null;
        }

        LinearDoober doober = linearPool.Take();
        doober.Setup(setting, from, delay);
        return doober.Icon;
    }

    protected override void OnAttach() => Owner.AddChild(canvas);

    private static Sprite? Picture(string name) => AssetManager.FindSprite(name);

    private static DooberSettings Flight(Sprite? sprite, SceneObject? target) =>
        new() { Sprite = sprite, TargetTransform = target, Pulsate = target };

    private static SceneObject MarkerOr<TMarker>(SceneObject usual)
        where TMarker : Component =>
        (PopupController is { IsPopupVisible: true } popups ? popups.Owner.FindBelow<TMarker>()?.Owner : null) ?? usual;

    private Sprite? CashSprite(CountryState? country) =>
        (country ?? CountryState).Setting?.CashIconSprite ?? Picture("Icon-Cash");

    private void Burst(
        Sprite? sprite, int count, DooberOrigin from, SceneObject? target, string sound,
        RadialDooberSettings? shape = null, float delay = 0)
    {
        RadialDooberSettings burst = shape ?? new RadialDooberSettings();
        if (count > 0)
            burst = burst with { ObjectCount = Math.Min(count, MostIcons) };
        DOAnimate(Flight(sprite, target) with { HitSound = sound, RadialSettings = burst }, from, delay);
    }

    private RadialDoober MakeRadial() => Mount(new RadialDoober(radialPool));

    private LinearDoober MakeLinear() => Mount(new LinearDoober(linearPool));

    private T Mount<T>(T doober)
        where T : Doober => canvas.AddChild(doober.Icon).Add(doober);
}
