namespace Grimhold.Economy;

/// <summary>A countdown in real time that grows and blinks while a roulette waits. It runs on below zero.</summary>
public sealed class RouletteTimerView : SceneComponent
{
    /// <summary>In seconds, above 0.</summary>
    [Authored] public float _countdownStartVal = 5;

    /// <summary>The blink speed at the start and at the end, in radians per second.</summary>
    [Authored] public Vector2 _blinkRange = new(10, 2);

    [Authored] public Label _txt = null!;

    private float _remainingTime;

    protected override void OnEnabled() => _remainingTime = _countdownStartVal;

    protected override void OnUpdate()
    {
        _remainingTime -= Time.RealDelta;
        var passed = _countdownStartVal - _remainingTime;
        var progress = Mathf.Clamp01(passed / _countdownStartVal);
        var pace = float.Lerp(_blinkRange.X, _blinkRange.Y, progress);

        _txt.SetNumber(_remainingTime, "F2");
        _txt.Transform.LocalScale = new Vector3(1 + progress);
        _txt.SetAlpha(MathF.Abs(MathF.Sin(passed * pace)));
    }
}
