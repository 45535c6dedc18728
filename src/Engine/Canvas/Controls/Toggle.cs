namespace Grimhold.Engine;

/// <summary>An on/off switch that flips with each click.</summary>
public class Toggle : Control, IPointerClickHandler
{
    [Authored] public readonly WiredEvent<bool> OnValueChanged = new();

    /// <summary>Shown while it is on.</summary>
    [Authored] public SceneObject? OnMark;

    /// <summary>Shown while it is off.</summary>
    [Authored] public SceneObject? OffMark;

    [Authored] private bool _isOn;

    public Toggle() => PressedScale = 0.94f;

    /// <summary>Setting it raises no event.</summary>
    public bool IsOn { get => _isOn; set => Set(value, notify: false); }

    public void Set(bool isOn, bool notify)
    {
        var changes = _isOn != isOn;
        _isOn = isOn;
        OnMark?.SetActive(isOn);
        OffMark?.SetActive(!isOn);

        if (changes && notify) OnValueChanged.Invoke(isOn);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsInteractable) Set(!_isOn, notify: true);
    }

    protected override void OnEnabled() => IsOn = _isOn;
}
