/*
 * Fills a name index and an ordered list from a fixed set of keys, in one go, when the base class
 * calls Fetch. Load starts that through AcquireAsync, and look-ups by name work once the base
 * class has stored the index. Release leads to Drop, which gives back the keys and empties the
 * list.
 */
using System.Diagnostics.CodeAnalysis;

namespace HelperSystems.AddressableAssetLoading;

/// <summary>A list of assets that are loaded together and then found by name. One that fails is left out.</summary>
[Shared]
public abstract class AddressableAssetContainer<T>(params string[] assets)
    : AssetReference<Dictionary<string, T>>, IPackedAsset where T : class
{
    private readonly List<T> _assets = [];

    /// <summary>
    /// The base property is already true while a load is pending, so the index must exist as well.
    /// </summary>
    public new bool IsLoaded => base.IsLoaded && IsAllLoadingFinished();

    public bool InitFinished => IsLoaded;

    /// <summary>In the order of their keys in the list.</summary>
    public IReadOnlyList<T> Assets => Checked(_assets);

    public IReadOnlyDictionary<string, T> AssetDictionary => Checked(Loaded ?? []);

    public bool IsAllLoadingFinished() => Loaded is not null;

    public Task Load(CancellationToken token) => AcquireAsync(token);

    public void Release() => GiveBack();

    public bool Contains(string identifier) => TryGetAsset(identifier, out _);

    public bool TryGetAsset(Enum identifier, [NotNullWhen(true)] out T? asset) =>
        TryGetAsset($"{identifier}", out asset);

    public bool TryGetAsset(string identifier, [NotNullWhen(true)] out T? asset)
    {
        if (IsLoaded) return Loaded!.TryGetValue(identifier, out asset);

        Log.Error($"Couldn't return asset {identifier}, container is not yet loaded!");
        asset = null;
        return false;
    }

    protected virtual string GetAssetIdentifier(T asset, string key) => key;

    /// <summary>
    /// Runs inside Fetch, before the base class stores the index: Assets is filled by then, but
    /// TryGetAsset still fails and AssetDictionary is still empty.
    /// </summary>
    protected virtual void OnLoadingComplete() { }

    protected sealed override Dictionary<string, T> Fetch()
    {
        var index = new Dictionary<string, T>();
        _assets.Clear();
        foreach (var key in assets)
        {
            if (Grimhold.Engine.Assets.Load<T>(key, this) is not { } asset) continue;

            _assets.Add(asset);
            // On a collision the first asset keeps the name. The second stays in the list, so two
            // assets with one name give a list of two and an index of one.
            if (!index.TryAdd(GetAssetIdentifier(asset, key), asset)) Log.Error($"name collision for {key}!", this);
        }

        Log.Guard(OnLoadingComplete, this);
        return index;
    }

    protected sealed override void Drop(Dictionary<string, T> asset)
    {
        foreach (var key in assets) Grimhold.Engine.Assets.Release<T>(key, this);
        _assets.Clear();
    }

    private TAll Checked<TAll>(TAll all)
    {
        if (_assets.Count == 0) Log.Error("Using an addressable asset container before it's loaded!");
        return all;
    }
}
