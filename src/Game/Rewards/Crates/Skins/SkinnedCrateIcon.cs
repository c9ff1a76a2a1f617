namespace Greenstack.Game;

/// <summary>A crate put together from the parts of its skin, so that it can open. Set its type and refresh it.</summary>
public sealed class SkinnedCrateIcon : Widget
{
    private const float NaturalWidth = 160;
    private const float NaturalHeight = 120;

    private readonly Widget lidHinge = new();
    private readonly Widget wallHinge = new();
    private readonly List<SceneObject> SkinObjects = [];

    /// <param name="width">The width of the closed crate.</param>
    public SkinnedCrateIcon(float width = NaturalWidth)
    {
        float zoom = width / NaturalWidth;
        this.Sized(width, NaturalHeight * zoom);
        Figure.Holding(
            wallHinge.Holding(BackWallImage),
            BodyImage,
            lidHinge.Holding(LidImage),
            CenterBoxTransform.CenterAt(0, -NaturalHeight / 2));
        AddChild(HighlightImage.Sized(width * 1.7f).Pin(Anchor.Center));
        var shadow = new Image("people/shadow") { KeepsProportions = false };
        AddChild(new Widget { Zoom = zoom }.Pin(Anchor.Bottom).Holding(shadow.Sized(220, 30).CenterAt(0, 0), Figure));
        Add(new RefreshOnEnable(this));
        Openness = 0;
    }

    public CrateSkinsPrefab CrateSkinsPrefab { get; init; } = CrateSkinsPrefab.Reference;

    public CrateSkinType SkinType { get; set; }

    public CrateSkin? Skin { get; private set; }

    /// <summary>The crate without its glow. It squashes and rocks about the middle of its floor.</summary>
    public Widget Figure { get; } = new();

    public PivotPicture LidImage { get; } = new();

    public PivotPicture BodyImage { get; } = new();

    public PivotPicture BackWallImage { get; } = new();

    public Image HighlightImage { get; } = new("ui/glow");

    public Widget CenterBoxTransform { get; } = new();

    /// <summary>From 0 to 1: in the first half the lid folds away, in the second it rises behind the crate.</summary>
    public float Openness
    {
        get;
        set
        {
            field = value;
            lidHinge.Active = value < 0.5f;
            lidHinge.Scale = new Vector2(1, 1 - (2 * value));
            wallHinge.Active = value >= 0.5f;
            wallHinge.Scale = new Vector2(1, float.Lerp(0.2f, 1, (2 * value) - 1));
        }
    }

    /// <summary>Dresses the crate in the skin of <see cref="SkinType"/>; without one it stays as it was.</summary>
    public CrateSkin? Refresh()
    {
        Skin = CrateSkinsPrefab.GetSkinByType(SkinType);
        if (Skin is not { } skin)
        {
            Log.Warning($"Unable to find skin by type: {SkinType}");
            return null;
        }
        LidImage.Sprite = skin.LidSprite ?? LidImage.Sprite;
        BodyImage.Sprite = skin.BodySprite ?? BodyImage.Sprite;
        BackWallImage.Sprite = skin.BackWallSprite ?? BackWallImage.Sprite;
        HighlightImage.Color = skin.HighlightColor;
        Hang(lidHinge, LidImage, skin.HingeHeight);
        Hang(wallHinge, BackWallImage, skin.HingeHeight);

        SkinObjects.ForEach(ornament => ornament.DestroyNow());
        SkinObjects.Clear();
        foreach (Func<SceneObject> makeOrnament in skin.CenterBoxPrefabs)
            Adorn(makeOrnament());
        return skin;
    }

    /// <summary>Adds an ornament until the next refresh.</summary>
    public void Adorn(SceneObject ornament) => SkinObjects.Add(CenterBoxTransform.AddChild(ornament));

    private static void Hang(Widget hinge, Widget part, float height)
    {
        hinge.CenterAt(0, -height);
        part.CenterAt(0, height);
    }

    private sealed class RefreshOnEnable(SkinnedCrateIcon icon) : Component
    {
        protected override void OnEnable()
        {
            if (icon.Skin?.SkinType != icon.SkinType)
                icon.Refresh();
        }
    }
}
