namespace Greenstack.Engine;

/// <summary>A widget that answers a finger put down on it, or on a widget below it. Points are on the screen.</summary>
internal interface IPressable
{
    /// <summary>No scroll view may take the finger away.</summary>
    bool KeepsDrag => false;

    /// <summary>False refuses a press that can't have been meant for the widget, which then shows that it was noticed.</summary>
    bool Takes(ClickRun run) => true;

    void Press(Vector2 point);

    /// <summary>Every frame between press and release.</summary>
    void Hold(Vector2 point, bool isOver)
    {
    }

    /// <summary>Ends every press; it is a click when the finger was lifted over the widget.</summary>
    void Release(ClickRun run, bool isClick);
}
