/*
 * Answers each spend request with a result signal and then the request's own callback. A request
 * that the wallet covers, or that refuses a resupply, is settled at once; otherwise the resupply
 * screen opens and the same request is settled after it closes. Requests are heard only once the
 * wallet has been fetched.
 */
namespace Grimhold.Economy;

/// <summary>Takes prices in keys and tickets. A player who is short gets one chance to buy more.</summary>
public sealed class CurrencySpendRequestHandler(SignalBus signalBus, UIManager uiManager)
    : IInitializableAfterData, IDisposable
{
    private readonly CancellationTokenSource _lifetime = new();
    private CurrencyData _wallet = null!;
    private IDisposable? _requests;

    public void OnInitFinishedFor(DataManager source)
    {
        _wallet = source.Get<CurrencyData>();
        _requests = signalBus.Subscribe<CurrencySpendRequestSignal>(OnRequest);
    }

    public void Dispose()
    {
        _requests?.Dispose();
        _lifetime.Cancel();
    }

    private void OnRequest(CurrencySpendRequestSignal request)
    {
        if (HasEnough(request) || !request.UseResupply) TrySpend(request);
        else ResupplyFlow(request).Forget();
    }

    private async Task ResupplyFlow(CurrencySpendRequestSignal request)
    {
        var placement = request.Placement.ForResupply();
        var offer = new CurrencyResupplyScreenProps(request.CurrencyType, request.Amount, placement);
        try
        {
            await uiManager.OpenAndWaitTillClosed<ICurrencyResupplyScreen>(_lifetime.Token, offer);
        }
        finally
        {
            // Runs even when opening or waiting throws, so the request still gets its result. The
            // balance is checked afresh, as a pack may have been bought.
            TrySpend(request);
        }
    }

    private void TrySpend(CurrencySpendRequestSignal request)
    {
        var isWanted = !request.Cancellation.IsCancellationRequested && !_lifetime.IsCancellationRequested;
        // A negative price would pass HasEnough, hence the separate check. A price of zero counts
        // as paid, though Spend then changes nothing.
        var isPaid = isWanted && request.Amount >= 0 && HasEnough(request);
        if (isPaid) _wallet.Spend(request.CurrencyType, request.Amount, request.Placement, request.EventContext);

        signalBus.Fire(new CurrencySpendRequestResultSignal(request, isPaid));
        request.OnResult?.Invoke(isPaid);
    }

    private bool HasEnough(CurrencySpendRequestSignal request) =>
        _wallet.GetAmount(request.CurrencyType) >= request.Amount;
}
