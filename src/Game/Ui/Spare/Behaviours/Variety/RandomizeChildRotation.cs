namespace Greenstack.Game;

/// <summary>Turns each child by an angle that looks random but only depends on the salt.</summary>
public sealed class RandomizeChildRotation : Component
{
    public int RandomSalt { get; set; }

    /// <summary>Asks for a refresh in the next update.</summary>
    public bool RandomizeNow { get; set; }

    public void Refresh()
    {
        // Seeding the world's own random numbers instead would make the next crate predictable.
        foreach (SceneObject child in Owner.Children)
            child.Rotation = new Random(child.SiblingIndex + RandomSalt).NextSingle() * 360;
    }

    protected override void OnUpdate()
    {
        if (!RandomizeNow)
            return;
        RandomizeNow = false;
        Refresh();
    }
}
