namespace Greenstack.Game;

/// <summary>One tab of a screen: its button, which stands out while it is chosen, and the page that it shows.</summary>
public sealed record TabSettings(string TabId, Button Button, SceneObject Container, bool DoScale = true)
{
    public const float ActiveTabButtonScale = 1.2f;
    public const float InactiveTabButtonScale = 1;

    public bool Active
    {
        get => Container.IsActiveInScene;
        set
        {
            if (DoScale)
                Button.Zoom = value ? ActiveTabButtonScale : InactiveTabButtonScale;
            Container.Active = value;
        }
    }
}
