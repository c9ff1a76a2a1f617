/*
 * Carries a list element's texts, empty by default, and an optional picture.
 */
namespace Greenstack.Game;

public sealed record ListElementArgs(
    string title = "", string SubtitleText = "", string DescriptiveText = "", Sprite? imageToReplace = null);
