namespace Greenstack.Game;

/// <summary>"Follow us": a button for each social page that the design data shows, and nothing when it shows none.</summary>
public sealed class SocialPagesPanel : Panel
{
    private static readonly TextStyle RewardStyle = TextStyles.Outlined(14, Palette.Ink);

    public SocialPagesPanel()
        : base(Inset)
    {
        Height = 78;
        Padding = new Edges(18, 0, 2, 0);
        VisibleWhen = static () => AnyPage(static page => page.IsShown);
        var words = new Column
        {
            Gap = 3,
            Justify = Alignment.Center,
            Children =
            [
                new UILocSheet("popup-settings-follow", TextStyles.Name) { Align = TextAlign.Left },
                new UILocSheet("popup-settings-follow-reward", TextStyles.Small) { Align = TextAlign.Left, Wrap = true }
                    .ShownWhen(static () => AnyPage(static page => page.IsShown && page.PaysReward)),
            ],
        };
        AddChild(new Row { Gap = 0, Children = [words.Flexible(), .. SocialPage.All.Select(BuildPage)] });
    }

    private static bool AnyPage(Func<SocialPage, bool> matches)
    {
        for (int i = 0; i < SocialPage.All.Count; i++)
        {
            if (matches(SocialPage.All[i]))
                return true;
        }

        return false;
    }

    private static Widget BuildPage(SocialPage page)
    {
        var button = new RoundButton(RoundButton.Gift, page.Symbol, size: 46) { Name = $"{page.Name} page" };
        button.Clicked += () => page.Visit(button);
        var gems = new NumberLabel(
            () => GameSettingsManager.Instance.Defaults.SocialClickReward, count => $"+{count}", RewardStyle);
        return new Widget().Sized(62, 78).ShownWhen(() => page.IsShown).Holding(
            button.CenterAt(31, 34),
            new Row { Gap = 0, Children = [new Icon("icons/gem", 20), gems] }.CenterAt(31, 64).ShownWhen(() => page.PaysReward),
            new Icon("ui/badge-check", 20).CenterAt(31, 62).ShownWhen(() => page.WasVisited));
    }
}
