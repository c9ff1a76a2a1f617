namespace Greenstack.Game;

/// <summary>A button that is heard: any picture, or an area around other widgets.</summary>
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

    /// <summary>Not on terms that nobody can have read yet, or that the coming time may change.</summary>
    protected override bool IsReadyToPay => !TimeManager.IsSyncing && this.FindAbove<BasePopup>() is not { IsJustOpened: true };

    protected override void OnClick()
    {
        if (ClickSound is not null)
            SoundManager.Play(ClickSound);
        base.OnClick();
    }
}
