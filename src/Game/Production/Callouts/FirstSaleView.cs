namespace Greenstack.Game;

/// <summary>
/// The first table and the counter don't fit into one view. So when a new player's very first load has come down, the
/// camera goes to watch it being sold and then returns, unless the player or a tutorial has taken it over.
/// </summary>
public sealed class FirstSaleView : BaseComponent
{
    private const float GlideSeconds = 0.7f;
    private const float SecondsAfterSale = 1.5f;

    protected override void OnStart()
    {
        if (GameState.CurrentLocationId == GameState.FirstLocationId && CountryState.LifeTimeEarning == 0)
            StartRoutine(Watch(GameScene.Required.DraggableCamera));
    }

    private IEnumerator<Wait> Watch(DraggableCamera camera)
    {
        yield return Wait.EndOfFrame;
        float tableY = camera.Owner.Y;
        yield return Wait.Until(() => LocationState.Dispensary.Balance >= 1 || CountryState.LifeTimeEarning > 0);
        if (!MayMove(camera, tableY) || CountryState.LifeTimeEarning > 0)
            yield break;

        camera.ScrollTo(0, GlideSeconds);
        yield return Wait.Until(() => CountryState.LifeTimeEarning > 0);
        yield return Wait.Seconds(SecondsAfterSale);
        if (MayMove(camera, 0))
            camera.ScrollTo(tableY, GlideSeconds);
    }

    private static bool MayMove(DraggableCamera camera, float leftAt) =>
        Math.Abs(camera.Owner.Y - leftAt) < 1 && !GameState.IsAnyTutorialActive && PopupController is { IsPopupVisible: false };
}
