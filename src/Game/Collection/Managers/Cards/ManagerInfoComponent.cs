namespace Greenstack.Game;

/// <summary>
/// Shows a manager in the parts that a card, a tile or a screen provides, and skips parts that are missing. It follows the level,
/// the cards and the Elixir by itself, and only writes when one of them has changed.
/// </summary>
public sealed class ManagerInfoComponent : BaseComponent
{
    private readonly List<ManagerBoostInfoComponent> boostLines = [];
    private Likeness drawn;

    /// <summary>Raised after every redraw, for screens that show more than these parts.</summary>
    public event Action? Redrawn;

    public ManagerSetting? ManagerSetting { get => field ?? ManagerLocationState?.Setting; set; }

    /// <summary>The slot whose timers are shown, if any.</summary>
    public ManagerLocationState? ManagerLocationState { get; set; }

    /// <summary>The manager's record as the current location sees it; null without a manager.</summary>
    public ManagerState? ManagerState =>
        ManagerSetting is { Key.Length: > 0 } manager ? GameState.FindOrCreateManagerState(manager.Key) : null;

    public Image? Frame { get; set; }

    /// <summary>Chooses the picture of <see cref="Frame"/>.</summary>
    public Func<RarityLevels, Sprite?> Frames { get; set; } = static rarity => RarityFrames.Lookup(rarity, tall: true);

    /// <summary>Replaces the rarity's frame while the manager is locked.</summary>
    public Sprite? LockedFrame { get; set; }

    /// <summary>Head and shoulders; dark while the manager is locked.</summary>
    public Image? Icon { get; set; }

    /// <summary>Shows the face, name and frame of a manager who is still locked, for cards that are on sale.</summary>
    public bool RevealsLocked { get; set; }

    public UILabel? NameLabel { get; set; }

    public RarityRibbon? RarityLabel { get; set; }

    public UILabel? DurationLabel { get; set; }

    public LevelPlate? LevelStarRoot { get; set; }

    public CardProgress? CardProgressFill { get; set; }

    /// <summary>The figures on <see cref="CardProgressFill"/>; empty while the manager is locked.</summary>
    public UILabel? CardValueLabel => CardProgressFill?.Label;

    public Image? RoomIcon { get; set; }

    public Image? AbilityIcon { get; set; }

    /// <summary>Shown while the next level can be paid.</summary>
    public SceneObject? ShineRoot { get; set; }

    public SceneObject? LockedRoot { get; set; }

    /// <summary>Gets a line for each booster, before anything else that it holds.</summary>
    public Widget? BoostInfoRoot { get; set; }

    public static string? RoomIconName(ManagerRoles role) => role switch
    {
        ManagerRoles.GrowRoom => "UI_Body_Profit Boost Add Worker",
        ManagerRoles.StockRoom => "UI_Body_Profit Mine Cart",
        ManagerRoles.Dispensary => "UI_Body_Profit Cash Register",
        _ => null,
    };

    public void Show(ManagerSetting manager)
    {
        ManagerSetting = manager;
        Refresh();
    }

    public void Refresh()
    {
        if (ManagerSetting is not { } manager || ManagerState is not { } state)
            return;

        drawn = Likeness.Of(state);
        DrawPerson(manager, isKnown: state.IsUnlocked || RevealsLocked);
        DrawLevel(state);
        DrawAbility(manager, state);
        Redrawn?.Invoke();
    }

    /// <summary>How much of the ability is left, as a bar that runs down.</summary>
    public Bar CreateActiveBar(string textKey) => TimeBar(
        Tone.Green,
        () => ManagerLocationState?.ActivePercentCompleted ?? 0,
        () => ManagerLocationState?.ActiveTimeLeft ?? 0,
        textKey);

    /// <summary>How much of the rest is over, as a bar that fills.</summary>
    public Bar CreateCooldownBar(string textKey) => TimeBar(
        Tone.Violet,
        () => ManagerLocationState?.CooldownPercentFilled ?? 0,
        () => ManagerLocationState?.CooldownTimeLeft ?? 0,
        textKey);

    protected override void OnUpdate()
    {
        if (ManagerState is { } state && Likeness.Of(state) != drawn)
            Refresh();
    }

    private static Bar TimeBar(Tone tone, Func<float> share, Func<double> seconds, string textKey) =>
        new Bar(tone, share).Holding(new CountdownLabel(seconds, Bar.TextStyle with { Size = 14 })
        {
            ReadableParts = 2,
            TextID = textKey,
        });

    private void DrawPerson(ManagerSetting manager, bool isKnown)
    {
        NameLabel?.text = isKnown ? manager.Name : LocalizationController.Format("label-questionMarks");
        RarityLabel?.Show(manager.Rarity, isManager: true);
        Frame?.Sprite = (isKnown ? null : LockedFrame) ?? Frames(manager.Rarity) ?? Frame.Sprite;
        Icon?.Sprite = manager.BodySprite;
        Icon?.Color = isKnown ? Color.White : Palette.Undiscovered;
        LockedRoot?.Active = !isKnown;

        string? room = isKnown ? RoomIconName(manager.Role) : null;
        RoomIcon?.Active = room is not null;
        if (room is not null)
            RoomIcon?.SetSprite(room);
    }

    private void DrawLevel(ManagerState state)
    {
        LevelStarRoot?.Active = state.IsUnlocked;
        LevelStarRoot?.Label.text = $"{state.Level}";
        ShineRoot?.Active = state.CanAffordLevelUp;
        if (state.IsUnlocked)
            CardProgressFill?.Show(state);
        else
            CardProgressFill?.Show("", share: 0);
    }

    private void DrawAbility(ManagerSetting manager, ManagerState state)
    {
        DurationLabel?.text = AbilityTexts.Time(state.Duration);
        AbilityIcon?.Sprite = manager.BoostIcon(1);
        if (BoostInfoRoot is null)
            return;

        while (boostLines.Count < ManagerSetting.MostBoosters)
        {
            var line = new ManagerBoostInfoComponent(boostLines.Count + 1);
            BoostInfoRoot.AddChild(line).SetSiblingIndex(boostLines.Count);
            boostLines.Add(line);
        }

        boostLines.ForEach(line => line.Show(manager, state));
    }

    /// <summary>Everything that the drawing depends on.</summary>
    private readonly record struct Likeness(
        ManagerState State, ManagerUpgradeSettings? Ability, int Level, int Cards, bool CanLevelUp)
    {
        public static Likeness Of(ManagerState state) =>
            new(state, state.CurrentUpgradeLevelSettings, state.Level, state.CardCount, state.CanAffordLevelUp);
    }
}
