/*
 * Nests from the whole down to the single list: sAllArgs holds the popups, a popup has an optional
 * head, body and foot, and each of these holds elements with their ListComponent.
 */
namespace Greenstack.Game;

// Plain records in which a tool can describe screens. The game builds its own in code and reads none of these.
public enum ePopupType
{
    /// <summary>
    /// Counting starts at 1, so a default value of 0 is none of these kinds.
    /// </summary>
    fixedSize = 1,
    scroll = 2,
    fullscreen = 3,
}

public sealed record sAllArgs(sPopupArgs[] Popups, sGeneralChanges GeneralChanges);

public sealed record sGeneralChanges(string backgroundColor, int baseWidth, int baseHeight);

/// <summary>
/// Records compare arrays by reference, so two descriptions with equal but separate keyword arrays
/// are unequal.
/// </summary>
public sealed record sPopupArgs(
    string name,
    string description,
    string[] keywords,
    ePopupType kind,
    int height,
    int width,
    string backgroundColor = "",
    float scaleFactor = 1,
    sAllHeadElements? headElement = null,
    sAllBodyElements? bodyElement = null,
    sAllFootElements? footElement = null);

public readonly record struct sMargin(int top, int bottom, int right, int left);

public readonly record struct sLayout(int preferedHeight, int minimumHeight, int flexibility);

/// <summary>
/// The derived records pass no arguments here, so margin and layout stay zero unless an initialiser
/// or a with expression sets them.
/// </summary>
public record sAllElements(sMargin margin = default, sLayout layout = default);

public sealed record sAllHeadElements(sHeadElement[] elements) : sAllElements;

public sealed record sAllBodyElements(sBodyElement[] elements) : sAllElements;

public sealed record sAllFootElements(sFootElement[] elements) : sAllElements;

public record sElement(string name = "", sLayout layout = default);

public sealed record sHeadElement(ListComponent ListComponent) : sElement;

/// <summary>
/// Takes several lists, where a head or foot element takes one.
/// </summary>
public sealed record sBodyElement(ListComponent[] ListComponent) : sElement;

public sealed record sFootElement(ListComponent ListComponent) : sElement;

public sealed record ListComponent(string name = "", string title = "", string description = "", int height = 0);
