/*
 * Breaks services through the Switchboard, the network setting and an interceptor of requests,
 * with choices drawn from the player's RandomHand so that a seed repeats them. BreakSomething
 * remembers that harm was done, and from then on UnprovokedErrors leaves out the errors of failed
 * services. Repairs alone don't end this tolerance: the Wanderer calls RestoreAll before a restart
 * and ForgetCauses after it.
 */
using System.Net;

namespace Greenstack.Tests;

/// <summary>Makes the outside world fail at random, and knows which errors the game may log for it.</summary>
public sealed class Mishaps(TestGame game, RandomHand hand)
{
    private static readonly string[] ErrorsOfFailedServices = ["IAPTracking::Failed", "Failed to download skin"];

    private static readonly Func<Task<HttpResponseMessage>>[] BadReplies =
    [
        () => TestGame.Reply("", HttpStatusCode.InternalServerError),
        () => TestGame.Reply("<html>Please log in to this hotspot</html>"),
        () => TestGame.Reply("{}"),
        () => Task.FromException<HttpResponseMessage>(new HttpRequestException("The connection was reset.")),
        () => new TaskCompletionSource<HttpResponseMessage>().Task,
    ];

    /// <summary>Since the last <see cref="ForgetCauses"/>; a retry may log its error after the service has recovered.</summary>
    private bool hasBrokenSomething;

    public IEnumerable<string> UnprovokedErrors =>
        game.Logged.Errors.Where(error => !hasBrokenSomething || !ErrorsOfFailedServices.Any(error.StartsWith));

    private static Switchboard Board => Switchboard.Current;

    /// <summary>Says what it broke.</summary>
    public string BreakSomething()
    {
        hasBrokenSomething = true;
        // Repeated entries are weights: of seven draws, three flip a switch, two make a choice,
        // and one each spoils replies or cuts the network.
        return hand.Pick<Func<string>>([FlipSwitch, FlipSwitch, FlipSwitch, MakeChoice, MakeChoice, SpoilReplies, GoOffline])();
    }

    public void RestoreNetwork()
    {
        game.Settings.Offline = false;
        game.Intercept = null;
    }

    public void RestoreAll()
    {
        RestoreNetwork();
        Board.Switches.ForEach(lever => lever.Set(false));
        Board.Choices.ForEach(choice => choice.Choose(0));
    }

    /// <summary>For the start of a run in which all services work.</summary>
    public void ForgetCauses()
    {
        // Must come before the clearing, or an unexplained error would vanish unseen.
        Assert.Empty(UnprovokedErrors);
        game.Logged.Errors.Clear();
        hasBrokenSomething = false;
    }

    private string FlipSwitch()
    {
        Switchboard.Lever lever = hand.Pick(Board.Switches);
        // A second flip of the same switch mends what the first one broke.
        lever.Set(!lever.IsOn());
        return lever.Caption;
    }

    private string MakeChoice()
    {
        Switchboard.Choice choice = hand.Pick(Board.Choices);
        string option = hand.Pick(choice.Options);
        choice.Choose(Array.IndexOf(choice.Options, option));
        return $"{choice.Caption}: {option}";
    }

    private string SpoilReplies()
    {
        // Null lets a request through, so about half still get their normal answer. One of the bad
        // replies never completes, which tests the caller's patience.
        game.Intercept = _ => hand.OneIn(2) ? hand.Pick(BadReplies)() : null;
        return "bad replies";
    }

    private string GoOffline()
    {
        game.Settings.Offline = true;
        return "offline";
    }
}
