using System.Text.Json;

namespace Greenstack.Services;

/// <summary>One payment at the test store.</summary>
internal sealed record Order(string TransactionId, ProductDefinition Product, string Receipt, bool IsConfirmed = false);

/// <summary>
/// The test store's own memory: the orders that the game hasn't confirmed, and those for goods that the player owns for good.
/// </summary>
internal sealed class OrderJournal : IDisposable
{
    private const string OrdersKey = "orders";

    private readonly Preferences file;
    private readonly List<Order> orders;

    public OrderJournal(string path)
    {
        file = new Preferences(path);
        orders = Read(file.GetString(OrdersKey, "[]"));
    }

    public IReadOnlyList<Order> Orders => orders;

    /// <summary>
    /// False if it can't be written to the disk. Then nothing is ordered, because the next start couldn't deliver it.
    /// </summary>
    public bool TryAdd(Order order)
    {
        orders.Add(order);
        Write();
        if (file.FlushAndWait())
            return true;
        orders.Remove(order);
        Write();
        return false;
    }

    public void Confirm(string transactionId)
    {
        int index = orders.FindIndex(order => order.TransactionId == transactionId);
        if (index < 0)
            return;
        if (orders[index].Product.Type == ProductType.Consumable)
            orders.RemoveAt(index);
        else
            orders[index] = orders[index] with { IsConfirmed = true };
        Write();
    }

    public void Dispose() => file.Dispose();

    private static List<Order> Read(string text)
    {
        try
        {
            List<Order?> kept = JsonSerializer.Deserialize<List<Order?>>(text) ?? [];
            return [.. kept.OfType<Order>().Where(order => order is { TransactionId: not null, Product.Id: not null })];
        }
        catch (JsonException failure)
        {
            Log.Warning($"The test store's orders can't be read: {failure.Message}");
            return [];
        }
    }

    private void Write()
    {
        file.SetString(OrdersKey, JsonSerializer.Serialize(orders));
        file.Flush();
    }
}
