/*
 * Puts a HudActiveBoost for growth boosts on a HUD chip, which is visible only while the current
 * location is an event.
 */
namespace Greenstack.Game;

/// <summary>The HUD's chip for the growth boosts of an event.</summary>
public sealed class GrowthBoostChip : HudChip
{
    public GrowthBoostChip()
        : base(RoundButton.Green, "icons/event-boost")
    {
        Name = "Growth boost";
        VisibleWhen = () => EventManager.Instance.IsCurrentLocationEvent;
        var factor = new Label("", FigureStyle);
        HudActiveBoost boost = Add(new HudActiveBoost(ConsumableBoostType.GrowthMultiplier, factor));
        // The factor is never below 1, so the figure stays hidden until boosts raise it.
        Words.Holding(new UILocSheet("hud-growth", HeadStyle) { MinSize = 10 }, factor.ShownWhen(() => boost.Factor > 1));
        Clicked += boost.Clicked;
    }
}
