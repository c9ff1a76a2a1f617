namespace Greenstack.Game;

/// <summary>
/// How a backend call ended. Values without a description are for callers; the client itself never returns them.
/// </summary>
public enum ApiError
{
    /// <summary>No connection, an HTTP error status, or a cancelled request.</summary>
    WwwError = 0,

    /// <summary>The reply is no JSON object with a "data" object.</summary>
    InvalidResponse = 1,
    MissingField = 2,
    NotFound = 3,
    EmptyResult = 4,
    Unknown = 5,

    /// <summary>Success.</summary>
    None = 6,
    ForceAppUpgrade = 7,

    /// <summary>The deadline passed without a reply, or the reply had no body.</summary>
    Timeout = 8,
}
