using System.Diagnostics.CodeAnalysis;

namespace MonoPool.source.Base;

/// <summary>Spawns named templates of any type, and keeps those without a parent under one holder per scene.</summary>
public sealed class ObjectSpawner : MultiMonoPool<SceneComponent>
{
    private readonly Dictionary<Scene, Transform> _spawnedObjectParents = [];

    public override SceneComponent? Spawn(string name, Transform? parent)
    {
        var spawned = base.Spawn(name, parent is { Object.IsGone: false } ? parent : ReturnDefaultParent());

        // A reused object may still hold the services of an earlier scene.
        if (spawned is not null) Scenes.Active.Container.Inject(spawned.Object);
        return spawned;
    }

    /// <summary>Also false when the object is not a TOut; it then stays spawned.</summary>
    public bool Spawn<TOut>(string objectName, [NotNullWhen(true)] out TOut? spawnedObject, Transform? parent = null)
        where TOut : class => (spawnedObject = Spawn(objectName, parent) as TOut) is not null;

    public override void DeSpawn(SceneComponent? obj)
    {
        base.DeSpawn(obj);
        if (obj.IsAlive()) obj.Object.SetParent(ReturnDefaultParent(obj.Object.Scene).Object);
    }

    public T? ReturnFirst<T>() where T : class => SpawnedObjects.OfType<T>().FirstOrDefault();

    public T[] ReturnAll<T>() where T : class => [.. SpawnedObjects.OfType<T>()];

    /// <summary>The holder of a scene, by default of the active one.</summary>
    public Transform ReturnDefaultParent(Scene? scene = null)
    {
        scene ??= Scenes.Active;
        if (_spawnedObjectParents.TryGetValue(scene, out var known) && !known.Object.IsGone) return known;

        foreach (var (unloaded, holder) in _spawnedObjectParents)
            if (holder.Object.IsGone) _spawnedObjectParents.Remove(unloaded);
        return _spawnedObjectParents[scene] = scene.Add($"SpawnedObjects-{scene.Name}").Transform;
    }
}
