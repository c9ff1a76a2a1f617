namespace Greenstack.Game;

/// <summary>Something that a link can ask the game to do. <see cref="LinkActionManager"/> lists all of them.</summary>
public abstract class BaseLinkAction : BaseNonComponent
{
    /// <summary>The query keys that trigger this action.</summary>
    public virtual string[] ActionIds => [];

    /// <summary>While this is false, the link waits in the queue.</summary>
    public virtual bool ReadyToProcess => true;

    /// <summary>
    /// Anybody can make a link that is opened on the device, so most actions accept links only from the backend.
    /// </summary>
    public virtual bool SupportDynamicLinkSource => false;

    /// <summary>The game is being played, and no screen is in the way.</summary>
    protected static bool IsStageFree =>
        GameStateOrNull is not null && PopupController is { IsPopupVisible: false, Popups.Count: > 0 };

    /// <summary>
    /// For actions that open a screen. An invited player's first steps follow each other too closely to fit one in.
    /// </summary>
    protected static bool IsQuietMoment =>
        IsStageFree && QuietMoment.IsNow && GameState.TutorialStepNumber > (int)BaseGameTutorialStepId.BoostHUD;

    protected static bool IsClockSettled => TimeManager.ServerTimeSetThisSession && !TimeManager.IsSyncing;

    public bool ShouldProcess(IReadOnlyDictionary<string, string>? linkParams) =>
        linkParams is not null && Array.Exists(ActionIds, linkParams.ContainsKey);

    /// <param name="linkParams">The link's query, with its values decoded.</param>
    public virtual void Process(string url, IReadOnlyDictionary<string, string> linkParams, string source)
    {
    }
}
