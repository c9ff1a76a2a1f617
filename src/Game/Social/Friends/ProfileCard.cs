/*
 * Lays out the card once in the constructor and fills it in Refresh, which has to be called again
 * when the shown state changes. Refresh sets the name, place, tallies and picture itself, but the
 * invite code comes through a callback to ShowCode. Until a code is there, its button stays
 * inactive.
 */
namespace Greenstack.Game;

/// <summary>The player as their friends see them, with the invite code. A tap on the code copies it.</summary>
public sealed class ProfileCard : Panel
{
    /// <summary>
    /// GetValues sorts by the enum's numbers, so that order must match TallyPill's rarity keys, and
    /// there may be no more values than keys.
    /// </summary>
    private static readonly RarityLevels[] Rarities = Enum.GetValues<RarityLevels>();

    private readonly Avatar PlayerProfilePicture = new(86);
    private readonly UILabel PlayerNameLabel = new(TextStyles.Title) { Align = TextAlign.Left };
    private readonly PlaceLabel LocationLabel = new(TextStyles.OnDark with { Size = 16 });
    private readonly TallyPill strains = TallyPill.ForStrains();
    private readonly TallyPill trophies = TallyPill.ForTrophies();
    private readonly UILabel FriendCodeLabel = new(TextStyles.OnDark with { Size = 16 });
    private readonly GameButton FriendCodeRoot = new(Pill.Dark, CopyCode) { Name = "Code", Padding = 0, Active = false };
    private string? pictureUrl = "";

    public ProfileCard()
        : base("ui/offer")
    {
        Height = 160;
        Row code = new Row { Gap = 8, Justify = Alignment.Center }.Holding(FriendCodeLabel, new Icon("ui/sym-copy", 18));
        this.Holding(
            PlayerProfilePicture.CenterAt(68, 60),
            PlayerNameLabel.Wide(262).At(126, 44, Anchor.Left),
            LocationLabel.Wide(262).At(126, 80, Anchor.Left),
            strains.At(402, 15),
            trophies.At(402, 59),
            FriendCodeRoot.At(22, 110, 468, 32).Holding(code));
    }

    public void Refresh()
    {
        PlayerNameLabel.text = OutsideText.Name(LiveState.Required.PlayerName);
        LocationLabel.Showing(GameStateQuery.Instance.HighestUnlockedLocation);
        strains.Showing(
            StrainStateQuery.Instance.TotalStrainsUnlocked,
            [.. Rarities.Select(StrainStateQuery.Instance.StrainsUnlockedByRarity)]);
        // Tiers 1 to 4 become "Trophy1" to "Trophy4", in the order of TallyPill's trophy keys. The
        // total is counted separately, from the completed event records.
        trophies.Showing(
            LiveState.Required.AllEventCompletedState.Count(static record => record.HasCompleted),
            [.. Enumerable.Range(1, 4).Select(tier => GameStateQuery.Instance.GetTrophyCountByType($"Trophy{tier}"))]);
        RefreshPicture();
        InviteManager.Instance.GetInviteUrl(_ => ShowCode());
    }

    private static void CopyCode()
    {
        if (PopupShareSheet.TryCopy(InviteManager.Instance.CachedInviteCode ?? ""))
            OverlayMessageManager.Say("popup-share-copied");
    }

    /// <summary>
    /// Returns early while the address is unchanged, so that repeated refreshes don't load the same
    /// picture again. On a change the old loader goes first, so that loaders don't pile up on the
    /// icon. A null address, as when Facebook isn't connected, brings back the default sprite.
    /// </summary>
    private void RefreshPicture()
    {
        if (pictureUrl == FacebookManager.PictureUrl)
            return;
        pictureUrl = FacebookManager.PictureUrl;
        Icon head = PlayerProfilePicture.Head;
        head.Find<RemoteImageLoader>()?.DestroyNow();
        head.Rotation = 0;
        if (pictureUrl is null)
            head.SetSprite("UI_SubHUD_Friends Button");
        else
            RemoteImageLoader.AddToImage(head, pictureUrl);
    }

    /// <summary>
    /// The card may be gone by the time the callback runs, hence the check. The code is read from
    /// the manager's cache, not from the callback's argument.
    /// </summary>
    private void ShowCode()
    {
        if (!IsAlive)
            return;
        string code = OutsideText.Name(InviteManager.Instance.CachedInviteCode);
        FriendCodeRoot.Active = code.Length > 0;
        FriendCodeLabel.text = LocalizationController.Format(
            "label-with-value", Language.Lookup("invite_code"), $"<b><color=yellow>{code}</color></b>");
    }
}
