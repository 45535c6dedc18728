namespace Corvane.UIFramework;

/// <summary>The canvas on which all screens live, from the start to the next reload. It knows them by class.</summary>
public sealed partial class UIFrame : SceneComponent, IDisposable
{
    internal const string LogTag = "UIFrame";

    private readonly OrderedDictionary<string, UILayer> _layersByName = [];
    private readonly Dictionary<Type, UILayer> _layersByScreenType = [];
    private UISettings _uiSettings = null!;
    private bool _isInitialized;

    public Canvas MainCanvas { get; private set; } = null!;

    public bool IsInitialized() => _isInitialized;

    /// <summary>Creates the layers and registers their screens, once.</summary>
    public void Initialize()
    {
        if (_isInitialized) return;

        foreach (var layerInfo in _uiSettings.layers)
        {
            var layer = CreateLayer(layerInfo);
            foreach (var screenType in layer.GetAllScreenTypes()) _layersByScreenType.Add(screenType, layer);
        }

        _isInitialized = true;
    }

    /// <param name="container">Injects the screen, at this opening and at every later one that passes it.</param>
    public UIScreenBase? Open(Type screenType, ScreenPropertiesBase? properties = null, Container? container = null) =>
        GetLayerByScreenType(screenType)?.OpenScreen(screenType, properties, container);

    public T? Open<T>(ScreenPropertiesBase? properties = null, Container? container = null) where T : UIScreenBase =>
        Open(typeof(T), properties, container) as T;

    public void Close(Type screenType) => GetLayerByScreenType(screenType)?.CloseScreen(screenType);

    public void Close<T>() where T : UIScreenBase => Close(typeof(T));

    /// <summary>The instance in whatever state, if there is one.</summary>
    public UIScreenBase? GetScreen(Type screenType) => GetLayerByScreenType(screenType)?.GetScreen(screenType);

    public T? GetScreen<T>() where T : UIScreenBase => GetScreen(typeof(T)) as T;

    /// <summary>True from the beginning of the opening to the end of the closing.</summary>
    public bool IsOpen(Type screenType) => GetScreen(screenType)?.GetState() is not (null or ScreenState.Closed);

    public bool IsOpen<T>() where T : UIScreenBase => IsOpen(typeof(T));

    public bool IsVisible<T>() where T : UIScreenBase => IsOpen<T>();

    /// <summary>Refuses new presses everywhere. A requestor counts once, and a scene load releases all.</summary>
    public void RequestUIInteractionBlock(object requestor) => Input.Block(requestor);

    public void RequestUIInteractionUnblock(object requestor) => Input.Unblock(requestor);

    public bool HasUIInteractionUnblockRequest(object requestor) => Input.IsBlockedBy(requestor);

    public bool IsInteractable() => !Input.IsBlocked;

    public UILayer? GetLayerByName(string layerName) => _layersByName.GetValueOrDefault(layerName);

    public UILayer? GetLayerByScreenType(Type screenType) => _layersByScreenType.GetValueOrDefault(screenType);

    public UILayer? GetLayerByScreenType<T>() where T : UIScreenBase => GetLayerByScreenType(typeof(T));

    /// <summary>In the order of their creation.</summary>
    public IReadOnlyList<UILayer> GetAllLayers() => _layersByName.Values;

    /// <summary>An empty layer directly below the one named, or on top if there is no such layer.</summary>
    public UILayer AddLayer(string newLayerName, LayerType newLayerType, string beforeThisLayerName = "")
    {
        var above = GetLayerByName(beforeThisLayerName);
        var layer = CreateLayer(new LayerInfo { Name = newLayerName, LayerType = newLayerType });
        if (above is not null) layer.Object.SiblingIndex = above.Object.SiblingIndex;
        return layer;
    }

    public void RemoveScreenInfo(Type screenType)
    {
        if (GetLayerByScreenType(screenType) is not { } layer)
            GameLog.LogError(LogTag, $"Layer not found for the screen type of {screenType.Name}", this);
        else if (layer.RemoveScreenInfo(screenType))
            _layersByScreenType.Remove(screenType);
    }

    /// <summary>The frame is disposed with the project container.</summary>
    public void Dispose() => Object.Destroy();

    protected override void OnUpdate() => SecondTap.FollowTaps();

    internal void Construct(UISettings uiSettings, Canvas canvas) => (_uiSettings, MainCanvas) = (uiSettings, canvas);

    private UILayer CreateLayer(LayerInfo layerInfo)
    {
        layerInfo.BackgroundBlockerColor = _uiSettings.backgroundBlockerColor;
        var layer = Object.AddElement(layerInfo.Name).Stretch().Add<UILayer>();
        _layersByName.Add(layerInfo.Name, layer);
        if (layerInfo.UseCustomSortingOnLayer) layer.Object.Add(new Canvas { Order = layerInfo.SortingOrder });

        layer.RequestUIInteractionBlock += RequestUIInteractionBlock;
        layer.RequestUIInteractionUnblock += RequestUIInteractionUnblock;
        layer.Initialize(this, layerInfo);
        return layer;
    }
}
