using System.Globalization;

namespace Greenstack.Game;

/// <summary>The figures of a room, each as it is now and as it will be after the next purchase.</summary>
internal abstract class RoomStatsUI() : Image(Panel.Row)
{
    private const float LineHeight = 50;
    private const float IconSize = 37;

    private readonly List<(Label Now, Icon Arrow, Label Next)> lines = [];

    /// <summary>The factor by which the next purchase raises what the room can handle.</summary>
    public double Gain { get; private set; }

    /// <param name="numberOfLevels">How many levels the next purchase buys; 0 at the final level.</param>
    public void Refresh(GrowLocationState location, int numberOfLevels)
    {
        RoomFigures now = Figures(location, 0);
        RoomFigures next = Figures(location, numberOfLevels);
        Gain = next.Rate / now.Rate;
        Show(0, now.First, next.First, numberOfLevels);
        Show(1, now.Second, next.Second, numberOfLevels);
        Show(2, PerSecond(now.Rate), PerSecond(next.Rate), numberOfLevels);
    }

    /// <summary>Small amounts keep a decimal, since the first levels would otherwise seem to change nothing.</summary>
    protected static string Amount(double value) =>
        value < 100 ? value.ToString("0.#", CultureInfo.InvariantCulture) : value.ToFigure();

    /// <summary>What the lines would say if the room were that many levels higher.</summary>
    protected abstract RoomFigures Figures(GrowLocationState location, int levelsAhead);

    /// <summary>Adds the last line. It isn't the profit, since a slower room may let less through.</summary>
    protected void AddRateLine() => AddLine(new Icon(null, IconSize).With(new CurrencySprite()), "label-can-handle");

    protected void AddLine(string icon, string nameKey) => AddLine(new Icon(icon, IconSize), nameKey);

    private static string PerSecond(double value) => LocalizationController.Format("popup-details-perSec", Amount(value));

    private void Show(int line, string now, string next, int numberOfLevels)
    {
        (Label nowLabel, Icon arrow, Label nextLabel) = lines[line];
        bool changes = numberOfLevels > 0 && next != now;
        nowLabel.Text = now;
        arrow.Active = changes;
        nextLabel.Active = changes || numberOfLevels == 0;
        nextLabel.Text = changes ? next : LocalizationController.Format("label-max");
        nextLabel.Style = nextLabel.Style with { Color = changes ? Palette.GainText : Palette.MaxText };
    }

    private void AddLine(Icon icon, string nameKey)
    {
        float top = lines.Count * LineHeight;
        float y = top + 26;
        var name = new UILocSheet(nameKey, TextStyles.Name with { Size = 16 }) { Align = TextAlign.Left };
        var now = new Label("", TextStyles.Name with { Size = 16 }) { Align = TextAlign.Right };
        var next = new Label("", TextStyles.Gain with { Size = 17 }) { Align = TextAlign.Right };
        var arrow = new Icon("ui/sym-arrow-right", 18);
        if (lines.Count > 0)
            AddChild(new Divider().Wide(396).At(16, top, Anchor.Left));
        this.Tall(top + LineHeight + 4).Holding(
            icon.CenterAt(34, y),
            name.Wide(146).At(62, y, Anchor.Left),
            now.Wide(74).At(282, y, Anchor.Right),
            arrow.CenterAt(304, y),
            next.Wide(92).At(410, y, Anchor.Right));
        lines.Add((now, arrow, next));
    }

    /// <param name="Rate">What the room can handle per second.</param>
    protected readonly record struct RoomFigures(string First, string Second, double Rate);
}
