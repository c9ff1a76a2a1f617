namespace Greenstack.Game;

/// <summary>The strains that the selected plot can take: those with a free seed, except the one that grows there.</summary>
public sealed class PickUnlockedStrainList(Func<SceneObject>? listItemPrefab = null) : PickStrainList(listItemPrefab)
{
    /// <summary>Makes the first row golden while the highest profit comes first.</summary>
    public bool MarksBest { get; init; }

    private static bool IsDescending => SortOrder == StrainSortOptions.HighToLow;

    public SortButton CreateSortButton() =>
        new(static () => IsDescending, "label-highest-profit", "label-lowest-profit", ToggleSort);

    public void ToggleSort()
    {
        SortOrder = StrainSortOptions.Flipped(SortOrder);
        Refresh();
        Owner.FindAbove<ScrollView>()?.VerticalPosition = 1;
    }

    public override void RefreshDisplayItem(PickStrainListItem displayItem, StrainSetting dataItem)
    {
        displayItem.IsBest = MarksBest && IsDescending && displayItem == currentDisplayItems[0];
        base.RefreshDisplayItem(displayItem, dataItem);
    }

    protected override bool Offers(StrainSetting strain) =>
        GameState.FindStrainState(strain.Key) is { IsUnlocked: true, CurrentSeedsAvailable: > 0 }
        && strain.Key != GrowRoomController.Instance?.SelectedPlot?.StrainSetting?.Key;
}
