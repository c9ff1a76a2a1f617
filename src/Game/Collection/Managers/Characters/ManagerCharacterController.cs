namespace Greenstack.Game;

/// <summary>Keeps one person in the shop for each manager of the current location whose ability is running.</summary>
public sealed class ManagerCharacterController : Singleton<ManagerCharacterController>
{
    /// <summary>Those who are at work or about to appear, but not those who are leaving.</summary>
    public List<ManagerCharacter> Characters =>
        Owner.FindAllBelow<ManagerCharacter>(includeInactive: true).FindAll(character => !character.IsLeaving);

    public void SpawnManagers()
    {
        RemoveManagers();
        foreach (ManagerPost post in ManagerPost.AllAt(LocationState))
            SpawnManager(post.AssignedId);
    }

    public void RemoveManagers() => Owner.DestroyChildrenImmediate();

    /// <summary>Does nothing for a manager who is resting, or who is already there.</summary>
    public void SpawnManager(int managerId)
    {
        if (LocationState.FindManager(managerId) is not { IsBoostActive: true } manager || Find(manager) is not null)
            return;

        var character = new ManagerCharacter(manager);
        Owner.AddChild(new SceneObject(manager.ManagerKey) { Active = false }).Add(character);
        character.DelayShow();
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnBeforeLocationChange, RemoveManagers);
        Listen(GameEvents.OnLocationChanged, SpawnManagers);
        Listen(GameEvents.OnManagerActivated, manager => SpawnManager(manager.ManagerId));
        Listen(GameEvents.OnManagerAssigned, ChangeRoom);
        SpawnManagers();
    }

    private ManagerCharacter? Find(ManagerLocationState manager) => Characters.Find(character => character.Manager == manager);

    private void ChangeRoom(ManagerLocationState manager)
    {
        if (Find(manager) is not { } character)
            return;

        character.Leave();
        SpawnManager(manager.ManagerId);
    }
}
