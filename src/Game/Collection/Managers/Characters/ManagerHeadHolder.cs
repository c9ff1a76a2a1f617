namespace Greenstack.Game;

/// <summary>A manager's art: the portrait, the bust of the cards, and the whole person as a puppet on its object.</summary>
public sealed class ManagerHeadHolder : Component
{
    private ManagerHeadHolder(Puppet puppet) => Puppet = puppet;

    public Puppet Puppet { get; }

    public Sprite? GetHead => HeadOf(Puppet.Look);

    public Sprite? GetBody => BodyOf(Puppet.Look);

    /// <summary>Null if there is no art for the manager, which can happen with newer design data.</summary>
    /// <param name="isCloseUp">For screens that show the person several times larger than the shop does.</param>
    public static ManagerHeadHolder? Create(ManagerSetting manager, bool isCloseUp = false) =>
        Rig.Packaged.Figures.ContainsKey(manager.PrefabName) ? new(new Puppet(manager.PrefabName, isCloseUp)) : null;

    public static Sprite? HeadOf(string prefabName) => SpriteCatalog.Current.Find($"people/{prefabName}-portrait");

    public static Sprite? BodyOf(string prefabName) => SpriteCatalog.Current.Find($"people/{prefabName}-bust");

    protected override void OnAttach() => Owner.Add(Puppet);
}
