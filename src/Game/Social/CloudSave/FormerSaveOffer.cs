namespace Greenstack.Game;

/// <summary>
/// A player who had to give up a damaged save is shown its last copy on the backend, once. Else they would have to know of
/// the search in the settings, and the tutorial keeps them from it.
/// </summary>
public sealed class FormerSaveOffer : BaseComponent
{
    private const string OfferedPrefsKey = GameStateSaveManager.FormerPlayerIdPrefsKey + ".offered";

    protected override void OnStart()
    {
        string formerId = Preferences.Current.GetString(GameStateSaveManager.FormerPlayerIdPrefsKey);
        if (formerId == Preferences.Current.GetString(OfferedPrefsKey))
            return;
        Preferences.Current.SetString(OfferedPrefsKey, formerId);
        PopupController?.Create<PopupCloudSave>();
    }
}
