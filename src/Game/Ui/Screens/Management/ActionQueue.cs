using R3;

namespace Grimhold.Ui;

/// <summary>
/// Runs flows that must not overlap one after another, the most urgent first, and none while a menu waits to be shown.
/// A change of scene drops them all.
/// </summary>
public sealed class ActionQueue(SignalBus signalBus, UIManager uiManager) : IInitializable, IDisposable
{
    private const int FramesBetweenActions = 2;

    private readonly List<ActionPair> _registeredActions = [];
    private IDisposable? _subscriptions;
    private ActionPair? _running;

    /// <summary>Belongs to the run that is scheduled or under way; null while the queue is idle.</summary>
    private CancellationTokenSource? _cts;

    public bool IsActive => _cts is not null;

    /// <summary>Whether it waits its turn or is under way.</summary>
    public bool Holds(ActionPair actionPair) => actionPair == _running || _registeredActions.Contains(actionPair);

    public void Initialize() => _subscriptions = Disposable.Combine(
        signalBus.Subscribe<EnqueueActionRequestSignal>(signal => AddAction(signal.ActionPair)),
        Scenes.Activated.Subscribe(_ => AbortQueue()));

    public void Dispose()
    {
        _subscriptions?.Dispose();
        EndRun();
    }

    /// <summary>It starts in a later frame, so that others of the same moment can still get ahead of it.</summary>
    public void AddAction(ActionPair actionPair)
    {
        // The next to run is the last; among equals that is the one that has waited longest.
        var notLessUrgent = _registeredActions.FindIndex(waiting => waiting.CompareTo(actionPair) >= 0);
        _registeredActions.Insert(notLessUrgent < 0 ? _registeredActions.Count : notLessUrgent, actionPair);
        if (IsActive) return;

        _cts = new CancellationTokenSource();
        RunQueue(_cts.Token).Forget();
    }

    private static bool NoMenuWaits() => MenusQueueController.instance.IfAlive()?.MenusInQueueCount() == 0;

    /// <summary>
    /// Once its token is cancelled a run touches nothing: the list may belong to the next run by then.
    /// </summary>
    private async Task RunQueue(CancellationToken token)
    {
        await Wait.Frames(2, token);
        while (!token.IsCancellationRequested)
        {
            if (_registeredActions is not [.., var next])
            {
                _cts = null;
                return;
            }

            _registeredActions.RemoveAt(_registeredActions.Count - 1);
            await RunAction(next, token);
        }
    }

    private async Task RunAction(ActionPair pair, CancellationToken token)
    {
        _running = pair;
        try
        {
            await Wait.Until(NoMenuWaits, token);
            if (pair.BlockType.HasFlag(InteractionBlockType.UiInteraction)) uiManager.RequestUIInteractionBlock(pair);

            await pair.Run(token).WaitAsync(token);
            await Wait.Frames(FramesBetweenActions, token);
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
        }
        finally
        {
            uiManager.RequestUIInteractionUnblock(pair);
            if (_running == pair) _running = null;
        }
    }

    private void AbortQueue()
    {
        if (_registeredActions.Count > 0) Log.Info($"Aborting queue with {_registeredActions.Count} elements!");
        EndRun();
    }

    private void EndRun()
    {
        // A flow that is cancelled may ask for another at once, which must find the queue idle.
        var ending = _cts;
        _cts = null;
        _registeredActions.Clear();
        ending?.Cancel();
    }
}
