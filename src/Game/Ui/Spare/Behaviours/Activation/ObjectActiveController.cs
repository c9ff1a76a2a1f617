namespace Greenstack.Game;

/// <summary>
/// Hides a production display while its notice of no production shows. The object's first child holds the parts:
/// currency, left count, arrow, right count, and that notice.
/// </summary>
public sealed class ObjectActiveController : Component
{
    private const int ShowIfNoProduction = 4;

    public SceneObject? Label { get; set; }

    protected override void OnUpdate()
    {
        if (Owner.Children is not [{ Children: { Count: > ShowIfNoProduction } parts }, ..])
            return;
        bool produces = !parts[ShowIfNoProduction].Active;
        Label?.Active = produces;
        for (int i = 0; i < ShowIfNoProduction; i++)
            parts[i].Active = produces;
    }
}
