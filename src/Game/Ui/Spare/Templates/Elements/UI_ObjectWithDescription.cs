namespace Greenstack.Game;

/// <summary>A picture with an explanation. Showing the subtitle makes room for a long one.</summary>
public sealed class UI_ObjectWithDescription(Axis axis = Axis.Horizontal, float pictureSize = 40)
    : UI_ListElement(Panel.Inset, axis, pictureSize)
{
    private const float SubtitleRoom = 100;

    public bool isSubtitleHidden { get; private set; } = true;

    public void hideSubtitle(bool set)
    {
        if (set == isSubtitleHidden)
            return;
        isSubtitleHidden = set;
        ForceLayout();
        Height = set ? null : Size.Y + SubtitleRoom;
        subtitleText.VisibleWhen = null;
        subtitleText.Active = !set;
    }
}
