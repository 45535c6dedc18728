namespace Grimhold.Engine;

/// <summary>The container above those of all scenes, with the services that live until the next reload.</summary>
public static class Project
{
    private static Container? _container;
    private static Task? _rebuilding;

    /// <summary>Fills the container, each time it is built.</summary>
    public static Action<Container>? Install { get; set; }

    /// <summary>Built and started when it is first needed.</summary>
    public static Container Container => _container ?? Build();

    public static bool IsBuilt => _container is not null;

    public static bool IsRebuilding => _rebuilding is { IsCompleted: false };

    /// <summary>
    /// At the end of the frame: leaves the scenes for the transition scene, disposes all services, resets static
    /// state and builds everything anew. A request during a rebuild joins it.
    /// </summary>
    public static Task Rebuild() => IsRebuilding ? _rebuilding! : _rebuilding = Scenes.LeaveAllThen(ReplaceContainer);

    internal static void End()
    {
        _container?.Dispose();
        Container.DisposeAll();
        (_container, _rebuilding, Install) = (null, null, null);
    }

    private static Container Build()
    {
        var container = _container = new Container();
        Install?.Invoke(container);
        container.Start();
        return container;
    }

    private static void ReplaceContainer()
    {
        // Kept objects unsubscribe from the old services while those still work, and subscribe to the new ones when
        // enabled.
        var survivors = Scenes.Kept.FindAll<SceneComponent>(includeInactive: true);
        var switchedOn = survivors.FindAll(survivor => survivor.Enabled);
        foreach (var survivor in switchedOn) survivor.Enabled = false;

        try
        {
            _container?.Dispose();
            Graveyard.Bury();
            Statics.Reset();
            var container = Build();
            foreach (var survivor in survivors.Where(Lives.IsAlive)) container.InjectOrLog(survivor);
        }
        finally
        {
            foreach (var survivor in switchedOn) survivor.Enabled = true;
        }
    }
}
