namespace Greenstack.Game;

/// <summary>The gold light that pulses behind a card whose next level can be paid.</summary>
public sealed class CardShine : Icon
{
    public CardShine(float size)
        : base("ui/glow", size)
    {
        Color = Palette.Gold;
        Active = false;
        OnRefresh = () => Alpha = ButtonShine.GlowAlpha;
    }
}
