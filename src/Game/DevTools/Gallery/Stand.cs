namespace Greenstack.Game;

/// <summary>Where a piece is at work in the gallery. Sprites have their origin in the middle.</summary>
internal sealed class Stand : Widget
{
    private readonly double begun = FrameTime.RealNow;
    private Label? words;

    private Stand(bool isSecondTurn) => IsSecondTurn = isSecondTurn;

    /// <summary>What a tap does. By default everything restarts.</summary>
    public Action? OnTap { get; set; }

    /// <summary>True after every other restart, for pieces that only decide at the start what to do.</summary>
    public bool IsSecondTurn { get; }

    /// <summary>Seconds since the last start.</summary>
    public float Age => (float)(FrameTime.RealNow - begun);

    public static Exhibit Piece(string name, Action<Stand> fill) => new(name, () =>
    {
        var button = new Button { PressedZoom = 1 };
        Stand? stand = null;
        button.Clicked += () => (stand?.OnTap ?? Begin)();
        Begin();
        return button;

        void Begin()
        {
            stand?.DestroyNow();
            stand = button.AddChild(new Stand(stand is { IsSecondTurn: false }).Stretch());
            fill(stand);
        }
    });

    public static SceneObject Art(string sprite, float x = 0, float y = 0) =>
        new() { Position = new Vector2(x, y), Components = [new SpriteRenderer(SpriteCatalog.Current.Get(sprite))] };

    public SceneObject Put(string sprite, float x = 0, float y = 0) => AddChild(Art(sprite, x, y));

    public SceneObject[] PutRow(params string[] sprites)
    {
        SceneObject[] row = [.. sprites.Select((sprite, i) => Put(sprite, 50 * (i - ((sprites.Length - 1) / 2f))))];
        foreach (SceneObject art in row)
            art.Zoom = 0.7f;
        return row;
    }

    public T Hold<T>(T widget, float y = 0)
        where T : Widget => AddChild(widget.Pin(Anchor.Center, 0, y));

    /// <summary>Writes below everything.</summary>
    public Label Say(string text)
    {
        words ??= AddChild(new Label("", TextStyles.Small).Pin(Anchor.Bottom));
        words.Text = text;
        return words;
    }
}
