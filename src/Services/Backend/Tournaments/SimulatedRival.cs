namespace Greenstack.Services;

/// <summary>
/// Scores like a person: joins at about the same time as the player, plays in sittings with hours between them, and scores
/// less each hour as the shop's levels get more expensive.
/// </summary>
/// <param name="strength">Roughly the score after two days.</param>
/// <param name="opening">When the tournament began.</param>
/// <param name="groupFormed">When the player joined.</param>
internal readonly struct SimulatedRival(int seed, double strength, long opening, long groupFormed)
{
    private const double Minute = 60;
    private const double Hour = 60 * Minute;
    private const double TwoDays = 48 * Hour;

    /// <summary>The exponent of the score over time. It is below 1, so the first hours bring the most.</summary>
    private const double Slowing = 0.7;

    /// <summary>The score, which never falls as time goes on, and when it last rose.</summary>
    public (int Score, long ScoredAt) ScoreAt(double time)
    {
        var dice = new Random(seed);
        double joined = Math.Max(opening, groupFormed + Between(dice, -2 * Hour, Hour));
        double score = 0;
        double scoredAt = 0;
        double earlierShare = 0;
        double sitting = joined;
        while (sitting < time)
        {
            // A sitting spends what the shop has earned since the last one.
            double length = Between(dice, 15 * Minute, 90 * Minute);
            double share = Math.Pow((sitting + length - joined) / TwoDays, Slowing);
            scoredAt = Math.Min(time, sitting + length);
            score += strength * (share - earlierShare) * Between(dice, 0.6, 1.4) * (scoredAt - sitting) / length;
            earlierShare = share;
            sitting += length + Between(dice, 20 * Minute, 6 * Hour);
        }

        return ((int)score, (long)scoredAt);
    }

    private static double Between(Random dice, double least, double most) => double.Lerp(least, most, dice.NextDouble());
}
