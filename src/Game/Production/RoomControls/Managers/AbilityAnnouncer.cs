namespace Greenstack.Game;

/// <summary>Tells the player what a manager who was just called does: one toast for each boost.</summary>
public sealed class AbilityAnnouncer : BaseComponent
{
    protected override void OnStart() => Listen(GameEvents.OnManagerAbilityStarted, Announce);

    private static void Announce(ManagerLocationState slot)
    {
        foreach (Booster boost in slot.AllBoosts)
        {
            Sprite? icon = boost.IconName(slot.Role) is { } name ? AssetManager.FindSprite(name) : slot.Setting?.HeadSprite;
            ToastManager?.CreateToast(icon, boost.ToReadable(slot.Role));
        }
    }
}
