namespace Greenstack.Game;

/// <summary>A tap on the dispensary hurries everyone in it, or calls a customer into an empty one.</summary>
public sealed class DispensaryTouchController(DispensaryController dispensary, Rect area) : TouchableObject
{
    public GameEvent OnTap { get; } = new();

    public override void TouchStarted(Touch touch)
    {
        SoundManager.Play("Customer-Tap");
        dispensary.Clerk.Bounce();

        // The next in line is hurried twice.
        dispensary.NextCustomer?.Tapped();
        for (int i = 0; i < dispensary.Customers.Count; i++)
            dispensary.Customers[i].Tapped();
        for (int i = 0; i < dispensary.Extras.People.Count; i++)
            dispensary.Extras.People[i].Tapped();

        if (dispensary.Customers.Count == 0 && GameState.HasCompletedIntroTutorial && GameStateQuery.HighestAssignedPlotIndex > 0)
            dispensary.SpawnCustomer(false);
        OnTap.Raise();
    }

    protected override void OnAttach() => AddTouchArea(area);
}
