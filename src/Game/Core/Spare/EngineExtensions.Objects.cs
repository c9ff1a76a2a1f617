namespace Greenstack.Game;

public static partial class EngineExtensions
{
    /// <summary>The nearest multiple; halves go to the even one.</summary>
    public static int RoundToNearest(this int number, int nearest) => nearest * (int)MathF.Round(number / (float)nearest);

    public static bool IsLastSibling(this SceneObject node) => node.SiblingIndex + 1 == node.Parent?.Children.Count;
}
