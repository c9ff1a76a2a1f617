namespace Greenstack.Game;

/// <summary>The light that pulses behind a card whose next level can be paid.</summary>
public sealed class CardShine : Icon
{
    public CardShine(float size)
        : base("ui/glow", size)
    {
        Active = false;
        OnRefresh = () => Alpha = ButtonShine.GlowAlpha;
    }
}
