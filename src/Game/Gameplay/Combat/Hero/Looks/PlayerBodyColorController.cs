namespace Grimhold.Gameplay;

/// <summary>Tints the hero to show his debuffs: a blink for a hit, a pulse for as long as something lasts.</summary>
public sealed class PlayerBodyColorController : SceneComponent
{
    [Authored] internal BodyRenderer _playerRenderer = null!;
    [Authored] internal List<ColorMapItem> _colorTemplates = [];

    private Tween? _seq;
    private Tween? _blinkSeq;

    /// <summary>
    /// The tint's parameters: even coverage, coverage towards the feet, towards the head, and strength.
    /// </summary>
    public static Vector4 GetParams(BodyMasks bodyMasks) => bodyMasks switch
    {
        BodyMasks.UpperBody => new(0.45f, 0, 1, 1),
        BodyMasks.Feet => new(0.45f, 1, 0, 1),
        BodyMasks.LowerBody => new(0.13f, 0.74f, 0, 1),
        BodyMasks.Head => new(-0.17f, 0, 0.39f, 1),
        BodyMasks.FullBody => new(1, 0, 0, 1),
        _ => Vector4.Zero,
    };

    public Color GetColor(DebuffColors colorTypes) =>
        _colorTemplates.FindLast(item => item.DebuffType == colorTypes)?.DebuffColor ?? Color.Black;

    public void Blink(BodyMasks bodyMask, DebuffColors colTemplate, float duration)
    {
        _blinkSeq?.Stop();
        _blinkSeq = Fade(bodyMask, colTemplate, 1, 0, duration).SetEase(Ease.InQuint).EndWith(this);
    }

    /// <param name="frequency">Seconds from full to nothing at first.</param>
    /// <param name="duration">Seconds in which the pulse becomes twice as fast.</param>
    public void Pulsate(BodyMasks bodyMasks, DebuffColors colTemplate, float frequency, float duration)
    {
        StopPulsating();
        var pulse = Fade(bodyMasks, colTemplate, 1, 0, frequency).Loop(Tween.Endless, LoopMode.ToAndFro).EndWith(this);
        Tween.Number(1, 2, duration, speed => pulse.Speed(speed)).EndWith(this);
        _seq = pulse;
    }

    /// <summary>Fades a tint in, holds it for <paramref name="overallDuration"/> seconds and takes it off.</summary>
    public void ColorChange(BodyMasks bodyMasks, DebuffColors colTemplate, float duration, float overallDuration)
    {
        StopPulsating();
        _seq = new Sequence()
            .Append(Fade(bodyMasks, colTemplate, 0, 1, duration))
            .Interval(overallDuration)
            .OnComplete(ResetMask)
            .EndWith(this);
    }

    public void StopPulsating()
    {
        _seq?.Stop();
        ResetMask();
    }

    public void SetMask(BodyMasks bodyMasks, Color colour) => Apply(GetParams(bodyMasks), colour);

    public void SetMask(BodyMasks bodyMasks, DebuffColors colTemplate) => SetMask(bodyMasks, GetColor(colTemplate));

    public void ResetMask() => Apply(Vector4.Zero, Color.Black);

    public void ApplyMask(Vector4 maskParams) => _playerRenderer.MaskParams = maskParams;

    public void ApplyColor(Color col) => _playerRenderer.MaskColor = col;

    /// <summary>The tint shows in this very frame.</summary>
    private Tween Fade(BodyMasks bodyMask, DebuffColors colTemplate, float from, float to, float seconds)
    {
        var (mask, colour) = (GetParams(bodyMask), GetColor(colTemplate));
        Apply(mask with { W = from }, colour);
        return Tween.Number(from, to, seconds, strength => Apply(mask with { W = strength }, colour));
    }

    private void Apply(Vector4 maskParams, Color colour)
    {
        ApplyMask(maskParams);
        ApplyColor(colour);
    }
}
