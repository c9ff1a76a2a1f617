namespace Greenstack.Game;

/// <summary>What the crate screen prints on one card, and around it.</summary>
/// <param name="Amount">As it is written on the card: "x8".</param>
public sealed record CardFace(string Name, string Amount)
{
    /// <summary>The drop that the card stands for; null for the goods of a purchase.</summary>
    public LootDropData? Drop { get; init; }

    public RarityLevels Rarity { get; init; }

    /// <summary>The words on the ribbon above the card.</summary>
    public string Title { get; init; } = Name;

    public string Subtitle { get; init; } = "";

    /// <summary>The name in the summary, where no ribbon helps to tell two boosts apart.</summary>
    public string SummaryName { get; init; } = Name;

    public Sprite? Picture { get; init; }

    /// <summary>Shown on the card instead of <see cref="Picture"/>, like <see cref="Manager"/>.</summary>
    public StrainSetting? Strain { get; init; }

    public ManagerSetting? Manager { get; init; }

    /// <summary>The little icon before the balance.</summary>
    public Sprite? MeterIcon { get; init; }

    /// <summary>The balance of a card that doesn't count up to it.</summary>
    public string Total { get; init; } = "";

    /// <summary>These fly to the top bar when the screen closes, and so do the <see cref="Tokins"/>.</summary>
    public double Gems { get; init; }

    public double Tokins { get; init; }

    /// <summary>The first card of a strain or a manager.</summary>
    public bool IsNew => Drop is { DidUnlockStrain: true } or { DidUnlockManager: true };

    /// <summary>The sprite that fills the card's window.</summary>
    public Sprite? Art => Strain?.PlantImageSprite ?? Manager?.BodySprite ?? Picture;

    public static CardFace Of(LootDropData drop)
    {
        string amount = LootLook.Of(drop).Amount;
        CardFace face = drop.LootEntry switch
        {
            { StrainSetting: { } strain } => OfCards(strain.Name, amount, drop, "strain") with { Strain = strain },
            { ManagerSetting: { } manager } => OfCards(manager.Name, amount, drop, "manager") with { Manager = manager },
            { IsBoostCard: true, BoostSetting: { } boost } => OfBoost(boost, amount),
            { IsGemsCard: true } => OfResource("label-gems", amount, drop, "IAP-2") with { Gems = drop.DroppedValue },
            { IsTokinsCard: true } => OfResource("label-elixir", amount, drop, "Tokins-2") with { Tokins = drop.DroppedValue },
            { IsCashCard: true } => OfResource("label-coins", amount, drop, null),
            { IsCrateCard: true } row => OfCrate(CrateSettingsQuery.ParseCrateSkin(row.ItemValue), amount),
            var row => new CardFace(row?.Title ?? "", amount) { Picture = LootLook.Of(drop).Icon },
        };
        return face with { Drop = drop, Rarity = drop.Rarity };
    }

    public static CardFace Of(PurchaseDropData line)
    {
        var look = new PopupPurchaseListItem(line);
        return new CardFace(look.Name, look.QuantityText)
        {
            Title = look.InfoTitle,
            Picture = look.Icon,
            MeterIcon = look.LittleIcon,
            Total = look.Total,
            Gems = line.RewardType == PurchaseRewardType.Gems ? line.Quantity : 0,
            Tokins = line.RewardType == PurchaseRewardType.Tokins ? line.Quantity : 0,
        };
    }

    /// <summary>Capitalises a noun from the text table, since many of them are also used inside sentences.</summary>
    public static string Heading(string words) => words.Length == 0 ? words : char.ToUpperInvariant(words[0]) + words[1..];

    private static CardFace OfCards(string name, string amount, LootDropData drop, string kind)
    {
        string rank = LocalizationController.Format($"popup-crate-{kind}-{drop.Rarity.ToString().ToLowerInvariant()}");
        return drop.DidUnlockStrain || drop.DidUnlockManager
            ? new CardFace(name, amount) { Title = LocalizationController.Format($"popup-crate-{kind}-new"), Subtitle = rank }
            : new CardFace(name, amount) { Title = rank };
    }

    private static CardFace OfResource(string nameKey, string amount, LootDropData drop, string? picture)
    {
        Sprite icon = LootLook.Of(drop).Icon;
        return new CardFace(Heading(LocalizationController.Format(nameKey)), amount)
        {
            Subtitle = LocalizationController.Format("popup-crate-resource"),
            Picture = picture is null ? icon : AssetManager.Required.FindSprite(picture),
            MeterIcon = icon,
        };
    }

    private static CardFace OfBoost(ConsumableBoostSetting boost, string amount) => new(boost.Title, amount)
    {
        Title = Heading(LocalizationController.Format("label-boost")),
        Subtitle = $"{boost.Label}\n{LocalizationController.Format("popup-crate-boost-kept")}",
        SummaryName = boost.ShortDescription,
        Picture = boost.IconSprite,
        MeterIcon = AssetManager.Required.FindSprite("Lightning"),
    };

    private static CardFace OfCrate(CrateSkinType crate, string amount) => new(CrateSettingsQuery.GetName(crate), amount)
    {
        Subtitle = LocalizationController.Format("popup-crate-kept"),
        Picture = CrateSkinsPrefab.FindIcon(crate),
        MeterIcon = CrateSkinsPrefab.FindIcon(crate),
    };
}
