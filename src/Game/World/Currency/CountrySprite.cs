namespace Greenstack.Game;

/// <summary>The base of components that dress their image, or the sprite renderer beside them, for a country.</summary>
public abstract class CountrySprite : BaseComponent
{
    /// <summary>Empty for the country that the player is in.</summary>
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

    // On waking and not on starting: what is switched on during a frame is drawn before it starts.
    protected override void OnWake()
    {
        if (RefreshOnLocationChange)
            Listen(GameEvents.OnLocationChanged, Refresh);
        Refresh();
    }
}
