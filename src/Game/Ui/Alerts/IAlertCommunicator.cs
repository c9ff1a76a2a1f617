namespace Greenstack.Game;

/// <summary>Something that raises a banner while a condition holds.</summary>
public interface IAlertCommunicator
{
    AlertPreset? alertInstance { get; }

    Sprite? alertSprite { get; }

    /// <summary>Creates or removes the banner, as the condition demands.</summary>
    void ChechAlertState();

    void OnAlertPressed(AlertPreset alert);
}
