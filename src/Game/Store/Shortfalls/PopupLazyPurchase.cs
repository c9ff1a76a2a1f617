namespace Greenstack.Game;

/// <summary>
/// Shows the gem price of what the player lacks, and offers a video instead if the price is small. It moves no money itself: the
/// confirm callback does, as in <see cref="LazyPurchase"/>, through which the game opens it.
/// </summary>
public sealed class PopupLazyPurchase : BasePopup
{
    private const string BuyMissing = "popup-lazy-purchase-info1";
    private const string BuyMissingCards = "popup-lazy-purchase-cards";
    private const string NotEnoughCardsID = "label-notEnoughCards";
    private const string VisitStoreID = "popup-lazy-visitTheStore";
    private const string NotEnoughGenericID = "label-notEnoughGeneric";
    private const string CoinsID = "label-coins";
    private const string ElixirID = "label-elixir";
    private const string GemsID = "label-gems";

    private readonly Window window = new(WindowFrame.Medium);
    private readonly ShortfallStage picture;
    private readonly NumberLabel description;
    private readonly WatchButton watchButton;
    private readonly PriceButton payButton;
    private readonly LazyPurchaseStoreButton storeNavigateButton = new();
    private Action? callbackIfLazyPurchaseConfirmed;
    private CountryState? mCountryState;

    /// <summary>The strain or manager that lacks cards.</summary>
    private (string Name, CollectibleState Record, double GemsPerCard)? cards;

    /// <summary>
    /// The cash would take too long to earn, so gems can't buy it. Once set, this stays until the screen is shown anew.
    /// </summary>
    private bool isTimeExeeded;

    public PopupLazyPurchase()
    {
        ShowTopBar();
        picture = new ShortfallStage(() => isTimeExeeded ? 0 : Math.Ceiling(CurrencyDifference));
        description = new NumberLabel(() => Math.Ceiling(CurrencyDifference), Describe, TextStyles.Body) { Wrap = true };
        watchButton = new WatchButton(AdPlacements.Shortfall, PayWithVideo) { OnPress = OnVideoClick };
        payButton = new GemButton(() => (int)GemCost, PurchaseRequiredCurrency)
        {
            Name = "Pay",
            TextSize = 24,
            ClickSound = null,
            Format = gems => $"{gems}",
            EnabledWhen = () => !watchButton.IsWaiting,
        };
        storeNavigateButton.Clicked += OnGoneToStore;
    }

    /// <summary>One of <see cref="ShortfallKinds"/>.</summary>
    public string CurrencyType { get; private set; } = ShortfallKinds.Gems;

    /// <summary>The whole price of what the player wants.</summary>
    public double UpgradeCost { get; private set; }

    /// <summary>How much of it is missing, in its own currency or in cards; never below 0.</summary>
    public double CurrencyDifference { get; private set; }

    /// <summary>The price of what is missing. Only its whole part is charged.</summary>
    public double GemCost { get; private set; }

    public override CountryState CountryState => mCountryState ?? base.CountryState;

    /// <summary>The Elixir that is also missing for the level that lacks cards.</summary>
    private double MissingElixir => (cards?.Record.TokinsRequiredForNextLevel ?? 0) - GameState.Tokins;

    private bool IsForSale => !isTimeExeeded && CurrencyType != ShortfallKinds.Gems;

    /// <summary>These are whole sentences, since no single pattern fits every currency in every language.</summary>
    private string NotEnoughID => CurrencyType switch
    {
        ShortfallKinds.Coins => "need-more-coins",
        ShortfallKinds.Elixir => "label-notEnoughElixir",
        _ => "label-notEnoughGems",
    };

    private string CurrencyName => LocalizationController.Format(CurrencyType switch
    {
        ShortfallKinds.Coins => CoinsID,
        ShortfallKinds.Elixir => ElixirID,
        _ => GemsID,
    }).Trim();

    /// <param name="type">One of <see cref="ShortfallKinds"/>; the screen closes at once for anything else.</param>
    /// <param name="cost">The whole price.</param>
    /// <param name="section">The section that the store button leads to.</param>
    /// <param name="country">The country whose cash counts.</param>
    /// <param name="confirmCallback">Charges and credits. If gems are missing, it runs when the player goes to the store.</param>
    /// <param name="strain">For missing strain cards.</param>
    /// <param name="manager">For missing manager cards.</param>
    /// <param name="holdsWhile">
    /// The screen closes when this is no longer true, since the purchase would make no sense any more.
    /// </param>
    public void ShowLazyPurchase(
        string type, double cost, PopupStoreGoToSelection section, CountryState country, Action? confirmCallback,
        StrainSetting? strain = null, ManagerSetting? manager = null, Func<bool>? holdsWhile = null)
    {
        watchButton.Withdraw();
        CurrencyType = type == ShortfallKinds.Cash ? ShortfallKinds.Coins : type;
        UpgradeCost = cost;
        mCountryState = country;
        callbackIfLazyPurchaseConfirmed = confirmCallback;
        HoldsWhile = holdsWhile ?? SameDesign;
        isTimeExeeded = false;
        storeNavigateButton.StoreTargetTab = type;
        storeNavigateButton.Section = section;

        Show();
        if (Dress(strain, manager))
            Refresh();
        else
            Hide();
    }

    public void Refresh()
    {
        Measure();

        // While a video is under way, its reward has yet to be given, no matter what the shops have earned meanwhile.
        bool isWaiting = watchButton.IsWaiting;
        if (CurrencyDifference <= 0 && IsForSale && !isWaiting)
        {
            Hide();
            return;
        }

        payButton.Active = IsForSale;
        watchButton.Active = isWaiting || (IsForSale && GemCost <= DefaultSettings.MinGemsLazyAd);
        payButton.Width = watchButton.Active ? 128 : 232;
        storeNavigateButton.Active = !IsForSale && !isWaiting && CountryState.CountryId == GameState.CurrentCountryId;
    }

    public void PurchaseRequiredCurrency()
    {
        if (callbackIfLazyPurchaseConfirmed is not { } confirm)
            return;
        callbackIfLazyPurchaseConfirmed = null;
        confirm();
        if (CurrencyType != ShortfallKinds.Gems)
            SoundManager.Play("Purchase-Store-Item");
    }

    public void OnVideoClick() => watchButton.Watch();

    protected override Widget Build() => window.Holding(
        picture,
        description,
        new NumberLabel(() => MissingElixir, DescribeElixir, TextStyles.Body) { Wrap = true }.ShownWhen(() => MissingElixir > 0),
        new Row { Gap = 8, Justify = Alignment.Center }.Holding(
            watchButton.Tall(60).Flexible(), payButton.Tall(60), storeNavigateButton.Sized(252, 60)));

    protected override void OnUpdate()
    {
        if (IsVisible && mCountryState is not null)
            Refresh();
    }

    private static string DescribeElixir(double missing) =>
        LocalizationController.Format("popup-lazy-purchase-elixir-too", missing.ToFigure());

    /// <summary>Sets the title and picture; false if there is nothing to show.</summary>
    private bool Dress(StrainSetting? strain, ManagerSetting? manager)
    {
        cards = null;
        description.Reformat();
        window.Title.SetText(NotEnoughID);
        switch (CurrencyType)
        {
            case ShortfallKinds.Coins:
                picture.ShowGoods(Money.Pile(1, CountryState), Stage.Day, Tone.Green);
                return true;
            case ShortfallKinds.Elixir:
                picture.ShowGoods(AssetManager.FindSprite("goods/elixir-1"), Stage.Of(RarityLevels.Epic), Tone.Violet);
                return true;
            case ShortfallKinds.Gems:
                picture.ShowGoods(AssetManager.FindSprite("goods/gems-1"), Stage.Of(RarityLevels.Rare), Tone.Blue);
                return true;
            case ShortfallKinds.StrainCard when strain is not null:
                StrainState strainRecord = GameState.FindOrCreateStrainState(strain.Key);
                cards = (strain.Name, strainRecord, GameSettingsManager.FindGemCostForStrainCard(strain));
                picture.ShowCard(new CardForSale(strain), strain.Rarity);
                break;
            case ShortfallKinds.ManagerCard when manager is not null:
                ManagerState managerRecord = GameState.FindOrCreateManagerState(manager.Key);
                cards = (manager.Name, managerRecord, GameSettingsManager.FindGemCostForManagerCard(manager));
                picture.ShowCard(new CardForSale(manager), manager.Rarity);
                break;
            default:
                return false;
        }

        window.Title.SetText(NotEnoughCardsID);
        return true;
    }

    private void Measure()
    {
        if (cards is { Record: var record, GemsPerCard: var gemsPerCard })
        {
            CurrencyDifference = Math.Max(0, record.CardsRequiredForNextLevel - record.CardCount);
            GemCost = gemsPerCard * CurrencyDifference;
        }
        else if (CurrencyType == ShortfallKinds.Elixir)
        {
            CurrencyDifference = Math.Max(0, UpgradeCost - GameState.Tokins);
            GemCost = Math.Max(1, Math.Floor(GameSettingsManager.FindGemCostFromTokins(CurrencyDifference)));
        }
        else if (CurrencyType == ShortfallKinds.Gems)
        {
            CurrencyDifference = Math.Max(0, Math.Floor(UpgradeCost) - GameState.Gems);
        }
        else
        {
            MeasureCash();
        }
    }

    /// <summary>Cash costs as much as skipping the time that the country needs to earn it.</summary>
    private void MeasureCash()
    {
        CurrencyDifference = Math.Max(0, UpgradeCost - CountryState.Cash);
        double seconds = GameSettingsManager.FindTimeFromCash(CurrencyDifference, CountryState);
        if (CountryState.ProfitPerSecond > 0 && seconds <= DefaultSettings.LazyPurchaseMaxSeconds)
        {
            GemCost = TimerManager.GemCostToSkip(seconds);
        }
        else if (!isTimeExeeded)
        {
            isTimeExeeded = true;
            description.Reformat();
        }
    }

    private string Describe(double missing)
    {
        if (cards is { Name: var name })
            return LocalizationController.Format(BuyMissingCards, missing, name);
        if (isTimeExeeded)
            return LocalizationController.Format(NotEnoughGenericID, CurrencyName);
        return CurrencyType == ShortfallKinds.Gems
            ? $"{LocalizationController.Format(NotEnoughID)}. {LocalizationController.Format(VisitStoreID)}"
            : LocalizationController.Format(BuyMissing, missing.ToFigure(), CurrencyName);
    }

    private void PayWithVideo()
    {
        Measure();
        GemCost = 0;
        PurchaseRequiredCurrency();
    }

    private void OnGoneToStore()
    {
        if (CurrencyType == ShortfallKinds.Gems)
            PurchaseRequiredCurrency();
    }
}
