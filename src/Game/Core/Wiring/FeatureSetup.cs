namespace Greenstack.Game;

/// <summary>Everything that one feature adds to the game. <see cref="Features"/> lists them all.</summary>
public abstract class FeatureSetup
{
    /// <summary>In the order in which they start and are called. The state and the texts exist before them.</summary>
    public virtual Component[] Managers() => [];

    /// <summary>
    /// The shop and the HUD are already in the scene, but they haven't woken, so every <c>Instance</c> is still null.
    /// </summary>
    public virtual void AddToPlayScene(SceneObject scene)
    {
    }

    /// <summary>Puts the feature's buttons in their places. Called before <see cref="AddToPlayScene"/>.</summary>
    public virtual void AddToHud(HUDController hud)
    {
    }

    /// <summary>
    /// Rows of up to four buttons for the cheat panel. A stand-in's switches go on the <see cref="Switchboard"/>.
    /// </summary>
    public virtual Cheat[][] CheatRows() => [];
}
