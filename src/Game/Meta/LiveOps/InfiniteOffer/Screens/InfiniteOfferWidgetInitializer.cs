namespace Grimhold.Meta;

/// <summary>Keeps one widget on the heads-up display for each event that runs.</summary>
public sealed class InfiniteOfferWidgetInitializer : SceneComponent
{
    /// <summary>The parent of the widgets. It is hidden while empty, so that it leaves no gap.</summary>
    [Authored] public SceneObject widgetContainer = null!;

    [Inject] private readonly InfiniteOfferAssetContainer _assetContainer = null!;
    [Inject] private readonly InfiniteOfferEventScheduler _scheduler = null!;
    [Inject] private readonly Container _container = null!;

    private readonly Dictionary<string, SceneObject> _widgets = [];

    protected override void OnStarted() => Run(FollowScheduler());

    protected override void OnGone()
    {
        _scheduler.OnEventActivated -= AddWidget;
        _scheduler.OnEventDeActivated -= RemoveWidget;
    }

    private IEnumerator<Wait> FollowScheduler()
    {
        yield return Wait.Until(() => _scheduler.InitFinished);
        foreach (var eventId in _scheduler.ActiveEvents) AddWidget(eventId);
        _scheduler.OnEventActivated += AddWidget;
        _scheduler.OnEventDeActivated += RemoveWidget;
    }

    private void AddWidget(string eventId)
    {
        // Every refresh reports the event again. A new widget would close the screen that the old one has opened.
        if (_widgets.ContainsKey(eventId)) return;
        if (InfiniteOfferScreenProperties.For(eventId, _assetContainer) is not { } offer) return;

        widgetContainer.SetActive(true);
        var widget = _container.Copy(_assetContainer.GetAssetBundle(eventId).WidgetPrefab!, widgetContainer);
        _widgets.Add(eventId, widget.Object);
        widget.Initialize(offer);
    }

    private void RemoveWidget(string eventId)
    {
        if (_widgets.Remove(eventId, out var widget)) widget.Destroy();
        widgetContainer.SetActive(_widgets.Count > 0);
    }
}
