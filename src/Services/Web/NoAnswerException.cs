namespace Greenstack.Services;

/// <summary>A local server leaves a request unanswered, so that the caller runs into its time-out.</summary>
public sealed class NoAnswerException : Exception;
