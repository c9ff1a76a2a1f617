namespace Greenstack.Game;

/// <summary>
/// What the pages of the cheat panel are made of. Their words are for developers, so they aren't in the text table.
/// </summary>
internal static class CheatLook
{
    private const float ControlHeight = 44;

    public static Column Page(params Widget[] rows) => new Column { Gap = 8 }.Holding(rows);

    public static Row Line(params Widget[] widgets) => new Row { Gap = 8 }.Holding(widgets);

    public static Row Line(Tone tone, params Cheat[] cheats) =>
        Line([.. cheats.Select(cheat => Control(tone, cheat.Caption, cheat.Run))]);

    public static Row Heading(string text) => Heading(new Label(text));

    public static Row Heading(Label label)
    {
        label.Style = TextStyles.OnPaper(14, FontWeight.Bold);
        return Line(label, new Divider().Flexible());
    }

    /// <summary>A button that needs the shop, and is grey without it.</summary>
    public static TextButton Control(Tone tone, string caption, Action run, string? icon = null)
    {
        TextButton button = ControlForAnyScene(tone, caption, run, icon);
        button.EnabledWhen = () => GameScene.Instance is not null;
        return button;
    }

    public static TextButton ControlForAnyScene(Tone tone, string caption, Action run, string? icon = null)
    {
        var button = new TextButton(tone, null, run, icon) { Name = caption, TextSize = 15, Padding = new Edges(8, 0, 8, 6) };
        button.Caption.text = caption;
        return button.Tall(ControlHeight).Flexible();
    }

    public static InputField Field(string name, string text) =>
        new InputField { Name = name, Text = text }.Tall(ControlHeight).Flexible();

    /// <summary>A button that takes the field's number, and is grey while that is unreadable, negative or too large.</summary>
    public static TextButton Taking(InputField field, Tone tone, string caption, double most, Action<double> run)
    {
        double Number() => double.TryParse(field.Text, System.Globalization.CultureInfo.InvariantCulture, out double n) ? n : -1;
        TextButton button = Control(tone, caption, () => run(Number()));
        button.EnabledWhen = () => GameScene.Instance is not null && Number() is >= 0 and var number && number <= most;
        return button;
    }
}
