namespace Greenstack.Game;

/// <summary>Deals out the customers' looks so that nobody comes back before most of the others have been.</summary>
internal sealed class CustomerLooks
{
    private const string Faces = "abcdefghi";

    /// <summary>The next look is one of so many that have been away longest.</summary>
    private const int Choice = 4;

    private readonly List<string> looks = [];
    private string? outfit;

    public string Next(LocationSkin skin)
    {
        if (outfit != skin.customerSkin)
            Dress(skin.customerSkin);
        int index = Jitter.Index(Choice);
        string look = looks[index];
        looks.RemoveAt(index);
        looks.Add(look);
        return look;
    }

    private void Dress(string ending)
    {
        outfit = ending;
        looks.Clear();
        foreach (char face in Faces)
        {
            string plain = $"customer-{face}";
            looks.Insert(Jitter.Index(looks.Count + 1), Rig.Packaged.Figures.ContainsKey(plain + ending) ? plain + ending : plain);
        }
    }
}
