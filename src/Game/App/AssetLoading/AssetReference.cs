namespace HelperSystems.AddressableAssetLoading;

/// <summary>Marks design data that is an asset of its own.</summary>
public interface IDataMarker;

/// <summary>
/// A reference in design data to an asset that is loaded on demand. All callers share one load, and a load that fails
/// is logged and returns nothing.
/// </summary>
public abstract class AssetReference<T> where T : class
{
    private T? _asset;
    private Task? _load;
    private bool _isBeingReleased;

    /// <summary>Loaded or being loaded, and not released.</summary>
    public bool IsLoaded => (_asset is not null || _load is not null) && !_isBeingReleased;

    protected T? Loaded => _asset;

    /// <summary>Forgets the loaded asset without releasing it.</summary>
    public void ResetParameters()
    {
        (_asset, _isBeingReleased) = (null, false);
        OnParamsReset();
    }

    internal T? Acquire()
    {
        _isBeingReleased = false;
        FetchIfAbsent();
        return _asset;
    }

    /// <summary>A cancellation ends the wait without an error; the load itself goes on.</summary>
    internal async Task<T?> AcquireAsync(CancellationToken token)
    {
        _isBeingReleased = false;
        if (_asset is not null) return _asset;

        var load = _load ??= LoadNextFrame();
        await Wait.Until(() => load.IsCompleted || token.IsCancellationRequested);
        return _asset;
    }

    /// <summary>During a load the release is deferred, and cancelled if the asset is requested again.</summary>
    internal void GiveBack()
    {
        _isBeingReleased = _load is not null;
        if (_isBeingReleased || _asset is null) return;

        Drop(_asset);
        _asset = null;
        OnAssetReleased();
    }

    protected abstract T? Fetch();

    protected abstract void Drop(T asset);

    protected virtual void OnAssetLoaded() { }

    protected virtual void OnAssetReleased() { }

    protected virtual void OnParamsReset() { }

    private void FetchIfAbsent()
    {
        if (_asset is null && (_asset = Fetch()) is not null) OnAssetLoaded();
    }

    private async Task LoadNextFrame()
    {
        await Wait.NextFrame();
        FetchIfAbsent();
        _load = null;
        if (_isBeingReleased) GiveBack();
    }
}
