namespace Greenstack.Game;

/// <summary>The result of one economy step.</summary>
public sealed class Timestep
{
    /// <summary>As requested, before the cap on idle income.</summary>
    public double Seconds;

    /// <summary>What the locations of the current country earned. It is only counted for time away.</summary>
    public double Income;

    /// <summary>The part of <see cref="Income"/> that the step's listeners have to pay: that of the current location.</summary>
    public double UnpaidIncome;

    public TimestepReason Reason;

    public bool IsTimeAway => Reason is TimestepReason.Bootup or TimestepReason.Sync;

    public Timestep Clone() => (Timestep)MemberwiseClone();

    public override string ToString() =>
        $"[Timestep Seconds={Seconds.ToDuration().ToReadableString()}, Income={Income.Readable()}, Reason={Reason}]";
}
