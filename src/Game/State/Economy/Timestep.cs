namespace Greenstack.Game;

/// <summary>What one economy step came to.</summary>
public sealed class Timestep
{
    /// <summary>As asked for, before the cap on idle income.</summary>
    public double Seconds;

    /// <summary>What the locations of the current country earned; counted for time away only.</summary>
    public double Income;

    /// <summary>The share of <see cref="Income"/> that the step left to its listeners: the current location's.</summary>
    public double UnpaidIncome;

    public TimestepReason Reason;

    public bool IsTimeAway => Reason is TimestepReason.Bootup or TimestepReason.Sync;

    public Timestep Clone() => (Timestep)MemberwiseClone();

    public override string ToString() =>
        $"[Timestep Seconds={Seconds.ToDuration().ToReadableString()}, Income={Income.Readable()}, Reason={Reason}]";
}
