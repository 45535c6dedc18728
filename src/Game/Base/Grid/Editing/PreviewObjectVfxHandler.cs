namespace Grimhold.Base;

/// <summary>A component that wants to know what the player does with its object in the grid's editor.</summary>
public interface IGridPreviewObject
{
    void OnSpawned();

    void OnPlaced();

    void OnUnPlaced();

    /// <summary>The object is destroyed when the task has ended.</summary>
    Task OnDestroyed();
}

/// <summary>Passes on to animations and effects what the player does with its object.</summary>
public sealed class PreviewObjectVfxHandler : SceneComponent, IGridPreviewObject
{
    [Authored] public readonly WiredEvent onSpawned = new();
    [Authored] public readonly WiredEvent onPlaced = new();
    [Authored] public readonly WiredEvent onUnPlaced = new();

    /// <summary>The object stays until the task of the last listener has ended.</summary>
    public event Func<Task>? OnDestroy;

    public void OnSpawned() => onSpawned.Invoke();

    public void OnPlaced() => onPlaced.Invoke();

    public void OnUnPlaced() => onUnPlaced.Invoke();

    public Task OnDestroyed() => OnDestroy?.Invoke() ?? Task.CompletedTask;
}
