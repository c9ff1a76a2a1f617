namespace Greenstack.Engine;

/// <summary>The product analytics: the first receiver of every event, and the only one of properties and revenue.</summary>
public interface IAnalyticsSink : IEventSink
{
    void Start(string apiKey, string userId);

    void SetUserProperty(string key, string value);

    /// <param name="price">In US dollars.</param>
    void LogRevenue(string productId, int quantity, double price, string? receipt, string? signature);
}
