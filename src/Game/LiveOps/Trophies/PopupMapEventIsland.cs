namespace Greenstack.Game;

public sealed class PopupMapEventIsland : Widget;
