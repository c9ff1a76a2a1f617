namespace Greenstack.Game;

/// <summary>The frame around the shop.</summary>
public sealed class HUDController : Singleton<HUDController>
{
    public Widget CashDooberTarget { get; } = new Widget().CenterAt(30, 28);

    public Widget GemsDooberTarget { get; } = new Widget().CenterAt(209, 28);

    public Widget BudDooberTarget { get; } = new Widget().CenterAt(350, 28);

    public Widget BottomLeft { get; } = new Widget().Pin(Anchor.BottomLeft);

    public Widget StoreDooberTarget => BottomLeft;

    public Widget GoalPointDooberTarget => BottomLeft;

    public Widget StrainDooberTarget => BottomLeft;

    protected override void OnAttach()
    {
        Widget alerts = GamemodeVisibility.GameplayGroup().With(new AlertBannerController());
        Owner.AddChild(new Canvas().Holding(alerts, CashDooberTarget, GemsDooberTarget, BudDooberTarget, BottomLeft));
    }
}
