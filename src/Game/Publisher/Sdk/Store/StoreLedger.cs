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

/// <summary>
/// The store's own list of purchases. It lies outside the saved game, so that it outlives a logout, and has a last good
/// copy like the save.
/// </summary>
internal sealed class StoreLedger
{
    public const string FileName = "test-store.json";

    private readonly List<StoreTransaction> _transactions =
    [
        .. (Files.ReadOrRestore(FileName, text => Json.Read<List<StoreTransaction?>>(text)).Value ?? [])
            .OfType<StoreTransaction>().Where(entry => entry is { Id: not null, ProductId: not null }),
    ];

    public IReadOnlyList<StoreTransaction> Transactions => _transactions;

    /// <summary>On disk when the call returns. Null if it could not be written: nothing is bought then.</summary>
    public StoreTransaction? Add(string productId)
    {
        var transaction =
            new StoreTransaction($"{Guid.NewGuid()}", productId, TimeExtensions.UtcNowUnixSeconds());
        if (!Files.TryWrite(FileName, TextOf(_transactions.Append(transaction)), withCopy: true)) return null;

        _transactions.Add(transaction);
        return transaction;
    }

    /// <summary>Should this not reach the disk, the purchase is delivered once more and found to be paid.</summary>
    public void Finish(StoreTransaction transaction)
    {
        transaction.IsPending = false;
        Files.WriteSetAsync(new Dictionary<string, string> { [FileName] = TextOf(_transactions) }).Forget(FileName);
    }

    public StoreTransaction? LastOf(string productId) => _transactions.FindLast(entry => entry.ProductId == productId);

    private static string TextOf(IEnumerable<StoreTransaction> transactions) =>
        Json.Write(transactions, indented: true);
}
