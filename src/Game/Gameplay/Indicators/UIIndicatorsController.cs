namespace Grimhold.Ui;

/// <summary>Makes the indicators, and shows those of help arrows whose targets are worth a walk.</summary>
public sealed class UIIndicatorsController : Element
{
    /// <summary>Real seconds between two refreshes that are not urgent.</summary>
    private const double RefreshPause = 2;

    /// <summary>Canvas units from the middle of an icon to the edge of an obstacle, at least.</summary>
    private const float IconRadius = 64;

    private static UIIndicatorsController? _instance;

    /// <summary>The radius of the ring, as a share of half the screen.</summary>
    [Authored] public float indicatorDistFromCenter = 0.85f;

    /// <summary>Blends the ring's horizontal and vertical radius by how vertical a direction is.</summary>
    [Authored] public Curve distCurve = Curve.Linear();

    /// <summary>Units at the edges of the screen that belong to other things. The ring is flattened there.</summary>
    [Authored] public Padding keepClear;

    /// <summary>The templates: hidden children, one for each type in use.</summary>
    [Authored] public UIIndicator[] indicators = [];

    private readonly Dictionary<string, List<IndicatorData>> _activeIndicators = [];
    private readonly List<Box2> _obstacles = new(capacity: 64);
    private long _obstaclesFrame = -1;
    private double _nextRefresh;
    private double _lastRefresh = double.MinValue;
    private bool _isRefreshWanted;
    private Tween? _retry;

    public static UIIndicatorsController instance =>
        (_instance = _instance.IfAlive() ?? Scenes.Find<UIIndicatorsController>())!;

    /// <summary>The hero's routes through the rooms. Without them icons point straight at their targets.</summary>
    internal RoomRoutes? Routes { get; set; }

    /// <summary>The part of the screen that belongs to the icons, in canvas units from its lower left corner.</summary>
    private Box2 FreePart => new Box2(Vector2.Zero, Screen.Size / Canvas.Scale).Inset(keepClear);

    private static bool IsWalletReady => PlayerLootCollector.instance?.lootContainer is { IsLootLoaded: true };

    /// <summary>An active icon, which the caller shows, hides and destroys.</summary>
    public UIIndicator CreateNewIndicator(IndicatorType indicatorType, Transform targetTransform)
    {
        var template = GetIndicatorByType(indicatorType)
            ?? throw new ArgumentException($"No indicator of the type {indicatorType} has a template.");
        var indicator = template.Copy(Object, active: false);
        indicator.targetTransform = targetTransform;
        indicator.SetActive(true);
        return indicator;
    }

    public UIIndicator? GetIndicatorByType(IndicatorType indicatorType) =>
        Array.Find(indicators, template => template.indicatorType == indicatorType);

    /// <param name="s">Replaces the picture of the type.</param>
    public void RegisterIndicator(
        string uniqueID, HelpArrow arrow, IndicatorType indicatorType, Func<bool> checkFunction, Sprite? s = null)
    {
        var indicator = CreateNewIndicator(indicatorType, arrow.Transform);
        if (s is not null) indicator.SetSprite(s);
        indicator.SetActive(false);

        if (!_activeIndicators.TryGetValue(uniqueID, out var entries)) _activeIndicators[uniqueID] = entries = [];
        entries.Add(new IndicatorData(arrow, indicator) { CheckFunction = checkFunction });
    }

    public void UnregisterIndicator(string uniqueID, HelpArrow arrow)
    {
        if (Find(uniqueID, arrow) is not { } entry) return;

        entry.Arrow.SetActive(false);
        entry.Indicator.SetActive(false);
        _activeIndicators[uniqueID].Remove(entry);
    }

    /// <param name="arrow">Without one, the first entry of the id is meant.</param>
    public void ReplaceIndicator(string uniqueID, HelpArrow? arrow, Func<bool> checkFunction, Sprite? s = null)
    {
        if (Find(uniqueID, arrow) is { } entry)
        {
            if (s is not null) entry.Indicator.SetSprite(s);
            entry.CheckFunction = checkFunction;
        }
        else if (arrow is not null && Find(uniqueID, null) is null)
        {
            RegisterIndicator(uniqueID, arrow, IndicatorType.Generic, checkFunction, s);
        }
    }

    public void AskForRefresh(bool instant)
    {
        if (instant)
        {
            RefreshNotifs(instant: true);
            return;
        }

        _isRefreshWanted = true;
        _nextRefresh = _lastRefresh + RefreshPause;
    }

    /// <summary>Runs all checks. An instant refresh waits for the wallet, which most checks look into.</summary>
    public void RefreshNotifs(bool instant)
    {
        if (!instant && Time.Real.Seconds < _nextRefresh) return;

        if (instant && !IsWalletReady)
        {
            RetryInASecond();
            return;
        }

        _nextRefresh = _lastRefresh = Time.Real.Seconds;
        _isRefreshWanted = false;
        foreach (var entries in _activeIndicators.Values)
        {
            foreach (var entry in entries) entry.Refresh();
        }
    }

    /// <summary>Where an icon stands that points in a direction, in units from the middle of the screen.</summary>
    internal Vector2 PlaceOnRing(Vector2 direction)
    {
        var half = Screen.Size / 2 / Canvas.Scale;
        var radii = half * indicatorDistFromCenter;
        var blend = Math.Clamp(distCurve.Evaluate(MathF.Abs(direction.Y)), 0, 1);
        var distance = float.Lerp(radii.X, radii.Y, blend);

        var edge = new Box2(-half, half).Inset(keepClear).ExitFrom(Vector2.Zero, direction);
        distance = MathF.Min(distance, edge.Length());
        return direction * distance;
    }

    /// <summary>Whether an icon at a place of the ring would cover an <see cref="IndicatorObstacle"/>.</summary>
    internal bool IsObstructed(Vector2 place, Camera camera)
    {
        if (_obstaclesFrame != Time.Frame) IndicatorObstacle.Gather(camera.View, _obstacles);
        _obstaclesFrame = Time.Frame;

        var icon = Box2.Around(Screen.Size / 2 + place * Canvas.Scale, new(2 * IconRadius * Canvas.Scale));
        foreach (var obstacle in _obstacles)
        {
            if (obstacle.Overlaps(icon)) return true;
        }

        return false;
    }

    /// <summary>
    /// The direction from the middle of the screen to the place where a line from a pixel leaves the free part of it.
    /// </summary>
    internal Vector2 WayOut(Vector2 pixel, Vector2 direction)
    {
        var free = FreePart;
        var inside = Vector2.Clamp(pixel / Canvas.Scale, free.Min, free.Max);
        return (free.ExitFrom(inside, direction) - Screen.Size / 2 / Canvas.Scale).Normalized();
    }

    /// <summary>Whether a pixel lies in the free part of the screen.</summary>
    internal bool IsInPicture(Vector2 pixel) => FreePart.Contains(pixel / Canvas.Scale);

    protected override void OnWake()
    {
        _instance = this;
        LootContainer.onLootChanged += OnLootChanged;
    }

    protected override void OnUpdate()
    {
        if (_isRefreshWanted && RemoteConfigLoader.BaseSystemConfig.IsEnable) RefreshNotifs(instant: false);
    }

    protected override void OnGone() => LootContainer.onLootChanged -= OnLootChanged;

    private void OnLootChanged(LootContainerData data)
    {
        if (data.lootType == LootType.Coin_1) AskForRefresh(instant: false);
    }

    private void RetryInASecond()
    {
        _retry?.Stop();
        _retry = Tween.Delay(1, () => RefreshNotifs(instant: true)).InRealTime().EndWith(this);
    }

    private IndicatorData? Find(string uniqueID, HelpArrow? arrow) =>
        _activeIndicators.GetValueOrDefault(uniqueID)?.Find(entry => arrow is null || entry.Arrow == arrow);

    private sealed record IndicatorData(HelpArrow Arrow, UIIndicator Indicator)
    {
        public required Func<bool> CheckFunction { get; set; }

        public void Refresh()
        {
            var isWanted = CheckFunction();

            // An arrow in a room that is still closed gets no icon.
            var isShown = isWanted && Arrow.Object.IsActive;
            if (isShown != Indicator.Object.IsActiveSelf) Indicator.SetActive(isShown);
            Arrow.SetActive(isWanted);
        }
    }
}
