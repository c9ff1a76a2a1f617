namespace Greenstack.Game;

/// <summary>A player's head in its round frame.</summary>
public sealed class Avatar : Image
{
    private const float FrameWidth = 65;
    private const float HeadWidth = 48;

    public Avatar(float size = FrameWidth)
        : base("cards/sub-common")
    {
        Width = size;
        float zoom = size / FrameWidth;
        Head = AddChild(new Icon(null, HeadWidth * zoom).CenterAt(size / 2, size / 2));
    }

    public Icon Head { get; }

    /// <summary>
    /// The head with this name. Names also come from other players, so if it isn't a manager's head,
    /// the id decides which one is shown.
    /// </summary>
    public static Sprite HeadOf(string? avatarName, string? playerId = null)
    {
        ManagerSetting[] managers = GameSettingsManager.Instance.Settings.Managers;
        Sprite? named = SpriteCatalog.Current.Find(avatarName ?? "");
        if (named is not null && Array.Exists(managers, manager => manager.HeadSprite == named))
            return named;
        long pick = (playerId ?? "").Sum(letter => (long)letter);
        return (managers.Length > 0 ? managers[pick % managers.Length].HeadSprite : null)
            ?? SpriteCatalog.Current.Get("icons/friends");
    }

    /// <inheritdoc cref="HeadOf"/>
    public void Show(string? avatarName, string? playerId = null) => Head.Sprite = HeadOf(avatarName, playerId);
}
