namespace Greenstack.Game;

/// <summary>Makes its button measure again how far the camera may scroll.</summary>
public sealed class ResizeCamButton : Component
{
    public static void Resize() => GameScrollingArea.Instance?.RefreshSize();

    protected override void OnAttach() => ((Button)Owner).Clicked += Resize;
}
