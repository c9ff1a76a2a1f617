namespace Greenstack.Bench;

/// <summary>One measured number. Less is better.</summary>
/// <param name="Aim">The most it should be; null if it is only for information.</param>
/// <param name="Detail">What it was worked out from.</param>
internal sealed record Figure(string Name, double Value, string Unit, double? Aim = null, string Detail = "")
{
    public bool MissesAim => Value > Aim;

    public override string ToString()
    {
        string verdict = Aim is null ? "" : $"{(MissesAim ? "MISSES" : "meets")} {Aim:0.##}";
        return $"  {Name,-58}{Value,9:0.##} {Unit,-6}{verdict,-13}{Detail}".TrimEnd();
    }
}
