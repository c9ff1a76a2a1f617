/*
 * Builds the card's parts in the constructor and sets them out on a fixed area of 60 by 74. The
 * bust, plate, padlock and progress bar are laid over a frame that fills the card. No manager is
 * chosen here; the owner works with Info and Progress afterwards.
 */
namespace Greenstack.Game;

/// <summary>The small card of tiles and summaries, 60 x 74: the person, the level and the cards.</summary>
public sealed class MiniManagerCard : Widget
{
    public MiniManagerCard(float zoom = 1)
    {
        Zoom = zoom;
        this.Sized(60, 74);
        var frame = new CardFrame();
        var bust = new ManagerBust(0.27f);
        var plate = new LevelPlate { Zoom = 0.68f };
        var padlock = new Icon("ui/badge-lock", 21);
        Progress = CardProgress.OnMiniCard();
        this.Holding(
            frame.Stretch(),
            bust.At(6, 7, 48, 44),
            Progress.CenterAt(30, 62.5f),
            plate.CenterAt(6, 6),
            padlock.CenterAt(52, 48));

        // Comes after the layout because it refers to the very widgets placed above.
        Info = Add(new ManagerInfoComponent
        {
            Frame = frame,
            Frames = RarityFrames.LookupMini,
            LockedFrame = SpriteCatalog.Current.Get("cards/mini-locked"),
            Icon = bust.Picture,
            LevelStarRoot = plate,
            CardProgressFill = Progress,
            LockedRoot = padlock,
        });
    }

    public ManagerInfoComponent Info { get; }

    public CardProgress Progress { get; }
}
