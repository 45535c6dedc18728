namespace Corvane.UIFramework;

/// <summary>The blockers of one popup layer. One that is fading out is in neither stack.</summary>
public sealed class PopupBackgroundBlockerPool
{
    private readonly Stack<PopupBackgroundBlocker> _pooledBlockers = [];
    private readonly Stack<PopupBackgroundBlocker> _activeBlockers = [];
    private readonly SceneObject _parent;
    private readonly Color _color;

    public PopupBackgroundBlockerPool(SceneObject parent, Color color)
    {
        (_parent, _color) = (parent, color);
        CreateBlocker();
    }

    /// <summary>Lays a blocker over everything in the layer.</summary>
    public void Show(Color color)
    {
        if (_pooledBlockers.Count == 0) CreateBlocker();

        var blocker = _pooledBlockers.Pop();
        blocker.Object.MoveToLast();
        blocker.Show(color);
        _activeBlockers.Push(blocker);
    }

    /// <summary>Takes away the one that was shown last.</summary>
    public void Hide()
    {
        if (_activeBlockers.TryPop(out var blocker)) blocker.Hide(() => _pooledBlockers.Push(blocker));
    }

    private void CreateBlocker()
    {
        var blocker = SceneObject.Template("BackgroundBlocker").Add<PopupBackgroundBlocker>();
        blocker.Object.SetActive(false);
        blocker.Init(_parent, _color);
        _pooledBlockers.Push(blocker);
    }
}
