namespace Greenstack.Game;

/// <summary>The flask at the end of a table's bar as it swells and rises, before its Elixir flies to the top bar.</summary>
public sealed class MilestoneDooberTokin : Icon, IMilestoneTokin
{
    private static readonly Vector2 Home = new(35, 41.5f);
    private static readonly Vector2 Rise = new(-35, 20);

    public MilestoneDooberTokin()
        : base("hud/icon-elixir", 22) => this.Pin(Anchor.Center, Home.X, -Home.Y).Alpha = 0;

    /// <summary>Where in the world the flask comes to rest.</summary>
    public Vector2 TokinSpawn => Parent?.ToWorld(Home + Rise) ?? default;

    public void PlayTokinAnimation()
    {
        this.KillTweens();
        this.TweenOffset(Rise, 0.35f).From(Vector2.Zero);
        this.TweenZoom(2.2f, 0.35f).From(1).Eased(Ease.OutBack);
        this.TweenFade(0, 0.25f).From(1).Delayed(0.55f);
    }
}
