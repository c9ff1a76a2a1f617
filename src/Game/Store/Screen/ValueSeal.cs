namespace Greenstack.Game;

/// <summary>The red seal that says how much an offer is worth. It rocks a little.</summary>
public sealed class ValueSeal : Image
{
    private const float RestingTilt = -8;
    private const float RockDegrees = 4;

    public ValueSeal()
        : base("ui/seal")
    {
        TextStyle style = TextStyles.On(Tone.Red, 14) with { LineSpacing = 0.9f };
        Caption = AddChild(new UILabel(style).Sized(66, 56).Pin(Anchor.Center, 0, -3));
    }

    /// <summary>Its texts make the figure larger by themselves.</summary>
    public UILabel Caption { get; }

    protected override void Poll() => Rotation = RestingTilt + (RockDegrees * (float)Math.Sin(FrameTime.RealNow * 2));
}
