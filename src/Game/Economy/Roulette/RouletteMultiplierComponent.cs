namespace Grimhold.Economy;

/// <summary>
/// A bar or a wheel of multipliers with a cursor that swings over them, in real time, until the player stops it.
/// </summary>
public sealed class RouletteMultiplierComponent : Element
{
    /// <summary>The pointer that is hidden when the cursor stops.</summary>
    private const int VanishingVariant = 2;

    /// <summary>Copied for each multiplier. On a wheel its own angle is half of the wheel's span.</summary>
    [Authored] public RouletteMultiplierSegment segmentSample = null!;

    [Authored] public Rect cursor = null!;

    /// <summary>On a bar the cursor swings between this position and its negative.</summary>
    [Authored] public Vector2 cursorAmplitude;

    [Authored] public Ease cursorInOutEase = Ease.InOutSine;

    /// <summary>From the lowest multiplier to the highest.</summary>
    [Authored] public Gradient segmentColors = new();

    /// <summary>Hidden whenever the roulette is shown.</summary>
    [Authored] public SceneObject[] hideIfShown = [];

    /// <summary>The looks of the cursor, of which one is shown.</summary>
    [Authored] public SceneObject[] pointerVariants = [];

    [Authored] public bool isRadial;

    private readonly List<RouletteMultiplierSegment> _segments = [];
    private float _duration;
    private int _variantIndex;
    private bool _isVisible;

    /// <summary>Half of the wheel's span, in degrees.</summary>
    public float RadialAmplitude => SignedAngle(segmentSample.Transform);

    /// <param name="duration">Seconds for one swing.</param>
    /// <param name="weights">The widths of the segments. One that has none gets no width.</param>
    /// <param name="highlightTexts">What pops up over each segment when it wins.</param>
    public void SetUp(
        float duration, IReadOnlyList<float> multipliers, IReadOnlyList<int> weights,
        IReadOnlyList<string>? highlightTexts = null, bool showMultiplierTexts = true)
    {
        ShowRoulette(true);
        _duration = duration;
        foreach (var old in _segments) old.Object.Destroy();
        _segments.Clear();
        segmentSample.Object.SetActive(false);

        var (startAngle, weightSum) = (RadialAmplitude, MathF.Max(1, weights.Take(multipliers.Count).Sum()));
        foreach (var (index, multiplier) in multipliers.Index())
        {
            var segment = segmentSample.Copy(segmentSample.Object.Parent, active: true);
            var weight = weights.ElementAtOrDefault(index);
            if (isRadial)
            {
                var arc = 2 * RadialAmplitude * weight / weightSum;
                segment.PrepareRadial(startAngle, arc);
                startAngle -= arc;
            }

            var (lowest, highest) = (multipliers.Min(), multipliers.Max());
            var color = segmentColors.Evaluate(highest > lowest ? (multiplier - lowest) / (highest - lowest) : 0);
            segment.SetUp(multiplier, weight, color, showMultiplierTexts, highlightTexts?.ElementAtOrDefault(index));
            _segments.Add(segment);
        }
    }

    /// <summary>On a bar the cursor jumps to the end farther from its start, and rests there for a swing.</summary>
    /// <param name="startPointRatio">From -1 to 1 along the bar. Without one it starts from where it is.</param>
    public void StartCursor(float? startPointRatio = null)
    {
        Tween.Stop(cursor);
        cursor.Object.SetActive(true);
        SetPointerVariant(_variantIndex);
        cursorAmplitude = Vector2.Abs(cursorAmplitude);

        var start = startPointRatio is { } ratio ? Math.Clamp(ratio, -1, 1) * cursorAmplitude : cursor.Position;
        var side = isRadial || Vector2.Dot(start, cursorAmplitude) < 0 ? 1 : -1;
        if (!isRadial) cursor.Position = side * cursorAmplitude;
        Swing(side);
    }

    public void StopCursor()
    {
        if (!_isVisible) return;

        Tween.Stop(cursor);
        if (_variantIndex != VanishingVariant) return;

        foreach (var variant in pointerVariants) variant.SetActive(false);
    }

    public RouletteMultiplierSegment? GetCursorSegment()
    {
        var share = isRadial
            ? (RadialAmplitude - SignedAngle(cursor.Transform)) / (2 * RadialAmplitude)
            : Vector2.Distance(cursor.Position, -cursorAmplitude) / (2 * cursorAmplitude.Length());

        var target = 0f;
        foreach (var segment in _segments) target += segment.Weight;
        target *= Mathf.Clamp01(share);

        var passed = 0f;
        foreach (var segment in _segments)
        {
            passed += segment.Weight;
            if (passed >= target) return segment;
        }

        return _segments.Count > 0 ? _segments[^1] : null;
    }

    /// <summary>Returns 1 while there are no segments.</summary>
    public float GetMultiplier() => GetCursorSegment()?.Multiplier ?? 1;

    /// <summary>Shows or hides the segments. Hidden, the roulette can neither be stopped nor highlighted.</summary>
    public void ShowRoulette(bool show)
    {
        _isVisible = show;
        segmentSample.Object.Parent!.SetActive(show);
    }

    public void SetPointerVariant(int index)
    {
        _variantIndex = index;
        for (var i = 0; i < pointerVariants.Length; i++) pointerVariants[i].SetActive(i == index);
    }

    /// <summary>Highlights the segment under the cursor, and hides the cursor.</summary>
    public void DoHighlight()
    {
        if (!_isVisible) return;

        GetCursorSegment()?.DoHighlight();
        cursor.Object.SetActive(false);
    }

    protected override void OnEnabled()
    {
        foreach (var replaced in hideIfShown) replaced.SetActive(false);
    }

    /// <param name="side">1 for the right end, -1 for the left.</param>
    private void Swing(int side)
    {
        var swing = isRadial
            ? Tween.Of(cursor, c => SignedAngle(c.Transform), SetAngle, -side * RadialAmplitude, _duration)
            : cursor.TweenPosition(side * cursorAmplitude, _duration);
        swing.SetEase(cursorInOutEase).InRealTime().OnComplete(() => Swing(-side));
    }

    private static void SetAngle(Rect rect, float angle) =>
        rect.Transform.LocalEuler = rect.Transform.LocalEuler with { Z = angle };

    private static float SignedAngle(Transform transform) =>
        transform.LocalEuler.Z is > 180 and var angle ? angle - 360 : transform.LocalEuler.Z;
}
