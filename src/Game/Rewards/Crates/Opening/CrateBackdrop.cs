namespace Greenstack.Game;

/// <summary>The rays and the light behind a crate. They take the colour of each card's rarity as it is turned over.</summary>
public sealed class CrateBackdrop : Widget
{
    private const float FadeSeconds = 0.25f;
    private const float LightY = 430;

    private readonly Image ground = new() { KeepsProportions = false };
    private readonly Image former = new() { KeepsProportions = false, Alpha = 0 };
    private readonly Icon halo = new("ui/halo", 106) { Alpha = 0 };
    private readonly Confetti confetti = new(520, 520) { Active = false };

    public CrateBackdrop()
    {
        ground.Sprite = RarityFrames.LookupBackdrop(RarityLevels.Rare);
        this.Stretch().Holding(
            ground.Stretch(),
            former.Stretch(),
            new Rays(1300) { Alpha = 0.35f }.CenterAt(270, LightY),
            new Icon("ui/glow", 480) { Alpha = 0.7f }.CenterAt(270, LightY),
            halo.CenterAt(270, LightY),
            confetti.CenterAt(270, LightY));
    }

    public void Tint(RarityLevels rarity)
    {
        former.Sprite = ground.Sprite;
        ground.Sprite = RarityFrames.LookupBackdrop(rarity);
        former.KillTweens();
        former.TweenFade(0, FadeSeconds).From(1);
    }

    /// <summary>A ring of light, with a handful of confetti for each step above a common card.</summary>
    public void Celebrate(int handfuls)
    {
        halo.KillTweens();
        halo.TweenZoom(7, 0.45f).From(2);
        halo.TweenFade(0, 0.45f).From(0.7f);
        confetti.Active = true;
        for (int i = 0; i < handfuls; i++)
            confetti.Burst();
    }

    public void Calm()
    {
        Tint(RarityLevels.Rare);
        confetti.Active = false;
    }
}
