namespace Greenstack.Game;

/// <summary>What the player can have too little of, as passed to <see cref="PopupLazyPurchase.ShowLazyPurchase"/>.</summary>
public static class ShortfallKinds
{
    public const string Coins = "Coins";

    /// <summary>Another name for <see cref="Coins"/>.</summary>
    public const string Cash = "Cash";
    public const string Elixir = "Elixir";
    public const string Gems = "Gems";
    public const string StrainCard = "StrainCard";
    public const string ManagerCard = "ManagerCard";
}
