using System.Globalization;

namespace Greenstack.Game;

/// <summary>
/// Shows a strain in the parts that a card, a row or a screen provides, and skips parts that are missing. Set
/// <see cref="StrainSetting"/> and call <see cref="Refresh"/>, or do both with <see cref="Show"/>.
/// </summary>
public sealed class StrainInfoComponent : BaseComponent
{
    private const string UnlockLOC = "label-unlockInArea";
    private const string UnlockThroughCrateLOC = "popup-ManagerLockedDesc";
    private const string InUSeTextID = "label-usedItems-wData";

    public static Color CommonColor => RarityColors.Lookup(RarityLevels.Common);

    public static Color RareColor => RarityColors.Lookup(RarityLevels.Rare);

    public static Color EpicColor => RarityColors.Lookup(RarityLevels.Epic);

    public static Color LegendaryColor => RarityColors.Lookup(RarityLevels.Legendary);

    public StrainSetting? StrainSetting { get; set; }

    /// <summary>The strain's record as the current location sees it; null without a strain.</summary>
    public StrainState? State =>
        StrainSetting is { Key.Length: > 0 } strain ? GameState.FindOrCreateStrainState(strain.Key) : null;

    public Image? BgFrame { get; set; }

    /// <summary>Chooses the picture of <see cref="BgFrame"/>.</summary>
    public Func<RarityLevels, Sprite?> Frames { get; set; } = static rarity => RarityFrames.Lookup(rarity);

    /// <summary>Replaces the rarity's frame while the strain is locked.</summary>
    public Sprite? LockedFrame { get; set; }

    public PlantPicture? IconImage { get; set; }

    public bool ShowLockedInGreyscale { get; set; } = true;

    public Image? BudImage { get; set; }

    public UILabel? NameLabel { get; set; }

    public UILabel? LevelLabel { get; set; }

    /// <summary>A text into which the level is put. If left out, only the level is shown.</summary>
    public string? LevelTextID { get; set; }

    public RarityRibbon? RarityText { get; set; }

    /// <summary>The rarity reads "Rare strain", not "Rare".</summary>
    public bool AddCompleteTextInRarity { get; set; }

    public CardProgress? ProgressBar { get; set; }

    /// <summary>Shown while the next level can be paid.</summary>
    public SceneObject? ShineRoot { get; set; }

    /// <summary>The free seeds.</summary>
    public UILabel? PlacementLimitLabel { get; set; }

    /// <summary>Says where a locked strain can be found.</summary>
    public UILabel? LockedDescription { get; set; }

    public SceneObject? LockedAreaRoot { get; set; }

    public SceneObject? UnlockedAreaRoot { get; set; }

    /// <summary>Shown for event strains only.</summary>
    public UILabel? EventStrainMultiplierLabel { get; set; }

    public void Show(StrainSetting strain)
    {
        StrainSetting = strain;
        Refresh();
    }

    public void Refresh()
    {
        if (StrainSetting is not { } strain || State is not { } state)
            return;
        DrawPictures(strain, state.IsUnlocked);
        UnlockedAreaRoot?.Active = state.IsUnlocked;
        LockedAreaRoot?.Active = !state.IsUnlocked;
        NameLabel?.text = state.IsUnlocked ? strain.Name : LocalizationController.Format("label-questionMarks");
        LockedDescription?.text = state.IsUnlocked ? "" : WhereToFind(strain);
        LevelLabel?.text = LevelTextID is null ? $"{state.Level}" : LocalizationController.Format(LevelTextID, state.Level);
        RarityText?.Show(strain.Rarity, AddCompleteTextInRarity ? "label-itemWithRarity" : null);
        ShineRoot?.Active = state.CanAffordLevelUp;
        EventStrainMultiplierLabel?.Active = strain.IsEventStrain;
        EventStrainMultiplierLabel?.text = Language.Lookup("event-strain-multilier")
            .Replace("{0}", strain.BonusProfitMultiplier.ToString(CultureInfo.InvariantCulture));
        if (!state.IsUnlocked)
            return;
        ProgressBar?.Show(state);
        PlacementLimitLabel?.text =
            LocalizationController.Format(InUSeTextID, "\n", state.CurrentSeedsAvailable, state.MaxSeedsAvailable);
    }

    private static string WhereToFind(StrainSetting strain)
    {
        if (strain.IsEventStrain)
            return LocalizationController.Format("label-locked");
        return GameState.FindLocationState(strain.LocationId) is { IsUnlocked: true }
            ? LocalizationController.Format(UnlockThroughCrateLOC, "\n")
            : LocalizationController.Format(UnlockLOC, strain.LocationSetting?.Name);
    }

    private void DrawPictures(StrainSetting strain, bool isUnlocked)
    {
        BgFrame?.Sprite = (isUnlocked ? null : LockedFrame) ?? Frames(strain.Rarity) ?? BgFrame.Sprite;
        BudImage?.Sprite = strain.BudSprite;
        IconImage?.Sprite = strain.PlantImageSprite;
        IconImage?.IsGrey = !isUnlocked && ShowLockedInGreyscale;
    }
}
