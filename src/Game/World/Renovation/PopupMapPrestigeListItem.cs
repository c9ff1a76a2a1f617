/*
 * Builds its widgets once in the constructor and lets Show fill them, so a row can be given
 * another location later. What can change between two calls of Show, such as the look, the
 * button's tone, the badge and the rate, reads LocationState through lambdas instead. A click
 * passes the location's id on to PopupPrestige.
 */
namespace Greenstack.Game;

/// <summary>A location in the map's list of renovations: its level, multiplier and rate, and the way to its renovation.</summary>
public sealed class PopupMapPrestigeListItem : Panel
{
    private static readonly TextStyle FigureStyle = TextStyles.OnPaper(14, FontWeight.SemiBold);

    private readonly Icon icon = new(null, 58);
    private readonly Icon cashIcon = new(null, 24);
    private readonly UILabel title = new(TextStyles.Name with { Size = 18 }) { Align = TextAlign.Left };
    private readonly UILabel level = new(FigureStyle) { Align = TextAlign.Left };
    private readonly UILabel multiplier = new(TextStyles.Gain with { Size = 14 }) { Align = TextAlign.Left };

    public PopupMapPrestigeListItem()
    {
        Height = 88;
        LookSource = () => LocationState.IsUnlocked ? Row : RowLocked;
        PrestigeButton = new TextButton(Tone.Violet, "label-renovate", PrestigeClicked) { TextSize = 18 };
        PrestigeButton.AddChild(new Badge(() => LocationState.CanAffordRenovation));
        // The maximum is tested first, so a finished location is gold whatever CanAffordRenovation
        // says.
        PrestigeButton.OnRefresh = () => PrestigeButton.Tone = LocationState switch
        {
            { IsMaxPrestigeLevel: true } => Tone.Gold,
            { CanAffordRenovation: true } => Tone.Green,
            _ => Tone.Violet,
        };
        // Has the opposite condition to the row with the locked notice below, so exactly one of
        // the two is shown under the title.
        Row figures = new Row { Gap = 3 }.ShownWhen(() => LocationState.IsUnlocked).Holding(
            new Icon("ui/star", 22),
            level.Wide(20),
            multiplier.Wide(48),
            cashIcon,
            new RateLabel(() => LocationState, FigureStyle) { Align = TextAlign.Left }.Flexible());
        var locked = new UILocSheet("popup-map-not-unlocked", TextStyles.Small with { Color = Palette.QuietText });
        AddChild(new Row { Gap = 8 }).Holding(
            icon,
            new Column { Gap = 4, Justify = Alignment.Center }.Flexible().Holding(
                title,
                figures,
                new Row().ShownWhen(() => !LocationState.IsUnlocked).Holding(locked)),
            PrestigeButton.Sized(128, 50));
    }

    /// <summary>
    /// Starts with the current location so that the lambdas set up in the constructor have a state
    /// to read before the first Show.
    /// </summary>
    public GrowLocationState LocationState { get; private set; } = LiveState.Required.CurrentLocationState;

    public TextButton PrestigeButton { get; }

    public void Show(GrowLocationState location)
    {
        // Must be set along with the labels: the lambdas read this property, and a row that kept
        // the old location would mix the figures of two.
        LocationState = location;
        Name = $"Renovation {location.LocationId}";
        string? iconName = location.LocationSetting?.IconName;
        icon.SetSprite(location.IsUnlocked ? $"UI_SubHUD_Location icon {iconName}" : $"UI_Body_Location icon {iconName}-Locked");
        title.text = location.Name;
        title.color = location.IsUnlocked ? Palette.Text : Palette.QuietText;
        level.text = $"{location.DisplayPrestigeLevel}";
        multiplier.text = Money.Factor(location.PrestigeProfitMultiplier);
        cashIcon.Sprite = Money.CashIcon(location.CountryState);
        PrestigeButton.Active = location.IsUnlocked;
        // At the maximum the button stays visible as a gold label but lets rays through. A locked
        // location has no button at all.
        PrestigeButton.BlocksRays = !location.IsMaxPrestigeLevel;
        PrestigeButton.Caption.SetText(location.IsMaxPrestigeLevel ? "label_maxed" : "label-renovate");
    }

    public void PrestigeClicked()
    {
        // Checks the state again, because this method is public and can be called without the
        // button. The popup gets only the id and looks up the state itself.
        if (LocationState is { IsUnlocked: true, IsMaxPrestigeLevel: false })
            PopupPrestige.ShowFor(LocationState.LocationId);
    }
}
