/*
 * Lists the tasks of an ITestOfferwall and lets the player finish each one by waiting. ShowTasks
 * has to follow the popup's creation: it keeps the offerwall and fills the column that Build
 * places in the sheet. A task's row asks the offerwall whether it is done, so its look and badge
 * follow that state, and a finished wait is reported back through Finish. Hiding the popup closes
 * the offerwall.
 */
namespace Greenstack.Game;

/// <summary>The test offerwall: a sheet of pretend tasks, each of which is done by waiting a moment.</summary>
public sealed class PopupTestOfferwall : BasePopup
{
    private const float TaskSeconds = 2;

    private readonly Column tasks = new() { Gap = 12 };
    private ITestOfferwall? offerwall;

    public PopupTestOfferwall()
    {
        Entrance = PopupEntrance.SlideUp;
        TapAnywhereToHide = false;
    }

    public void ShowTasks(ITestOfferwall testOfferwall)
    {
        // Rows are only appended, so a second call would list tasks twice. The first offerwall
        // stays.
        if (offerwall is not null)
            return;
        offerwall = testOfferwall;
        foreach ((string id, int credits) in offerwall.Tasks)
            tasks.AddChild(BuildTask(offerwall, id, credits));
    }

    /// <summary>
    /// The offerwall is null if the popup is hidden before ShowTasks has run; there is nothing to
    /// close then.
    /// </summary>
    public override void OnHide() => offerwall?.Close();

    protected override Widget Build() => new Column { Gap = 8, Padding = new Edges(30, 48, 30, 58), CatchesPointer = true }
        .Wide(Screen.Width).Pin(Anchor.Bottom).Holding(
            new ColorFill(Palette.Paper).Stretch(),
            new Image("ui/stripes").Pin(Anchor.Top, 0, 15, Anchor.Center),
            new Image("ui/stripes").Pin(Anchor.Bottom, 0, -15, Anchor.Center),
            new UILocSheet("test-offerwall-title", TextStyles.Outlined(34, Palette.VioletOutline, 6) with { Drop = 2 }),
            new UILocSheet("test-offerwall-subtitle", TextStyles.Name) { Padding = new Edges(0, 0, 0, 10) },
            tasks,
            new UILocSheet(
                "test-offerwall-hint", TextStyles.Footnote with { Size = 14 })
            { Wrap = true, Padding = new Edges(0, 12) },
            new TextButton(Tone.Violet, "label-close").Sized(240, 62).With(new HidePopupButton()));

    /// <summary>
    /// An id without a case of its own gets the survey's look, so a new kind of task needs a case
    /// here to be told apart.
    /// </summary>
    private static (string Icon, string TextKey) LookOf(string taskId) => taskId switch
    {
        "quiz" => ("icons/question", "test-offerwall-quiz"),
        "news" => ("icons/news", "test-offerwall-news"),
        _ => ("icons/forum", "test-offerwall-survey"),
    };

    private static Panel BuildTask(ITestOfferwall offerwall, string id, int credits)
    {
        (string icon, string textKey) = LookOf(id);
        var bar = new Bar(Tone.Green) { Active = false };
        // A task that is done already starts without its button, so it can't be started again.
        var start =
            new TextButton(Tone.Blue, "test-offerwall-do") { Name = $"Do {id}", Active = !offerwall.IsDone(id), TextSize = 18 };
        start.Clicked += () =>
        {
            start.Active = false;
            bar.Active = true;
            // Linear, so the bar is honest: a share of 0.5 means that one of the two seconds has
            // passed. The task counts as finished only in OnComplete, not at the tap.
            Tweens.Value(bar, 0, 1, TaskSeconds, share => bar.Share = share).Eased(Ease.Linear).Unscaled().OnComplete(() =>
            {
                bar.Active = false;
                offerwall.Finish(id);
                SoundManager.Play("Store-Collect-Reward");
            });
        };

        var pay = new UILocSheet(null);
        // Set after construction because the amount goes into the text as its argument.
        pay.SetText("test-offerwall-gems", credits);
        Column words = new Column { Gap = 3, Align = Alignment.Start, Justify = Alignment.Center }.Flexible().Holding(
            new UILocSheet(textKey, TextStyles.Name),
            new Row { Gap = 5 }.Holding(new Icon("icons/gem", 24), pay));
        Row action = new Row { Justify = Alignment.Center }.Wide(118).Holding(
            start.Sized(118, 52), bar.Wide(118), new Icon("ui/badge-check", 40).ShownWhen(() => offerwall.IsDone(id)));
        return new Panel { Height = 86, LookSource = () => offerwall.IsDone(id) ? Panel.RowDone : Panel.Row }
            .Holding(new Row { Gap = 12 }.Holding(new Icon(icon, 58), words, action));
    }
}
