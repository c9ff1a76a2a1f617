/*
 * Shows one loot card and counts its balance up in steps. Refresh fills in the face and picks the
 * number of steps, Restart sets the flight and the step counter back, and once the card is in
 * place OnUpdate calls Tick at intervals until the steps are used up. Refresh leaves the step
 * counter alone, so counting a new card from the start needs Restart too.
 */
namespace Greenstack.Game;

/// <summary>
/// The big card. Its drop has been granted already; once the card is in place, it counts the player's balance up from
/// what it was before.
/// </summary>
public sealed class CrateCard(CrateCardAnimationController cardAnimator) : BaseComponent
{
    private const float timeBetweenTicks = 0.15f;
    private const int PlainTicks = 3;
    private const int MostTicks = 10;

    private readonly LootCard card = new();
    private readonly UILabel ValueLabel = new() { Align = TextAlign.Right };
    private readonly LevelPlate plate = new();
    private readonly CardProgress progress = CardProgress.OnCard();
    private readonly Image highlight = new("cards/count-fill") { Alpha = 0, KeepsProportions = false };
    private CardFace? face;
    private int tickCount;
    private int totalTicks;
    private float tickT;

    public LootDropData? DropSetting => face?.Drop;

    public bool IsInPlace => cardAnimator.IsCardInPlace;

    /// <summary>
    /// Leaves the step counter alone, so the balance still counts up once the card is in place.
    /// </summary>
    public void JumpToAnimationEnd() => cardAnimator.TriggerAnimationEnd();

    public void Restart()
    {
        cardAnimator.Restart();
        tickCount = 0;
        tickT = 0;
    }

    public void Refresh(CardFace shown)
    {
        // Has to come first, since DropSetting reads the drop from this field.
        face = shown;
        CollectibleState? record = DropSetting?.CardRecord;
        bool isTall = shown.Manager is not null;
        card.Show(shown, isTall);
        cardAnimator.Prepare(shown.Rarity, isTall);
        // A drop with a card record uses the progress bar, and one without it the card's own
        // meter.
        card.HasMeter = record is null;
        progress.Active = record is not null;
        plate.Active = record is not null && !shown.IsNew;
        plate.Label.text = $"{record?.Level}";
        ValueLabel.Style = TextStyles.Outlined(21, OutlineOf(shown.Rarity), 4);
        ValueLabel.text = shown.Amount;
        // Goods of a purchase have no drop and get no steps, so OnUpdate never ticks for them.
        // Where the amount decides, 4 give 4 steps and 25 give 10. The lower bound of 1 keeps Tick
        // from dividing by zero.
        totalTicks = DropSetting?.LootDropType switch
        {
            null => 0,
            LootDropTypes.Gems or LootDropTypes.Cash or LootDropTypes.Crate => PlainTicks,
            _ => Math.Clamp(DropSetting.DroppedValueCeil, 1, MostTicks),
        };
    }

    /// <param name="isSilent">Shows the current step again instead of taking the next.</param>
    public void Tick(bool isSilent)
    {
        if (DropSetting is not { LootEntry: { } row } drop)
            return;
        if (!isSilent)
            tickCount++;
        // The balance already holds the drop, so the part not yet counted is taken off. With 25
        // cards in 10 steps, step 4 leaves 25 * 6 / 10 = 15, and a balance of 40 shows as 25.
        double uncounted = drop.DroppedValue * Math.Max(0, totalTicks - tickCount) / totalTicks;
        if (drop.CardRecord is { } record)
            ShowCards(record, Counted(record.CardCount, uncounted));
        else
            card.MeterLabel.text = FormatBalance(row, uncounted);
        if (TickSound(row.DropType) is { } sound)
            SoundManager.Play(sound);

        Widget meter = progress.Active ? progress : card.MeterLabel;
        // A punch lasts as long as the gap between ticks, so the previous one may still be
        // running; without the reset its leftover scale would carry over.
        meter.KillTweens();
        meter.Zoom = 1;
        meter.PunchScale(new Vector2(0.02f, 0.1f), timeBetweenTicks);
        highlight.KillTweens();
        highlight.TweenFade(0, timeBetweenTicks).From(0.35f);
    }

    protected override void OnAttach()
    {
        Owner.AddChild(card.Pin(Anchor.Center).Holding(
            ValueLabel.Pin(Anchor.BottomRight, -13, -72, Anchor.Right).Sized(94, 28),
            progress.Pin(Anchor.Bottom, 0, -16.5f, Anchor.Center),
            highlight.Pin(Anchor.Bottom, 0, -16.5f, Anchor.Center).Sized(97, 14),
            plate.CenterAt(12, 15)));
        cardAnimator.OnCardInPlaceEvent += AnnounceUnlock;
    }

    protected override void OnUpdate()
    {
        if (!IsInPlace || tickCount >= totalTicks)
            return;
        tickT += (float)FrameTime.Delta;
        if (tickT < timeBetweenTicks)
            return;
        // The excess is dropped, so a long frame gives one tick and not several.
        tickT = 0;
        Tick(isSilent: false);
    }

    private static Color OutlineOf(RarityLevels rarity) => rarity switch
    {
        RarityLevels.Legendary => Tone.Gold.Deep,
        RarityLevels.Epic => Palette.Hex(0x6a1fb0),
        _ => Tone.Blue.Deep,
    };

    /// <summary>
    /// Rounds up to whole units: 10 gems in 3 steps on a balance of 50 show as 44, 47 and 50. The
    /// result stays at 0 if the balance is smaller than the uncounted part.
    /// </summary>
    private static int Counted(int balance, double uncounted) => (int)Math.Ceiling(Math.Max(0, balance - uncounted));

    private static string? TickSound(LootDropTypes type) => type switch
    {
        LootDropTypes.Gems => "Collect-Gems",
        LootDropTypes.Cash => "Cash-Collect",
        LootDropTypes.Buds or LootDropTypes.ConsumableBoost => "Glass-Ping",
        LootDropTypes.StrainCard or LootDropTypes.ManagerCard => "Collect-Bud-Card",
        _ => null,
    };

    private string FormatBalance(LootTableEntrySetting row, double uncounted) => row.DropType switch
    {
        LootDropTypes.Cash => Math.Max(0, CountryState.Cash - uncounted).ToFigure(),
        LootDropTypes.Gems => $"{Counted(GameState.Gems, uncounted)}",
        LootDropTypes.Buds => $"{Counted(GameState.Tokins, uncounted)}",
        _ => $"{Counted(InventoryManager.CountItem(row.InventoryKey), uncounted)}",
    };

    /// <summary>
    /// A requirement of 0 means that no further level can be reached, so the bar stays empty.
    /// Before the last step the number is passed in, because the record already holds the full
    /// count.
    /// </summary>
    private void ShowCards(CollectibleState record, int cards)
    {
        int required = record.CardsRequiredForNextLevel;
        if (required == 0)
            progress.Show($"{cards}/{LocalizationController.Format("label-max")}", share: 0);
        else if (cards == record.CardCount)
            progress.Show(record);
        else
            progress.Show(cards, required, isGold: cards >= required);
    }

    /// <summary>
    /// Runs as the card lands. A card that unlocked nothing matches neither case and passes without
    /// a toast.
    /// </summary>
    private void AnnounceUnlock()
    {
        if (face is { Drop.DidUnlockStrain: true, Strain: { } strain })
            Announce(strain.PlantImageSprite, "label-newItemUnlocked");
        else if (face is { Drop.DidUnlockManager: true, Manager: { } manager })
            Announce(manager.HeadSprite, "label-newChampionUnlocked");

        void Announce(Sprite? picture, string textKey)
        {
            SoundManager.Play("Plan-Discovered");
            ToastManager?.CreateToast(picture, LocalizationController.Format(textKey), subject: card);
        }
    }
}
