namespace Greenstack.Game;

/// <summary>Picks the customers' looks, so that nobody comes back before most of the others have been there.</summary>
internal sealed class CustomerLooks
{
    /// <summary>The next look is one of this many that have been away longest.</summary>
    private const int Choice = 4;

    private readonly List<string> looks = [];

    /// <summary>Starts over, with the clothes of the current location.</summary>
    public void Dress()
    {
        looks.Clear();
        foreach (string look in WholeLooks.Customers.Looks)
            looks.Insert(Jitter.Index(looks.Count + 1), WholeLooks.Customers.Localize(look));
    }

    public string Next()
    {
        int index = Jitter.Index(Choice);
        string look = looks[index];
        looks.RemoveAt(index);
        looks.Add(look);
        return look;
    }
}
