namespace Greenstack.Game;

/// <summary>Tells players who are about to buy a shop that they have nothing to plant in it.</summary>
public sealed class NoSeedsWarning : UILocSheet
{
    public NoSeedsWarning()
        : base("popup-map-no-seeds", TextStyles.OnPaper(15) with { Color = Palette.LossText })
    {
        Wrap = true;
        VisibleWhen = static () => !StrainStateQuery.Instance.HasSeedsAtHome;
    }
}
