namespace Greenstack.Game;

/// <summary>A moving element that carries a whole object, with behaviour of its own, instead of a picture.</summary>
public sealed class DynamicOutdoorElement(Func<SceneObject> template) : MovingOutdoorElement
{
    protected override void OnAttach() => Owner.AddChild(template());
}
