namespace Greenstack.Game;

/// <summary>
/// The featured package at a glance: its goods, its worth and its clock. The store's card and the deal's screen each
/// arrange these three in their own way.
/// </summary>
public sealed class PackageDealSummaryUI
{
    private const string MultiplierValueID = "label-multipliedValue-wData";
    private const float BobWay = 3;

    private readonly Icon Icon1 = new(null, 96);
    private readonly Icon Icon2 = new(null, 170);

    public PackageDealSummaryUI()
    {
        Goods = new Widget { OnRefresh = Refresh }.Holding(Icon2, Icon1);
        var clock = new CountdownLabel(static () => FeaturedDealManager.Instance.TimeLeft) { ReadableParts = 4 };
        Timer = new Pill(clock, look: Pill.Timer).Wide(158);
        Seal = new ValueSeal { VisibleWhen = IsWorthTrue };
    }

    public StorePackageSetting? Package { get; private set; }

    /// <summary>A point that the pictures are arranged around.</summary>
    public Widget Goods { get; }

    /// <summary>The package's worth compared with the gems that the same money usually buys.</summary>
    public ValueSeal Seal { get; }

    public Pill Timer { get; }

    public void Refresh()
    {
        Icon2.Offset = new Vector2(0, BobWay * (float)Math.Sin(FrameTime.RealNow * 2.4));
        if (FeaturedDealManager.Instance.FeaturedStorePackage is not { } package || package == Package)
            return;
        Package = package;
        Icon2.Sprite = package.ChestIconSprite;
        Icon1.Sprite = package switch
        {
            { BoostSetting: not null } => AssetManager.Required.FindSprite("Lightning"),
            { Gems: > 0 } => AssetManager.Required.FindSprite("UI_Body_Gems"),
            _ => null,
        };
        Icon2.Pin(Anchor.Center, Icon1.Sprite is null ? 0 : 24, 0);
        Icon1.Pin(Anchor.Center, Icon2.Sprite is null ? 0 : -70, Icon2.Sprite is null ? 0 : 26);
        Seal.Caption.text = LocalizationController.Format(MultiplierValueID, package.OfferText);
    }

    /// <summary>False while the same money buys more gems than usual, as in a sale or at a first purchase.</summary>
    private bool IsWorthTrue()
    {
        foreach (StoreGemOfferSetting pack in GameSettingsManager.Instance.Settings.StoreGemOffers)
        {
            if (pack.Price <= Package?.Price && pack.GemsNow > pack.Gems)
                return false;
        }

        return true;
    }
}
