/*
 * Fills in the player's avatar and name from GameState at each showing, then offers two ways out.
 * Keeping the name just closes the popup; changing it closes this popup and hands over to
 * PopupChooseName.
 */
namespace Greenstack.Game;

/// <summary>Tells players who haven't chosen a name which one they compete under, and offers to change it.</summary>
public sealed class PopupTournamentName : BasePopup
{
    private readonly Avatar avatar = new(88);
    private readonly UILocSheet NamePromptDescription =
        new(null, TextStyles.OnPaper(15.5f) with { LineSpacing = 1.4f }) { Wrap = true };

    public override void OnShow()
    {
        avatar.SetSprite(TournamentLook.OwnFrame);
        avatar.Show(GameState.PlayerAvatar, GameState.PlayerID);
        NamePromptDescription.SetText("popup-nameSetTo", $"<color=green>{OutsideText.Name(GameState.PlayerName)}</color>");
    }

    public void ChooseNameYes()
    {
        Hide();
        // The leaderboard is looked up when the callback runs, and may be gone by then. Its
        // Refresh takes the player's own name from the live state, so a new name shows without
        // another fetch.
        popupController.Get<PopupChooseName>()
            .ShowNamePopup("tournament", _ => PopupController.Visible<PopupTournament>()?.Refresh());
    }

    public void ChooseNameNo() => Hide();

    protected override Widget Build() => new Window(WindowFrame.Medium, "tournament-name-title")
    {
        Gap = 8,
        Children =
        [
            new Row { Justify = Alignment.Center, Padding = new Edges(0, 6, 0, 0), Children = [avatar] },
            NamePromptDescription,
            new Row
            {
                Gap = 10,
                Padding = new Edges(0, 14, 0, 0),
                Children =
                [
                    new TextButton(Tone.Violet, "label-keep", ChooseNameNo).Sized(130, 58),
                    new TextButton(Tone.Green, "tournament-name-change", ChooseNameYes, "ui/sym-edit").Tall(58).Flexible(),
                ],
            },
        ],
    };
}
