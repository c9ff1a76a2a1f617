namespace Greenstack.Game;

/// <summary>All that one feature adds to the game. <see cref="Features"/> names each once.</summary>
public abstract class FeatureSetup
{
    /// <summary>In the order in which they start and hear every hook. The state and the texts are there before them.</summary>
    public virtual Component[] Managers() => [];

    /// <summary>The shop and the HUD stand in the scene already, but it sleeps: no <c>Instance</c> answers yet.</summary>
    public virtual void AddToPlayScene(SceneObject scene)
    {
    }

    /// <summary>Puts the feature's buttons into their places. Runs before <see cref="AddToPlayScene"/>.</summary>
    public virtual void AddToHud(HUDController hud)
    {
    }

    /// <summary>
    /// Rows of up to four buttons for the cheat panel. A stand-in's switches go on the <see cref="Switchboard"/>.
    /// </summary>
    public virtual Cheat[][] CheatRows() => [];
}
