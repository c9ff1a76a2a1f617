/*
 * Builds the exhibits for components that follow a target, fit a size, sort themselves or vary
 * their look. Each piece sets up a small scene in which something keeps changing, by a tween or by
 * a tap, so that the component has something to answer to. Most taps switch between two states
 * with arithmetic that undoes itself, and call the component's refresh method where it has to be
 * told. The helpers at the end supply what several pieces share: a moving target, a camera with a
 * frame, a pair of labels, an overlapping pair of pictures and the swap of their order.
 */
using static Greenstack.Game.Stand;

namespace Greenstack.Game;

/// <summary>Pieces that find their place, size, order or look by themselves.</summary>
internal sealed partial class SparesTab
{
    private static readonly ParticleStyle Sparks = new() { Sprites = ["hud/fx-spark"], Burst = 18, Speed = (40, 90) };
    /// <summary>
    /// Goes round the viewport, changing one coordinate at a time, so that each tap moves the
    /// marker along one edge.
    /// </summary>
    private static readonly Vector2[] Corners = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];

    private static IEnumerable<Exhibit> Following() =>
    [
        Piece(nameof(UIWorldAnchor), stand => stand.Put(Crown).Add(new UIWorldAnchor { Target = Wanderer(stand) })),
        Piece(nameof(TransformFollowTarget), stand =>
            stand.Put(Crown).Add(new TransformFollowTarget { Target = Wanderer(stand), Offset = new Vector2(0, 30) })),
        Piece(nameof(TransformFrame), stand =>
        {
            SceneObject wheel = stand.Put(Coin).With(new ConstantRotator { Speed = 90 });
            wheel.AddChild(Art(Crown)).Zoom = 0.5f;
            wheel.Add(new TransformFrame { yOffset = 30 });
        }),
        Piece(nameof(UnscaleTimeAnimationHand), stand =>
        {
            SceneObject[] ends = stand.PutRow(Gem, Crown);
            stand.Put("icons/hand", -50, -20).Add(new UnscaleTimeAnimationHand(ends[0], ends[1], speed: 60));
        }),
        Piece(nameof(ScreenPointAnchor), stand =>
        {
            Camera camera = Viewfinder(stand, isMain: false);
            ScreenPointAnchor anchor = stand.Put("icons/progress-dot").Add(new ScreenPointAnchor { Camera = camera });
            int corner = 0;
            // Counts up first, so the first tap goes to the second corner, (0, 1), and the fourth
            // comes back to (0, 0).
            stand.OnTap = () => anchor.ViewportPosition = Corners[++corner % Corners.Length];
        }),
        Piece($"{nameof(MainCamWidth)}, {nameof(AttachTransformToAnchor)}", stand =>
        {
            // Neither component below is handed a camera, unlike the ScreenPointAnchor above, so
            // this one is enabled.
            Viewfinder(stand, isMain: true);
            stand.Add(new MainCamWidth(stand.IsSecondTurn ? 25 : 40));
            stand.Put("icons/progress-dot").Add(new AttachTransformToAnchor { Anchor = Vector2.One, PositionOnUpdate = true });
        }),
        Piece($"{nameof(LockHierarchy)}, {nameof(GetSiblings)}", stand =>
        {
            Icon crown = new Icon(Crown, 44).With(new GetSiblings { DefaultSiblings = 1 });
            Row row = stand.Hold(new Row { Gap = 4 }.Holding(new Icon(Gem, 44), crown, new Icon(Coin, 44)));
            row.Add(new LockHierarchy(crown));
            // Looks up the first child anew at each tap, so the order keeps being disturbed and
            // LockHierarchy has something to answer.
            stand.OnTap = () => row.Children[0].MoveToFront();
        }),
        Piece(nameof(CopyTextField), stand =>
        {
            UILabel[] pair = Lines(stand);
            stand.Add(new CopyTextField { CopyTarget = pair[0], CopyDestination = pair[1] });
            // Writes to the upper label alone; a change in the lower one can only come from the
            // copying.
            CountTaps(stand, pair[0]);
        }),
        Piece(nameof(CopySizeFont), stand =>
        {
            UILabel[] pair = Lines(stand);
            pair[1].Add(new CopySizeFont(pair[0]));
            // Replaces the upper label's style with a copy of another size. Below 20 becomes 24
            // and anything else 14, so after the first tap the two sizes alternate.
            stand.OnTap = () => pair[0].Style = pair[0].Style with { Size = pair[0].Style.Size < 20 ? 24 : 14 };
        }),
    ];

    private static IEnumerable<Exhibit> Sizing() =>
    [
        Piece(nameof(RectTSizeFromTextMesh), stand =>
        {
            var label = new UILabel(TextStyles.Name) { text = "Gem" };
            // Joins the stand before the label, so that the label lies on top of it.
            Panel plate = stand.Hold(new Panel(Panel.TileGold).Sized(20, 44));
            stand.Hold(label);
            plate.Add(new RectTSizeFromTextMesh
            {
                Target = label,
                ResizeHorizontal = true,
                padding = new Vector2(24, 0),
                refreshPerFrame = true,
            });
            // Uses the length to tell the two texts apart: "Gem" has 3 letters, so it gets the
            // long text, and the long one goes back.
            stand.OnTap = () => label.text = label.text.Length > 3 ? "Gem" : "Gem and crown";
        }),
        Piece(nameof(RectTSizeFromTarget), stand =>
        {
            Panel target = stand.Hold(new Panel(Panel.TileGold).Sized(60, 40), y: -22);
            var follower = new RectTSizeFromTarget { Target = target, ResizeHorizontal = true, refreshPerFrame = true };
            stand.Hold(new Panel(Panel.Tile).Sized(10, 40), y: 22).Add(follower);
            // Switches between 60 and 120, as 180 - 60 = 120 and 180 - 120 = 60. Only the target
            // is changed; the follower refreshes itself per frame.
            stand.OnTap = () => target.Width = 180 - target.Width;
        }),
        Piece(nameof(RectTSizeFromChildren), stand =>
        {
            // Starts 1 wide, so that any visible width is the work of RectTSizeFromChildren.
            Row row = new Row { Align = Alignment.Center }.Sized(1, 44);
            stand.Hold(new Panel(Panel.TileGold)).Holding(row);
            row.Add(new RectTSizeFromChildren { ResizeHorizontal = true });
            row.AddChild(new Icon(Gem, 36));
            stand.OnTap = () =>
            {
                // The row goes from 1 gem to 2 and 3, then back and forth between 2 and 3, so it
                // is never emptied.
                if (row.Children.Count < 3)
                    row.AddChild(new Icon(Gem, 36));
                else
                    row.Children[0].Destroy();
            };
        }),
        Piece(nameof(VerticalLayoutVariableHeight), stand =>
        {
            // The icons get taller by 8 each, 20, 28, 36, and are all pinned to the top, so it is
            // left to the layout to spread them.
            Widget[] rows = [.. Medals.Select((medal, i) => new Icon(medal, 20 + (8 * i)).Pin(Anchor.Top))];
            Widget stack = stand.Hold(new Widget().Wide(60).Holding(rows));
            var layout = new VerticalLayoutVariableHeight { direction = VerticalLayoutVariableHeight.Direction.DOWN };
            stack.Add(layout);
            stand.OnTap = () =>
            {
                // A spacing of 0 becomes 6, and 6 becomes 0; Refresh then applies it.
                layout.spacing = 6 - layout.spacing;
                layout.Refresh();
            };
        }),
        Piece(nameof(UIListControllerOrganizer), stand =>
        {
            var items = new Grid { Columns = 3, Gap = new Vector2(2) };
            Panel plate = stand.Hold(new Panel(Panel.TileGold) { Padding = default }.Sized(84, 30)).Holding(items);
            UIListControllerOrganizer organizer = plate.Add(new UIListControllerOrganizer(plate, items) { Offset = -10 });
            stand.OnTap = () =>
            {
                // Clears a full grid before adding, so the count runs from 1 to 6 and then starts
                // at 1 again. The old icons must be gone at once, or they would be counted along
                // with the new one.
                if (items.Children.Count >= 6)
                    items.DestroyChildrenImmediate();
                items.AddChild(new Icon(Gem, 22));
                organizer.ResizeRectByItemAmount();
            };
        }),
        Piece(nameof(TransformFixedSpacing), stand =>
        {
            SceneObject row = new SceneObject { X = -30, Children = [Art(Medals[0]), Art(Medals[1]), Art(Medals[2])] };
            TransformFixedSpacing spacing = stand.AddChild(row).Add(new TransformFixedSpacing { Spacing = new(30, 0) });
            stand.OnTap = () =>
            {
                // Switches between 30 and 40, as 70 - 30 = 40 and 70 - 40 = 30.
                spacing.Spacing = new Vector2(70 - spacing.Spacing.X, 0);
                spacing.Refresh();
            };
        }),
        Piece(nameof(ForceSpriteSize), stand =>
        {
            ForceSpriteSize size = stand.Put(Gem).Add(new ForceSpriteSize { Size = new Vector2(1.3f, 0.7f) });
            // Swaps width and height, so 1.3 by 0.7 becomes 0.7 by 1.3 and a second tap restores
            // it.
            stand.OnTap = () => size.Size = new Vector2(size.Size.Y, size.Size.X);
        }),
        Piece(nameof(FitColliderToChildren), stand =>
        {
            SceneObject[] pair = [Art(Gem, -20), Art(Crown, 20)];
            SceneObject group = stand.AddChild(new SceneObject { Children = [.. pair], Zoom = 0.7f });
            group.Add(new FitColliderToChildren { RefreshPerFrame = true, Padding = new Vector2(12) });
            // Looks for the collider at each refresh; while there is none, the result is null and
            // the frame has no size.
            Outline(stand, () => group.Find<BoxCollider>()?.WorldBounds);
            // Moves the crown between 20 and 80, which widens and narrows what the collider has to
            // enclose.
            stand.OnTap = () => pair[1].X = 100 - pair[1].X;
        }),
    ];

    private static IEnumerable<Exhibit> Sorting() =>
    [
        Piece(nameof(RelativeSpriteSort), stand =>
        {
            SceneObject[] pair = Overlapping(stand);
            RelativeSpriteSort sort = pair[0].Add(new RelativeSpriteSort(pair[1].Find<SpriteRenderer>(), delta: 1));
            stand.OnTap = () =>
            {
                // Turns 1 into -1 and back, so the gem changes sides relative to the crown once
                // Refresh has run.
                sort.Delta *= -1;
                sort.Refresh();
            };
        }),
        Piece(nameof(SortOrderFromPosition), stand =>
        {
            SceneObject[] pair = Overlapping(stand);
            foreach (SceneObject one in pair)
                one.Add(new SortOrderFromPosition { Sprite = one.Find<SpriteRenderer>() });
            // Only the gem moves, between -30 and 30, so its height relative to the crown keeps
            // changing.
            pair[0].TweenY(30, 1.5f).From(-30).Looped(yoyo: true);
        }),
        Piece(nameof(SortingGroupSortFromCanvasOffset), stand =>
            Swap(stand, Overlapping(stand)[0].With(new SortingGroup()).Add(new SortingGroupSortFromCanvasOffset()))),
        Piece(nameof(ParticleSortFromCanvasOffset), stand =>
        {
            var fountain = new ParticleEmitter(Sparks with { Rate = 20 }) { PlaysOnEnable = true };
            Swap(stand, Overlapping(stand)[0].With(fountain).Add(new ParticleSortFromCanvasOffset()));
        }),
        Piece(nameof(PopupCanvasOffset), stand =>
        {
            // The second canvas lies 5 above the gallery. The offset of 2 that Swap sets, either
            // way, stays within the 10 places between the gallery's order and int.MaxValue: 5 - 2
            // = 3 and 5 + 2 = 7.
            Canvas[] pair = [new(), new(SortingLayer.Overlay, Gallery.CanvasOrder + 5)];
            stand.Hold(new Widget().Sized(90, 64)).Holding(
                pair[0].Holding(new Icon(Gem, 64).Pin(Anchor.Left)), pair[1].Holding(new Icon(Crown, 64).Pin(Anchor.Right)));
            Swap(stand, pair[0].Add(new PopupCanvasOffset()), pair[1]);
        }),
    ];

    private static IEnumerable<Exhibit> Variety() =>
    [
        Piece(nameof(RandomSkin), stand => stand.AddChild(new SceneObject { Y = -42, Zoom = 0.6f })
            .With(new Puppet("worker")).Add(new RandomSkin { SkinNames = [.. Rig.Packaged.Figures.Keys] })),
        Piece(nameof(RandomizeSprite), stand => stand.Put(Gem).Add(AnyMedal())),
        Piece(nameof(FixedSpaceRandomSprites), stand =>
        {
            // Starts at -48 so that three pictures spaced by 48 lie at -48, 0 and 48, around the
            // middle.
            SceneObject row = stand.AddChild(new SceneObject { X = -48 });
            for (int i = 0; i < 3; i++)
                row.AddChild(Art(Gem)).Add(AnyMedal());
            row.Add(new TransformFixedSpacing { Spacing = new Vector2(48, 0) });
            FixedSpaceRandomSprites shuffle = row.Add(new FixedSpaceRandomSprites());
            stand.OnTap = () => shuffle.RefreshNow = true;
        }),
        Piece(nameof(RandomizeChildRotation), stand =>
        {
            stand.PutRow(Medals);
            RandomizeChildRotation turn = stand.Add(new RandomizeChildRotation());
            // Both right-hand values are worked out first, then assigned from left to right, so
            // the new salt is in place when RandomizeNow is set.
            stand.OnTap = () => (turn.RandomSalt, turn.RandomizeNow) = (turn.RandomSalt + 1, true);
        }),
    ];

    /// <summary>
    /// Gives the followers a target that never rests: a gem gliding between -45 and 45, 1.5 seconds
    /// each way.
    /// </summary>
    private static SceneObject Wanderer(Stand stand)
    {
        SceneObject gem = stand.Put(Gem, -45);
        gem.TweenX(45, 1.5f).Looped(yoyo: true);
        return gem;
    }

    /// <summary>A little camera, and a frame around what it sees.</summary>
    private static Camera Viewfinder(Stand stand, bool isMain)
    {
        Camera camera = stand.AddChildWith(new Camera { OrthographicSize = 36, Enabled = isMain });
        Outline(stand, () => camera.View);
        return camera;
    }

    /// <summary>
    /// Takes a function, not a rectangle, because the area is asked for again at each refresh. Null
    /// counts as an empty area. The centre is made relative to the stand: one at (100, 50) with the
    /// stand at (90, 50) gives an offset of (10, 0). This occupies the stand's OnRefresh.
    /// </summary>
    private static void Outline(Stand stand, Func<Rect?> area)
    {
        Image frame = stand.Hold(new Image("ui/picture-frame"));
        stand.OnRefresh = () =>
        {
            Rect place = area() ?? default;
            frame.Sized(place.Width, place.Height).Offset = place.Center - stand.WorldPosition;
        };
    }

    private static UILabel[] Lines(Stand stand) =>
    [
        stand.Hold(new UILabel(TextStyles.Name) { text = "Above" }, y: -18),
        stand.Hold(new UILabel(TextStyles.Name) { text = "Below" }, y: 18),
    ];

    /// <summary>Two pictures on one object, since only such pictures are sorted relative to each other.</summary>
    private static SceneObject[] Overlapping(Stand stand)
    {
        // The gem is always the first of the pair, and the callers rely on that when they attach a
        // sorter to it.
        SceneObject[] pair = [Art(Gem, -12), Art(Crown, 12)];
        stand.AddChild(new SceneObject()).Holding(pair);
        return pair;
    }

    /// <summary>Lets a tap bring a piece to the front or send it to the back.</summary>
    private static void Swap(Stand stand, CanvasOffsetSorter sorter, Canvas? reference = null)
    {
        // A caller without a reference gets a fresh canvas in the default layer to measure
        // against.
        sorter.ReferenceCanvas = reference ?? new Canvas(default);
        sorter.OrderOffset = 2;
        // Applies the offset of 2 right away; after that, each tap flips its sign and must apply
        // it again.
        sorter.UpdateOrder();
        stand.OnTap = () =>
        {
            sorter.OrderOffset *= -1;
            sorter.UpdateOrder();
        };
    }

    /// <summary>
    /// Makes a new component per call, so each picture in a row chooses for itself.
    /// </summary>
    private static RandomizeSprite AnyMedal() =>
        new() { SpritePool = [.. Medals.Select(SpriteCatalog.Current.Get)], RandomizePosition = new Vector2(0, 12) };
}
