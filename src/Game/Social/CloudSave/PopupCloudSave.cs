/*
 * The popup's three columns share one window, and ShowPanel decides which of them is seen. Showing
 * the popup sends the stored game text to the backend, and the reply comes back to
 * OnFindSaveResponse. SaveRestorer.Read turns the reply into a game, or into null, which leads to
 * the notice with nothing to choose from. A game that was found is set beside the live one in two
 * GameSaveInfoUI cards, and only the button on the backend's card starts a restore.
 */
namespace Greenstack.Game;

/// <summary>
/// Looks for a saved game on the backend, and shows it next to the one on this device before anything is replaced.
/// </summary>
public sealed class PopupCloudSave : BasePopup
{
    private readonly Column LoadingRoot = new() { Gap = 12 };
    private readonly Column NoCloudSaveRoot = new() { Gap = 8 };
    private readonly Column HasCloudSaveRoot = new() { Gap = 10 };
    private readonly UILocSheet noSaveHeadline = NoticeParts.Headline("popup-cloud-none");
    private readonly UILocSheet noSaveExplanation = NoticeParts.Explanation("popup-cloud-none-description");
    private readonly GameSaveInfoUI LocalSaveInfo = new(isLocal: true);
    private readonly GameSaveInfoUI CloudSaveInfo = new(isLocal: false);
    private ApiRequest? findSaveRequest;

    /// <summary>Players who lost their game are offered its copy, and a stray click mustn't turn that down.</summary>
    public PopupCloudSave() => TapAnywhereToHide = false;

    public override void OnShow() => Refresh();

    public void Refresh()
    {
        ShowPanel(LoadingRoot);
        // A request that is still under way loses its callback first, so its late reply can't
        // switch the panel while the new search is running.
        findSaveRequest?.callback = null;
        findSaveRequest = new ApiRequest("players/data/findSave") { callback = OnFindSaveResponse };
        findSaveRequest.AddField("state", Preferences.Current.GetString(GameStateSaveManager.GameDataPrefsKey));

        // Players who gave up a damaged save may still find its last copy.
        if (Preferences.Current.GetString(GameStateSaveManager.FormerPlayerIdPrefsKey) is { Length: > 0 } formerId)
            findSaveRequest.AddField("formerPlayerId", formerId);
        findSaveRequest.Send();
    }

    protected override Widget Build() => new Window(WindowFrame.Large, "popup-cloud-title") { Width = 490 }.Holding(
        LoadingRoot.Holding(Sky(new Spinner(64).Pin(Anchor.Center)), NoticeParts.Headline("popup-cloud-looking").Tall(60)),
        NoCloudSaveRoot.Holding(
            Sky(new Image("outdoor/cloud-1").Wide(196).CenterAt(196, 84), new Icon("icons/question", 72).CenterAt(276, 122)),
            noSaveHeadline.Tall(30),
            noSaveExplanation,
            NoticeParts.Foot(new TextButton(Tone.Green, "label-ok", Hide))),
        HasCloudSaveRoot.Holding(
            NoticeParts.Headline("popup-cloud-found"),
            new Row { Gap = 12, Align = Alignment.Stretch }.Holding(LocalSaveInfo.Flexible(), CloudSaveInfo.Flexible()),
            new UILocSheet("popup-cloud-warning", TextStyles.Small) { Wrap = true, Padding = new Edges(20, 2) }));

    /// <summary>
    /// A reply may arrive after the popup is gone, and would then write to labels and panels that
    /// no longer exist.
    /// </summary>
    protected override void OnDestroy() => findSaveRequest?.callback = null;

    private static Stage Sky(params ReadOnlySpan<SceneObject> middle) => new Stage().Tall(190).Holding(
        new Image("outdoor/cloud-2").Wide(90).CenterAt(62, 50),
        new Image("outdoor/cloud-3").Wide(84).CenterAt(378, 150)).Holding(middle);

    private void OnFindSaveResponse(ApiResponse response)
    {
        // A reply can arrive and still carry an error, which counts as no answer. Then
        // FormerSaveOffer isn't told, and the next start makes its offer again.
        bool isAnswered = response.success && !response.ContainsKey("error");
        if (isAnswered)
            FormerSaveOffer.NoteAnswer();
        // Missing and unreadable text both give null here, so isAnswered alone decides whether the
        // player reads that there is no save or that the connection failed.
        if (SaveRestorer.Read(response.GetText("saveData")) is not { } found)
        {
            noSaveHeadline.SetText(isAnswered ? "popup-cloud-none" : "popup-connection-failed");
            noSaveExplanation.SetText(isAnswered
                ? "popup-cloud-none-description"
                : DeviceStateManager.WhyNoAnswer("popup-connection-description"));
            ShowPanel(NoCloudSaveRoot);
            return;
        }

        // On a tie the game on this device is recommended: with 3600 on both sides isLonger is
        // false, so the local card gets the highlight.
        bool isLonger = found.TimeSpentInGame > GameState.TimeSpentInGame;
        CloudSaveInfo.Show(found, isLonger);
        LocalSaveInfo.Show(GameState, !isLonger);
        ShowPanel(HasCloudSaveRoot);
    }

    private void ShowPanel(Column panel)
    {
        LoadingRoot.Active = panel == LoadingRoot;
        NoCloudSaveRoot.Active = panel == NoCloudSaveRoot;
        HasCloudSaveRoot.Active = panel == HasCloudSaveRoot;
    }
}
