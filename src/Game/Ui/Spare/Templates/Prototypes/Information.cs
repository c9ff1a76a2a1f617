namespace Greenstack.Game;

/// <summary>A draft of a screen that informs; it has nothing to say yet.</summary>
public sealed class Information : PopupLayout
{
    public override Widget Build() => new Window(WindowFrame.Medium, "prototype-information-title")
        .Holding(new Icon("icons/info", 94).Tall(120), new UI_SimpleCloseButton());
}

public sealed class InformationPrototype : LayoutPopup<Information>;
