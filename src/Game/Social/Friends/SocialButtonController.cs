namespace Greenstack.Game;

/// <summary>What the HUD's friends button does.</summary>
public static class SocialButtonController
{
    /// <summary>Players without a name are asked for one first.</summary>
    public static void OnClicked()
    {
        if (string.IsNullOrEmpty(LiveState.Required.PlayerName))
            PopupController.Instance?.Create<PopupChooseName>().ShowNamePopup("social", _ => OnClicked());
        else
            PopupController.Instance?.Create<PopupSocial>().ShowSocialPopup();
    }

    public static bool HasNews() => PopupRewardedCrates.IsCrateUncollected;
}
