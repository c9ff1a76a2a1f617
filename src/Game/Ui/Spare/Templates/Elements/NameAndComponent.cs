/*
 * Pairs a component with a name, as in UI_ListElement's DependenceComponents.
 */
namespace Greenstack.Game;

public sealed record NameAndComponent(string name, UI_Component component);
