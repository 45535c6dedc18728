namespace Grimhold.Gameplay;

/// <summary>The look of a beam.</summary>
public sealed class TurretLaser : SceneComponent
{
    /// <summary>A model that reaches one metre forward, and is stretched to the beam's length.</summary>
    [Authored] public Transform Laser = null!;

    /// <summary>Stands at the beam's end.</summary>
    [Authored] public SceneObject HitEffect = null!;

    private List<Effect>? Effects;

    public void SetActive(bool value) => Object.SetActive(value);

    public void InitializeVariables() => Effects ??= FindAllBelow<Effect>(includeInactive: true);

    public void SetData(Vector3 startPos, Vector3 endPos)
    {
        Laser.SetPose(startPos, Quaternion.LookAlong(endPos - startPos));
        Laser.LocalScale = Laser.LocalScale with { Z = Vector3.Distance(startPos, endPos) };
        HitEffect.Transform.Position = endPos;

        InitializeVariables();
        foreach (var effect in Effects!)
        {
            if (!effect.IsEmitting) effect.Play();
        }
    }
}
