namespace Greenstack.Game;

/// <summary>
/// Players who had to give up a damaged save are shown its last copy on the backend, once. Otherwise they would have to know
/// about the search in the settings, which the tutorial keeps them from.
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
