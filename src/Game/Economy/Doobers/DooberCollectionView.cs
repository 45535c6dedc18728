namespace HelperSystems.DooberSystem;

/// <summary>Keeps a pool of icons for each view type, and starts their flights.</summary>
public sealed class DooberCollectionView : Element
{
    /// <summary>One template for each <see cref="DooberViewType"/>.</summary>
    [Authored] public DooberViewBase[] _dooberViewTypes = [];

    private readonly Dictionary<DooberViewType, MonoPool<DooberViewBase>> _dooberTypesMap = [];

    /// <summary>The number of icons in flight.</summary>
    public int FlyingCount => _dooberTypesMap.Values.Sum(pool => pool.SpawnedObjects.Count);

    private Action<DooberViewBase> ReturnToPool =>
        field ??= view => _dooberTypesMap[view._dooberViewType].DeSpawn(view);

    /// <summary>Both ends of a flight, in pixels.</summary>
    public static (Vector2 Start, Vector2 End) GetTranslatedScreenPositions(in DooberAnimationParams flight) => (
        ToPixel(flight.StartPos, flight.DooberSpace == DooberSpace.WorldToUi),
        ToPixel(flight.EndPos, flight.DooberSpace == DooberSpace.UiToWorld));

    public void TriggerDoobers(in DooberAnimationParams flight)
    {
        if (!_dooberTypesMap.TryGetValue(flight.DooberType, out var pool))
        {
            Log.Error("Requested doober type was not registered as a pool object");
            return;
        }

        for (var index = 0; index < flight.Count; index++)
            pool.Spawn(Transform)?.AnimateDoober(flight, index, ReturnToPool);
    }

    protected override void OnWake()
    {
        foreach (var template in _dooberViewTypes) _dooberTypesMap.Add(template._dooberViewType, new(template));
    }

    protected override void OnEnabled() => ScreenUtilities.Instance.OnScreenResolutionChanged += FollowScreen;

    protected override void OnDisabled() => ScreenUtilities.Instance.OnScreenResolutionChanged -= FollowScreen;

    /// <summary>The counters have moved with the edges of the window.</summary>
    private void FollowScreen()
    {
        foreach (var pool in _dooberTypesMap.Values)
            foreach (var view in pool.SpawnedObjects) view.StretchFlight(ScreenUtilities.Instance.ScreenRatios);
    }

    private static Vector2 ToPixel(Vector3 position, bool isInWorld) =>
        (isInWorld && Camera.Main is { } camera ? camera.WorldToScreen(position) : position).AsVector2();
}
