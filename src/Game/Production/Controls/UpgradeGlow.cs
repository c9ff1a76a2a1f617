namespace Greenstack.Game;

/// <summary>The gold ring around a button in the shop whose purchase is worth making. It ends at the edge of the view.</summary>
public sealed class UpgradeGlow : Image
{
    public UpgradeGlow()
        : base("hud/upgrade-glow")
    {
        KeepsProportions = false;
        this.Sized(2 * (ShopLayout.Left + ShopLayout.Width - ShopLayout.ControlsX), 70);
    }
}
