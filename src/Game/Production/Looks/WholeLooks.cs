namespace Greenstack.Game;

/// <summary>
/// The looks that a kind of person may have. A look is drawn as a whole, so that face, hands and clothes match.
/// </summary>
public sealed class WholeLooks(Func<LocationSkin, string> season, params string[] looks)
{
    public static readonly WholeLooks Workers =
        new(static skin => skin.workerSkin, "worker", "worker2", "worker3", "worker4", "worker5", "worker6", "worker7");

    public static readonly WholeLooks Customers =
        new(static skin => skin.customerSkin, [.. "abcdefghi".Select(letter => $"customer-{letter}")]);

    public IReadOnlyList<string> Looks => looks;

    /// <summary>The current location has clothes of its own for these people.</summary>
    public bool IsLocal => !string.IsNullOrEmpty(season(LocationSkinManager.Instance.CurrentLocationSkin));

    /// <summary>The look as it is worn at the current location, for example with a coat in the mountains.</summary>
    public string Localize(string look)
    {
        string local = look + season(LocationSkinManager.Instance.CurrentLocationSkin);
        return Rig.Packaged.Figures.ContainsKey(local) ? local : look;
    }
}
