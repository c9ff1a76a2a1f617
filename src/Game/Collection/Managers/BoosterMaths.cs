namespace Greenstack.Game;

/// <summary>Combines boosters of one type. If there are none, the result is a value that changes nothing.</summary>
internal static class BoosterMaths
{
    public static float Product(this Booster[] boosters, BoosterTypes type)
    {
        float product = 1;
        foreach (Booster booster in boosters)
        {
            if (booster.BoosterType == type)
                product *= booster.BoosterEffect;
        }

        return product;
    }

    public static float Sum(this Booster[] boosters, BoosterTypes type)
    {
        float sum = 0;
        foreach (Booster booster in boosters)
        {
            if (booster.BoosterType == type)
                sum += booster.BoosterEffect;
        }

        return sum;
    }

    public static int HeadCount(this Booster[] boosters, BoosterTypes type) => (int)MathF.Round(boosters.Sum(type));

    /// <summary>For effects that are the share taken off a price or a time: 0.25 leaves a factor of 0.75.</summary>
    public static float Discount(this Booster[] boosters, BoosterTypes type) =>
        boosters.Product(type) is var share and < 1 ? 1 - share : 1;
}
