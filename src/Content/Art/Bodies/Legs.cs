using static Grimhold.Engine.BodyPart;

namespace Grimhold.Content.Art;

/// <summary>What all bodies on two legs do in the same way.</summary>
internal static class Legs
{
    /// <param name="way">Sideways and forward, as the body sees it; length 1 is a full stride.</param>
    public static void Step(ref Posture body, Moment now, Vector2 way)
    {
        var effort = way.Length();
        var lift = now.Wave(0.25f);
        var swing = new Vector3(-way.Y * 43, 0, way.X * 26) * now.Wave();

        body[LeftLeg] = swing;
        body[RightLeg] = -swing;
        body[LeftFoot].X = (9 + MathF.Max(0, lift) * 52) * effort;
        body[RightFoot].X = (9 + MathF.Max(0, -lift) * 52) * effort;
        body.Shift.Y = MathF.Abs(lift) * 0.06f * effort;
    }

    /// <summary>Bends the knees and lowers the body by as much.</summary>
    public static void Crouch(ref Posture body, float share)
    {
        body[LeftLeg].X = body[RightLeg].X = -50 * share;
        body[LeftFoot].X = body[RightFoot].X = 85 * share;
        body.Shift.Y = -0.12f * share;
    }

    /// <summary>Falls on its back ever faster, bounces once, and lies still with its arms spread.</summary>
    public static void Topple(ref Posture body, float time)
    {
        var share = MathF.Min(1, time);
        var fall = share * share * (1 + 0.25f * MathF.Sin(share * MathF.PI));
        var lying = new Posture { Turn = new(-86, 0, 0), Shift = new(0, 0.18f, 0) };

        lying[LeftArm] = new(-20, 0, -65);
        lying[RightArm] = new(-10, 0, 80);
        lying[LeftLeg] = new(-18, 0, -12);
        lying[RightLeg].Z = 14;
        lying[Head].Y = 25;
        lying[Tool].Y = 60;
        body.MoveTowards(lying, fall);
    }
}
