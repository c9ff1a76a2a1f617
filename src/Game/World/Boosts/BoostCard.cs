namespace Greenstack.Game;

/// <summary>
/// A boost as shown in deals, offers and rewards: its picture with the factor or the sum on it, its name and its time. To fill
/// it, call <c>Info.Show(boost)</c>.
/// </summary>
public sealed class BoostCard : Column
{
    /// <param name="iconSize">The figure on the picture grows with it.</param>
    /// <param name="onDark">White letters and a clock pill, for a stage or a backdrop.</param>
    public BoostCard(float iconSize = 84, bool onDark = false)
    {
        Gap = onDark ? 6 : 2;
        Align = Alignment.Center;
        Justify = Alignment.Center;

        Color outline = onDark ? Tone.Blue.Deep : Tone.Orange.Deep;
        TextStyle figureStyle = TextStyles.Outlined(Math.Max(14, iconSize * 0.3f), outline) with { Drop = 1.5f };
        var icon = new Icon(null, iconSize);
        Label factor = new Label("", figureStyle).Pin(Anchor.BottomRight, iconSize * 0.2f, 0);
        Label sum = new Label("", figureStyle with { OutlineColor = Tone.Green.Deep }).Pin(Anchor.Bottom, 0, 2);
        Title = new Label("", onDark ? TextStyles.Outlined(20, outline) : TextStyles.Name with { Size = 15 });
        var time = new Label("", onDark ? TextStyles.Outlined(14, Palette.DarkOutline) : TextStyles.Name with { Size = 14 });
        Time = onDark
            ? new Pill(time, look: Pill.Timer) { MinWidth = 80 }
            : new Row { Gap = 4 }.Holding(new Icon("icons/timer", 20), time);
        this.Holding(icon.Holding(factor, sum), Title, Time);

        Info = Add(new ConsumableBoostInfoComponent
        {
            IconImage = icon,
            MultiplierLabel = factor,
            CoinDropLabel = sum,
            TitleLabel = Title,
            DurationLabel = time,
        });
    }

    public ConsumableBoostInfoComponent Info { get; }

    /// <summary>Switch it off where the tile has a heading of its own.</summary>
    public Label Title { get; }

    public Widget Time { get; }
}
