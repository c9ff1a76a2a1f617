/*
 * Switches the entry at the selected index on and the list's other entries off, at the start and
 * whenever SetSelection or RefreshSelection is called.
 */
namespace Greenstack.Game;

/// <summary>Shows one object of a list. A selection outside the list changes nothing.</summary>
public sealed class GameObjectActiveSelector : Component
{
    /// <summary>
    /// Writing this directly shows nothing until RefreshSelection runs; SetSelection does both.
    /// </summary>
    public int selection;

    public List<SceneObject> GameObjects { get; init; } = [];

    public void SetSelection(int select)
    {
        selection = select;
        RefreshSelection();
    }

    public void RefreshSelection()
    {
        if (selection < 0 || selection >= GameObjects.Count)
            return;
        SceneObject selected = GameObjects[selection];
        selected.Active = true;
        foreach (SceneObject other in GameObjects)
            other.Active = other == selected;
    }

    protected override void OnStart() => RefreshSelection();
}
