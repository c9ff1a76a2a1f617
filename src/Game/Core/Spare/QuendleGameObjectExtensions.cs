/*
 * Passes component searches on to the scene object; GetOrAddComponent adds a new component only
 * when Find returns null.
 */
namespace Greenstack.Game;

/// <summary>Finds an object's components.</summary>
public static class QuendleGameObjectExtensions
{
    public static T? GetComponentOrInChildren<T>(this SceneObject node, bool includeInactive = false)
        where T : class => node.FindBelow<T>(includeInactive);

    public static T GetOrAddComponent<T>(this SceneObject node)
        where T : Component, new() => node.Find<T>() ?? node.Add<T>();
}
