namespace Grimhold.Foundation;

/// <summary>Bobs an object around its position, from its start on.</summary>
public sealed class SinMovement : SineMotion
{
    /// <summary>How far it moves to either side, in its parent's units.</summary>
    [Authored] public Vector3 amplitude;

    private Vector3 startPos;

    public void SetActiveMovement(bool value) => isActive = value;

    protected override void OnStarted() => (startPos, isActive) = (Transform.LocalPosition, true);

    protected override void Apply(float sinValue) => Transform.LocalPosition = startPos + amplitude * sinValue;
}
