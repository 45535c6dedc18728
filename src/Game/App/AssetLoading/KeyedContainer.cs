namespace HelperSystems.AddressableAssetLoading;

/// <summary>Loads an asset at the first request for its key, and releases it when its last requester does.</summary>
public abstract class KeyedContainer<TPair, T>(string kind) where TPair : ReferencePair<T> where T : class
{
    private readonly Dictionary<string, HashSet<object>> _users = [];
    private Dictionary<string, AssetReference<T>>? _idToRef;

    /// <summary>The result for an unknown key.</summary>
    public T? FallBack { get; init; }

    /// <summary>Whether an unknown key is an error, or only worth a warning.</summary>
    public virtual bool LogError => true;

    protected List<TPair> Pairs { get; } = [];

    private Dictionary<string, AssetReference<T>> IdToRef => _idToRef ??= InitializeDict();

    /// <summary>For content: adds an entry, before the first look-up.</summary>
    public void Add(TPair pair)
    {
        Pairs.Add(pair);
        _idToRef = null;
    }

    public void ReleaseAll()
    {
        foreach (var pair in Pairs) pair.Reference.GiveBack();
        _users.Clear();
    }

    protected bool Knows(string type) => IdToRef.ContainsKey(type);

    protected T? Get(object requester, string type) =>
        Request(requester, type) is { } found ? found.Acquire() : FallBack;

    protected async Task<T?> GetAsync(object requester, string type, CancellationToken token) =>
        Request(requester, type) is { } found ? await found.AcquireAsync(token) : FallBack;

    protected void Release(object requester, string type)
    {
        if (!IdToRef.TryGetValue(type, out var reference)) return;

        var users = _users.GetValueOrDefault(type);
        users?.Remove(requester);
        if (users is not { Count: > 0 }) reference.GiveBack();
    }

    /// <summary>The requester is counted at once, so that another's release cannot cancel a running load.</summary>
    private AssetReference<T>? Request(object requester, string type)
    {
        if (IdToRef.TryGetValue(type, out var reference))
        {
            if (!_users.TryGetValue(type, out var users)) _users[type] = users = [];
            users.Add(requester);
            return reference;
        }

        var message = $"[{GetType().Name}] Couldn't find {kind} for {type}, returning fallback!";
        if (LogError) Log.Error(message);
        else Log.Warning(message);
        return null;
    }

    private Dictionary<string, AssetReference<T>> InitializeDict()
    {
        var index = new Dictionary<string, AssetReference<T>>(Pairs.Count);
        foreach (var pair in Pairs)
        {
            if (!index.TryAdd(pair.Identifier, pair.Reference)) Log.Error($"Duplicate asset {pair.Identifier}!");
        }

        return index;
    }
}
