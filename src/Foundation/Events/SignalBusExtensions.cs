namespace Util.Extensions;

/// <summary>Fires one signal and awaits another.</summary>
public static class SignalBusExtensions
{
    /// <summary>Subscribes before it fires, since the response may arrive during the call.</summary>
    public static Task<TSubscribe> FireAndSubscribe<TFire, TSubscribe>(
        this SignalBus signalBus, TFire signal, CancellationToken token = default) where TFire : notnull
    {
        var answer = signalBus.Next<TSubscribe>(token);
        signalBus.Fire(signal);
        return answer;
    }
}
