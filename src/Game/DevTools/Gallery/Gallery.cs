/*
 * Covers the screen with a browser for the game's parts: a row of tabs, a bar with the current
 * tab's sections, and a stage that shows one section as a Shelf. Choosing a tab asks it for its
 * sections, rebuilds the bar and goes on to show the first section; choosing a section swaps only
 * the stage. The toggles compare themselves with the current tab and section, so those fields are
 * set before anything is built or looked up. A search fills the same stage with a temporary
 * section made of the current tab's hits.
 */
namespace Greenstack.Game;

/// <summary>For developers and artists: every sprite, widget, person and sound of the game, with its name.</summary>
public sealed class Gallery : Canvas
{
    /// <summary>Above everything but its own exhibits.</summary>
    public const int CanvasOrder = int.MaxValue - 10;

    private readonly IGalleryTab[] tabs = [new SpritesTab(), new WidgetsTab(), new SparesTab(), new PeopleTab(), new SoundsTab()];
    private readonly Widget sectionBar = new() { Height = 56 };
    private readonly Widget stage = new() { Flex = 1 };
    private readonly InputField search = new() { Name = "Search", Placeholder = "Search by name", Flex = 1 };
    private IGalleryTab? tab;
    private GallerySection? section;
    /// <summary>
    /// Keeps pointing at a closed close-up; GoBack reads it through OrNull, so that a destroyed one
    /// counts as none.
    /// </summary>
    private Widget? closeUp;

    public Gallery()
        : base(SortingLayer.Overlay, CanvasOrder)
    {
        search.Changed += Search;
        AddChild(new ColorFill(Palette.Sunk) { CatchesPointer = true }.Stretch());
        AddChild(new Column { Children = [BuildHead(), sectionBar, stage] }.Stretch());
        Show(tabs[0]);
    }

    public IReadOnlyList<IGalleryTab> Tabs => tabs;

    /// <summary>The sections of the current tab.</summary>
    public IReadOnlyList<GallerySection> Sections { get; private set; } = [];

    public void Show(IGalleryTab chosen)
    {
        tab = chosen;
        Sections = chosen.ListSections(this);
        var choices = new Row { Gap = 6, Padding = new Edges(8, 4, 8, 8), Children = [.. Sections.Select(BuildChoice)] };
        Replace(sectionBar, new ScrollView(choices, Axis.Horizontal));
        // Needs a tab with at least one section, or the index throws.
        Show(Sections[0]);
    }

    public void Show(GallerySection chosen)
    {
        section = chosen;
        search.Text = "";
        // Finds the toggle of the section set above; First throws if none is on, so the chosen
        // section must be one of Sections, as the same instance.
        sectionBar.FindBelow<ScrollView>()?.ScrollTo(sectionBar.FindAllBelow<Toggle>().First(choice => choice.IsOn));
        Replace(stage, new Shelf(chosen));
    }

    /// <summary>Lays something over the gallery until the next tap.</summary>
    public void ShowCloseUp(Widget content)
    {
        var sheet = new Button(GoBack) { Name = "CloseUp", PressedZoom = 1 };
        closeUp = AddChild(sheet.Holding(new ColorFill(Palette.Sunk), content.Stretch(16)).Stretch());
    }

    /// <summary>Closes the close-up, or else the gallery.</summary>
    public void GoBack() => (closeUp.OrNull() ?? this).Destroy();

    private static void Replace(Widget holder, Widget content)
    {
        // Matches just one child, so an empty holder skips this. The old content goes at once,
        // which keeps the holder at a single child for the next call.
        if (holder.Children is [SceneObject old])
            old.DestroyNow();
        holder.AddChild(content.Stretch());
    }

    private Column BuildHead() => new()
    {
        Gap = 8,
        Padding = new Edges(8, 10, 8, 6),
        Children =
        [
            new Row { Gap = 12 }.Holding(
                new Label("Gallery", TextStyles.Title), search, new Button("ui/btn-close", Destroy).Named("Close")),
            new Row { Gap = 6, Children = [.. tabs.Select(BuildChoice)] },
        ],
    };

    private Toggle BuildChoice(IGalleryTab offered) =>
        GalleryLook.Choice(offered.Title, "ui/btn-orange", () => tab == offered, () => Show(offered)).Flexible();

    private Toggle BuildChoice(GallerySection offered) =>
        GalleryLook.Choice(offered.Name, "ui/btn-green", () => ReferenceEquals(section, offered), () => Show(offered)).Tall(44);

    private void Search(string text)
    {
        bool Matches(Exhibit exhibit) => exhibit.Name.Contains(text.Trim(), StringComparison.OrdinalIgnoreCase);
        GallerySection[] hits = [.. Sections.Where(searched => searched.IsSearched && searched.Exhibits.Any(Matches))];
        // Leaves no section button lit while results are shown.
        section = null;
        if (hits.Length == 0)
        {
            Replace(stage, new Label("Nothing here has that name.", GalleryLook.Control));
            return;
        }

        Exhibit[] found = [.. hits.SelectMany(hit => hit.Exhibits).Where(Matches)];
        // Takes the roomiest layout among the hits: sections of 4 columns by 92 and 3 columns by
        // 200 would give 3 by 200. Min and Max throw on an empty array, hence the early return.
        Replace(stage, new Shelf(new GallerySection(text, hits.Min(hit => hit.Columns), hits.Max(hit => hit.RowHeight), found)));
    }
}
