namespace Greenstack.Engine;

/// <summary>Asks for a number every frame in sight, and formats it only when it has changed.</summary>
public class NumberLabel(Func<double> value, Func<double, string> format, TextStyle? style = null) : Label("", style)
{
    private readonly Edition edition = World.Shared<Edition>();
    private (double Value, int Edition)? shown;

    /// <summary>Makes every number label format its number again, because the words around them have changed.</summary>
    public static void ReformatAll() => World.Shared<Edition>().Number++;

    /// <summary>Formats the number again even if it hasn't changed.</summary>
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
