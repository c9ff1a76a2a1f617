/*
 * Shows one slot of the daily deals as a locked, open or claimed tile and lets the player claim
 * it. Show binds the slot and Refresh builds a new face; Poll compares the slot's state with the
 * one last drawn and calls Refresh on a difference. Claim leaves the rules and the payment to
 * DailyDealManager and only reacts to the outcome. The claimed look therefore comes from the next
 * Poll, not from Claim.
 */
namespace Greenstack.Game;

/// <summary>The tile of one slot of the daily deals. It is rebuilt whenever its slot has changed.</summary>
public sealed class StoreDailyDealSlot : StoreTile
{
    private const float ClaimedAlpha = 0.5f;

    private Widget? face;
    /// <summary>
    /// What the face was built from. The deal is compared by reference, the rest by value.
    /// </summary>
    private (StoreDailyDealSetting? Deal, string Card, double Count, bool IsClaimed) shown;

    public StoreDailyDealSlot() => Clicked += Claim;

    public DailyDealSlotState? Slot { get; private set; }

    public void Show(DailyDealSlotState slot)
    {
        Slot = slot;
        Name = $"Deal{slot.Index}";
        Refresh();
    }

    public void Refresh()
    {
        if (Slot is not { } slot)
            return;
        // Must be read before shown and face are replaced. It is true only when an unclaimed face
        // was already on show, so the check mark stamps in after a claim but not when a claimed
        // tile is first built.
        bool wasOpen = face is not null && !shown.IsClaimed;
        shown = StateOf(slot);
        // All that Refresh adds hangs under face, so destroying it removes the old goods, price
        // and ribbon in one step.
        face?.DestroyNow();
        face = AddChild(new Widget().Stretch());
        // No deal means that the slot is locked, is empty, or holds a deal the design data no
        // longer lists.
        if (shown.Deal is not { } deal)
        {
            CatchesPointer = true;
            ShowLock(slot, face);
            return;
        }

        Look = slot.HasPurchased ? Panel.TileGrey : deal.IsFree ? Panel.TileGold : Panel.Tile;

        // A gift needs no aim, but the clicks that follow it mustn't be told that it is gone.
        Pays = !deal.IsFree || slot.HasPurchased;
        face.AddChild(new DailyDealGoods(slot, deal) { Alpha = slot.HasPurchased ? ClaimedAlpha : 1 });
        face.AddChild(slot.HasPurchased
            ? Foot(ClaimedMark(stampsIn: wasOpen))
            : Foot(PriceOf(slot, deal), takesTap: !deal.IsFree));
        if (deal.IsDealOfToday)
            face.AddChild(Ribbon.Sale("store-weekend"));
    }

    public void Claim()
    {
        if (Slot is not { } slot)
            return;
        // NoDeal has no case, so a tap on an empty slot does nothing.
        switch (DailyDealManager.Instance.Claim(slot))
        {
            case DailyDealClaim.Locked:
                OverlayMessageManager.Say("om-reachToUnlock", slot.RequiredLocationName);
                break;
            case DailyDealClaim.AlreadyClaimed:
                OverlayMessageManager.Say("om-alreadyClaimed");
                break;
            case DailyDealClaim.ShortOfElixir:
                OfferElixir(slot);
                break;
            case DailyDealClaim.ShortOfGems:
                LazyPurchase.OfferGems(slot.AssignedOfferGemCost);
                break;
            // The manager has already granted the goods, so all that is left is to show it.
            case DailyDealClaim.Claimed when slot.AssignedOfferSetting is { } deal:
                Present(slot, deal);
                break;
        }
    }

    protected override void Poll()
    {
        if (Slot is not null && StateOf(Slot) != shown)
            Refresh();
    }

    /// <summary>
    /// A locked slot reports no deal even if it holds one, so unlocking its location changes the
    /// state and Poll redraws the tile.
    /// </summary>
    private static (StoreDailyDealSetting?, string, double, bool) StateOf(DailyDealSlotState slot) =>
        (slot.IsUnlocked ? slot.AssignedOfferSetting : null,
            slot.AssignedOfferValue, slot.AssignedOfferDropCount, slot.HasPurchased);

    private Widget PriceOf(DailyDealSlotState slot, StoreDailyDealSetting deal)
    {
        if (deal.IsFree)
            return new TextButton(Tone.Blue, "store-free").Holding(new Badge(static () => true));

        // Elixir goes first when a deal has both prices, as in the manager's Claim; the two must
        // agree, or the tile would show a price that isn't charged.
        bool isElixir = deal.CostBudsPerDrop > 0;
        // The price is fixed for the life of this button. A change of deal or amount rebuilds the
        // face, while the player's balance is read anew at each check.
        int price = isElixir ? slot.AssignedOfferBudCost : slot.AssignedOfferGemCost;
        return new PriceButton(Tone.Orange, isElixir ? "icons/elixir" : "icons/gem", () => price, Claim)
        {
            TextSize = 19,
            AffordableWhen = () => (isElixir ? LiveState.Required.Tokins : LiveState.Required.Gems) >= price,
        };
    }

    private static Row ClaimedMark(bool stampsIn)
    {
        var check = new Icon("ui/badge-check", 32);
        if (stampsIn)
            check.TweenZoom(1, 0.25f).From(1.6f).Eased(Ease.InQuad);
        return new Row { Gap = 6, Justify = Alignment.Center }.Holding(check, new UILocSheet("store-claimed", TextStyles.Name));
    }

    private void ShowLock(DailyDealSlotState slot, Widget onFace)
    {
        Look = Panel.TileViolet;
        // An unlocked slot without a deal gets a plain lock, since there is no location to name.
        if (slot.IsUnlocked)
        {
            onFace.AddChild(new Icon("ui/lock", 56).Pin(Anchor.Center));
            return;
        }

        var words = new UILocSheet(null, TextStyles.OnDark with { Size = 17 }) { Wrap = true };
        words.SetText("label-unlockInArea", slot.RequiredLocationName);
        Sprite? place = AssetManager.Required.FindSprite($"UI_Body_Location icon {slot.RequiredLocationName}-Locked");
        onFace.Holding(new Icon(null, 100) { Sprite = place }.CenterAt(Middle, 84), words.Sized(142, 48).CenterAt(Middle, 170));
    }

    private void OfferElixir(DailyDealSlotState slot)
    {
        // The deals may rotate while the player is deciding or watching a video.
        var wanted = StateOf(slot);
        LazyPurchase.OfferElixir(slot.AssignedOfferBudCost, ClaimIfSame, IsSame);

        // The comparison covers the deal, card, amount and claimed flag, so a slot that was
        // rotated or claimed in the meantime isn't bought.
        bool IsSame() => StateOf(slot) == wanted;

        void ClaimIfSame()
        {
            if (IsSame())
                Claim();
        }
    }

    private void Present(DailyDealSlotState slot, StoreDailyDealSetting deal)
    {
        int count = slot.AssignedOfferDropInt;
        DooberOrigin from = IsAlive ? this : DooberOrigin.ScreenCenter;
        DooberController flights = DooberController.Required;
        // Card deals get neither this sound nor a case below, and a chest gets the sound but no
        // flight.
        if (!deal.IsCardDeal)
            SoundManager.Play("Purchase-Store-Item");
        switch (deal.RewardType)
        {
            case DailyDealRewardType.Gems:
                OverlayMessageManager.Say("store-goods-added", LocalizationController.Format("label-gemCount-wData", count));
                flights.DropGems(count, from);
                break;
            case DailyDealRewardType.Buds:
                OverlayMessageManager.Say("store-goods-added", LocalizationController.Format("label-elixirCount-wData", count));
                flights.DropTokins(count, from);
                break;
            case DailyDealRewardType.Boost when GameSettingsManager.Instance.FindConsumableBoost(deal.RewardValue) is { } boost:
                // Only a profit multiplier flies as a boost with its count; the other kinds use
                // the instant income flight, which takes no count.
                if (boost.BoostType == ConsumableBoostType.ProfitMultiplier)
                    flights.DropBoost(boost, count, from);
                else
                    flights.DropInstantIncome(boost, from);
                break;
        }
    }
}
