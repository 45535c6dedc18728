namespace Grimhold.Economy;

/// <summary>One multiplier of a <see cref="RouletteMultiplierComponent"/>.</summary>
public sealed class RouletteMultiplierSegment : Element
{
    private const float GlowAlpha = 0.55f;
    private const float FeedbackHeight = 150;

    /// <summary>Its text is the format of the multiplier; without one that is "x{0}".</summary>
    [Authored] public Label label = null!;

    /// <summary>On a bar, takes the weight as its share of the width.</summary>
    [Authored] public LayoutItem? weightTarget;

    [Authored] public Image colorTarget = null!;

    /// <summary>Pulses when the segment has won. Without it there is no highlight.</summary>
    [Authored] public Image? _segmentGlow;

    /// <summary>Rises with the highlight text.</summary>
    [Authored] public Label? _highlightFeedbackTxt;

    /// <summary>The least multiplier that shows <see cref="_highlightFeedbackVfx"/>.</summary>
    [Authored] public int _feedbackVfxThreshold = 2;

    [Authored] public SceneObject? _highlightFeedbackVfx;

    /// <summary>On a wheel, a disc that fills clockwise.</summary>
    [Authored] public Image? _radialImage;

    /// <summary>On a wheel, turned to the middle of the slice.</summary>
    [Authored] public Transform? _radialContainer;

    [Authored] public bool _colorLabel;

    private string? _labelFormat;
    private string? _highlightText;
    private Tween? _seq;
    private Tween? _feedbackTxtSeq;

    public float Multiplier { get; private set; }

    public float Weight { get; private set; }

    public Color Color => colorTarget.Color;

    public void SetUp(float multiplier, float weight, Color color, bool showMultiplierText, string? highlightText)
    {
        (Multiplier, Weight, _highlightText) = (multiplier, weight, highlightText);
        colorTarget.Color = color;
        _segmentGlow?.Color = color;
        if (_colorLabel) label.Color = color;

        _labelFormat ??= label.Text is "" ? "x{0}" : label.Text;
        label.Text = string.Format(ScreenNumbers.Marks, _labelFormat, multiplier);
        if (showMultiplierText) Log.Info($"SEGMENT: {_labelFormat} / {multiplier}");
        label.Object.SetActive(showMultiplierText && weight > 0);
        _highlightFeedbackTxt?.Object.SetActive(false);

        // An item that does not grow keeps its own width.
        weightTarget?.Rect.Width = 0;
        weightTarget?.Grow = weight;
        SetHighlightEnabled(false);
    }

    /// <summary>Makes it the slice of a wheel that runs clockwise from an angle. Both are in degrees.</summary>
    public void PrepareRadial(float startAngle, float arc)
    {
        Transform.LocalEuler = new Vector3(0, 0, startAngle);
        _radialContainer?.LocalEuler = new Vector3(0, 0, -arc / 2);
        _radialImage?.Fill = arc / 360;
    }

    public void DoHighlight() => SetHighlightEnabled(true);

    public void SetHighlightEnabled(bool value)
    {
        if (_segmentGlow is null) return;

        _seq?.Stop();
        _segmentGlow.Object.SetActive(value);
        label.Transform.LocalScale = new Vector3(value ? 2 : 1);
        if (!value) return;

        _segmentGlow.Alpha = 0;
        _seq = new Sequence().Insert(0.01f, _segmentGlow.TweenAlpha(GlowAlpha, 0.25f).SetEase(Ease.OutBack))
            .Loop(mode: LoopMode.ToAndFro).InRealTime().EndWith(Object);
        if (!string.IsNullOrWhiteSpace(_highlightText) && _highlightFeedbackTxt is { } text) ShowFeedback(text);
    }

    private void ShowFeedback(Label text)
    {
        _feedbackTxtSeq?.Finish();
        _highlightFeedbackVfx?.SetActive(Multiplier >= _feedbackVfxThreshold);
        text.Object.SetActive(true);
        (text.Text, text.Alpha) = (_highlightText!, 0);

        _feedbackTxtSeq = new Sequence()
            .Insert(0.05f, text.Transform.TweenLocalY(FeedbackHeight, 0.5f))
            .Insert(0.05f, text.TweenAlpha(1, 0.25f))
            .Interval(0.5f)
            .Append(text.TweenAlpha(0, 0.5f))
            .InRealTime().EndWith(Object);
    }
}
