namespace Greenstack.Game;

/// <summary>Something that raises a banner while a condition holds.</summary>
public interface IAlertCommunicator
{
    /// <summary>A little banner removes itself when pressed, so read this with <c>OrNull()</c>.</summary>
    AlertPreset? alertInstance { get; set; }

    AlertBannerController? alertBannerController => AlertBannerController.Instance;

    Sprite? alertSprite { get; }

    /// <summary>Creates or removes the banner, as the condition demands.</summary>
    void ChechAlertState();

    void OnAlertPressed(AlertPreset alert);
}
