namespace Greenstack.Game;

/// <summary>Fades a label with the colour of an image.</summary>
public sealed class LinkAlphaChannels(Label textPr, Image targetAlpha) : Component
{
    protected override void OnUpdate() => textPr.Alpha = targetAlpha.Color.A / 255f;
}
