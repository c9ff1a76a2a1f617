namespace Greenstack.Game;

/// <summary>The base of the elements from which ready-made layouts are put together. Each is a column of its parts.</summary>
public abstract class UI_Component : Column
{
    protected UI_Component()
    {
        Gap = 6;
        Justify = Alignment.Center;
    }

    public int m_width { get; private set; }

    public int m_height { get; private set; }

    public BasePopup? popupOwner => FindAbove<BasePopup>();

    /// <summary>Only notes the numbers; the layout follows <see cref="Widget.Width"/> and <see cref="Widget.Height"/>.</summary>
    public void SetSize(int width, int height)
    {
        m_width = width;
        m_height = height;
    }

    /// <summary>A label that takes no room while it has nothing to say.</summary>
    protected static UILabel OptionalLabel(TextStyle style, TextAlign align = TextAlign.Center)
    {
        var label = new UILabel(style) { Wrap = true, Align = align };
        return label.ShownWhen(() => label.text.Length > 0);
    }
}
