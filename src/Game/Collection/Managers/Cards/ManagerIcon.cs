namespace Greenstack.Game;

/// <summary>A manager's head in the round frame of the rarity, 64 across.</summary>
public sealed class ManagerIcon : Widget
{
    private readonly CardFrame frame = new();

    public ManagerIcon(float zoom = 1)
    {
        Zoom = zoom;
        this.Sized(64).Holding(frame.Stretch(), HeadImage.Pin(Anchor.Center));
    }

    public string ManagerKey { get; set; } = "";

    public Icon HeadImage { get; } = new(null, 46);

    /// <summary>Does nothing if the design data doesn't know the key.</summary>
    public void Refresh()
    {
        if (GameSettingsManager.Instance.FindManager(ManagerKey) is not { } manager)
            return;

        HeadImage.Sprite = manager.HeadSprite;
        frame.Sprite = RarityFrames.LookupSubRarity(manager.Rarity) ?? frame.Sprite;
    }
}
