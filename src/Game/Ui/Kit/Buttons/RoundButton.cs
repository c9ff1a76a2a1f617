/*
 * Draws the face as the button's own sprite and the symbol as a child, so disabling swaps the face
 * alone.
 */
namespace Greenstack.Game;

/// <summary>A round button with a symbol. It turns grey while it isn't enabled.</summary>
public class RoundButton : GameButton
{
    public const string Boost = "hud/round-orange";
    public const string Gift = "hud/round-blue";
    public const string Event = "hud/round-teal";
    public const string Violet = "hud/round-purple";
    public const string Green = "ui/round-green";
    public const string Gold = "ui/round-gold";
    public const string Red = "ui/round-red";

    private const float NaturalSize = 51;

    private readonly Sprite grey = SpriteCatalog.Current.Get("ui/round-grey");

    /// <param name="face">One of the constants.</param>
    public RoundButton(string face, string symbol, Action? onClick = null, float size = NaturalSize)
        : base(face, onClick)
    {
        Width = size;
        // Symbol size and offset scale with the button: 29.58 and -2 at the natural 51, 59.16 and
        // -4 at 102.
        Icon = AddChild(new Icon(symbol, size * 0.58f).Pin(Anchor.Center, 0, -2 * size / NaturalSize));
    }

    public Icon Icon { get; }

    /// <summary>
    /// Leaves Sprite untouched, so the face returns once the button is enabled again.
    /// </summary>
    protected override Sprite? ShownSprite => IsEnabled ? Sprite : grey;
}
