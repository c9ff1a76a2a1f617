namespace Greenstack.Game;

/// <summary>The choice of language. The mark moves at once, and all screens close when the new texts have loaded.</summary>
public sealed class PopupLanguage : BasePopup
{
    /// <summary>These names are never translated, so that everybody finds their own language.</summary>
    public static string OwnNameOf(SupportedLanguage language) => language switch
    {
        SupportedLanguage.German => "Deutsch",
        SupportedLanguage.Spanish => "Español",
        SupportedLanguage.French => "Français",
        SupportedLanguage.Italian => "Italiano",
        SupportedLanguage.Portuguese => "Português",
        _ => $"{language}",
    };

    public void OnButtonClicked(string language) => LocalizationController.SetLanguage(language);

    protected override Widget Build() => new Window(WindowFrame.Large, "popup-language-title")
    {
        Width = 400,
        Gap = 10,
        Children =
        [
            .. Enum.GetValues<SupportedLanguage>()
                .Except([SupportedLanguage.Default])
                .OrderBy(language => language != SupportedLanguage.English)
                .ThenBy(OwnNameOf, StringComparer.Ordinal)
                .Select(BuildChoice),
        ],
    };

    protected override void OnWake()
    {
        base.OnWake();
        Listen(GameEvents.OnLanguageChanged, OnLanguageChanged);
    }

    private void OnLanguageChanged()
    {
        if (IsVisible)
            popupController.HideAll();
    }

    private GameButton BuildChoice(SupportedLanguage language)
    {
        var mark = new Icon(null, 33);
        var choice = new GameButton(Panel.Row, () => OnButtonClicked(language.ToString()))
        {
            Name = language.ToString(),
            Pays = true,
        };
        choice.OnRefresh = () =>
        {
            bool isChosen = LocalizationController.CurrentLanguage == language;
            choice.SetSprite(isChosen ? Panel.RowSelected : Panel.Row);
            mark.SetSprite(isChosen ? "ui/radio-on" : "ui/radio-off");
        };
        return choice.Tall(54).Holding(
            mark.CenterAt(32, 26),
            new Label(OwnNameOf(language), TextStyles.Name with { Size = 18 }).At(62, 26, Anchor.Left));
    }
}
