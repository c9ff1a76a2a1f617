namespace Greenstack.Game;

/// <summary>A sunk, round-ended plate for a sum, a time or a few words, with an icon over its left end.</summary>
public sealed class Pill : Image
{
    public const string Dark = "ui/pill";
    public const string OnPaper = "ui/pill-paper";

    /// <summary>This one includes a clock, so it needs no icon.</summary>
    public const string Timer = "ui/timer";

    public Pill(Label label, string? icon = null, string look = Dark, float iconSize = 34)
        : base(look)
    {
        AddChild(label);
        if (icon is not null)
            AddChild(new Icon(icon, iconSize).Pin(Anchor.Left, 12, 0, Anchor.Center));
        if (look != Timer)
            Padding = Padding with { Left = icon is null ? Padding.Right : 15 + (iconSize / 2) };
    }

    protected override bool KeepsOwnSize => true;
}
