namespace Greenstack.Game;

/// <summary>Whether players bring their own strains to an event or all get the same.</summary>
public static class EventTypes
{
    public const string PickStrains = "PickStrains";
    public const string AssignedStrains = "AssignedStrains";
}
