/*
 * Polls the sources until they report ready, then calls the dependants that were bound for them.
 * Initialize looks up all dependants first and starts one wait per source; the waits run side by
 * side, and the after-all dependants follow when the last has ended. A failure sets HasFailed and
 * ends only the wait in which it happened, but it keeps the after-all stage from running. Dispose
 * cancels the token that the waits and calls share.
 */
using System.Reflection;

namespace Grimhold.Engine;

/// <summary>
/// Runs the start protocol of one container: waits for every source that it sees, those above included, and calls
/// the container's own dependants.
/// </summary>
public sealed class InitializablesManager(
    Container container,
    IRequireInit[] initSources,
    [Inject(Local = true)] IInitializableAfterAll[] afterAllInitializables) : IInitializable, IDisposable
{
    private const string MethodName = nameof(IInitializableAfter<>.OnInitFinishedFor);

    private readonly CancellationTokenSource _initCts = new();

    public bool AllInitFinished { get; private set; }

    /// <summary>A source or a dependant has thrown, so <see cref="AllInitFinished"/> will never turn true.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>
    /// The lookup runs before the first wait, so an error in it reaches the caller of Initialize
    /// instead of the task.
    /// </summary>
    public void Initialize() => WaitForAll(FindInitializables()).Forget();

    public void Dispose() => _initCts.Cancel();

    private static bool IsInterfaceValid(Type type) =>
        type != typeof(IRequireInit) && typeof(IRequireInit).IsAssignableFrom(type);

    /// <summary>
    /// The result is parallel to initSources: the list at an index belongs to the source at that
    /// index.
    /// </summary>
    private List<InitializablePair>[] FindInitializables() => Array.ConvertAll(initSources, source =>
    {
        var pairs = new List<InitializablePair>();
        // A source of class Clock that implements IClock, itself an IRequireInit, is looked up
        // under both IClock and Clock. Its base classes are not tried.
        foreach (var key in source.GetType().GetInterfaces().Where(IsInterfaceValid).Append(source.GetType()))
        {
            var contract = typeof(IInitializableAfter<>).MakeGenericType(key);
            foreach (var dependant in container.ResolveAll(contract))
                pairs.Add(new InitializablePair(dependant, contract.GetMethod(MethodName)!));
        }

        return pairs;
    });

    private async Task WaitForAll(List<InitializablePair>[] dependants)
    {
        // ToArray starts all waits now; a lazy sequence would start each one only after the one
        // before had ended.
        var waits = initSources.Select((source, index) => WaitForInit(source, dependants[index])).ToArray();
        foreach (var wait in waits) await wait;

        await Wait.NextFrame(_initCts.Token);
        // A failed wait returns normally, so the flag is the only sign of it here.
        if (HasFailed) return;

        foreach (var dependant in afterAllInitializables)
        {
            if (!TryCall(dependant, "all sources", dependant.OnAllInitFinished)) return;
        }

        AllInitFinished = true;
    }

    private async Task WaitForInit(IRequireInit source, List<InitializablePair> pairs)
    {
        // Reading InitFinished may throw, which counts as a failure of the source. After Dispose
        // the filter lets the exception pass, so a cancelled wait is neither logged nor marked as
        // failed.
        try
        {
            while (!source.InitFinished) await Wait.NextFrame(_initCts.Token);
        }
        catch (Exception error) when (!_initCts.IsCancellationRequested)
        {
            HasFailed = true;
            Log.Exception(error, $"{source.GetType().Name}, while starting");
            return;
        }

        await Wait.NextFrame(_initCts.Token);
        foreach (var pair in pairs)
        {
            if (!TryCall(pair.Initializable, source.GetType().Name, () => pair.Call(source))) return;
        }
    }

    private bool TryCall(object dependant, string awaited, Action call)
    {
        // An earlier dependant may have caused the disposal, so this is checked before each call.
        // It stops the loop without setting HasFailed.
        if (_initCts.IsCancellationRequested) return false;

        try
        {
            call();
            return true;
        }
        catch (Exception error)
        {
            HasFailed = true;
            Log.Exception(error, $"{dependant.GetType().Name}, starting after {awaited}");
            return false;
        }
    }

    private sealed record InitializablePair(object Initializable, MethodInfo MethodInfo)
    {
        /// <summary>
        /// Without this flag, reflection would wrap the dependant's exception in a
        /// TargetInvocationException, and the log would show the wrapper first.
        /// </summary>
        public void Call(IRequireInit source) =>
            MethodInfo.Invoke(Initializable, BindingFlags.DoNotWrapExceptions, null, [source], null);
    }
}
