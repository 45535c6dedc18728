namespace Grimhold.Ui;

/// <summary>Makes a prize wobble when it has grown, in real time.</summary>
public sealed class RewardShake : SceneComponent
{
    [Authored] public Transform _object = null!;
    [Authored] public float duration = 0.8f;
    [Authored] public float strength = 0.2f;
    [Authored] public int vibrato = 5;
    [Authored] public float elasticity = 0.3f;

    public void PlayShake() => _object.PunchAnew(strength, duration, vibrato, elasticity).InRealTime();
}

public static class Punches
{
    /// <summary>Finishes what moves the transform first, so that punches in quick succession do not add up.</summary>
    public static Tween PunchAnew(
        this Transform transform, float strength, float seconds, int vibrato, float elasticity)
    {
        Tween.Finish(transform);
        return transform.PunchScale(new Vector3(strength), seconds, vibrato, elasticity).AsTransition();
    }
}
