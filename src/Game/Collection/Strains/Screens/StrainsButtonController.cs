namespace Greenstack.Game;

/// <summary>
/// The HUD's button for the collection, which is locked at events. Its badge counts the strains with enough cards for a level.
/// </summary>
public sealed class StrainsButtonController(MainButton button) : Singleton<StrainsButtonController>
{
    public MainButton StrainsButton => button;

    /// <summary>Where flying strain cards land.</summary>
    public Widget DooberTarget => button.Icon;

    public void ButtonClicked() => PopupController?.Create<PopupStrains>();

    protected override void OnAttach()
    {
        button.Clicked += ButtonClicked;
        button.EnabledWhen = static () => !EventManager.IsCurrentLocationEvent;
        button.OnForbiddenClick = static () =>
            OverlayMessageManager.Say("message-strains-at-event");
        button.AddChild(new Badge(
            () => button.IsEnabled ? StrainStateQuery.CountStrainsWithRequiredCards : 0,
            isDue: static () => StrainStateQuery.HasStrainAvailableToUpgrade));
    }
}
