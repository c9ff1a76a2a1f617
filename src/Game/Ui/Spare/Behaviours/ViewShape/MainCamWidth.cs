namespace Greenstack.Game;

/// <summary>Makes the main camera show this many world units across.</summary>
public sealed class MainCamWidth(int width) : Component
{
    protected override void OnStart() => Camera.Main?.OrthographicSize = width * (int)Screen.Height / (int)Screen.Width * 0.5f;
}
