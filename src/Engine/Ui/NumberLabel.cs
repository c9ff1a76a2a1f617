namespace Greenstack.Engine;

/// <summary>Asks for a number every frame in sight, and formats it only when it changed.</summary>
public class NumberLabel(Func<double> value, Func<double, string> format, TextStyle? style = null) : Label("", style)
{
    private readonly Edition edition = World.Shared<Edition>();
    private (double Value, int Edition)? shown;

    /// <summary>Has every number label format anew: for when the words around the numbers have changed.</summary>
    public static void ReformatAll() => World.Shared<Edition>().Number++;

    /// <summary>Formats anew although the number is the same.</summary>
    public void Reformat() => shown = null;

    protected override void Poll()
    {
        (double Value, int Edition) current = (value(), edition.Number);
        if (shown is { } last && last.Equals(current))
            return;
        shown = current;
        Text = format(current.Value);
    }

    private sealed class Edition
    {
        public int Number { get; set; }
    }
}
