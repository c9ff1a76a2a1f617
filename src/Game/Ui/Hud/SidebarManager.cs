namespace Greenstack.Game;

/// <summary>Keeps the column of round buttons at the right edge, which stand there only while they have something to offer.</summary>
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
