namespace Greenstack.Game;

/// <summary>The colours of the screens.</summary>
public static class Palette
{
    /// <summary>For all outlines.</summary>
    public static readonly Color Ink = Hex(0x3b2147);

    public static readonly Color Base = Hex(0x5b3b94);
    public static readonly Color Sunk = Hex(0x2f1c57);
    public static readonly Color Paper = Hex(0xfff6e4);

    /// <summary>Behind windows.</summary>
    public static readonly Color Shade = Hex(0x1d0f38, alpha: 0.66f);

    /// <summary>Go, upgrade, profit.</summary>
    public static readonly Color Green = Hex(0x5fd035);

    /// <summary>Buy, unlock.</summary>
    public static readonly Color Orange = Hex(0xff9a2e);

    /// <summary>Reward, selected, the final level.</summary>
    public static readonly Color Gold = Hex(0xffc93c);

    /// <summary>Alert, close, badge.</summary>
    public static readonly Color Red = Hex(0xff5a5f);

    /// <summary>Gift, information.</summary>
    public static readonly Color Blue = Hex(0x37a7f2);

    /// <summary>Multiplies the picture of something that hasn't been found yet.</summary>
    public static readonly Color Undiscovered = Hex(0x544a78);

    public static readonly Color Text = Hex(0x4a2a63);
    public static readonly Color QuietText = Hex(0x75598b);
    public static readonly Color GainText = Hex(0x2a941c);
    public static readonly Color LossText = Hex(0xd62f4b);
    public static readonly Color MaxText = Hex(0xa85c00);
    public static readonly Color QuietOnDark = Hex(0xcdb8f5);
    public static readonly Color GainOnDark = Hex(0xb6f26b);

    /// <summary>Around white letters on violet.</summary>
    public static readonly Color VioletOutline = Hex(0x3a2168);

    /// <summary>Around white letters on pills and bars.</summary>
    public static readonly Color DarkOutline = Hex(0x23123f);

    public static Color Hex(int rgb, float alpha = 1) =>
        new(rgb >> 16, (rgb >> 8) & 0xff, rgb & 0xff, (int)MathF.Round(alpha * 255));
}
