/*
 * Prepares the screens for cloud saves, news, invitations, sign-in and a long list of 17 gifts,
 * and names two that Escape must leave open.
 */
namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes SocialScreens => new()
    {
        [nameof(PopupAdminReward)] = _ => PopupAdminReward.Open(
            $"[{string.Join(',', Enumerable.Repeat("""{"reward":"Cash","qty":"888.8e33"}""", 17))}]", "For you"),
        [nameof(PopupCloudSave)] = game =>
        {
            GameStateSaveManager.Instance.SaveRespectively(doLocalSave: true, doCloudSave: true);
            game.Run(0.3);
            // The first save goes to both places; changing the playing time before saving again
            // makes the later save differ from it.
            game.State.TimeSpentInGame = 0;
            GameStateSaveManager.Instance.Save();
            PopupController.Required.Create<PopupCloudSave>();
        },
        [nameof(PopupPage)] = _ => NewsManager.Instance.ShowNews(),
        [nameof(PopupShareSheet)] = _ => InviteManager.Instance.StartInviteFlow(),
        [nameof(PopupTestSignIn)] = _ => FacebookManager.Instance.Login(),
        Unclosable = [nameof(PopupAdminReward), nameof(PopupMustBeOnline)],
    };
}
