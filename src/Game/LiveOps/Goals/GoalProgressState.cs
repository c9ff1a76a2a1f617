namespace Greenstack.Game;

/// <summary>What every kind of goal saves: a measured value on its way from a start to a target.</summary>
public abstract class GoalProgressState : BaseNonComponent
{
    /// <summary>The count, for kinds that listen to game events.</summary>
    [JsonKey("counter")] public double Counter;

    [JsonKey("startValue")] public double ValueAtStart;
    [JsonKey("targetValue")] public double TargetValue;
    [JsonKey("haf")] public bool HasAlertedWhenFinished;
    [JsonKey("hhtv")] public bool HasHitTargetValue;

    /// <summary>Anything else that the kind has to remember, such as a strain key.</summary>
    [JsonKey("data")] public string Data = "";

    /// <summary>In seconds of play, like the finish.</summary>
    [JsonKey("gtws")] public double GameTimeWhenStarted;

    [JsonKey("gtwf")] public double GameTimeWhenFinished;

    public abstract double CurrentValue { get; }

    public double TargetValueDeltaFromStart => TargetValue - ValueAtStart;

    public double ProgressDeltaFromStart => CurrentValue - ValueAtStart;

    /// <summary>1 at the target. It may be below 0 or above 1.</summary>
    public float Progress =>
        HasHitTargetValue || TargetValueDeltaFromStart <= 0 ? 1 : (float)(ProgressDeltaFromStart / TargetValueDeltaFromStart);

    public double GameTimeToComplete => GameTimeWhenFinished - GameTimeWhenStarted;

    public void MarkAsFinished()
    {
        HasHitTargetValue = true;
        GameTimeWhenFinished = GameState.TimeSpentInGame;
    }
}
