namespace Greenstack.Game;

/// <summary>A component that belongs on a widget.</summary>
public abstract class WidgetBehaviour : Component
{
    protected Widget Widget => Owner as Widget ?? throw new InvalidOperationException($"{Owner.Path} is no widget.");
}
