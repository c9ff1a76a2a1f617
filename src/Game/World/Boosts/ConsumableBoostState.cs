namespace Greenstack.Game;

/// <summary>A running consumable boost. Its remaining time is the countdown timer named <see cref="Id"/>.</summary>
public sealed class ConsumableBoostState : BaseNonComponent
{
    [JsonKey("id")] public string Id = "";
    [JsonKey("bk")] public string BoostKey = "";

    public ConsumableBoostState()
    {
    }

    public ConsumableBoostState(string boostKey)
    {
        BoostKey = boostKey;
        Id = $"{boostKey}.{TimeManager.Time}";
    }

    /// <summary>Null while the design data doesn't list the boost.</summary>
    public ConsumableBoostSetting? Setting => GameSettingsManager.FindConsumableBoost(BoostKey);

    public string TimerKey => Id;

    public double TimeLeft => TimerManager.GetTimeLeft(Id);

    public bool HasTimeLeft => TimeLeft > 0;

    public void ExtendTimer(double seconds) => TimerManager.SetTimeLeft(Id, TimeLeft + seconds);
}
