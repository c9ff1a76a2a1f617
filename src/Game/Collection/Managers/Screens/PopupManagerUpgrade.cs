/*
 * Plays the celebration after a manager's level was bought. ShowForManager puts a fresh close-up
 * under the root and passes the manager's details to the inherited Celebrate, and AnimateSubject
 * then drives zoom and cheer. The holder may come back null, and the popup then celebrates without
 * a figure.
 */
namespace Greenstack.Game;

/// <summary>Celebrates a manager's new level: the person jumps up and cheers, and the better figures appear.</summary>
public sealed class PopupManagerUpgrade : PopupLevelUp
{
    private const float ThumbUpDelay = 1.8f;
    private const float CharacterZoom = 2.8f;

    private readonly Widget CharacterRoot = new();
    private ManagerHeadHolder? character;

    protected override Widget Subject => CharacterRoot;

    /// <param name="updatedValues">Taken before the level was bought.</param>
    public void ShowForManager(ManagerSetting manager, IReadOnlyList<AbilityChange> updatedValues)
    {
        CharacterRoot.DestroyChildrenImmediate();
        character = ManagerHeadHolder.Create(manager, isCloseUp: true);
        if (character is not null)
            CharacterRoot.AddChildWith(character);

        Celebrate(
            manager.Name,
            manager.Rarity,
            GameState.FindManagerState(manager.Key),
            updatedValues.Select(change => (change.Icon, change.Label, change.Value)));
    }

    protected override void AnimateSubject(float appeared)
    {
        // Grows from a tenth of full size, 0.28, to 2.8, bouncing at the end.
        CharacterRoot.Zoom = CharacterZoom * MathHelper.Lerp(0.1f, 1, Ease.OutBounce.At(appeared));
        if (AnimationTime >= ThumbUpDelay)
            character?.Puppet.Strike("celebrate 2");
    }
}
