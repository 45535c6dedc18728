/*
 * Keeps one container per kind in a static table, so that code without injection can reach it.
 * InitSceneContext registers a container and makes its kind the latest; RemoveSceneContext takes
 * it out again. Inject, ResolveUsingDi and Rebind go through Require, which throws when the kind
 * has no container, while TryResolveUsingDi returns false instead. A reset of the statics empties
 * the table.
 */
using System.Diagnostics.CodeAnalysis;

namespace HelperSystems.HackyInjection;

public enum SceneContextType : byte
{
    None = 0,
    Project = 1,
    Loading = 2,
    Core = 3,

    /// <summary>Stands for whichever context was registered or selected last.</summary>
    Latest = 4,
}

/// <summary>The containers by kind, for code that gets no injection: static helpers and plain objects.</summary>
public static class SceneContextHelper
{
    private static readonly Dictionary<SceneContextType, Container> Containers = [];

    static SceneContextHelper() => Statics.OnReset(() =>
    {
        Containers.Clear();
        LatestType = SceneContextType.None;
    });

    public static SceneContextType LatestType { get; set; }

    public static void InitSceneContext(Container container, SceneContextType type)
    {
        Containers[type] = container;
        LatestType = type;
    }

    /// <summary>
    /// Removing a kind that is not the latest leaves LatestType alone. Otherwise the first
    /// remaining key takes over: with Project and Core registered, removing Core selects Project.
    /// An empty table gives None, the enum's zero value.
    /// </summary>
    public static void RemoveSceneContext(SceneContextType type)
    {
        Containers.Remove(type);
        if (LatestType == type) LatestType = Containers.Keys.FirstOrDefault();
    }

    public static bool HasContext(SceneContextType type) => Containers.ContainsKey(type);

    /// <summary>
    /// A kind without a container is ignored, so the current selection stays usable.
    /// </summary>
    public static void UpdateLatest(SceneContextType type)
    {
        if (HasContext(type)) LatestType = type;
    }

    public static Container? GetContainerFor(SceneContextType type) =>
        Containers.GetValueOrDefault(type == SceneContextType.Latest ? LatestType : type);

    public static void Inject(object target, SceneContextType type = SceneContextType.Latest) =>
        Require(type).Inject(target);

    public static T ResolveUsingDi<T>(SceneContextType type = SceneContextType.Latest) => Require(type).Resolve<T>();

    public static bool TryResolveUsingDi<T>(SceneContextType type, [NotNullWhen(true)] out T? value)
    {
        // Set first because the out value must be assigned even when no container is found and
        // TryResolve never runs.
        value = default;
        return GetContainerFor(type) is { } container && container.TryResolve(out value);
    }

    public static void Rebind<T>(T instance, SceneContextType type) where T : notnull =>
        Require(type).Bind<T>().FromInstance(instance).Replace();

    private static Container Require(SceneContextType type) =>
        GetContainerFor(type) ?? throw new InvalidOperationException($"There is no {type} context.");
}
