namespace Greenstack.Game;

/// <summary>
/// After players had to give up a damaged save, each start offers them its last copy on the backend, until that has answered.
/// Otherwise they would have to know about the search in the settings, which the tutorial keeps them from.
/// </summary>
public sealed class FormerSaveOffer : BaseComponent
{
    private const string OfferedPrefsKey = GameStateSaveManager.FormerPlayerIdPrefsKey + ".offered";

    private static string FormerId => Preferences.Current.GetString(GameStateSaveManager.FormerPlayerIdPrefsKey);

    public static void NoteAnswer() => Preferences.Current.SetString(OfferedPrefsKey, FormerId);

    protected override void OnStart()
    {
        if (FormerId != Preferences.Current.GetString(OfferedPrefsKey))
            PopupController?.Create<PopupCloudSave>();
    }
}
