using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Base;

/// <summary>A way of working on the grid, from its start to its disposal.</summary>
public interface IGridEditMode : IDisposable
{
    /// <summary>Returns false if it cannot start.</summary>
    bool Initialize();
}

/// <summary>Disposing it ends its mode.</summary>
public interface IGridEditModeHandle : IDisposable
{
    event Action<IGridEditModeHandle>? OnDisposed;
}

/// <summary>Keeps at most one edit mode alive.</summary>
public sealed class GridEditModeController(Container container) : IDisposable
{
    public event Action? OnActiveModeChanged;

    /// <summary>The active mode was ended by its handle. Not raised when a mode is replaced.</summary>
    public event Action? OnActiveModeDisposed;

    internal IGridEditMode? ActiveMode { get; private set; }

    public bool ActiveEditMode<T>([NotNullWhen(true)] out IGridEditModeHandle? handle) where T : class, IGridEditMode
    {
        handle = null;
        EndActiveMode();

        var mode = container.Create<T>();
        ActiveMode = mode;
        if (!mode.Initialize())
        {
            EndActiveMode();
            return false;
        }

        handle = new GridEditModeHandle(this, mode);
        OnActiveModeChanged?.Invoke();
        return true;
    }

    public bool IsModeActive<T>() where T : IGridEditMode => ActiveMode is T;

    public void Dispose() => EndActiveMode();

    private void EndActiveMode()
    {
        var mode = ActiveMode;
        ActiveMode = null;
        mode?.Dispose();
    }

    private void Release(IGridEditMode mode)
    {
        if (mode != ActiveMode) return;

        EndActiveMode();
        OnActiveModeDisposed?.Invoke();
    }

    private sealed class GridEditModeHandle(GridEditModeController controller, IGridEditMode mode) : IGridEditModeHandle
    {
        public event Action<IGridEditModeHandle>? OnDisposed;

        public void Dispose()
        {
            controller.Release(mode);
            OnDisposed?.Invoke(this);
        }
    }
}
