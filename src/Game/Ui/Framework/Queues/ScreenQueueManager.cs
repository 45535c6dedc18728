namespace Corvane.UIFramework.ScreenQueueManager;

/// <summary>A step for the <see cref="ScreenQueueManager"/>.</summary>
public interface IQueueableTask
{
    event Action<IQueueableTask>? OnComplete;

    /// <summary>The lowest runs first.</summary>
    int Priority { get; }

    void Execute();
}

/// <summary>Runs tasks strictly one at a time.</summary>
/// <param name="diContainer">Injects each task that is added.</param>
public sealed class ScreenQueueManager(Container? diContainer = null)
{
    /// <summary>Milliseconds of real time in which tasks that are added together are gathered and ordered.</summary>
    private const int ExecutionDelay = 3;

    private readonly List<IQueueableTask> queue = [];
    private bool _inProgress;

    public void AddToQueue(IQueueableTask task)
    {
        diContainer?.Inject(task);
        queue.Insert(queue.FindLastIndex(waiting => waiting.Priority <= task.Priority) + 1, task);
        if (!_inProgress && queue.Count == 1) StartAfterDelay().Forget();
    }

    private async Task StartAfterDelay()
    {
        await Wait.RealSeconds(ExecutionDelay / 1000f);
        Next(null);
    }

    private void Next(IQueueableTask? completed)
    {
        completed?.OnComplete -= Next;
        _inProgress = queue.Count > 0;
        if (queue is not [var task, ..]) return;

        queue.RemoveAt(0);
        task.OnComplete += Next;
        task.Execute();
    }
}
