using R3;

namespace Grimhold.Engine;

public enum LoadMode
{
    /// <summary>In place of all loaded scenes.</summary>
    Single,

    /// <summary>Beside them.</summary>
    Additive,
}

/// <summary>Knows the scenes by name and changes between them, one load at a time, at the end of a frame.</summary>
public static class Scenes
{
    private static readonly Dictionary<string, Action<Scene>> Builders = [];
    private static readonly Dictionary<string, Scene> Prepared = [];
    private static readonly List<Scene> LoadedScenes = [];
    private static readonly List<Request> Requests = [];
    private static Subject<Scene> _activated = new();
    private static Scene? _underConstruction;

    /// <summary>Where new objects go that have no parent.</summary>
    public static Scene Active { get; private set; } = new("");

    /// <summary>Reports every activation, the same scene again and the transition scene included.</summary>
    public static Observable<Scene> Activated => _activated;

    public static IReadOnlyList<Scene> Loaded => LoadedScenes;

    /// <summary>Home of the objects that survive every load.</summary>
    public static Scene Kept { get; private set; } = new("");

    /// <summary>The scene that is shown in between when the active one is loaded again.</summary>
    public static string? Transition { get; set; }

    /// <summary>0 from a request on, 1 when nothing is being loaded.</summary>
    public static float Progress => Requests.Count > 0 ? 0 : 1;

    internal static Scene Receiving => _underConstruction ?? Active;

    public static void Register(string name, Action<Scene> build) => Builders[name] = build;

    /// <summary>A request for a scene that is already under way joins that load.</summary>
    public static Task Load(string name, LoadMode mode = LoadMode.Single)
    {
        if (Requests.Find(request => request.Loads == name) is { } underWay) return underWay.Done.Task;

        var isRestart = mode == LoadMode.Single && Active.Name == name && Requests.Count == 0;
        if (isRestart && Transition is { } between && between != name)
        {
            Enqueue(between, () => Enter(between, mode)).Forget();
        }

        return Enqueue(name, () => Enter(name, mode));
    }

    /// <summary>Builds a scene without starting it; its next load only has to activate it.</summary>
    public static Task Prepare(string name) => Enqueue(null, () => Prepared[name] = Build(name));

    public static Task Unload(string name) => Enqueue(null, () =>
    {
        Prepared.Remove(name);
        foreach (var scene in LoadedScenes.FindAll(scene => scene.Name == name)) Leave(scene);
    });

    /// <summary>Others of that name stay. One that has gone already is no error.</summary>
    public static Task Unload(Scene scene) => Enqueue(null, () =>
    {
        if (LoadedScenes.Contains(scene)) Leave(scene);
    });

    /// <summary>The first of a kind in all loaded scenes, then among the kept objects.</summary>
    public static T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (var scene in LoadedScenes)
        {
            if (scene.Find<T>(includeInactive) is { } found) return found;
        }

        return Kept.Find<T>(includeInactive);
    }

    public static List<T> FindAll<T>(bool includeInactive = false) where T : class =>
        [.. LoadedScenes.Append(Kept).SelectMany(scene => scene.FindAll<T>(includeInactive))];

    /// <summary>Has work done in its turn among the loads, when no scene but the transition scene is left.</summary>
    internal static Task LeaveAllThen(Action work) => Enqueue(null, () =>
    {
        Loop.ClearTheDecks();
        LeaveAll();
        Prepared.Clear();
        if (Transition is { } between) Enter(between, LoadMode.Single);
        work();
    });

    /// <summary>Carries out the oldest request.</summary>
    internal static void Advance()
    {
        if (Requests.Count == 0) return;

        var request = Requests[0];
        Exception? failure = null;
        try
        {
            request.Work();
        }
        catch (Exception error)
        {
            failure = error;
        }

        Requests.RemoveAt(0);
        Time.SkipGap();
        if (failure is null) request.Done.SetResult();
        else request.Done.SetException(failure);
    }

    internal static void Begin()
    {
        Active = Kept = new Scene("Kept");
        Kept.Begin();
    }

    internal static void End()
    {
        LeaveAll();
        Kept.End();
        Project.End();
        Builders.Clear();
        Prepared.Clear();
        Requests.Clear();
        Transition = null;
        _activated = new Subject<Scene>();
    }

    /// <summary>The new scene is built first: if that fails, the old one runs on untouched.</summary>
    internal static void Enter(string name, LoadMode mode)
    {
        var scene = Build(name);
        if (mode == LoadMode.Single)
        {
            Loop.ClearTheDecks();
            LeaveAll();
            Active = scene;
        }

        LoadedScenes.Add(scene);
        scene.Begin();
        if (mode == LoadMode.Single) _activated.OnNext(scene);
    }

    private static Scene Build(string name)
    {
        if (Prepared.Remove(name, out var scene)) return scene;
        if (!Builders.TryGetValue(name, out var build)) throw new KeyNotFoundException($"There is no scene '{name}'.");

        try
        {
            scene = _underConstruction = new Scene(name);
            build(scene);
            return scene;
        }
        finally
        {
            _underConstruction = null;
        }
    }

    private static void LeaveAll()
    {
        while (LoadedScenes.Count > 0) Leave(LoadedScenes[^1]);
        if (App.IsDevelopment) DeadSubscribers.Report();
    }

    private static void Leave(Scene scene)
    {
        scene.End();
        LoadedScenes.Remove(scene);
        if (Active == scene) Active = LoadedScenes.Count > 0 ? LoadedScenes[^1] : Kept;
    }

    private static Task Enqueue(string? loads, Action work)
    {
        Requests.Add(new Request(loads, work, new TaskCompletionSource()));
        return Requests[^1].Done.Task;
    }

    private sealed record Request(string? Loads, Action Work, TaskCompletionSource Done);
}
