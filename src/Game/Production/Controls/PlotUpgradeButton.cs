namespace Greenstack.Game;

/// <summary>
/// Sells the levels of a planted table. A tap only buys when the finger lifts, and holding only begins to buy after a moment,
/// because any press may still turn into a scroll.
/// </summary>
public sealed class PlotUpgradeButton(PlotComponent plot) : PlotControl(plot)
{
    private const float MinTimeBetweenUpgradeParticles = 0.3f;
    private const float HoldPatience = 0.25f;

    private readonly GameButton button = new() { Name = "Upgrade table", ClickSound = null, Pays = true, IsRepeatable = true };
    private bool hasBoughtInThisPress;
    private double lastParticleTime = double.NegativeInfinity;

    public Button Button => button;

    /// <summary>
    /// How many levels the next purchase buys. "Max" stops at the next milestone, and offers one level even if the cash is short.
    /// </summary>
    public int NumberOfUpgradeLevels
    {
        get
        {
            PlotState state = Plot.PlotState;
            if (state.NextLevelMilestone is not { } next)
                return 0;
            return ButtonGrowUpgradeOption.IsMax ? Math.Clamp(state.CountUpgradesCanAfford(), 1, next.Level - state.Level) : 1;
        }
    }

    public double Price => Plot.PlotState.GetUpgradePriceForNextLevels(NumberOfUpgradeLevels);

    private MilestoneDooberTokin DooberTokin => field ??= Canvas.AddChild(new MilestoneDooberTokin());

    /// <summary>Buys the next levels; false when there are none or the cash is short.</summary>
    public bool DoUpgrade()
    {
        if (!Plot.PlotState.TryBuyLevels(NumberOfUpgradeLevels, ShowMilestone))
            return false;

        SoundManager.Play("UpgradeItem");
        DOPlay_Animation();
        return true;
    }

    public void DOPlay_Animation()
    {
        Bump();
        bool areParticlesDue = FrameTime.Now - lastParticleTime >= MinTimeBetweenUpgradeParticles;
        if (areParticlesDue)
            lastParticleTime = FrameTime.Now;
        Plot.Celebrate(areParticlesDue);
    }

    public void HighlightPrograssBar() => ButtonShine.Highlight(button);

    protected override void OnAttach()
    {
        base.OnAttach();
        button.Pressed += () => hasBoughtInThisPress = false;
        button.Clicked += OnClicked;
        Mount(button).With(new ButtonPressAndHold(ButtonInteract) { Patience = HoldPatience });
        Canvas.AddChild(new PlotUpgradeDisplay(this));
        Owner.Add(new ReplantVisibility());
    }

    protected override void OnStart() => Listen(GameEvents.OnGrowRoomUpgradeOptionChanged, Bump);

    private void ButtonInteract() => hasBoughtInThisPress |= !IsScrollPress && DoUpgrade();

    private void OnClicked()
    {
        if (hasBoughtInThisPress || IsScrollPress || DoUpgrade())
            return;

        if (Plot.PlotState.MaxLevelReached)
            OverlayMessageManager.Say("message-table-maxed");
        else
            Shortfall.SayCash(Price - CountryState.Cash);
    }

    private void Bump() => ButtonShine.Bump(button);

    private void ShowMilestone(MilestoneSetting milestone)
    {
        if (LocationState.LocationSetting?.TokinsPerMilestone is > 0 and int tokins)
            DooberController?.DropMilestoneTokin(tokins, DooberTokin.TokinSpawn, DooberTokin);
        SoundManager.Play("Milestone-Reached");
        if (milestone.HasBoost(BoosterTypes.AddWorker))
            Plot.AddWorkers();
        if (milestone.Boost is { } boost)
            Announce(boost);
    }

    private void Announce(Booster boost)
    {
        bool addsWorker = boost.BoosterType == BoosterTypes.AddWorker;
        Sprite? icon = addsWorker ? AssetManager.FindSprite("Boost-Add-Worker") : Plot.StrainSetting?.BudSprite;
        string gain = addsWorker
            ? LocalizationController.Format("boost-add-sweeper", boost.RoundedEffect)
            : boost.ToReadableAsMilestone(ManagerRoles.GrowRoom);
        string news = LocalizationController.Format("toast-table-milestone", Plot.StrainSetting?.Name, Plot.Index, gain);
        ToastManager?.CreateToast(icon, news, subject: button);
    }
}
