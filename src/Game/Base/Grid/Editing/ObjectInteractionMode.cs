/*
 * Keeps one floating panel per placed object whose asset data is found, in a dictionary keyed by
 * instance. Initialize covers the objects already there, then signals and events add and remove
 * panels as objects come and go. Toggle answers taps and keeps at most one panel open.
 */
using R3;

namespace Grimhold.Base;

/// <summary>The mode in which every placed object has a small panel, which a tap on the object opens.</summary>
public sealed class ObjectInteractionMode(
    Container container,
    SignalBus signalBus,
    GridObjectPlacementHandler placement,
    GridResourceProvider resources,
    [Inject(Optional = true)] ObjectInteractionPanel? panelPrefab) : IGridEditMode
{
    private const float Clearance = 0.2f;

    private readonly Dictionary<SceneObject, ObjectInteractionPanel> _instanceToPanel = [];
    private readonly CompositeDisposable _subscriptions = [];
    private ObjectInteractionPanel? _openPanel;

    public bool Initialize()
    {
        if (panelPrefab is null) return false;

        foreach (var handle in placement.PlacedObjects) AddPanel(handle.ObjectId, handle.Instance);
        placement.OnObjectDropped += OnDropped;
        _subscriptions.Add(signalBus.Subscribe<GridObjectSelectedSignal>(tap => Toggle(tap.ObjectHandle.Instance)));
        _subscriptions.Add(
            signalBus.Subscribe<GridObjectSpawnedSignal>(spawn => AddPanel(spawn.Identifier, spawn.Instance)));
        _subscriptions.Add(signalBus.Subscribe<GridObjectUnplacedSignal>(removal => DropPanel(removal.Instance)));
        return true;
    }

    public void Dispose()
    {
        placement.OnObjectDropped -= OnDropped;
        _subscriptions.Dispose();
        foreach (var panel in _instanceToPanel.Values) panel.Object.Destroy();
        _instanceToPanel.Clear();
    }

    private void AddPanel(string id, SceneObject instance)
    {
        // An instance that has a panel is skipped: a second would replace the first in the
        // dictionary, and DropPanel and Dispose could no longer reach the first.
        if (_instanceToPanel.ContainsKey(instance) || !resources.TryGetObjectAssetData(id, out var asset)) return;

        var panel = _instanceToPanel[instance] = container.Copy(panelPrefab!, ObjectContext.ObjectOf(container));
        panel.Initialize(id, asset.PreviewSprite, asset.HasThumbnail);

        var bounds = instance.CalculateMeshBoundData();
        var top = instance.Transform.ToWorld(bounds.Center) + instance.Transform.Up * bounds.Extents.Y;
        // Set once, here. The clearance follows the world's up, even if the object is tilted.
        panel.Transform.Position = top + Vector3.Up * Clearance;
    }

    private void Toggle(SceneObject instance)
    {
        // Null if the tapped object has no panel; the open one then just closes. It also closes
        // when its own object is tapped again.
        var tapped = _instanceToPanel.GetValueOrDefault(instance);
        _openPanel?.SetWidgetState(ObjectInteractionState.Compact);
        _openPanel = tapped == _openPanel ? null : tapped;
        _openPanel?.SetWidgetState(ObjectInteractionState.Open);
    }

    private void OnDropped(IGridObjectHandle handle) => DropPanel(handle.Instance);

    private void DropPanel(SceneObject instance)
    {
        if (!_instanceToPanel.Remove(instance, out var panel)) return;

        // Forgotten along with its object, or the next tap would call SetWidgetState on a
        // destroyed panel.
        if (panel == _openPanel) _openPanel = null;
        panel.Object.Destroy();
    }
}
