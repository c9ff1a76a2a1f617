namespace Greenstack.Game;

/// <summary>
/// The screen through which every crate pays out. However it is opened, it grants everything first. The rest is only a show, one
/// card per tap and then a summary, so nothing is lost by leaving it at any moment.
/// </summary>
public sealed class PopupCrateOpen : BasePopup
{
    private const float ChestGoneSeconds = 2;

    private readonly Widget scenery = new();
    private readonly Icon OriginCrateIcon = new(null, 72) { Active = false };
    private readonly CrateMusic music = new();
    private Showing? showing;

    public PopupCrateOpen()
    {
        Entrance = PopupEntrance.Fade;
        TapAnywhereToHide = false;
        WantsToastsHigh = true;
        Overlay.Color = Palette.Sunk;
        Overlay.Clicked += OnTapAreaClicked;
    }

    /// <summary>The crate and its big card; null until the screen has something to show.</summary>
    public CrateStage? Stage => showing?.Stage;

    /// <summary>Null until the last card has been seen.</summary>
    public CrateSummary? Summary => showing?.Summary;

    public void OpenLootBox(CrateSkinType crateType) => OpenLootBox(CrateSettingsQuery.LootBoxByType(crateType));

    public void OpenLootBox(string lootBoxId) => OpenLootBox(GameSettingsManager.FindLootBox(lootBoxId));

    public void OpenLootBox(LootBoxSetting lootBox) => ShowPaidBox(lootBox, CratePayout.Open(lootBox));

    /// <summary>Shows the drops of a box that <see cref="CratePayout"/> has paid already.</summary>
    public void ShowPaidBox(LootBoxSetting lootBox, List<LootDropData> drops) =>
        Present(() => drops.ConvertAll(CardFace.Of), lootBox);

    /// <summary>Also grants the drops, so the caller mustn't.</summary>
    public void ShowForLootDrop(params LootDropData[] lootDrops)
    {
        Array.ForEach(lootDrops, CratePayout.Open);
        Present(() => [.. lootDrops.Where(drop => drop.LootEntry is not null).Select(drop => CardFace.Of(drop))]);
    }

    public void ShowForStrain(StrainSetting strain, int cardCount, string source) =>
        ShowForLootDrop(LootDropData.ForStrain(strain, cardCount, source));

    public void ShowForManager(ManagerSetting manager, int cardCount, string source) =>
        ShowForLootDrop(LootDropData.ForManager(manager, cardCount, source));

    /// <summary>Shows the goods of a purchase, which were granted when it was paid.</summary>
    public void ShowForPurchase(IAPPurchaseInfo purchaseInfo, bool isEventPurchase)
    {
        CratePayout.CountOpening();
        Present(() => new PurchaseLines().Of(purchaseInfo, isEventPurchase).ConvertAll(CardFace.Of), onCollected: faces =>
        {
            PurchaseSummaryManager.Required.PurchaseCollected(purchaseInfo);
            // The summary flies the icons of gem packs and packages itself.
            if (GameSettingsManager.FindEventOffer(purchaseInfo.productID) is not null)
                FlyCurrencies(faces);
        });
    }

    /// <summary>Shows the badge of the trophy that earned the crate, or none for any other type.</summary>
    public void SetOriginCrateIcon(CrateSkinType skinType) => SetOriginCrateIcon(
        EventTrophyType.IsTrophyCrate(skinType)
            ? AssetManager.FindSprite($"UI_Body_Badge {skinType}") : null);

    public void SetOriginCrateIcon(Sprite? sprite)
    {
        OriginCrateIcon.Sprite = sprite;
        OriginCrateIcon.Active = sprite is not null;
    }

    /// <summary>Every tap moves the show on by one step, but never skips a card that hasn't shown its face.</summary>
    public void OnPlayerTap()
    {
        if (showing is not { Stage: var stage } now)
            return;
        if (now.Summary is not null)
        {
            Hide();
        }
        else if (!stage.Crate.HasCrateBeenOpened)
        {
            stage.Crate.TriggerCrateOpen();
        }
        else if (!stage.Card.IsInPlace || stage.CardAnimator.IsLeaving)
        {
            stage.Crate.FinishOpening();
            if (stage.CardAnimator.IsLeaving)
                stage.CardAnimator.ACE_ChestClosed();
            stage.Card.JumpToAnimationEnd();
        }
        else if (now.CardsQueued > 0)
        {
            stage.DismissCard();
        }
        else
        {
            ShowSummary(now);
        }
    }

    public void SetNextCardToShow()
    {
        if (showing is not { Stage.Card.IsInPlace: true, CardsQueued: > 0 } now)
            return;
        now.Stage.PutOnCard(now.Faces[++now.ShownIndex]);
        now.Stage.Box.setAnimatorAction(eBoxAction.Open);
        now.Stage.CardAnimator.Fly();
        SoundManager.Play("Card-Flip");
        UpdateCardAmount(0);
    }

    public void HideChest(bool shouldDeactivate)
    {
        if (Stage is not { } stage)
            return;
        stage.Box.hideAnimator();
        stage.Box.locked = true;
        stage.Card.Enabled = false;
        stage.Active = !shouldDeactivate;
    }

    public void UpdateCardAmount(int offset) => showing?.Stage.ShowCardsLeft(showing.CardsQueued + offset);

    public override void OnHide()
    {
        if (!GameState.HasCompletedIntroTutorial)
            popupController.HideAll();
        music.Stop();
        EndShowing();
    }

    protected override Widget Build() =>
        new Widget().Stretch().Holding(scenery.Stretch(), OriginCrateIcon.CenterAt(52, 52)).With(music);

    // A screen that is destroyed without being hidden first never gets OnHide.
    protected override void OnDestroy() => showing?.Art.Dispose();

    /// <summary>The goods belong to the player already, so if their show fails, the screen only closes.</summary>
    private void Present(
        Func<List<CardFace>> faces, LootBoxSetting? box = null, Action<List<CardFace>>? onCollected = null)
    {
        Show();
        if (!Owner.World.Try(() => SetStage(faces(), box, onCollected)))
            Hide();
    }

    private void SetStage(List<CardFace> faces, LootBoxSetting? box, Action<List<CardFace>>? onCollected)
    {
        EndShowing();
        StopAllRoutines();
        scenery.DestroyChildrenImmediate();
        music.Start();

        string? crateName = box is { IsPrize: false } ? CrateSettingsQuery.GetNameKey(box.CrateSkinType) : null;
        string nameKey = crateName ?? (box is null ? "popup-crate-envelope" : "popup-crate-prize");
        CrateBackdrop backdrop = scenery.AddChild(new CrateBackdrop());
        CrateStage stage = scenery.AddChild(new CrateStage(backdrop, LocalizationController.Format(nameKey)));
        AtlasHold art = SpriteCatalog.Current.Hold([.. faces.Select(face => face.Art?.Name).OfType<string>()]);
        showing = new Showing(faces, box, backdrop, stage, art, onCollected);
        if (box is null)
            stage.Box.setAnimatorSkin(eBoxSize.Low, eBoxSkin.Tier3);
        else
            stage.Box.setSkinByLootBoxSetting(box);
        if (faces.Count == 0)
        {
            ShowSummary(showing);
            HideChest(shouldDeactivate: true);
            return;
        }
        stage.PutOnCard(faces[0]);
        stage.Crate.Burst += () => UpdateCardAmount(0);
        UpdateCardAmount(1);
    }

    private void OnTapAreaClicked()
    {
        if (Summary is not { ClosesOnAnyTap: false })
            OnPlayerTap();
    }

    private void ShowSummary(Showing now)
    {
        HideChest(shouldDeactivate: false);
        After(ChestGoneSeconds, () => HideChest(shouldDeactivate: true));
        now.Backdrop.Calm();
        now.Summary = scenery.AddChild(new CrateSummary(now.Faces));
        now.Summary.PopIn();
        SoundManager.Play("Crate-Card-Review");
    }

    /// <summary>Ends the show, whether or not it was watched to the end, and reports the crate as opened.</summary>
    private void EndShowing()
    {
        if (showing is not { } ended)
            return;
        showing = null;
        ended.Art.Dispose();
        if (ended.OnCollected is { } collect)
            collect(ended.Faces);
        else if (ended.Summary is not null)
            FlyCurrencies(ended.Faces);
        GameEvents.Trigger_OnCrateOpened(ended.Box);
    }

    private static void FlyCurrencies(List<CardFace> faces)
    {
        if (faces.Sum(face => face.Gems) is > 0 and var gems)
            DooberController?.DropGems(gems, Vector2.Zero);
        if (faces.Sum(face => face.Tokins) is > 0 and var tokins)
            DooberController?.DropTokins(tokins, Vector2.Zero);
    }

    /// <summary>One crate from its arrival to its summary.</summary>
    /// <param name="Box">Null for single drops and for purchases.</param>
    /// <param name="Art">Keeps the cards' pictures loaded, so that none turns over blank.</param>
    /// <param name="OnCollected">Replaces the usual flight of gems and tokins.</param>
    private sealed record Showing(
        List<CardFace> Faces, LootBoxSetting? Box, CrateBackdrop Backdrop, CrateStage Stage, AtlasHold Art,
        Action<List<CardFace>>? OnCollected)
    {
        public int ShownIndex { get; set; }

        public CrateSummary? Summary { get; set; }

        public int CardsQueued => Math.Max(0, Faces.Count - 1 - ShownIndex);
    }
}
