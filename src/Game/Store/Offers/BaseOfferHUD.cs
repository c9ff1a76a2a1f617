namespace Greenstack.Game;

/// <summary>Keeps one icon in the HUD's column of offers for as long as its offer should be seen.</summary>
/// <remarks>No icon appears while an advisor is teaching.</remarks>
public abstract class BaseOfferHUD : BaseComponent
{
    private OfferIcon? icon;

    public bool IsShowing => icon is not null;

    public abstract bool ShouldShow { get; }

    /// <summary>Players who have just come in are left in peace for a moment.</summary>
    protected static bool HasShowDelayPassed =>
        GameScene is { StartTimestamp: > 0 } scene && TimeManager.Time - scene.StartTimestamp >= DefaultSettings.DealHUDShowDelay;

    protected static void PlayAppearSound()
    {
        if (DefaultSettings.DealHUDShowDelay > 0)
            SoundManager.Play("featured-deal-appear");
    }

    protected abstract OfferIcon CreateIcon(OfferIconController icons);

    protected override void OnFixedUpdate()
    {
        if (ShouldShow == IsShowing || OfferIconController.Instance is not { } icons)
            return;
        if (icon is not null)
        {
            icons.RemoveOffer(icon);
            icon = null;
        }
        else if (!GameState.IsAnyTutorialActive)
        {
            icon = CreateIcon(icons);
            PlayAppearSound();
        }
    }
}
