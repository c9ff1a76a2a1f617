namespace Greenstack.Tests;

/// <summary>
/// Opens every screen of the game in every language, and draws it for three windows. New screens are included automatically.
/// Screens are laid out and texts measured in units, so what fits in one window fits in all.
/// </summary>
public sealed partial class EveryScreenTests
{
    private static readonly ScreenNotes[] Notes =
    [
        AdsScreens,
        CollectionScreens,
        EventsScreens,
        FrameScreens,
        GoalsScreens,
        ProductionScreens,
        RewardsScreens,
        SocialScreens,
        StoreScreens,
        WorldScreens,
    ];

    private static readonly Dictionary<string, Action<TestGame>> Openers = new(Notes.SelectMany(notes => notes.Openers));
    private static readonly HashSet<string> Unclosable = [.. Notes.SelectMany(notes => notes.Unclosable)];

    /// <summary>Pixels per unit: in a small window (drawn doubled), a normal one, and one that uses the finer art.</summary>
    private static readonly float[] Densities = [4 / 3f, 1, 2.5f];

    public static TheoryData<string> Screens => [.. PopupController.GamePopups.Select(type => type.Name)];

    [Theory]
    [MemberData(nameof(Screens))]
    public void OpensFitsAndClosesInEveryLanguage(string screen)
    {
        using TestGame game = TestGame.Boot();
        PopupController popups = PopupController.Required;
        foreach (SupportedLanguage language in Enum.GetValues<SupportedLanguage>().Except([SupportedLanguage.Default]))
        {
            LocalizationController.Instance.SetLanguage(language.ToString());
            game.RunUntil(() => LocalizationData.TableLanguage == language);
            popups.RemoveAll();
            game.Step();

            Open(game, screen);
            game.World.Draw(new DrawList());

            Assert.True(popups.IsVisible(screen), $"{screen} didn't stay open in {language}.");
            List<string> faults = FindFaults(popups.Find(screen)!.Owner);
            Assert.True(faults.Count == 0, $"In {language}:\n{string.Join('\n', faults)}");

            game.World.Notice(popups.Find(screen));
            game.World.PressKey(Key.Escape);
            Assert.Equal(Unclosable.Contains(screen), popups.IsVisible(screen));
        }
    }

    [Theory]
    [MemberData(nameof(Screens))]
    public void ShowsItsTextsAndPicturesInEveryWindow(string screen)
    {
        using TestGame game = TestGame.Boot();
        Open(game, screen);
        BasePopup popup = PopupController.Required.Find(screen)!;
        Canvas canvas = popup.RootCanvas;
        bool hasBar = canvas.FindAllBelow<Image>().Exists(image => image.Sprite?.Name == "hud/nav-bar");
        Assert.True(hasBar == popup.FootHeight > 0, "Notices would cover the bar at its foot.");
        var list = new DrawList();

        foreach (float density in Densities)
        {
            Screen.PixelsPerUnit = density;
            game.World.Step(0);
            list.Begin(Affine.Identity);
            canvas.Find<Renderer>()!.Draw(list);

            List<Widget> inSight = canvas.FindAllBelow<Widget>().FindAll(IsInPlainSight);
            Assert.All(inSight.OfType<Label>().Where(label => label.Text.Trim().Length > 0), label =>
                Assert.True(IsPainted(list, label, withLetters: true), $"{label.Path} has no letters at {density}."));
            Assert.All(inSight.OfType<Image>().Where(image => image is { Sprite: not null, Fill: 1, Color.A: > 0 }), image =>
                Assert.True(IsPainted(list, image, withLetters: false), $"{image.Path} has no picture at {density}."));
            Assert.NotEmpty(inSight.OfType<Label>());
        }
    }

    /// <summary>Opens a screen with something to show.</summary>
    internal static void Open(TestGame game, string screen)
    {
        Openers.GetValueOrDefault(screen, _ => PopupController.Required.Create(screen))(game);
        game.Run(0.5, frame: 0.1);
    }

    private static bool IsInPlainSight(Widget widget)
    {
        for (SceneObject? node = widget; node is not null; node = node.Parent)
        {
            if (node is Widget { Alpha: < 0.1f } or Widget { Clips: true })
                return false;
        }

        return !widget.ScreenRect.IsEmpty && widget.ScreenRect.Overlaps(Screen.Bounds);
    }

    /// <summary>A quad must be centred on the widget, which is seldom true of one that merely lies behind it.</summary>
    private static bool IsPainted(DrawList list, Widget widget, bool withLetters)
    {
        Rect place = widget.ScreenRect;
        foreach (Batch batch in list.Batches)
        {
            if (batch.Page.Name.StartsWith("glyphs", StringComparison.Ordinal) != withLetters)
                continue;
            foreach (Quad quad in list.Quads.Slice(batch.First, batch.Count))
            {
                if (place.Contains(quad.Place.Apply(new Vector2(0.5f))))
                    return true;
            }
        }

        return false;
    }

    private static StrainSetting Strain(string key) => GameSettingsManager.Instance.FindStrain(key)!;

    private static PlotComponent PlantThree(TestGame game)
    {
        for (int index = 1; index <= 3; index++)
            game.State.CurrentLocationState.Plant(index, "emerald", level: 100 * index);
        return GrowRoomController.Required.Plots[0];
    }

    private static List<string> FindFaults(SceneObject screen) =>
    [
        .. screen.FindOverflows(),
        .. SpriteCatalog.Current.MissingNames.Select(name => $"There is no sprite '{name}'."),
        .. screen.FindAllBelow<UILocSheet>(includeInactive: true)
            .Where(label => label.TextID is not null && LocalizationController.GetText(label.TextID) is null)
            .Select(label => $"There is no text '{label.TextID}'."),
    ];

    /// <summary>What a feature has to say about its screens, in a partial file of its own.</summary>
    private sealed class ScreenNotes
    {
        public Dictionary<string, Action<TestGame>> Openers { get; } = [];

        /// <summary>The screens that the back key must leave open.</summary>
        public string[] Unclosable { get; init; } = [];

        /// <summary>Opens a screen that needs to be given something to show; any other is simply created.</summary>
        public Action<TestGame> this[string screen] { set => Openers.Add(screen, value); }
    }
}
