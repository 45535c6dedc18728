namespace Grimhold.Base;

/// <summary>A multiplier, in a colour that tells how near it is to the highest.</summary>
public sealed class MultiplierUI : SceneComponent
{
    [Authored] public Gradient _colors = null!;
    [Authored] public Label _label = null!;

    /// <summary>Takes the colour in place of the label.</summary>
    [Authored] public Image? _optionalColorTarget;

    private bool _isSet;

    public void SetValue(float multiplier)
    {
        _isSet = true;
        _label.Text = string.Format(ScreenNumbers.Marks, BaseDefence.MultiplierStringFormat, multiplier);

        var highest = BaseDefence.Tables.MultiplierConfigs is [.., var last] ? last.MultiplierValue : 1;
        var color = _colors.Evaluate(highest == 1 ? 0 : Mathf.Clamp01((multiplier - 1) / (highest - 1)));
        if (_optionalColorTarget is { } target) target.Color = color;
        else _label.Color = color;
    }

    protected override void OnWake()
    {
        if (!_isSet) _label.Text = "...";
    }
}
