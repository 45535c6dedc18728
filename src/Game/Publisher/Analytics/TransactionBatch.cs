namespace Grimhold.Publisher;

/// <summary>Collects item transactions and sends them together, at most once in ten seconds.</summary>
internal sealed class TransactionBatch
{
    private const double IntervalSeconds = 10;

    private readonly Queue<TransactionEventData> _waiting = new(64);
    private double _nextFlush = IntervalSeconds;

    public TransactionBatch()
    {
        App.Quitting += Flush;
        FlushRegularly().Forget();
    }

    public void Add(TransactionEventData transaction) => _waiting.Enqueue(transaction);

    private bool IsDue() =>
        _waiting.Count > 0 && Time.Real.Seconds >= _nextFlush && DataManager.Instance is { InitFinished: true };

    private async Task FlushRegularly()
    {
        var isDue = IsDue;
        while (true)
        {
            await Wait.Until(isDue);
            _nextFlush = Time.Real.Seconds + IntervalSeconds;
            Flush();
        }
    }

    // What is added meanwhile waits for the next batch, and one that fails does not hold up the others.
    private void Flush()
    {
        for (var left = _waiting.Count; left > 0; left--)
            Log.Guard(static transaction => transaction.Send(), _waiting.Dequeue());
    }
}
