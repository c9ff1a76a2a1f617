/*
 * Small contracts through which code can reach a layout's closing or refusing button without
 * knowing its type.
 */
namespace Greenstack.Game;

/// <summary>Marks a ready-made layout.</summary>
public interface iTemplate;

public interface iAbleToClose
{
    Button? CloseButton { get; set; }
}

public interface iHasNegativeAction
{
    UI_Button NegativeButton { get; }
}
