namespace Greenstack.Game;

/// <summary>
/// Dresses a puppet for the current location: in a look that was chosen for it, or in one drawn from a catalogue.
/// </summary>
public sealed class Outfit(Puppet puppet, ClothingSettings clothes) : Component
{
    private bool randomizeOnStart;

    /// <summary>The chosen look; after <see cref="Randomize"/>, the one that was drawn.</summary>
    public string ManualAssignment { get; set; } = puppet.Look;

    public bool GetRando() => randomizeOnStart;

    public void SetRando(bool rando) => randomizeOnStart = rando;

    public void SetParts() => puppet.Look = clothes.Localize(ManualAssignment);

    public void Randomize()
    {
        ManualAssignment = clothes.Looks[Jitter.Index(clothes.Looks.Count)];
        SetParts();
    }

    protected override void OnStart()
    {
        if (randomizeOnStart)
            Randomize();
        else
            SetParts();
    }
}
