namespace Grimhold.Foundation;

/// <summary>Blends its object's sprite back and forth between two colours. It rests halfway between them.</summary>
public sealed class SinSpriteColorChanger : SineMotion
{
    [Authored] public Color startColor = Color.White;
    [Authored] public Color endColor = Color.White;

    /// <summary>Leaves the colour and swings only the opacity, through <see cref="alphaRange"/>.</summary>
    [Authored] public bool onlyAlpha;

    [Authored] public MinMaxSlider alphaRange = new(0, 1);

    private SpriteRenderer _sprite = null!;

    public void SetActiveScaler(bool value) => isActive = value;

    protected override void OnStarted() => _sprite = Require<SpriteRenderer>();

    protected override void Apply(float sinValue)
    {
        var share = (sinValue + 1) / 2;
        _sprite.Color = onlyAlpha
            ? _sprite.Color.WithAlpha(Mathf.Lerp(alphaRange.minVal, alphaRange.maxVal, share))
            : Color.Lerp(startColor, endColor, share);
    }
}
