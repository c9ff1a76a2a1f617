namespace Greenstack.Game;

/// <summary>The large pictures of the boost screens.</summary>
public static class BoostStage
{
    /// <summary>Shows the total of all running boosts.</summary>
    /// <param name="textKey">A text with the factor as its "{0}".</param>
    public static Stage Total(string icon, string textKey, Func<double> factor)
    {
        TextStyle style = TextStyles.Outlined(38, Tone.Gold.Deep, 7) with { Drop = 2 };
        var total = new NumberLabel(factor, value => LocalizationController.Format(textKey, (float)value), style);
        return new Stage(Stage.Of(RarityLevels.Legendary)).Tall(112).Holding(
            new Row { Gap = 18, Justify = Alignment.Center, Padding = new Edges(16, 0) }.Holding(new Icon(icon, 84), total));
    }

    public static Stage None(string icon) => new Stage(Stage.Of(RarityLevels.Common)).Tall(186).Holding(
        new Column { Gap = 20, Justify = Alignment.Center, Align = Alignment.Center }.Holding(
            new Icon(icon, 98) { Alpha = 0.55f }, new UILocSheet("popup-boosts-none", TextStyles.Figure with { Size = 19 })));

    /// <summary>Leads from a boost screen to the store, where the boosts that the player owns are used.</summary>
    public static Widget MyBoostsButton(BasePopup screen, ConsumableBoostType type)
    {
        var button = new TextButton(Tone.Violet, "popup-growth-my-boosts", OpenStore, "icons/gift");
        button.Icon.Sized(34);
        button.AddChild(new Badge(() => InventoryQuery.CountBoostsByType(type)));
        return button.Sized(280, 60);

        void OpenStore()
        {
            screen.Hide();
            StoreDoor.Open(PopupStoreGoToSelection.Boost);
        }
    }
}
