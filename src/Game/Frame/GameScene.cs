namespace Greenstack.Game;

/// <summary>The root of the play scene.</summary>
public sealed class GameScene : Singleton<GameScene>
{
}
