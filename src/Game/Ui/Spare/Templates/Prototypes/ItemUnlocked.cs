/*
 * Assembles a popup without a layout class: a title, an animated crate, a group with its own
 * title, card and loading bar, and a grid of cards. The constructor makes the parts that need
 * other parts, and Build stacks them all in the window. The text setters only pass their words on
 * to one of the two titles.
 */
namespace Greenstack.Game;

/// <summary>A draft of the screen on which a crate gives up its cards.</summary>
public sealed class ItemUnlocked : BasePopup, iTemplate
{
    private readonly Window window = new(WindowFrame.Gold, "prototype-unlocked-title") { MaxHeight = 880 };

    public ItemUnlocked()
    {
        Title = new UI_Title(window);
        // Property initialisers run before the constructor's body, so the three parts handed over
        // here already exist.
        FakeFixedPopup = new UI_FakeFixedPopup([FakeFixedPopupTitle], [FakeFixedPopupCard], [FakeFixedPopupLoadingBar]);
        FakeFixedPopupCard.setImage(SpriteCatalog.Current.Get("icons/cards-strain"));
        // A condition rather than a fixed value, so the grid follows its content and is hidden
        // while it has no card.
        CardsObtained.VisibleWhen = () => CardsObtained.ListTransform.Children.Count > 0;
    }

    public UI_Title Title { get; }

    public UI_Treasure TreasureMechanic { get; } = new();

    public UI_FakeFixedPopup FakeFixedPopup { get; }

    public UI_Title FakeFixedPopupTitle { get; } = new();

    public UI_Card FakeFixedPopupCard { get; } = new() { Width = 150 };

    public UI_LoadingBar FakeFixedPopupLoadingBar { get; } = new("icons/cards-strain");

    public UI_ListObjects CardsObtained { get; } = new(new Grid { Columns = 4, Gap = new Vector2(10) }, height: 110);

    public UI_SimpleCloseButton SimpleCloseButton { get; } = new();

    public void setTitleText(string? text) => Title.setTitle(text);

    public void setTitleText(i18nData text) => Title.setTitle(text);

    public void setFakeTitleText(string? text) => FakeFixedPopupTitle.setTitle(text);

    /// <summary>
    /// An id without text also hides this title's subtitle line, so call setFakeSubtitleText
    /// afterwards.
    /// </summary>
    public void setFakeTitleText(i18nData text) => FakeFixedPopupTitle.setTitle(text);

    public void setFakeSubtitleText(string? text) => FakeFixedPopupTitle.setSubtitle(text);

    /// <summary>The draft reveals no cards.</summary>
    public void ShowCard()
    {
    }

    /// <inheritdoc cref="ShowCard"/>
    public void setCardOnList()
    {
    }

    protected override Widget Build() =>
        window.Holding(Title, TreasureMechanic, FakeFixedPopup, CardsObtained, SimpleCloseButton);
}
