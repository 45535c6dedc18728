namespace Grimhold.Ui;

/// <summary>Lets a button open a screen.</summary>
public sealed class ScreenOpenButton : SceneComponent
{
    /// <summary>The full name of the screen's interface.</summary>
    [Authored] public string screenType = "";

    [Authored] public ScreenPropertiesBase? properties;

    /// <summary>Without one it is the button of the same object.</summary>
    [Authored] public Button? screenButton;

    [Inject(Optional = true)] private readonly UIManager? _uiManager = null;
    [Inject(Optional = true)] private readonly UIFrame _uiFrame = null!;

    private Type? _screenType;
    private bool _isScreenTypeCached;

    protected override void OnWake()
    {
        screenButton ??= Get<Button>();
        if (_uiManager is null || screenButton is null) Object.Remove(this);
        else screenButton.OnClick.Add(Open);
    }

    protected override void OnGone() => screenButton?.OnClick.Remove(Open);

    private void Open()
    {
        if (!_isScreenTypeCached) (_screenType, _isScreenTypeCached) = (Resolve(), true);
        if (_screenType is not null) _uiManager!.TryOpen(_screenType, properties, out _);
    }

    /// <summary>Only the registered screens are asked, so a name can reach no other type.</summary>
    private Type? Resolve()
    {
        var type = _uiFrame.GetAllLayers().SelectMany(layer => layer.GetAllScreens())
            .Select(screen => screen.GetScreenType())
            .SelectMany(screen => screen.GetInterfaces().Append(screen))
            .FirstOrDefault(known => known.FullName == screenType);
        if (type is null || (type.IsInterface && type.IsAssignableTo(typeof(IScreen)))) return type;

        Log.Error($"Type {type.Name} is not of {typeof(IScreen).FullName} type!", this);
        return null;
    }
}
