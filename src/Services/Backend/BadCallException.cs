namespace Greenstack.Services;

/// <summary>An endpoint refuses a call; the backend answers 400 with the message.</summary>
public sealed class BadCallException(string message) : Exception(message);
