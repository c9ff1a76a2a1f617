namespace Greenstack.Game;

/// <summary>Shows the text of one label in another.</summary>
public sealed class CopyTextField : Component
{
    public required Label CopyTarget { get; init; }

    public required Label CopyDestination { get; init; }

    protected override void OnUpdate() => CopyDestination.Text = CopyTarget.Text;
}
