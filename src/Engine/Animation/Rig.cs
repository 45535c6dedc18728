namespace Grimhold.Engine;

/// <summary>A way of standing that is mixed into a body's clips by weight, such as a weapon on the shoulder.</summary>
public sealed class Rig : SceneComponent
{
    [Authored] public Animator Animator = null!;

    /// <summary>The animator's parameter through which the clips learn the weight.</summary>
    [Authored] public string Parameter = "";

    /// <summary>From 0 to 1.</summary>
    public float Weight
    {
        get => Animator.ValueOf(Parameter);
        set => Animator.Set(Parameter, Mathf.Clamp01(value));
    }
}
