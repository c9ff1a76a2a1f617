namespace Greenstack.Game;

/// <summary>A <see cref="ResposiveList"/> for a widget that is no list.</summary>
public sealed class ResposiveUIElement : ResposiveList;
