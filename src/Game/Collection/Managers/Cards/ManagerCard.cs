/*
 * Lays out the parts of the card and hands them to a ManagerInfoComponent, which fills them in and
 * keeps them up to date. The card itself knows no manager until one is given to Info.
 */
namespace Greenstack.Game;

/// <summary>
/// A manager's tall card, 120 x 216: the level, the person, the room, the name and the progress towards the next level.
/// </summary>
public sealed class ManagerCard : Widget
{
    public ManagerCard(float zoom = 1)
    {
        Zoom = zoom;
        this.Sized(120, 216);
        var frame = new CardFrame();
        var bust = new ManagerBust(0.74f);
        var name = new UILabel(TextStyles.OnPaper(14.5f, FontWeight.Bold)) { MinSize = 11 };
        var plate = new LevelPlate();
        var room = new Icon(null, 30);
        var padlock = new Icon("ui/badge-lock", 30);
        var shine = new CardShine(290);
        Progress = CardProgress.OnCard();
        // The room icon and the padlock share one spot, because Info hides the room icon whenever
        // it shows the padlock. Moving one of them means moving both.
        this.Holding(
            shine.Pin(Anchor.Center),
            frame.Stretch(),
            bust.At(11, 15, 98, 140),
            name.CenterAt(60, 174).Sized(96, 20),
            Progress.CenterAt(60, 199.5f),
            room.CenterAt(96, 28),
            padlock.CenterAt(96, 28),
            plate.CenterAt(12, 15));

        // Parts that are not set here, such as the duration label and the booster lines, stay null
        // and are left out of the drawing.
        Info = Add(new ManagerInfoComponent
        {
            Frame = frame,
            LockedFrame = SpriteCatalog.Current.Get("cards/tall-locked"),
            Icon = bust.Picture,
            NameLabel = name,
            LevelStarRoot = plate,
            CardProgressFill = Progress,
            RoomIcon = room,
            LockedRoot = padlock,
            ShineRoot = shine,
        });
    }

    public ManagerInfoComponent Info { get; }

    public CardProgress Progress { get; }
}
