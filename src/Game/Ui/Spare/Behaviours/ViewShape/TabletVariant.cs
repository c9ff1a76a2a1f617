namespace Greenstack.Game;

/// <summary>Something that has another form on a wide view.</summary>
public abstract class TabletVariant : Component
{
    /// <summary>A value set here only applies while there is no <see cref="TabletResolution"/>.</summary>
    public bool IsTablet
    {
        get => TabletResolution.Instance?.IsTablet ?? field;
        set;
    }
}
