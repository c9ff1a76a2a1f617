namespace Greenstack.Engine;

/// <summary>The store that takes real money. It calls back on the main thread, and may do so inside a call.</summary>
public interface IAppStore
{
    /// <summary>Once it has succeeded, the store also delivers again whatever was paid for but never confirmed.</summary>
    void Initialize(IReadOnlyList<ProductDefinition> catalogue, IStoreListener listener);
}
