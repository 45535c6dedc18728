namespace Util.Extensions;

/// <summary>Asks by one signal and awaits another.</summary>
public static class SignalBusExtensions
{
    /// <summary>Listens before it fires, since the answer may come inside the call.</summary>
    public static Task<TSubscribe> FireAndSubscribe<TFire, TSubscribe>(
        this SignalBus signalBus, TFire signal, CancellationToken token = default) where TFire : notnull
    {
        var answer = signalBus.Next<TSubscribe>(token);
        signalBus.Fire(signal);
        return answer;
    }
}
