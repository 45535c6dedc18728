namespace Grimhold.Engine;

/// <summary>A value between two ends, chosen from left to right. Not interactable, it serves as a bar.</summary>
public class Slider : Control, IDragHandler
{
    [Authored] public readonly WiredEvent<float> OnValueChanged = new();

    /// <summary>Filled as far as the value reaches.</summary>
    [Authored] public Image? Fill;

    /// <summary>Travels from one side of its parent to the other.</summary>
    [Authored] public Rect? Handle;

    [Authored] public bool WholeNumbers;

    [Authored] private float _min;
    [Authored] private float _max = 1;
    [Authored] private float _value;

    public Slider() => DisabledTint = Color.White;

    public float Min { get => _min; set => SetRange(value, _max); }

    public float Max { get => _max; set => SetRange(_min, value); }

    /// <summary>Setting it clamps the value and raises no event.</summary>
    public float Value { get => _value; set => Set(value, notify: false); }

    /// <summary>The value as a share of the range, from 0 to 1.</summary>
    public float Share { get => Mathf.InverseLerp(_min, _max, _value); set => Value = Mathf.Lerp(_min, _max, value); }

    public void SetRange(float min, float max)
    {
        (_min, _max) = (min, max);
        Value = _value;
    }

    public void Set(float value, bool notify)
    {
        var before = _value;
        _value = float.MaxNumber(_min, MathF.Min(WholeNumbers ? MathF.Round(value) : value, _max));

        Fill?.Fill = Share;
        Handle?.AnchorMin = Handle.AnchorMin with { X = Share };
        Handle?.AnchorMax = Handle.AnchorMax with { X = Share };

        if (notify && _value != before) OnValueChanged.Invoke(_value);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        OnDrag(pointer);
    }

    public bool WantsDrag(PointerEvent pointer) => IsInteractable;

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsInteractable) return;

        var track = Handle?.ParentRect ?? Rect;
        var share = Mathf.InverseLerp(track.Box.Min.X, track.Box.Max.X, track.ScreenToLocal(pointer.Position).X);
        Set(Mathf.Lerp(_min, _max, share), notify: true);
    }

    protected override void OnEnabled() => Value = _value;
}
