/*
 * The stages of PopupInternetConnection's check, in which None precedes the first try.
 */
namespace Greenstack.Game;

public enum InternetConnectionState
{
    None = 0,
    Checking = 1,
    FinishedCorrectly = 2,
    FinishedFailed = 3,
}
