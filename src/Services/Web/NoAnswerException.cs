namespace Greenstack.Services;

/// <summary>A local server leaves a request unanswered, so that the caller's time-out runs out.</summary>
public sealed class NoAnswerException : Exception;
