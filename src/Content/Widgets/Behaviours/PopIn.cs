namespace Grimhold.Content;

/// <summary>Springs to its full size each time that it is shown, in real time.</summary>
public sealed class PopIn : SceneComponent
{
    private const float Seconds = 0.25f;

    /// <summary>The scale at which it begins.</summary>
    [Authored] public float From = 0.8f;

    /// <summary>The key of the sound that goes with it, if any.</summary>
    [Authored] public string? Sound;

    private float _age;

    protected override void OnEnabled()
    {
        _age = 0;
        Transform.LocalScale = new Vector3(From);
    }

    protected override void OnUpdate()
    {
        if (_age >= Seconds) return;

        // Not on enabling: screens are often built shown and hidden again within the frame.
        if (_age == 0 && Sound is not null) Engine.Sound.Play(Sound);

        _age += Time.RealDelta;
        Transform.LocalScale = new Vector3(_age >= Seconds ? 1 : float.Lerp(From, 1, Ease.OutBack.At(_age / Seconds)));
    }
}
