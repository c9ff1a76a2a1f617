namespace Greenstack.Game;

/// <summary>Makes the button it is attached to lead from an event to the world map.</summary>
public sealed class ButtonExitEvent : Component
{
    public void OnExitEventClicked() => EventManager.Instance.ExitEvent();

    protected override void OnAttach() => (Owner as Button)?.Clicked += OnExitEventClicked;
}
