/*
 * Loads a page document and shows its stories as a scrolling column of cards. Load starts Fetch,
 * which shows the spinner and then either the cards or the failure panel, whose button calls Load
 * again with the same address. The close button doesn't hide the window here but raises "close",
 * which NewsManager answers.
 */
namespace Greenstack.Game;

/// <summary>The screen of the <see cref="InAppBrowser"/>: a list of stories.</summary>
public sealed class PopupPage : BasePopup
{
    private const double LoadTimeout = 20;
    private const int LongestTitle = 26;

    private readonly Window window = new(WindowFrame.Full);
    private readonly Column stories = new() { Gap = 12, Padding = new Edges(0, 12, 0, 4) };
    private readonly Widget loading = new Spinner(72).Pin(Anchor.Center);
    private readonly Panel failure = new Panel { Gap = 14, Padding = 28 }.Wide(420).Pin(Anchor.Center);
    private string address = "";

    public PopupPage() => ShowTopBar();

    public void Load(string pageAddress)
    {
        address = pageAddress;
        // Stops a fetch that is still waiting, or its stories would be added below those of the
        // new page.
        StopAllRoutines();
        StartRoutine(Fetch());
    }

    protected override Widget Build()
    {
        window.Title.text = "Greenstack";
        window.CloseButton.Clicked += () => InAppBrowser.OnPageMessage.Raise("close");
        failure.Active = false;
        return window.Holding(
            new ScrollList(stories),
            loading,
            failure.Holding(
                new Icon("icons/offline", 110),
                NoticeParts.Explanation("message-no-page"),
                NoticeParts.Foot(new TextButton(Tone.Green, "preload-retry", () => Load(address), "ui/sym-refresh"))));
    }

    private IEnumerator<Wait> Fetch()
    {
        stories.FindAllBelow<StoryCard>().ForEach(card => card.DestroyNow());
        failure.Active = false;
        loading.Active = true;
        WebRequest? request = DeviceStateManager.IsConnectedToInternet ? Web.Current.Get(address, LoadTimeout) : null;
        // Offline there is no request to wait for, so the spinner shows for 0.4 seconds before the
        // failure panel.
        yield return request?.UntilDone() ?? Wait.RealSeconds(0.4f);

        PageDocument? page = request is null ? null : PageDocument.From(request);
        loading.Active = false;
        // Being offline, a failed request and a rejected document all give null. The title then
        // stays as it was.
        failure.Active = page is null;
        if (page is null)
            yield break;
        window.Title.text = PageDocument.Words(page.Title, LongestTitle);
        foreach (PageStory story in page.Stories)
            stories.AddChild(new StoryCard(story));
    }
}
