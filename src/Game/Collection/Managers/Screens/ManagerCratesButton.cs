/*
 * Opens the store popup at its manager crates when tapped.
 */
namespace Greenstack.Game;

/// <summary>Leads to the store's crates with managers' cards.</summary>
public sealed class ManagerCratesButton : TextButton
{
    public ManagerCratesButton()
        : base(Tone.Violet, "label-manager-crates", GoToStoreCrates, "goods/crate-manager-1")
    {
        TextSize = 15.5f;
        Icon.Sized(36, 31);
        this.Sized(200, 46).Add(new OpenStoreInAnchor(this));
    }

    /// <summary>
    /// Static, so that the constructor can pass it to the base class, where no instance member may
    /// be used yet.
    /// </summary>
    public static void GoToStoreCrates() =>
        PopupController.Required.Create<PopupStore>().ShowSection(PopupStoreTabs.ManagerCrates);
}
