namespace Grimhold.Gameplay;

/// <summary>The time that one helper has left. When that is over, it can offer another run for a video.</summary>
public sealed class HelperBar : SceneComponent
{
    private const float PulseBelow = 0.1f;

    [Authored] public Image fillerImage = null!;
    [Authored] public SinScaler sinScaler = null!;

    /// <summary>The colour by how full it is.</summary>
    [Authored] public Gradient fillerGradient = new();

    /// <summary>Shown during the offer.</summary>
    [Authored] public SceneObject _RVRoot = null!;

    [Authored] public Color _RVFillBarColor;

    /// <summary>The button of the offer.</summary>
    [Authored] public PurchaseButton _RVButton = null!;

    private Action? _callback;

    public bool _RVMode { get; private set; }

    public void SetActive(bool value)
    {
        Object.SetActive(value);
        _RVMode = false;
        _RVRoot.SetActive(false);
    }

    public void SetData(float fill)
    {
        fillerImage.Fill = fill;
        fillerImage.Color = _RVMode ? _RVFillBarColor : fillerGradient.Evaluate(fill);
        sinScaler.isActive = fill < PulseBelow;
    }

    public void SetRVMode(Action action, string placement)
    {
        (_RVMode, _callback, sinScaler.isActive) = (true, action, false);
        _RVButton.SetAnalyticsPlacement(new(Placement.recruit_helper, placement));
        _RVRoot.SetActive(true);
    }

    /// <summary>The video has been watched. That counts even if the offer has run out meanwhile.</summary>
    public void OnClick() => _callback?.Invoke();
}
