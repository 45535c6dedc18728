namespace Grimhold.Gameplay;

/// <summary>Keeps the ground that enemies walk on in step with the rooms that are open.</summary>
public sealed class NavigationController : SceneComponent
{
    [Authored] public NavSurface navMeshSurface = null!;

    private bool _wasUpdated;

    /// <summary>False before the first rebuild and during each one.</summary>
    public bool IsReady => _wasUpdated && navMeshSurface.IsReady;

    public void UpdateSurface()
    {
        _wasUpdated = true;
        navMeshSurface.Rebuild();
    }
}
