namespace Greenstack.Game;

/// <summary>Dresses its object's puppet in one of some looks at the start.</summary>
public sealed class RandomSkin : Component
{
    public string[] SkinNames { get; set; } = [];

    protected override void OnStart()
    {
        if (SkinNames.Random() is { } look)
            Owner.Find<Puppet>()?.Look = look;
    }
}
