using System.Globalization;

namespace Greenstack.Game;

/// <summary>The figures of a room, each as it is now and as the next purchase makes it.</summary>
internal abstract class RoomStatsUI() : Image(Panel.Row)
{
    private const float LineHeight = 50;
    private const float IconSize = 37;

    private readonly List<(Label Now, Icon Arrow, Label Next)> lines = [];

    /// <param name="numberOfLevels">What the next purchase buys; 0 at the final level.</param>
    public void Refresh(GrowLocationState location, int numberOfLevels)
    {
        string[] now = Figures(location, 0);
        string[] next = Figures(location, numberOfLevels);
        for (int i = 0; i < lines.Count; i++)
        {
            lines[i].Now.Text = now[i];
            lines[i].Next.Text = numberOfLevels > 0 ? next[i] : LocalizationController.Format("label-max");
            Color color = numberOfLevels == 0 ? Palette.MaxText : next[i] == now[i] ? Palette.Text : Palette.GainText;
            lines[i].Next.Style = lines[i].Next.Style with { Color = color };
            lines[i].Arrow.Active = numberOfLevels > 0;
        }
    }

    /// <summary>Small amounts keep a decimal, or the first levels would seem to change nothing.</summary>
    protected static string Amount(double value) =>
        value < 100 ? value.ToString("0.#", CultureInfo.InvariantCulture) : value.ToFigure();

    protected static string PerSecond(double value) => LocalizationController.Format("popup-details-perSec", Amount(value));

    /// <summary>One text for each line, with the room so many levels higher.</summary>
    protected abstract string[] Figures(GrowLocationState location, int levelsAhead);

    protected void AddProfitLine() => AddLine(new Icon(null, IconSize).With(new CurrencySprite()), "label-profit");

    protected void AddLine(string icon, string nameKey) => AddLine(new Icon(icon, IconSize), nameKey);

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
}
