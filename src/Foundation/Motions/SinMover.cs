namespace Grimhold.Foundation;

/// <summary>Bobs an object around its position, but does not touch it until first switched on.</summary>
public sealed class SinMover : SineMotion
{
    /// <summary>How far it moves to either side, in its parent's units.</summary>
    [Authored] public Vector3 additivePos;

    private Vector3 startPos;
    private bool firstAtivated;

    public void SetActiveMover(bool value)
    {
        isActive = value;
        firstAtivated |= value;
    }

    protected override void OnEnabled() => Rest();

    protected override void OnStarted()
    {
        startPos = Transform.LocalPosition;
        firstAtivated |= isActive;
    }

    protected override void Apply(float sinValue)
    {
        if (firstAtivated) Transform.LocalPosition = startPos + additivePos * sinValue;
    }
}
