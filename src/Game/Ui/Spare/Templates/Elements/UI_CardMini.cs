namespace Greenstack.Game;

/// <summary>A small card that can be ticked.</summary>
public sealed class UI_CardMini : UI_Card
{
    public UI_CardMini()
        : base(pictureSize: 48) => AddChild(Toggle.Pin(Anchor.TopRight, -6, 6, Anchor.Center));

    public Toggle Toggle { get; } = new CheckBox();
}
