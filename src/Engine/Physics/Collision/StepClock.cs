namespace Grimhold.Engine.Collision;

/// <summary>
/// Says how many steps a frame takes. At full speed that is one in each frame, though frames are never equally long:
/// the differences are carried over until they make a whole step.
/// </summary>
public sealed class StepClock
{
    /// <summary>In seconds of game time.</summary>
    public const float StepTime = 1 / 60f;

    /// <summary>Steps that were due and not taken, or taken before they were due.</summary>
    private float _owed;

    public int StepsFor(float frameTime)
    {
        var due = frameTime / StepTime;
        var steps = (int)MathF.Round(due);
        _owed += due - steps;

        var correction = (int)_owed;
        _owed -= correction;
        return steps + correction;
    }
}
