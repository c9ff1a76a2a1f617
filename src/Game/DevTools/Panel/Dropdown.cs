/*
 * Keeps the option texts and their buttons in step through AddOption, while Choose stores the
 * index that the face reads back as text.
 */
namespace Greenstack.Game;

/// <summary>Shows the chosen option. A tap unfolds all options below it.</summary>
public sealed class Dropdown : Column
{
    private readonly List<string> options = [];
    private readonly Column choices = new();
    private readonly Panel list = new(Panel.Inset) { Active = false, Height = 240 };

    public Dropdown()
    {
        Gap = 4;
        // With no options yet, the lookup finds nothing and the face stays blank.
        var chosen = new Label(() => options.ElementAtOrDefault(Value) ?? "", TextStyles.Name) { Align = TextAlign.Left };
        Row face = new Row().Holding(chosen.Flexible(), new Icon("ui/sym-arrow-down", 20) { Color = Palette.Base });
        this.Holding(
            new Button("ui/input", () => list.Active = !list.Active) { Name = "Dropdown", Height = 44 }.Holding(face),
            list.Holding(new ScrollList(choices, overhang: 0)));
    }

    /// <summary>
    /// Starts at 0, so the first option added counts as chosen without a tap.
    /// </summary>
    public int Value { get; private set; }

    public void AddOption(string text)
    {
        // Captured per option, so two with the same text remain distinct.
        int index = options.Count;
        options.Add(text);
        choices.AddChild(new Button(() => Choose(index)) { Name = text, Height = 32 })
            .AddChild(new Label(text, TextStyles.Body) { Align = TextAlign.Left });
    }

    private void Choose(int index)
    {
        Value = index;
        list.Active = false;
    }
}
