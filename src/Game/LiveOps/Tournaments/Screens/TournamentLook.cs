namespace Greenstack.Game;

/// <summary>What the tournament's screens have in common.</summary>
internal static class TournamentLook
{
    public const string Crown = "Tournament_Crown_Currency";
    public const string OwnFrame = "cards/sub-rare";

    /// <summary>For the words on the player's own golden row.</summary>
    public static readonly Color OwnText = HudChip.RewardStyle.Color;

    public static readonly TextStyle RowStyle = TextStyles.Figure with { Size = 17 };

    /// <summary>The tournament that the screens are about: one with an uncollected reward, or else the running one.</summary>
    public static TournamentEventState? Shown => TournamentEventManager.Instance.UncollectedOrActiveTournamentState;

    /// <summary>The time left in the shown tournament.</summary>
    public static Pill Clock() =>
        new(new CountdownLabel(() => Shown?.TimeRemaining ?? 0) { EndedID = "popup-timerEnded" }, look: Pill.Timer)
        {
            Width = 114,
        };

    /// <summary>
    /// The striped band that says that the local backend's rivals are simulated. With a real backend there is none.
    /// </summary>
    public static Image SimulationBand(bool hasWords = true)
    {
        var band = new Image("ui/stripes") { Active = AppSettings.Current.IsBackendLocal };
        var words = new UILocSheet("tournament-simulated", TextStyles.OnDark with { Color = Palette.Gold });
        return hasWords ? band.Holding(new Pill(words).Tall(26).Pin(Anchor.Center, 0, -1)) : band;
    }

    /// <summary>How many cards, gems or tokins a drop is; 0 for one that isn't counted.</summary>
    public static int AmountOf(BaseRewardDropSetting drop) =>
        drop.CardCount > 0 ? drop.CardCount : Math.Max(0, drop.RewardValueInt);
}
