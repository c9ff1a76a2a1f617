namespace Greenstack.Services;

/// <summary>A server that runs inside the program, in place of one on the internet.</summary>
public interface ILocalServer
{
    /// <param name="path">The decoded path without its leading "/" and without the query.</param>
    HttpResponseMessage Answer(HttpMethod method, string path, byte[] body);

    /// <summary>Whether a request is left without an answer until its sender gives up.</summary>
    bool Stalls(string path) => false;
}
