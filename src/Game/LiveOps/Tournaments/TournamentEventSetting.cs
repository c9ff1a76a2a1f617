namespace Greenstack.Game;

/// <summary>The design row of a tournament.</summary>
public sealed class TournamentEventSetting : BaseNonComponent
{
    [JsonKey("k")] public string Key = "";
    [JsonKey("n")] public string Name = "";
    [JsonKey("tgg")] public string GoalGroup = "";
    [JsonKey("sts")] public long StartTimestamp;
    [JsonKey("ets")] public long EndTimestamp;
    [JsonKey("gsf")] public string GoalSlotFormat = "";
    [JsonKey("sct")] public int SlotCooldownTime;
    [JsonKey("erg")] public string RewardGroup = "";

    public string TournamentId => Key;

    public bool IsSlotPerGoalTournament => GoalSlotFormat == TournamentGoalSlotFormats.SlotPerGoal;

    public bool IsLive => Period.IsLive;

    public bool HasEnded => Period.HasEnded;

    public long TimeRemaining => Period.TimeRemaining;

    public bool IsWithinJoinWindow => TimeRemaining > DefaultSettings.TournamentJoinWindow;

    public long TimeUntilStart => StartTimestamp - TimeManager.Time;

    /// <summary>The name in the player's language if it is a text key; otherwise the name as it stands.</summary>
    public string Title => LocalizationController.Format(Name);

    /// <summary>The brackets of the player's current tier, best first.</summary>
    public TournamentEventRewardSetting[] Rewards =>
        GameSettingsManager.FindTournamentRewardsByTier(RewardGroup, TournamentEventManager.Instance.GetPlayerTier(this));

    public Sprite? DefaultIcon => AssetManager.FindSprite("Trophy-Sillouette");

    private Period Period => new(StartTimestamp, EndTimestamp);
}
