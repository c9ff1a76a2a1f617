namespace Greenstack.Game;

/// <summary>Belongs on the same object as a <see cref="BasePopup"/>, and gives it one kind of content.</summary>
public abstract class PopupLayout : Component
{
    private const string AlphaParameter = "Alpha";

    private Animator? m_animationController;

    /// <summary>How dark the shade behind the window is.</summary>
    public float LayoutAlpha { get; private set; } = 0.6f;

    public SceneObject? ContentRoot => Owner.Children is [var first, ..] ? first : null;

    /// <summary>The widgets, for the screen's own <c>Build</c> to return.</summary>
    public abstract Widget Build();

    public void Hide() => Owner.Find<BasePopup>()?.Hide();

    public void OnHide() => Owner.Find<BasePopup>()?.OnHide();

    /// <summary>Takes the shade's strength from the last child of the content root that is named as an overlay.</summary>
    public void FindTheOverlayImage()
    {
        if (ContentRoot?.Children.LastOrDefault(IsOverlay) is Image overlay)
            LayoutAlpha = overlay.Color.A / 255f;
    }

    protected override void OnWake()
    {
        m_animationController = Owner.Find<Animator>();
        FindTheOverlayImage();
    }

    protected override void OnStart() => m_animationController?.SetFloat(AlphaParameter, LayoutAlpha);

    private static bool IsOverlay(SceneObject child) => child.Name.Contains("overlay", StringComparison.OrdinalIgnoreCase);
}
