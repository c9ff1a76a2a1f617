namespace Greenstack.Game;

/// <summary>Below a room's banner: the button that calls a manager who is ready, or the time left of one at work.</summary>
public sealed class ManagerBoostButton : Widget
{
    private const float PlateY = 32;

    private readonly Func<ManagerLocationState?> slot;
    private readonly GameButton ActivateBoostButton;
    private readonly UILocSheet readyLabel = new("label-manager-ready", TextStyles.On(Tone.Green, 12));
    private readonly LevelPill time;

    /// <param name="slot">The room's manager, asked for in every frame in which the button is in sight.</param>
    public ManagerBoostButton(Func<ManagerLocationState?> slot)
    {
        this.slot = slot;
        time = new LevelPill(new CountdownLabel(() => State?.ActiveTimeLeft ?? 0) { ReadableParts = 2 });
        ActivateBoostButton = new GameButton(ActivateBoost) { Name = "Call", TouchMargin = new Edges(8, 10, 8, 6) };
        ActivateBoostButton.Sized(72, 22).Holding(
            Ribbon.Small("label-summon", Tone.Green, Palette.Green, minWidth: 66).Pin(Anchor.Center));
        this.Pin(Anchor.Center).Holding(
            time.Pin(Anchor.Center, 0, PlateY + 1.5f),
            ActivateBoostButton.Pin(Anchor.Center, 0, PlateY + 1),
            readyLabel.Wide(76).Pin(Anchor.Center, 0, -27));
    }

    public ManagerLocationState? State => slot();

    public bool IsReady => State is { IsReady: true };

    public void ActivateBoost()
    {
        // An ability that ran out a moment ago looks ready until its rest has been started.
        State?.AdvancePhase();
        if (State is { IsReady: true } manager)
            manager.ActivateBoost();
    }

    protected override void Poll()
    {
        ActivateBoostButton.Active = IsReady;
        readyLabel.Active = IsReady;
        time.Active = State is { IsBoostActive: true };
        time.NextFill.Fill = State?.ActivePercentCompleted ?? 0;
    }
}
