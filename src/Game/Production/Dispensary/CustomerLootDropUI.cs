namespace Greenstack.Game;

/// <summary>The bubble in which a VIP customer shows the tip to come.</summary>
public sealed class CustomerLootDropUI : SpeechBubble
{
    public void Show(LootDropData drop)
    {
        var look = LootLook.Of(drop);
        Icon = look.Icon;
        Caption = look.Amount;
        SetShown(true);
    }

    /// <summary>Called when the drop has been granted: the bubble disappears, and the tip flies to its counter.</summary>
    public void HandOver(LootDropData drop)
    {
        SetShown(false);
        LootLook.Of(drop).Fly(Owner.WorldPosition);
    }
}
