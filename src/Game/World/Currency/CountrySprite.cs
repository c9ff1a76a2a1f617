namespace Greenstack.Game;

/// <summary>The base of components that adapt their image, or the sprite renderer on the same object, to a country.</summary>
public abstract class CountrySprite : BaseComponent
{
    /// <summary>Empty for the current country.</summary>
    public string? CountryId { get; set; }

    public bool RefreshOnLocationChange { get; init; } = true;

    protected string ShownCountryId => string.IsNullOrEmpty(CountryId) ? GameState.CurrentCountryId : CountryId;

    protected Sprite? Sprite
    {
        get => Owner is Image image ? image.Sprite : Owner.Find<SpriteRenderer>()?.Sprite;
        set
        {
            (Owner as Image)?.Sprite = value;
            Owner.Find<SpriteRenderer>()?.Sprite = value;
        }
    }

    public abstract void Refresh();

    // Not when it starts: an object that is switched on during a frame is drawn before it starts.
    protected override void OnWake()
    {
        if (RefreshOnLocationChange)
            Listen(GameEvents.OnLocationChanged, Refresh);
        Refresh();
    }
}
