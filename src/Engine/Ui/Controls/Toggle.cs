namespace Greenstack.Engine;

/// <summary>A button that is on or off. It keeps the state itself, or asks for it.</summary>
public class Toggle : Button
{
    private readonly Func<bool>? source;

    public Toggle(Func<bool>? isOn = null, Action<bool>? onChange = null)
    {
        source = isOn;
        Changed = onChange;
    }

    /// <summary>The player asked for this state.</summary>
    public event Action<bool>? Changed;

    public bool IsOn { get => source?.Invoke() ?? field; set; }

    /// <summary>Shown in place of <see cref="Image.Sprite"/> while on.</summary>
    public Sprite? OnSprite { get; set; }

    protected override Sprite? ShownSprite => IsOn && OnSprite is not null ? OnSprite : base.ShownSprite;

    protected override void OnClick()
    {
        bool wanted = !IsOn;
        IsOn = wanted;
        Changed?.Invoke(wanted);
        base.OnClick();
    }
}
