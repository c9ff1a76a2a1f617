namespace Greenstack.Game;

/// <summary>The stretchable button in one of the tones, with anything on it. It turns grey while it isn't enabled.</summary>
public class ColorButton : GameButton
{
    private Tone? shownTone;

    public ColorButton(Tone tone, Action? onClick = null)
        : base($"ui/btn-{tone.Name}", onClick) => Tone = tone;

    public Tone Tone { get; set; }

    /// <summary>Grey, although it still works: for example when a tap offers a way to get what is missing.</summary>
    public Func<bool>? GreyWhen { get; set; }

    protected virtual bool LooksGrey => !IsEnabled || GreyWhen?.Invoke() == true;

    protected override void Poll()
    {
        Tone tone = LooksGrey ? Tone.Grey : Tone;
        if (tone == shownTone)
            return;
        shownTone = tone;
        SetSprite($"ui/btn-{tone.Name}");
        PressedSprite = SpriteCatalog.Current.Get($"ui/btn-{tone.Name}-pressed");
        ShowTone(tone);
    }

    /// <summary>Adapts what is on the button to its tone.</summary>
    protected virtual void ShowTone(Tone tone)
    {
    }

    /// <summary>Causes <see cref="ShowTone"/> to be called again.</summary>
    protected void Redress() => shownTone = null;
}
