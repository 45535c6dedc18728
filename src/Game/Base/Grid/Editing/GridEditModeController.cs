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
    private IGridEditMode? _activeMode;

    public event Action? OnActiveModeChanged;

    /// <summary>The active mode was ended by its handle. Not raised when a mode is replaced.</summary>
    public event Action? OnActiveModeDisposed;

    public bool ActiveEditMode<T>([NotNullWhen(true)] out IGridEditModeHandle? handle) where T : class, IGridEditMode
    {
        handle = null;
        EndActiveMode();

        var mode = container.Create<T>();
        _activeMode = mode;
        if (!mode.Initialize())
        {
            EndActiveMode();
            return false;
        }

        handle = new GridEditModeHandle(this, mode);
        OnActiveModeChanged?.Invoke();
        return true;
    }

    public bool IsModeActive<T>() where T : IGridEditMode => _activeMode is T;

    public void Dispose() => EndActiveMode();

    private void EndActiveMode()
    {
        var mode = _activeMode;
        _activeMode = null;
        mode?.Dispose();
    }

    private void Release(IGridEditMode mode)
    {
        if (mode != _activeMode) return;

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
