namespace Greenstack.DesignChecker;

/// <summary>A mistake and where it stands. It prints in the form that builds and editors take for an error.</summary>
internal sealed record Finding(string File, long Line, string Message)
{
    public override string ToString() => $"{File}({Line}): error DESIGN: {Message}";
}
