using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Util.Helpers;

/// <summary>Authored records that are found by a string id, with a default for unknown ids.</summary>
public record AssetProvider<TAsset> : IEnumerable<TAsset> where TAsset : IIdentifiableData
{
    /// <summary>The records. Of two with one identifier the first wins.</summary>
    [Authored] public List<TAsset> assets = [];

    /// <summary>The result for an identifier that no record has.</summary>
    [Authored] public TAsset? defaultAsset;

    private Dictionary<string, TAsset>? _receiverDictionary;

    public AssetProvider()
    {
    }

    /// <summary>Keeps the list itself, and takes its first record as the default.</summary>
    public AssetProvider(List<TAsset> assets) => (this.assets, defaultAsset) = (assets, assets.FirstOrDefault());

    public IReadOnlyList<TAsset> Assets => assets;

    public TAsset? Default => defaultAsset;

    private Dictionary<string, TAsset> Table =>
        _receiverDictionary ??= assets.DistinctBy(asset => asset.Identifier).ToDictionary(asset => asset.Identifier);

    public TAsset? GetAssetOrDefault(string id) => TryGetAsset(id, out var asset) ? asset : Default;

    public bool TryGetAsset(string id, [MaybeNullWhen(false)] out TAsset asset) => Table.TryGetValue(id, out asset);

    public IEnumerator<TAsset> GetEnumerator() => Table.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
