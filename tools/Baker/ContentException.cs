namespace Greenstack.Baker;

/// <summary>A mistake that an author has to correct, in a file given by its path in the content folder.</summary>
internal sealed class ContentException(string file, string message) : Exception(message.ReplaceLineEndings(" "))
{
    public string File { get; } = file;
}
