namespace Greenstack.Game;

/// <summary>A layout in a window, with a title that its caller may replace.</summary>
public abstract class TitledLayout : PopupLayout, iTemplate
{
    protected TitledLayout(WindowFrame frame, string? titleKey = null)
    {
        Window = new Window(frame, titleKey);
        Title = Window.AddChild(new UI_Title(Window));
    }

    public UI_Title Title { get; }

    protected Window Window { get; }

    public void setTitleText(string? text) => Title.setTitle(text);

    public void setTitleText(i18nData text) => Title.setTitle(text);
}
