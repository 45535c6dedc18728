namespace Grimhold.Gameplay;

/// <summary>Floats the can of an active drink, and shows its time and glow.</summary>
public sealed class PowerUpAnimator : SceneComponent
{
    [Authored] public Rect _movedRect = null!;

    /// <summary>The remaining time and the glow.</summary>
    [Authored] public SceneObject[] _activeObjects = [];

    /// <summary>Seconds from the lowest point to the highest, and units between them.</summary>
    [Authored] public float cycleDuration = 1, cycleAmount = 15;

    private float _restingY;
    private Tween? _floating;

    public void StartAnimation()
    {
        ResetToDefault();
        foreach (var shown in _activeObjects) shown.SetActive(true);
        _floating = _movedRect.TweenY(_restingY + cycleAmount, cycleDuration)
            .SetEase(Ease.InOutSine).Loop(mode: LoopMode.ToAndFro).InRealTime();
    }

    public void ResetToDefault()
    {
        _floating?.Stop();
        _movedRect.Position = _movedRect.Position with { Y = _restingY };
        foreach (var shown in _activeObjects) shown.SetActive(false);
    }

    protected override void OnWake() => _restingY = _movedRect.Position.Y;
}
