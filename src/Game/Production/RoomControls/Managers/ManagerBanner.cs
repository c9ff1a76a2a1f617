namespace Greenstack.Game;

/// <summary>A room's banner: empty, or a portrait that can be called, is at work with its time, or rests in grey.</summary>
internal sealed class ManagerBanner : GameButton
{
    private const float PlateY = 32;

    private readonly Icon ManagerIcon = new Icon(null, 34).Pin(Anchor.Center, 0, -1);
    private readonly Image BoostActive = new Icon("ui/glow", 130) { Color = Palette.Gold }.Pin(Anchor.Center);
    private readonly Image LegendaryBoostActive = new Rays(130) { Color = Palette.Gold }.Pin(Anchor.Center);
    private readonly Ribbon call = Ribbon.Small("label-summon", Tone.Green, Palette.Green, minWidth: 66);
    private readonly LevelPill time;
    private ManagerLocationState? slot;
    private ManagerSetting? setting;

    public ManagerBanner(Action onClick)
        : base("growroom/manager-banner-empty", onClick)
    {
        TouchMargin = new Edges(4, 0, 4, 12);
        time = new LevelPill(() => Math.Ceiling(slot?.ActiveTimeLeft ?? 0), TimeText);
        this.Holding(ManagerIcon, time.Pin(Anchor.Center, 0, PlateY + 1.5f), call.Pin(Anchor.Center, 0, PlateY + 1));
        Aura = new Widget { Children = [BoostActive, LegendaryBoostActive] }.Pin(Anchor.Center);
    }

    /// <summary>The light of a running ability. It belongs behind the banner.</summary>
    public Widget Aura { get; }

    public static string TimeText(double seconds) => Math.Ceiling(seconds).ToDuration().ToReadableString();

    /// <summary>A slot whose manager the design data has dropped is shown as empty.</summary>
    public void Show(ManagerLocationState? assigned, ManagerSetting? manager)
    {
        slot = manager is null ? null : assigned;
        if (manager == setting)
            return;

        setting = manager;
        SetSprite(manager is null ? "growroom/manager-banner-empty" : "growroom/manager-banner");
        ManagerIcon.Sprite = manager?.HeadSprite;
        this.PunchRotation(6, 0.6f, vibrato: 7);
    }

    protected override void Poll()
    {
        bool isRunning = slot is { IsBoostActive: true };
        IsGrey = ManagerIcon.IsGrey = slot is { IsCooldownActive: true };
        call.Active = slot is not null && !isRunning && !IsGrey;
        time.Active = BoostActive.Active = isRunning;
        LegendaryBoostActive.Active = isRunning && setting?.Rarity == RarityLevels.Legendary;
        time.NextFill.Fill = slot?.ActivePercentCompleted ?? 0;
        Aura.Alpha = ButtonShine.GlowAlpha;
    }
}
