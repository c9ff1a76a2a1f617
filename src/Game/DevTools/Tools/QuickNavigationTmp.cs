namespace Greenstack.Game;

/// <summary>The way between the shop and the test scene.</summary>
public static class QuickNavigationTmp
{
    public static void GoToPopupTestScene() => World.Current.Scenes.Load(PopupTestScene.BuildIndex);

    public static void GoToGame() => World.Current.Scenes.Load(PlayScene.BuildIndex);
}
