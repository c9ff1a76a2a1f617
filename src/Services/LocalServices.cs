namespace Greenstack.Services;

/// <summary>The local stand-ins for the servers of the game, with their files below one folder.</summary>
public sealed class LocalServices(string folder, string signingSalt, TimeProvider clock)
{
    public LocalBackend Backend { get; } = new(Path.Combine(folder, "backend"), signingSalt, clock);

    public LocalContentServer ContentServer { get; } = new(Path.Combine(folder, "content-server"));

    /// <summary>Lets the servers answer under the given addresses.</summary>
    public LocalNetwork HostOn(LocalNetwork network, string backendUrl, string contentServerUrl)
    {
        network.Host(backendUrl, Backend);
        network.Host(contentServerUrl, ContentServer);
        return network;
    }
}
