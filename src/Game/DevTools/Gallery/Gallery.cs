namespace Greenstack.Game;

/// <summary>For developers and artists: every sprite, widget, person and sound of the game under its name.</summary>
public sealed class Gallery : Canvas
{
    private readonly IGalleryTab[] tabs = [new SpritesTab(), new PeopleTab(), new SoundsTab()];
    private readonly Widget sectionBar = new() { Height = 56 };
    private readonly Widget stage = new() { Flex = 1 };
    private readonly TextInput search = new(GalleryLook.OnPaper) { Name = "Search", Placeholder = "Search by name", Flex = 1 };
    private IGalleryTab? tab;
    private GallerySection? section;

    public Gallery()
        : base(SortingLayer.Overlay, order: int.MaxValue)
    {
        search.SetSprite("ui/input");
        search.FocusedSprite = SpriteCatalog.Current.Get("ui/input-on");
        search.Changed += Search;
        AddChild(GalleryLook.Fill(GalleryLook.Backdrop).Stretch());
        AddChild(new Column { Children = [BuildHead(), sectionBar, stage] }.Stretch());
        Show(tabs[0]);
    }

    public IReadOnlyList<IGalleryTab> Tabs => tabs;

    /// <summary>Those of the tab that is shown.</summary>
    public IReadOnlyList<GallerySection> Sections { get; private set; } = [];

    public void Show(IGalleryTab chosen)
    {
        tab = chosen;
        Sections = chosen.ListSections(this);
        var choices = new Row { Gap = 6, Padding = new Edges(8, 4, 8, 8), Children = [.. Sections.Select(BuildChoice)] };
        Replace(sectionBar, new ScrollView(choices, Axis.Horizontal));
        Show(Sections[0]);
    }

    public void Show(GallerySection chosen)
    {
        section = chosen;
        search.Text = "";
        Replace(stage, new Shelf(chosen));
    }

    /// <summary>Lays something over the gallery until the next tap.</summary>
    public void ShowCloseUp(Widget content)
    {
        Button sheet = AddChild(new Button { Sprite = Sprite.White, Color = GalleryLook.Backdrop, KeepsProportions = false });
        sheet.PressedZoom = 1;
        sheet.Clicked += sheet.Destroy;
        sheet.Named("CloseUp").Stretch().AddChild(content.Stretch(16));
    }

    private static void Replace(Widget holder, Widget content)
    {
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
            new Row { Gap = 12, Children = [new Label("Gallery", GalleryLook.Heading), search, new Button("ui/btn-close", Destroy).Named("Close")] },
            new Row { Gap = 6, Children = [.. tabs.Select(BuildChoice)] },
        ],
    };

    private Toggle BuildChoice(IGalleryTab offered) =>
        GalleryLook.Choice(offered.Title, "ui/btn-orange", () => tab == offered, () => Show(offered)).Flexible();

    private Toggle BuildChoice(GallerySection offered) =>
        GalleryLook.Choice(offered.Name, "ui/btn-green", () => ReferenceEquals(section, offered), () => Show(offered)).Tall(44);

    private void Search(string text)
    {
        Exhibit[] found = [.. Sections
            .Where(searched => searched.IsSearched)
            .SelectMany(searched => searched.Exhibits)
            .Where(exhibit => exhibit.Name.Contains(text.Trim(), StringComparison.OrdinalIgnoreCase))];
        section = null;
        Replace(stage, found.Length > 0
            ? new Shelf(Sections[0] with { Exhibits = found })
            : new Label("Nothing here has that name.", GalleryLook.Control));
    }
}
