namespace Greenstack.Game;

/// <summary>How a reading of the server's time went.</summary>
/// <param name="Delta">By how many seconds the server's clock was ahead of the game's when the request started.</param>
/// <param name="ApiResponse">Null when no request was sent.</param>
public sealed record TimeSyncResult(bool Success, double Delta, ApiResponse? ApiResponse);
