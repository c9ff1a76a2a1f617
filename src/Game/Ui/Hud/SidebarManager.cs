namespace Greenstack.Game;

/// <summary>The column of round buttons at the right edge; one stands there while it has something to offer.</summary>
public sealed class SidebarManager : Singleton<SidebarManager>
{
    private readonly Widget disabledGroup = new() { Active = false };

    public void toggleSideObject(SceneObject sideObject, bool enable)
    {
        sideObject.SetParent(enable ? Owner : disabledGroup);
        disabledGroup.MoveToFront();
    }

    protected override void OnAttach() => Owner.AddChild(disabledGroup);
}
