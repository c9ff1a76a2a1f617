/*
 * Shows a room's progress on one set of widgets, which the constructor builds and Show refills for
 * a room and the size of its next purchase. Show empties the boost lines, then has Write place and
 * fill as many as the next milestone needs, with IconOf choosing the icons. The two Celebrate
 * methods only play effects and leave texts and bar as they are, so they don't replace a call of
 * Show.
 */
namespace Greenstack.Game;

/// <summary>A room's level, its progress to the next milestone, and what that milestone brings.</summary>
internal sealed class MilestoneCard : Image
{
    private const float LineHeight = 23;
    /// <summary>
    /// Show uses a boost's index as its line number, so a milestone with more boosts than this
    /// would run past the end of the list.
    /// </summary>
    private const int MostBoosts = 2;

    private static readonly ParticleStyle Sparks = new()
    {
        Sprites = ["hud/fx-spark"],
        Burst = 18,
        Lifetime = (0.5f, 0.9f),
        Speed = (90, 240),
        Zoom = (0.45f, 1),
        Spin = (-180, 180),
        Gravity = 120,
        Drag = 2.5f,
    };

    private readonly ManagerRoles role;
    private readonly Icon plate = new Icon("cards/level-plate", 48).CenterAt(35, 35);
    private readonly Label LevelCountLabel = new("", TextStyles.Outlined(17, Palette.VioletOutline, 3)) { MinSize = 10 };
    private readonly Bar bar = new Bar(Tone.Gold).At(66, 20, 312, 28);
    private readonly Label ProgressLabel = new("", Bar.TextStyle);
    private readonly Icon star = new Icon("ui/star", 42).CenterAt(398, 33);
    private readonly ParticleEmitter sparks = new(Sparks);
    private readonly List<(Icon Icon, Label Description)> lines = [];

    public MilestoneCard(ManagerRoles role)
        : base(Panel.Row)
    {
        this.role = role;

        // The height is the same for every milestone, so that the buy button never moves away under a held finger.
        this.Tall(108).Holding(
            bar.Holding(ProgressLabel),
            plate.Holding(LevelCountLabel.Sized(30, 22).Pin(Anchor.Center, 0, -2)),
            star,
            new Widget().CenterAt(398, 33).With(sparks));
        // The lines get no position here, since it depends on how many are in use; Write sets it.
        for (int i = 0; i < MostBoosts; i++)
        {
            var description = new Label("", TextStyles.OnPaper(15, FontWeight.SemiBold)) { Align = TextAlign.Left };
            lines.Add((AddChild(new Icon(null, 23)), AddChild(description.Wide(318))));
        }
    }

    /// <param name="levels">How many levels the next purchase buys.</param>
    public void Show(StateWithLevelMilestones room, int levels)
    {
        MilestoneSetting? next = room.NextLevelMilestone;
        LevelCountLabel.Text = $"{room.Level}";
        // Without a next milestone the active one gives the second number, and without either the
        // level stands against itself, as in "7 / 7".
        ProgressLabel.Text = $"{room.Level} / {(next ?? room.ActiveMilestone)?.Level ?? room.Level}";
        bar.Share = next is null ? 1 : room.GetNextLevelUpgradeProgress();
        // Where the bar would stand after the purchase: at level 12 with 3 levels on offer, the
        // progress at level 15.
        bar.Preview.Fill = room.GetNextLevelUpgradeProgress(room.Level + levels);

        // The last call may have filled more lines than this one will, and those would otherwise
        // keep their old text.
        foreach ((Icon icon, Label description) in lines)
        {
            icon.Sprite = null;
            description.Text = "";
        }

        if (next is null)
        {
            Write(0, 1, "ui/badge-check", LocalizationController.Format("label-maxLevelReached"));
            return;
        }

        string atLevel = $"{LocalizationController.Format("popup-DispenDetailsAtLvl")} {next.Level}";
        Booster[] boosts = next.AllBoosts;
        for (int i = 0; i < boosts.Length; i++)
            Write(i, boosts.Length, IconOf(boosts[i]), $"{boosts[i].ToReadableAsMilestone(role)} {atLevel}");
    }

    public void CelebrateLevel() => plate.PunchZoom(0.18f, 0.2f).Unscaled();

    public void CelebrateMilestone()
    {
        // Ends a celebration that is still running, so that two sequences don't pull at the star's
        // zoom at once.
        star.KillTweens(complete: true);
        Tweens.Sequence(star)
            .Append(star.TweenZoom(1.4f, 0.12f))
            .Append(star.TweenZoom(1, 0.45f).Eased(Ease.OutBack));
        sparks.Play();
    }

    /// <summary>
    /// The first two cases hold for every role, so a conveyor boost in the stock room gets the
    /// cart; the role only decides about the rest.
    /// </summary>
    private string IconOf(Booster boost) => (boost.BoosterType, role) switch
    {
        (BoosterTypes.ConveyorSpeed, _) => "icons/cart",
        (BoosterTypes.CustomerRate or BoosterTypes.CustomerSpeed, _) => "icons/booster-customer",
        (_, ManagerRoles.StockRoom) => "icons/booster-bottling",
        _ => "icons/cash-up",
    };

    private void Write(int line, int lineCount, string icon, string text)
    {
        // Centers the block of lines on 75: a single line sits at 75, two lines at 63.5 and 86.5.
        float y = 75 + ((line - ((lineCount - 1) / 2f)) * LineHeight);
        lines[line].Icon.CenterAt(80, y).SetSprite(icon);
        lines[line].Description.At(98, y, Anchor.Left).Text = text;
    }
}
