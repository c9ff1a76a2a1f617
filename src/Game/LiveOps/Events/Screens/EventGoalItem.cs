namespace Greenstack.Game;

/// <summary>One goal of an event in a list. The goal that gives a strain is a button, which tells about the strain.</summary>
public abstract class EventGoalItem : GameButton
{
    protected static readonly Color ClearedText = Palette.Hex(0x4f8a3a);

    protected EventGoalItem()
    {
        Clicked += OnStrainClicked;
        EnabledWhen = () => RewardSetting.AwardsStrain;
        PressedZoom = 0.98f;
    }

    public EventRewardSetting RewardSetting { get; private set; } = new();

    public EventSetting? EventSetting { get; private set; }

    public EventState? EventState => LiveState.Required.FindEventState(EventSetting?.Key);

    public bool IsCleared => EventState?.HasCleared(RewardSetting) ?? false;

    /// <summary>Builds the item; call it once.</summary>
    public void Init(EventSetting liveEvent, EventRewardSetting reward)
    {
        EventSetting = liveEvent;
        RewardSetting = reward;
        Name = reward.Key;
        Build(reward.Rewards.FirstOrDefault());
    }

    public void OnStrainClicked() => PopupStrainInfo.ShowFor(RewardSetting.AwardedStrain);

    protected static UILabel Words(string? text, TextStyle style, TextAlign align = TextAlign.Left) =>
        new(style) { text = text, Align = align };

    /// <param name="drop">The first of the goal's rewards, which stands for them all.</param>
    protected abstract void Build(EventRewardDrop? drop);

    /// <summary>"Goal 3".</summary>
    protected UILabel NumberLabel(Color color) => Words(
        LocalizationController.Format("label-eventGoalNum-wData", SiblingIndex + 1),
        TextStyles.OnPaper(13.5f, FontWeight.SemiBold) with { Color = color });

    protected Image Trophy(float size) =>
        new Image(RewardSetting.AwardsTrophy ? RewardSetting.TrophySprite : null) { Active = RewardSetting.AwardsTrophy }
            .Sized(size);

    protected Panel Ground() => new(Panel.Row) { LookSource = () => IsCleared ? Panel.RowDone : Panel.Row };
}
