namespace Greenstack.Game;

/// <summary>Makes a character from a template, and leaves it in the clothes that the template gives it.</summary>
public sealed class InstantiationDemo(Func<SceneObject> character) : Component
{
    protected override void OnStart() => Owner.AddChild(character()).FindBelow<Outfit>()?.SetRando(false);
}
