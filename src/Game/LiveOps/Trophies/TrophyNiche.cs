namespace Greenstack.Game;

/// <summary>A cup as it stands on a shelf of the trophy room, with its plate on the board below.</summary>
public sealed class TrophyNiche : Widget
{
    public const int PerShelf = 3;
    public const float CupSize = 106;

    /// <summary>The distance from the top of a shelf's compartment to the board.</summary>
    public const float BoardY = 140;

    public static readonly Vector2 Room = new(166, 212);

    public TrophyNiche()
    {
        var info = Add(new TrophyInfoComponent(
            new UILabel(TextStyles.OnPaper(15, FontWeight.Bold)),
            new UILabel(TextStyles.OnPaper(12.5f)),
            new Icon(null, CupSize)));
        this.Holding(
            info.TrophyImage.At(Room.X / 2, BoardY - 2, Anchor.Bottom),
            new Twinkle(22).CenterAt(128, 34).ShownWhen(() => Twinkles),
            new Image("ui/tile").Sized(148, 44).CenterAt(Room.X / 2, BoardY + 28),
            info.TrophyTitle.Sized(132, 18).CenterAt(Room.X / 2, BoardY + 19),
            info.TrophyDescription.Sized(132, 16).CenterAt(Room.X / 2, BoardY + 36));
    }

    public bool Twinkles { get; set; }
}
