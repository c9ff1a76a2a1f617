namespace Greenstack.Game;

/// <summary>Gives the label that it is on the type size of another.</summary>
public sealed class CopySizeFont(Label textMesh) : Component
{
    protected override void OnUpdate()
    {
        if (Owner is Label own && own.Style.Size != textMesh.Style.Size)
            own.Style = own.Style with { Size = textMesh.Style.Size };
    }
}
