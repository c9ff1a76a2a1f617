namespace Greenstack.Game;

/// <summary>A room's level, its way to the next milestone, and what that milestone brings.</summary>
internal sealed class MilestoneCard : Image
{
    private const float LineHeight = 30;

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

    public MilestoneCard(RoomProfile profile)
        : base(Panel.Row)
    {
        role = profile.Role;

        // The height is the same for every milestone, so that the buy button never moves away under a held finger.
        this.Tall(64 + (profile.BoostLines * LineHeight)).Holding(
            bar.Holding(ProgressLabel),
            plate.Holding(LevelCountLabel.Sized(30, 22).Pin(Anchor.Center, 0, -2)),
            star,
            new Widget().CenterAt(398, 33).With(sparks));
        for (int i = 0; i < profile.BoostLines; i++)
        {
            float y = 69 + (i * LineHeight);
            var description = new Label("", TextStyles.OnPaper(15, FontWeight.SemiBold)) { Align = TextAlign.Left };
            lines.Add((AddChild(new Icon(null, 28).CenterAt(81, y)), AddChild(description.Wide(314).At(102, y, Anchor.Left))));
        }
    }

    /// <param name="levels">What the next purchase buys.</param>
    public void Show(StateWithLevelMilestones room, int levels)
    {
        MilestoneSetting? next = room.NextLevelMilestone;
        LevelCountLabel.Text = $"{room.Level}";
        ProgressLabel.Text = $"{room.Level} / {(next ?? room.ActiveMilestone)?.Level ?? room.Level}";
        bar.Share = next is null ? 1 : room.GetNextLevelUpgradeProgress();
        bar.Preview.Fill = room.GetNextLevelUpgradeProgress(room.Level + levels);

        foreach ((Icon icon, Label description) in lines)
            (icon.Sprite, description.Text) = (null, "");
        if (next is null)
        {
            Write(0, "ui/badge-check", LocalizationController.Format("label-maxLevelReached"));
            return;
        }

        string atLevel = $"{LocalizationController.Format("popup-DispenDetailsAtLvl")} {next.Level}";
        for (int i = 0; i < lines.Count && i < next.AllBoosts.Length; i++)
            Write(i, IconOf(next.AllBoosts[i]), $"{next.AllBoosts[i].ToReadableAsMilestone(role)} {atLevel}");
    }

    public void CelebrateLevel() => plate.PunchZoom(0.18f, 0.2f).Unscaled();

    public void CelebrateMilestone()
    {
        star.KillTweens(complete: true);
        Tweens.Sequence(star)
            .Append(star.TweenZoom(1.4f, 0.12f))
            .Append(star.TweenZoom(1, 0.45f).Eased(Ease.OutBack));
        sparks.Play();
    }

    private string IconOf(Booster boost) => (boost.BoosterType, role) switch
    {
        (BoosterTypes.ConveyorSpeed, _) => "icons/booster-tray-speed",
        (BoosterTypes.CustomerRate or BoosterTypes.CustomerSpeed, _) => "icons/booster-customer",
        (_, ManagerRoles.StockRoom) => "icons/booster-bottling",
        _ => "icons/cash-up",
    };

    private void Write(int line, string icon, string text)
    {
        lines[line].Icon.SetSprite(icon);
        lines[line].Description.Text = text;
    }
}
