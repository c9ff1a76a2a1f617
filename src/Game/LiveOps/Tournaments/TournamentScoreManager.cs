/*
 * Gathers tournament points in a queue and sends them to the backend. TournamentGoalManager calls
 * SubmitScoreForGoal when a goal progresses, and OnUpdate later takes the front entry and passes
 * it to Send. The reply updates the tournament's record; if that stores a leaderboard, Credit
 * raises the totals and gives feedback, otherwise RetryLater queues the score again after a delay.
 * While submitScoreApiRequest is set, OnUpdate sends nothing more.
 */
using System.Globalization;

namespace Greenstack.Game;

/// <summary>Sends scores to the backend, one at a time, and tries a failed one again later. The queue isn't saved.</summary>
public sealed class TournamentScoreManager : BaseGameManager<TournamentScoreManager>
{
    /// <summary>
    /// With the first attempt, a score is sent at most six times.
    /// </summary>
    private const int MostRetries = 5;
    private const float RetryDelay = 30;

    /// <summary>One score's chime finishes before the next one's begins.</summary>
    private const double ChimeSeconds = 0.5;

    private readonly List<TournamentScoreData> pendingTournamentScores = [];
    private ApiRequest? submitScoreApiRequest;
    private double lastChimeTime = double.NegativeInfinity;

    /// <summary>Queues the goal's points, once for each unit of progress.</summary>
    public void SubmitScoreForGoal(GoalState goal)
    {
        if (goal.GoalSetting is null || GameState.ActiveTournamentState is not { } tournament)
            return;

        // Progress of 2.4 units at 10 points each gives 20. A half rounds to the even number, so
        // 2.5 units also count as 2.
        double points = (double)MathF.Round((float)goal.ProgressDeltaFromStart) * goal.GoalPointDrop;
        double seconds = goal.GameTimeToComplete;

        // Holding an upgrade button scores faster than the backend answers, so points that are waiting
        // for the same goal go together.
        int waiting = pendingTournamentScores.FindIndex(score =>
            score.SubmitFailCount == 0 && score.GoalId == goal.GoalId && score.TournamentId == tournament.Key);
        if (waiting < 0)
        {
            pendingTournamentScores.Add(new TournamentScoreData(tournament.Key, goal.GoalId, 0, 0));
            waiting = pendingTournamentScores.Count - 1;
        }

        // The entry is a value type, so the changed copy has to be written back into the list.
        TournamentScoreData earlier = pendingTournamentScores[waiting];
        pendingTournamentScores[waiting] =
            earlier with
            {
                Score = int.CreateSaturating(earlier.Score + points),
                TimeToComplete = earlier.TimeToComplete + seconds,
            };
    }

    protected override void OnUpdate()
    {
        if (submitScoreApiRequest is not null || pendingTournamentScores is not [var score, ..])
            return;
        // Once the entry is out of the list, new points for the same goal can't be merged into a
        // score that is already on its way. An entry that fails the next check is dropped, such as
        // one whose tournament is no longer active.
        pendingTournamentScores.RemoveAt(0);
        if (score is { Score: > 0, GoalId.Length: > 0 } && GameState.ActiveTournamentState is { } tournament
            && tournament.Key == score.TournamentId)
            Send(tournament, score);
    }

    private void Credit(TournamentEventState tournament, TournamentScoreData score)
    {
        // Without any crowns on the disk, the next start wouldn't ask for the final rank.
        if (++tournament.TotalGoalsCleared == 1)
            GameStateManager.SaveManager.RequestSave();
        // Adding as long keeps the sum from wrapping before it is capped at the int maximum.
        GameState.TotalTournamentPointsEarned = int.CreateSaturating((long)GameState.TotalTournamentPointsEarned + score.Score);
        TournamentAnalytics.Scored(tournament, score);
        TournamentGoalProgressAlertManager.InstanceOrNull?.TriggerProgressAlert(score);
        PopupController.Visible<PopupTournament>()?.Refresh();
        if (FrameTime.RealNow - lastChimeTime < ChimeSeconds)
            return;
        lastChimeTime = FrameTime.RealNow;
        SoundManager.Play("Store-Collect-Reward");
    }

    private void Send(TournamentEventState tournament, TournamentScoreData score)
    {
        submitScoreApiRequest = tournament.CreateRequest("/players/tournament/score");
        submitScoreApiRequest.AddField("goalId", score.GoalId);
        // This count doesn't include the goal being sent, since Credit raises it only after the
        // reply.
        submitScoreApiRequest.AddField("goalsCleared", tournament.TotalGoalsCleared.ToString(CultureInfo.InvariantCulture));
        submitScoreApiRequest.AddField("points", score.Score.ToString(CultureInfo.InvariantCulture));
        submitScoreApiRequest.callback = response =>
        {
            submitScoreApiRequest = null;
            if (tournament.UpdateLeaderboardFromServer(response))
                Credit(tournament, score);
            else
                RetryLater(tournament, score, response);
        };
        submitScoreApiRequest.Send();
    }

    private void RetryLater(TournamentEventState tournament, TournamentScoreData score, ApiResponse response)
    {
        TournamentAnalytics.ScoreFailed(tournament, score, response);
        TournamentScoreData failed = score with { SubmitFailCount = score.SubmitFailCount + 1 };
        // The retry joins the end of the queue. Its fail count keeps SubmitScoreForGoal from
        // adding fresh points to it, so those start with all their retries.
        if (failed.SubmitFailCount <= MostRetries)
            CoroutineManager.DoLater(() => pendingTournamentScores.Add(failed), RetryDelay);
    }
}
