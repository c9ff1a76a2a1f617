using System.Text;

namespace Greenstack.Desktop;

/// <summary>If the output is closed or goes to a full disk, its words are lost, but the game goes on.</summary>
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
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Nobody reads it, and the log file has the same line.
        }
    }
}
