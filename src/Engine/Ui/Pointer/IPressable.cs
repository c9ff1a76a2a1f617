namespace Greenstack.Engine;

/// <summary>A widget that answers a finger put down on it, or on a widget below it. Points are on the screen.</summary>
internal interface IPressable
{
    /// <summary>No scroll view may take the finger away.</summary>
    bool KeepsDrag => false;

    /// <summary>False lets a press fall flat that can't have been meant for it. The widget then shows that it noticed.</summary>
    bool Takes(ClickRun run) => true;

    void Press(Vector2 point);

    /// <summary>Every frame between press and release.</summary>
    void Hold(Vector2 point, bool isOver)
    {
    }

    /// <summary>Ends every press; it is a click when the finger was lifted over the widget.</summary>
    void Release(ClickRun run, bool isClick);
}
