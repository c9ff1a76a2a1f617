/*
 * Shows the managers' heads in two groups, owned and locked, and sends the chosen one to the
 * backend. Refresh fills the grids with AvatarOption tiles, which write the choice to the game
 * themselves. This screen only reports the result when it is hidden.
 */
namespace Greenstack.Game;

/// <summary>The heads of the country's managers. The player can choose those of their own team.</summary>
public sealed class PopupChooseAvatar : BasePopup
{
    private readonly Grid _ownedAvatarParent = Tiles();
    private readonly Grid _lockedAvatarParent = Tiles();
    private readonly List<AvatarOption> _displayedAvatars = [];

    public override void OnShow() => Refresh();

    /// <summary>
    /// Sending on hiding means that trying five heads in a row costs one request, with the last of
    /// them. It is also sent if the head hasn't changed.
    /// </summary>
    public override void OnHide() => SendPlayerAvatarSetApi();

    public void Refresh()
    {
        // Refresh runs again after a refusal, and would add each head a second time if the old
        // tiles stayed.
        ClearDisplayedAvatars();
        foreach (ManagerSetting manager in GameSettingsManager.FindManagersForCountry())
        {
            bool isOwned = LocationState.FindOrCreateManager(manager).IsUnlocked;
            var option = new AvatarOption(manager, isOwned);
            _displayedAvatars.Add((isOwned ? _ownedAvatarParent : _lockedAvatarParent).AddChild(option));
        }
    }

    protected override Widget Build() => new Window(WindowFrame.Large, "popup-avatar-title").Holding(new ScrollList(new Column
    {
        Gap = 16,
        Children = [Group("popup-avatar-owned", _ownedAvatarParent), Group("popup-avatar-locked", _lockedAvatarParent)],
    }));

    private static Grid Tiles() => new() { Columns = 4, CellSize = new Vector2(98, 100), Gap = new Vector2(12) };

    /// <summary>
    /// The group hides its title as well while it has no tiles, for instance when no manager is
    /// locked.
    /// </summary>
    private static Column Group(string titleKey, Grid tiles) =>
        new Column { Gap = 12, Children = [new Section(titleKey), tiles] }.ShownWhen(() => tiles.Children.Count > 0);

    private void ClearDisplayedAvatars()
    {
        _displayedAvatars.ForEach(option => option.DestroyNow());
        _displayedAvatars.Clear();
    }

    private void SendPlayerAvatarSetApi()
    {
        // Without a chosen avatar there is nothing to report.
        if (string.IsNullOrEmpty(GameState.PlayerAvatar))
            return;
        var request = new ApiRequest("/players/avatar/set") { callback = ProcessSetAvatarResponse };
        request.AddField("avatar", GameState.PlayerAvatar);
        request.Send();
    }

    /// <summary>If the backend refuses the head, the player still keeps it on this device.</summary>
    private void ProcessSetAvatarResponse(ApiResponse response)
    {
        if (!response.ContainsKey("error"))
            return;
        OverlayMessage?.Show(OutsideText.Line(response.GetText("error")));
        // The request goes out as the screen hides, so the reply may find it gone. The message is
        // shown either way, but tiles are only rebuilt on a living screen.
        if (IsAlive)
            Refresh();
    }
}
