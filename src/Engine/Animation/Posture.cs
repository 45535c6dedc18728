using System.Runtime.CompilerServices;

namespace Grimhold.Engine;

/// <summary>The joints that a body can have. A beast's forelegs and a flier's wings are its arms.</summary>
public enum BodyPart
{
    Torso,
    Head,
    LeftArm,
    LeftHand,
    RightArm,
    RightHand,
    LeftLeg,
    LeftFoot,
    RightLeg,
    RightFoot,
    Tail,
    Tool,
}

/// <summary>How a body stands at one moment. Turns are pitch, yaw and roll in degrees.</summary>
public struct Posture()
{
    public const int Parts = (int)BodyPart.Tool + 1;

    /// <summary>Moves the whole body, in its local space.</summary>
    public Vector3 Shift;

    /// <summary>Turns the whole body around its feet.</summary>
    public Vector3 Turn;

    /// <summary>Above 0 the body is taller and thinner, below 0 it is squashed.</summary>
    public float Stretch;

    /// <summary>Factor for the size of the whole body and of its shade.</summary>
    public float Size = 1;

    private Turns _turns;

    /// <summary>The rotation of a joint relative to its parent.</summary>
    [System.Diagnostics.CodeAnalysis.UnscopedRef]
    public ref Vector3 this[BodyPart part] => ref _turns[(int)part];

    public void MoveTowards(in Posture other, float share)
    {
        Shift = Vector3.Lerp(Shift, other.Shift, share);
        Turn = Vector3.Lerp(Turn, other.Turn, share);
        Stretch = float.Lerp(Stretch, other.Stretch, share);
        Size = float.Lerp(Size, other.Size, share);

        for (var i = 0; i < Parts; i++)
        {
            _turns[i] = Vector3.Lerp(_turns[i], other._turns[i], share);
        }
    }

    [InlineArray(Parts)]
    private struct Turns
    {
        private Vector3 _first;
    }
}
