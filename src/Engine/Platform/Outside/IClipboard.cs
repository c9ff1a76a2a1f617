namespace Greenstack.Engine;

/// <summary>The system's clipboard.</summary>
public interface IClipboard
{
    /// <summary>False when the system refused.</summary>
    bool Copy(string text);
}
