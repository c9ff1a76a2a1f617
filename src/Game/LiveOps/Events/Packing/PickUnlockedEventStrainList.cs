namespace Greenstack.Game;

/// <summary>The player's strains that still have seeds to pack.</summary>
public sealed class PickUnlockedEventStrainList(PopupEventStrainSelect screen) : PickEventStrainList(screen)
{
    public int TotalStrains => currentDisplayItems.Count;

    protected override bool Offers(StrainSetting strain) => Screen.Bag.LeftOf(strain) > 0;
}
