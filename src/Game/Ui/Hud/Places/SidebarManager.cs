namespace Greenstack.Game;

/// <summary>The row of round buttons at the ledge's right end. A button is only there while it has something to offer.</summary>
public sealed class SidebarManager : Singleton<SidebarManager>
{
    private readonly Widget disabledGroup = new() { Active = false };

    public void toggleSideObject(SceneObject sideObject, bool enable)
    {
        sideObject.SetParent(enable ? Owner : disabledGroup);
        foreach (SideButton button in Owner.Children.OfType<SideButton>().OrderBy(button => button.Rank).ToList())
            button.MoveToFront();
        disabledGroup.MoveToFront();
    }

    protected override void OnAttach() => Owner.AddChild(disabledGroup);
}
