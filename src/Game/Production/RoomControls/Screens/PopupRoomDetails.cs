namespace Greenstack.Game;

/// <summary>
/// Sells the levels of a big room: one by one, one after the other while the button is held, or up to the next milestone.
/// </summary>
public abstract class PopupRoomDetails : BasePopup
{
    /// <summary>A slow click is still one click.</summary>
    private const float HoldPatience = 0.2f;

    /// <summary>Enough for three lines, so that a purchase doesn't move the button from under the pointer.</summary>
    private const float OutlookHeight = 48;

    private readonly RoomProfile profile;
    private readonly MilestoneCard milestoneCard;
    private readonly RoomStatsUI StatsUI;
    private readonly ProfitOutlook outlook = new();
    private readonly PriceButton buyButton;
    private readonly ButtonPressAndHold UpgradeButton;
    private readonly TextButton maxedButton;
    private (double Price, bool IsAffordable) offer;
    private (int Level, int Levels) described;
    private bool isStale = true;

    /// <summary>How many purchases the current press has made by being held.</summary>
    private int UpgradeCount;

    private protected PopupRoomDetails(RoomProfile profile, RoomStatsUI stats)
    {
        this.profile = profile;
        StatsUI = stats;
        milestoneCard = new MilestoneCard(profile.Role);
        UpgradeButton = new ButtonPressAndHold(UpgradeButtonHeld) { Patience = HoldPatience };
        buyButton = new PriceButton(Tone.Green, "icons/cash", () => offer.Price, UpgradeButtonClicked, "label-upgradeAmount")
        {
            AffordableWhen = () => offer.IsAffordable,
            IsRepeatable = true,
            ClickSound = null,
            TextSize = 24,
            Padding = new Edges(10, 6, 10, 2),
            Components = [UpgradeButton],
        };
        buyButton.Pressed += () => UpgradeCount = 0;
        maxedButton = new TextButton(Tone.Gold, "label-maxed", UpgradeButtonClicked) { TextSize = 24, ClickSound = null };
        maxedButton.Pressed += () => UpgradeCount = 0;
        ShowTopBar();
    }

    /// <summary>"Max" stops at the next milestone, and offers one level even if the cash is short.</summary>
    public int NumberOfUpgradeLevels => Option == LevelUpgradeOptions.Max ? Math.Max(1, Room.CountAffordableLevels()) : 1;

    public double TotalUpgradeCost => Room.GetUpgradeCostToLevel(Room.Level + NumberOfUpgradeLevels);

    protected abstract StateWithLevelMilestones Room { get; }

    /// <summary>Each room has its own, which is saved.</summary>
    protected abstract LevelUpgradeOptions Option { get; set; }

    /// <summary>Buys the next levels; false when there are none or the cash is short.</summary>
    public bool DoUpgrade()
    {
        StateWithLevelMilestones room = Room;
        int levels = NumberOfUpgradeLevels;
        if (!room.TryBuyLevels(levels))
            return false;

        SoundManager.Play(levels > 1 ? "Upgrade-Max" : "UpgradeItem");
        milestoneCard.CelebrateLevel();
        if (room.CurrentLevelMilestone is { } milestone)
            ShowMilestone(milestone);
        return true;
    }

    public override void OnShow() => RefreshAll();

    public override void OnHide() => RightHUDManager.Instance?.refreshLevelButtons();

    /// <summary>A live view of the room, for the screen's picture.</summary>
    protected abstract (SortingGroup Art, Rect Part) Showpiece(GameScene scene);

    protected abstract string ToastIcon(Booster boost);

    protected override Widget Build()
    {
        var options = new Segment(["label-x1", "label-max"], () => Option == LevelUpgradeOptions.Max ? 1 : 0, ChooseOption);
        (SortingGroup art, Rect part) = Showpiece(GameScene.Required);
        return new Window(WindowFrame.Large, profile.TitleKey)
        {
            OnRefresh = RefreshIfStale,
            Children =
            [
                new RoomPicture(art, part, LocalizationController.Format(profile.PlaceKey, LocationState.Name), profile.Role),
                milestoneCard,
                StatsUI,
                new Column { Justify = Alignment.Center }.Tall(OutlookHeight)
                    .Holding(new MultipliersLabel(TextStyles.Footnote), outlook),
                new Row
                {
                    Gap = 14,
                    Padding = new Edges(0, 2, 0, 0),
                    Children = [options.Sized(136, 60), buyButton.Tall(66).Flexible(), maxedButton.Tall(66).Flexible()],
                },
            ],
        }.Pin(Anchor.Center, 0, -8);
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnCashChanged, () => isStale = true);
        Listen(GameEvents.OnManagerActivated, _ => RefreshAll());
        Listen(GameEvents.OnManagerDeactivated, _ => RefreshAll());
        Listen(GameEvents.OnGameConfigReloaded, RefreshAll);
        Listen(GameEvents.OnLanguageChanged, RefreshAll);
        Listen(GameEvents.OnBeforeLocationChange, Hide);
    }

    private void RefreshAll()
    {
        isStale = true;
        described = default;
    }

    // Cash changes many times a second, so words and figures are only rewritten when that changes what is on offer.
    private void RefreshIfStale()
    {
        if (!isStale)
            return;
        isStale = false;

        StateWithLevelMilestones room = Room;
        int levels = room.MaxLevelReached ? 0 : NumberOfUpgradeLevels;
        offer = (TotalUpgradeCost, room.CanAffordUpgradeToLevel(room.Level + levels));
        if (described == (room.Level, levels))
            return;

        described = (room.Level, levels);
        buyButton.Active = levels > 0;
        maxedButton.Active = levels == 0;
        buyButton.Caption.SetText("label-upgradeAmount", levels);
        buyButton.Icon.Sprite = Money.CashIcon();
        milestoneCard.Show(room, levels);
        StatsUI.Refresh(room.LocationState, levels);
        outlook.Show(profile.Role, levels > 0 ? StatsUI.Gain : null);
    }

    private void ChooseOption(int index)
    {
        Option = index == 1 ? LevelUpgradeOptions.Max : LevelUpgradeOptions.x1;
        isStale = true;
    }

    private void UpgradeButtonClicked()
    {
        if (UpgradeButton.IsHolding || UpgradeCount > 0 || DoUpgrade())
            return;

        if (Room.MaxLevelReached)
            OverlayMessageManager.Say(profile.MaxLevelKey);
        else
            Shortfall.SayCash(TotalUpgradeCost - CountryState.Cash);
    }

    private void UpgradeButtonHeld()
    {
        if (IsVisible && (Option == LevelUpgradeOptions.x1 || UpgradeCount == 0) && DoUpgrade())
            UpgradeCount++;
    }

    private void ShowMilestone(MilestoneSetting milestone)
    {
        milestoneCard.CelebrateMilestone();
        SoundManager.Play(profile.MilestoneSound);
        foreach (Booster boost in milestone.AllBoosts)
            ToastManager?.CreateToast(AssetManager.FindSprite(ToastIcon(boost)), boost.ToReadableAsMilestone(profile.Role));
    }
}
