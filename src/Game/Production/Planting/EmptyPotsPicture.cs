/*
 * Builds a fixed picture from layers: the wall, the worker, the table, the pots and lastly the
 * frame. The order of adding matters, since each layer has to cover those behind it.
 */
namespace Greenstack.Game;

/// <summary>A worker at a loss behind a table of empty pots.</summary>
public sealed class EmptyPotsPicture : Widget
{
    /// <summary>
    /// The pots stand 70 apart, with the place at 175 left out because the worker is at 172.
    /// </summary>
    private static readonly (string Strain, float X)[] Pots = [("emerald", 35), ("violet", 105), ("frost", 245), ("rose", 315)];

    public EmptyPotsPicture()
    {
        Height = 128;
        Widget room = new Widget { Clips = true }.Stretch().Holding(
            new Image("growroom/wall").Wide(700).At(-150, -20),
            new Widget { Zoom = 1.2f }.CenterAt(172, 154).Holding(new SceneObject().With(new Puppet("worker2"))),
            new Image("growroom/table").Wide(440).At(-46, 92));
        foreach ((string strain, float x) in Pots)
        {
            Sprite pot = SpriteCatalog.Current.Get($"plants/pot-{strain}");
            room.AddChild(new PlantPicture(1.35f) { Sprite = pot }.CenterAt(x, 101));
        }

        this.Holding(room, new Image("ui/picture-frame").Stretch());
    }
}
