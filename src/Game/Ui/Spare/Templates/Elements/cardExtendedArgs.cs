/*
 * Carries a card's texts, numbers and pictures as one value; only the pictures may be null.
 */
namespace Greenstack.Game;

public sealed record cardExtendedArgs(
    string title,
    string ProductionValue,
    int level,
    int amountNeeded,
    int amountGotten,
    Sprite? imageToReplace,
    Sprite? productionIcon,
    Sprite? neededAmountIcon);
