namespace Greenstack.Game;

/// <summary>A button that makes a sound: any picture, or an area around other widgets.</summary>
public class GameButton : Button
{
    public const string DefaultSound = "UI-Button";

    public GameButton(Action? onClick = null)
        : base(onClick)
    {
    }

    public GameButton(string sprite, Action? onClick = null)
        : base(sprite, onClick)
    {
    }

    /// <summary>Null where the action has a sound of its own.</summary>
    public string? ClickSound { get; set; } = DefaultSound;

    /// <summary>
    /// False while the price may be too new to have been read, or may change because the clock is being set.
    /// </summary>
    protected override bool IsReadyToPay => !TimeManager.IsSyncing && this.FindAbove<BasePopup>() is not { IsJustOpened: true };

    protected override void OnClick()
    {
        if (ClickSound is not null)
            SoundManager.Play(ClickSound);
        base.OnClick();
    }
}
