namespace Greenstack.Game;

/// <summary>What a score alert announces.</summary>
public readonly record struct AlertData(string GoalId, int Score)
{
    public string Message => $"+{Score}";
}
