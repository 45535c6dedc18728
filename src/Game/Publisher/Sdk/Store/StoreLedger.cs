using Newtonsoft.Json;

namespace Grimhold.Publisher;

/// <summary>One purchase as the store remembers it.</summary>
internal sealed record StoreTransaction(
    [property: JsonProperty] string Id,
    [property: JsonProperty] string ProductId,
    [property: JsonProperty] long UnixSeconds)
{
    /// <summary>True until the game reports that the goods are saved.</summary>
    [JsonProperty] public bool IsPending { get; set; } = true;
}

/// <summary>The store's own list of purchases. It lies outside the saved game, so that it outlives a logout.</summary>
internal sealed class StoreLedger
{
    public const string FileName = "test-store.json";

    private readonly List<StoreTransaction> _transactions =
        Files.ReadJson<List<StoreTransaction?>>(FileName).Value?.OfType<StoreTransaction>()
            .Where(entry => entry is { Id: not null, ProductId: not null }).ToList() ?? [];

    public IReadOnlyList<StoreTransaction> Transactions => _transactions;

    /// <summary>On disk when the call returns. Null if it could not be written: nothing is bought then.</summary>
    public StoreTransaction? Add(string productId)
    {
        var transaction =
            new StoreTransaction($"{Guid.NewGuid()}", productId, TimeExtensions.UtcNowUnixSeconds());
        if (!Files.TryWrite(FileName, Json.Write(_transactions.Append(transaction), indented: true))) return null;

        _transactions.Add(transaction);
        return transaction;
    }

    /// <summary>Should this not reach the disk, the purchase is delivered once more and found to be paid.</summary>
    public void Finish(StoreTransaction transaction)
    {
        transaction.IsPending = false;
        Files.WriteAsync(FileName, Json.Write(_transactions, indented: true)).Forget(FileName);
    }

    public StoreTransaction? LastOf(string productId) => _transactions.FindLast(entry => entry.ProductId == productId);
}
