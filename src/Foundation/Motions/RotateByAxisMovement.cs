namespace Grimhold.Foundation;

/// <summary>Turns an object by the distance that it travels, like a wheel.</summary>
public sealed class RotateByAxisMovement : SceneComponent
{
    /// <summary>The axis along which travel counts.</summary>
    [Authored] public Axis movementAxis;

    [Authored] public Space movementSpace;

    /// <summary>Degrees about each axis for each unit of travel.</summary>
    [Authored] public Vector3 rotationValue;

    [Authored] public Space rotationSpace;

    private Vector3 lastPos;

    public enum Axis
    {
        X = 0,
        Y = 1,
        Z = 2,
    }

    private Vector3 Position => movementSpace == Space.Self ? Transform.LocalPosition : Transform.Position;

    protected override void OnStarted() => lastPos = Position;

    protected override void OnLateUpdate()
    {
        var deltaPos = Position - lastPos;
        lastPos = Position;
        Transform.Rotate(rotationValue * deltaPos[(int)movementAxis], rotationSpace);
    }
}
