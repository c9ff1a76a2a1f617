/*
 * Runs as a coroutine whose waits give the screens time to react between taps. It taps the crate
 * until its popup is gone, clears the other popups, opens the strain list and runs Upgrade for
 * each strain listed at that moment. It stops early if the popups are gone or no strain can be
 * upgraded.
 */
namespace Greenstack.Game;

/// <summary>Opens a crate and then levels up every strain it can, through the screens, like a quick player.</summary>
public static class CrateWalk
{
    private const float TapSeconds = 0.1f;

    private static PopupController Popups => PopupController.Required;

    private static List<PopupStrainsListItem> Rows => PopupController.Instance?.Owner.FindAllBelow<PopupStrainsListItem>() ?? [];

    public static IEnumerator<Wait> OpenAndUpgrade(CrateSkinType crateType)
    {
        yield return Wait.NextFrame;
        PopupCrateOpen crate = Popups.Get<PopupCrateOpen>();
        crate.OpenLootBox(crateType);

        // A screen appears only once its art is loaded.
        yield return Wait.Until(() => !crate.IsAlive || crate.IsVisible);
        while (crate is { IsAlive: true, IsVisible: true })
        {
            crate.OnPlayerTap();
            yield return Wait.Seconds(TapSeconds);
        }

        PopupController.Instance?.HideAll();
        if (PopupController.Instance is null || !StrainStateQuery.Instance.HasStrainAvailableToUpgrade)
            yield break;
        yield return Wait.NextFrame;
        StrainsButtonController.Instance?.ButtonClicked();
        yield return Wait.Seconds(TapSeconds);

        // The list is sorted again after every level, so its rows change their strains meanwhile.
        foreach (StrainSetting? strain in Rows.ConvertAll(row => row.Strain))
            yield return Wait.For(Upgrade(strain));
        PopupController.Instance?.HideAll();
    }

    /// <summary>
    /// Raises one strain by a single level at most; a strain that can't be paid for or has no row
    /// is passed over.
    /// </summary>
    private static IEnumerator<Wait> Upgrade(StrainSetting? strain)
    {
        StrainState? state = StrainStateQuery.Instance.UnlockedStrains.Find(found => found.StrainSetting == strain);
        // The row is searched for anew, because earlier upgrades may have moved this strain to
        // another one.
        if (state is not { CanAffordLevelUp: true } || Rows.Find(shown => shown.Strain == strain) is not { } row)
            yield break;
        row.Clicked();
        yield return Wait.Seconds(TapSeconds);
        if (PopupController.Instance?.TopPopup is not PopupStrainDetails details)
            yield break;
        details.UpgradeClicked();
        yield return Wait.NextFrame;
        // Looked up again after each tap, so the loop ends once no celebration is visible.
        while (PopupController.Visible<PopupStrainUpgraded>() is { } celebration)
        {
            celebration.Tapped();
            yield return Wait.Seconds(TapSeconds);
        }

        PopupController.Instance?.Hide(details);
    }
}
