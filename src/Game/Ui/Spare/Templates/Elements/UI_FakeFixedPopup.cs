namespace Greenstack.Game;

/// <summary>A panel inside a screen that has a header, a body and a footer of its own.</summary>
public sealed class UI_FakeFixedPopup : UI_Component
{
    public UI_FakeFixedPopup(UI_Component[] header, UI_Component[] body, UI_Component[] footer)
    {
        Header = header;
        Body = body;
        Footer = footer;
        AddChild(new Panel { Gap = 10, Padding = new Edges(14, 10, 14, 16) }).Holding(
            new Column().Holding(header),
            new UI_Body { Gap = 8 }.Holding(body),
            new UI_Footer { Gap = 8 }.Holding(footer));
    }

    public IReadOnlyList<UI_Component> Header { get; }

    public IReadOnlyList<UI_Component> Body { get; }

    public IReadOnlyList<UI_Component> Footer { get; }
}

public sealed class UI_Body : Column;

public sealed class UI_Footer : Column;

/// <summary>Marks the place of a combination's outcome.</summary>
public sealed class UI_CardResult : Column;
