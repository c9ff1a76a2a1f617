namespace Greenstack.Game;

/// <summary>A screen, as the HUD and the close buttons see it.</summary>
public interface IPopup
{
    /// <summary>It has been shown, and not been asked to hide.</summary>
    bool IsVisible { get; }

    SceneObject PopupGameObject { get; }

    Canvas RootCanvas { get; }

    PopupController popupController { get; }

    /// <summary>The height of the screen's own bar at the foot. Notices stand above it.</summary>
    float FootHeight { get; }

    bool GetShowCashHUD { get; }

    bool GetShowIdleCashHUD { get; }

    bool GetShowBudsHUD { get; }

    bool GetShowGemsHUD { get; }

    bool GetShowSettings { get; }

    void Show();

    void OnShow();

    void Hide(bool force);

    void OnHide();
}
