/*
 * Builds the player services over one backend's store and registers their endpoints through Map,
 * which puts the Fail switch in front of each handler.
 */
using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>
/// The backend's endpoints for sessions, sign-ins, names and friends. All of them together can be made to fail.
/// </summary>
public sealed class PlayerEndpoints
{
    private readonly LocalBackend backend;

    internal PlayerEndpoints(LocalBackend backend)
    {
        // This comes first, because the MapOn calls below reach back into Map, which needs it.
        // Likewise, Directory, Pushes and Guests must exist before the services that receive them.
        this.backend = backend;
        Pushes = new PushedLinks(backend.Store);
        Directory = new PlayerDirectory(backend.Store).MapOn(this);
        Tokens = new FirebaseTokens().MapOn(this);
        Orders = new SessionOrders(backend.Store, Directory, backend.Saves).MapOn(this);
        Guests = new SimulatedGuests(backend.Store, backend.Clock);
        new Friendships(backend.Store, Directory, Pushes, Guests).MapOn(this);
    }

    public PushedLinks Pushes { get; }

    public PlayerDirectory Directory { get; }

    public FirebaseTokens Tokens { get; }

    public SessionOrders Orders { get; }

    public SimulatedGuests Guests { get; }

    public bool Fail { get; set; }

    /// <summary>
    /// Fail is read at each call, so switching it also affects endpoints that are already mapped.
    /// </summary>
    internal void Map(string path, Func<BackendCall, JsonObject> endpoint) =>
        backend.Map(path, call => Fail ? throw new IOException("This part of the backend is switched off.") : endpoint(call));
}
