namespace Greenstack.Game;

/// <summary>One line in the list of what an offer holds.</summary>
public sealed record DealRewardInfo(Sprite? Icon, string Description, int Quantity = 1)
{
    /// <summary>Drawn behind <see cref="Icon"/>.</summary>
    public Sprite? Icon2 { get; init; }

    public Color Icon2Color { get; init; } = Color.White;
}
