/*
 * Lays a showcase above a group of a title, a loading bar and two rows of values. Both
 * setObjectValueData overloads end in FillRow, which finds the row by its index and writes the
 * present value back where it gets null.
 */
namespace Greenstack.Game;

/// <summary>A draft of a manager's details: the picture, a bar of cards and rows of values.</summary>
public sealed class ManagerDetails() : TitledLayout(WindowFrame.Large, "feature-managers")
{
    public UI_Showcase Showcase { get; } = new("icons/manager");

    public UI_Title FakeFixedPopupTitle { get; } = new();

    public UI_LoadingBar FakeFixedPopupLoadingBar { get; } = new("icons/cards-manager");

    /// <summary>
    /// The index is the number that setObjectValueData expects, so 0 and 1 are valid.
    /// </summary>
    public IReadOnlyList<UI_ObjectWithDescription> FakeFixedPopupObjectDescription { get; } = [new(), new()];

    /// <summary>
    /// Made on first use, because a property initialiser can't refer to other instance members.
    /// Later reads return the same group.
    /// </summary>
    public UI_FakeFixedPopup FakeFixedPopup =>
        field ??= new([FakeFixedPopupTitle], [FakeFixedPopupLoadingBar], [.. FakeFixedPopupObjectDescription]);

    public override Widget Build() => Window.Holding(Showcase, FakeFixedPopup);

    public void setShowcaseTitle(string? text) => Showcase.setTitle(text);

    public void setShowcaseSubtitle(string? text) => Showcase.setSubText(text);

    public void setFakeFixedTitle(string? text) => FakeFixedPopupTitle.setTitle(text);

    public void setFakeFixedTitle(i18nData text) => FakeFixedPopupTitle.setTitle(text);

    /// <summary>Fills a row of values. What is missing or empty stays as it was.</summary>
    public void setObjectValueData(int number, Sprite? image, string? title, string? value) =>
        FillRow(number, image, title is "" ? null : title, value is "" ? null : value);

    /// <summary>
    /// The ids convert to an empty string, not to null, so FillRow writes them and both texts
    /// become blank.
    /// </summary>
    public void setObjectValueData(int number, Sprite? image, i18nData title, i18nData value) =>
        FillRow(number, image, title, value);

    private void FillRow(int number, Sprite? image, string? title, string? value)
    {
        // ElementAtOrDefault gives null outside the range, so -1 or 2 is ignored without an
        // exception.
        if (FakeFixedPopupObjectDescription.ElementAtOrDefault(number) is not { } row)
            return;
        // setImage hides the picture on null, so the present sprite is passed back to keep it
        // visible.
        row.setImage(image ?? row.itemImage.Sprite);
        row.setTitle(title ?? row.Title.text);
        row.setSubtitle(value ?? row.subtitleText.text);
    }
}

public sealed class ManagerDetailsPrototype : LayoutPopup<ManagerDetails>;
