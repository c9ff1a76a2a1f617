namespace Greenstack.Game;

/// <summary>What every kind of goal saves: a measured value on its way from a start to a target.</summary>
public abstract class GoalProgressState : BaseNonComponent
{
    /// <summary>The count of a kind that listens to game events.</summary>
    [JsonKey("counter")] public double Counter;

    [JsonKey("startValue")] public double ValueAtStart;
    [JsonKey("targetValue")] public double TargetValue;
    [JsonKey("haf")] public bool HasAlertedWhenFinished;
    [JsonKey("hhtv")] public bool HasHitTargetValue;

    /// <summary>Whatever else the kind has to remember, such as a strain key.</summary>
    [JsonKey("data")] public string Data = "";

    /// <summary>In seconds of play, as is the finish.</summary>
    [JsonKey("gtws")] public double GameTimeWhenStarted;

    [JsonKey("gtwf")] public double GameTimeWhenFinished;
}
