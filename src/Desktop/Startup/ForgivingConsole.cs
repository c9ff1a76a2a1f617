using System.Text;

namespace Greenstack.Desktop;

/// <summary>If the output goes to a full disk or a closed terminal, its words are lost, but the game goes on.</summary>
internal sealed class ForgivingConsole(TextWriter console) : TextWriter
{
    public override Encoding Encoding => console.Encoding;

    public override void Write(char letter) => Write(letter.ToString());

    public override void WriteLine(string? line) => Write(line + NewLine);

    public override void Write(string? text)
    {
        try
        {
            console.Write(text);
        }
        catch (IOException)
        {
            // Nobody reads it, and the log file has the same line.
        }
    }
}
