/*
 * Supplies the manager that runs live events, new on each call.
 */
namespace Greenstack.Game;

/// <summary>Live events.</summary>
public sealed class EventsSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new EventManager(),
    ];
}
