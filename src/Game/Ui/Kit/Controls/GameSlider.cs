namespace Greenstack.Game;

/// <summary>The slider with a sunk track and a green fill.</summary>
public sealed class GameSlider : Slider
{
    public GameSlider(Func<float> value, Action<float> onChange)
        : base(new Image("ui/slider-fill").Stretch(2.5f), new Image("ui/slider-knob"))
    {
        SetSprite("ui/slider-track");
        Height = 16;
        Source = value;
        Changed += onChange;
    }
}
