/*
 * A list element fixed to the tile look, with its words below the picture.
 */
namespace Greenstack.Game;

public class UI_Card(float pictureSize = 90) : UI_ListElement(Panel.Tile, Axis.Vertical, pictureSize);
