namespace HelperSystems.AddressableAssetLoading;

/// <summary>A catalogue of templates that lives inside a component, and is copied with it.</summary>
public class SerializedPrefabReferenceContainer<TPair, TPrefab>() : KeyedContainer<TPair, TPrefab>("prefab")
    where TPair : PrefabPair<TPrefab>, new() where TPrefab : SceneComponent
{
    public SerializedPrefabReferenceContainer(IEnumerable<TPair> prefabs, TPrefab? fallbackPrefab) : this()
    {
        Pairs.AddRange(prefabs);
        FallBack = fallbackPrefab;
    }

    public IReadOnlyList<TPair> Prefabs => Pairs;

    public int Count => Pairs.Count;

    /// <summary>For content: the template registered under <paramref name="key"/> matches an identifier.</summary>
    public void Add(string identifier, string key) =>
        Add(new TPair().Chain(pair => pair.Construct(identifier, new(key))));

    public bool PrefabExist(string type) => Knows(type);

    public TPrefab? GetPrefab(object requester, string type) => Get(requester, type);

    public Task<TPrefab?> GetPrefabAsync(object requester, string type, CancellationToken token = default) =>
        GetAsync(requester, type, token);

    public void ReleasePrefab(object requester, string type) => Release(requester, type);
}

/// <summary>A catalogue of templates that is an asset of its own, shared by everything that refers to it.</summary>
[Shared]
public abstract class ScriptablePrefabReferenceContainer<TPair, TPrefab>
    : SerializedPrefabReferenceContainer<TPair, TPrefab>, IDataMarker
    where TPair : PrefabPair<TPrefab>, new() where TPrefab : SceneComponent;
