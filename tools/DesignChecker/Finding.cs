namespace Greenstack.DesignChecker;

/// <summary>A mistake and where it is. It is printed in the form that builds and editors recognise as an error.</summary>
internal sealed record Finding(string File, long Line, string Message)
{
    public override string ToString() => $"{File}({Line}): error DESIGN: {Message}";
}
