/*
 * Offers one manager's head as a button that makes it the player's avatar. The choice is kept in
 * LiveState, not in the tile: each tile compares its own avatar name with it, so after a press the
 * former tile loses its gold at its next Poll.
 */
namespace Greenstack.Game;

/// <summary>One manager's head on a tile, named after the manager's key. The chosen one is golden.</summary>
public sealed class AvatarOption : GameButton
{
    private const float LockedAlpha = 0.38f;

    private readonly ManagerSetting _managerSetting;
    private readonly bool _isUnlocked;
    private readonly Badge check;

    public AvatarOption(ManagerSetting managerSetting, bool isUnlocked)
        : base(isUnlocked ? Panel.Tile : Panel.TileGrey)
    {
        _managerSetting = managerSetting;
        _isUnlocked = isUnlocked;
        Name = managerSetting.Key;
        Interactable = isUnlocked;
        Clicked += AvatarOptionPressed;
        var head = new Icon(null, 78) { Sprite = managerSetting.HeadSprite, Alpha = isUnlocked ? 1 : LockedAlpha };
        AddChild(head.Pin(Anchor.Center, 0, -3));
        check = AddChild(new Badge("ui/badge-check", () => IsCurrent));
        if (!isUnlocked)
            AddChild(new Icon("ui/badge-lock", 26).CenterAt(82, 80));
    }

    private bool IsCurrent => _isUnlocked && _managerSetting.AvatarName == LiveState.Required.PlayerAvatar;

    public void AvatarOptionPressed()
    {
        // Pressing the current head again does nothing, so the check mark's animation isn't
        // repeated.
        if (!_isUnlocked || IsCurrent)
            return;
        LiveState.Required.PlayerAvatar = _managerSetting.AvatarName;
        // The name screen shows the avatar too, and would keep the old head without this call. It
        // may not be open.
        PopupController.Required.Find<PopupChooseName>()?.RefreshPlayerAvatar();
        check.Active = true;
        check.TweenZoom(1, 0.2f).From(1.6f).Eased(Ease.OutBack);
    }

    protected override void Poll()
    {
        // Locked tiles keep the grey sprite from the constructor.
        if (_isUnlocked)
            SetSprite(IsCurrent ? Panel.TileGold : Panel.Tile);
    }
}
