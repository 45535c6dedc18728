using static Grimhold.Engine.BodyPart;

namespace Grimhold.Content.Art;

/// <summary>What enemies do besides getting about. Each act lies over the gait, so the legs go on walking.</summary>
internal sealed class EnemyActs(BodyPlan plan)
{
    private bool HasArms => plan.Gait == Gait.Walks;

    /// <summary>Rears back, and lands its blow a little before half time.</summary>
    public void Strike(ref Posture body, Moment now)
    {
        var rear = now.Pulse(0, 0.3f, 0.45f);
        var blow = now.Pulse(0.3f, 0.45f, 0.95f);

        body[Torso].X += blow * 26 - rear * 18;
        body[Head].X -= blow * 16;
        body[Tail].X += blow * 45 - rear * 20;
        body[Tool].X += blow * 70 - rear * 65;
        body[Tool].Y *= 1 - rear - blow;
        body.Shift.Z += blow * (HasArms ? 0.16f : 0.4f) - rear * 0.08f;
        body.Stretch += rear * 0.08f - blow * 0.06f;
        Reach(ref body, 165, rear);
        Reach(ref body, 70, blow);
    }

    /// <summary>The shot leaves at once, so the kick comes first.</summary>
    public void Shoot(ref Posture body, Moment now)
    {
        var kick = now.Pulse(0, 0.08f, 0.5f);

        body.Shift.Z -= kick * 0.1f;
        if (plan.Tool is null)
        {
            body[Head].X -= kick * 22;
            body.Stretch += kick * 0.18f;
            return;
        }

        body[RightArm] = new(-82 - kick * 25, -12, 0);
        body[RightHand].X = -8;
        body[Tool] = new(-kick * 25, 0, 0);
    }

    /// <summary>Both fists go high up and come down on the floor at two thirds.</summary>
    public void Slam(ref Posture body, Moment now)
    {
        var rear = now.Pulse(0, 0.52f, 0.66f);
        var blow = now.Pulse(0.54f, 0.66f, 1);

        Crouch(ref body, blow);
        body[Torso].X += blow * 42 - rear * 22;
        body[Tool].X += blow * 70 - rear * 80;
        body[Tool].Y *= 1 - rear - blow;
        body.Stretch += rear * 0.1f - blow * 0.08f;
        Reach(ref body, 175, rear);
        Reach(ref body, 80, blow);
    }

    /// <summary>Braces itself and is shaken by its own guns.</summary>
    public void Barrage(ref Posture body, Moment now)
    {
        var brace = now.Rise(0, 0.15f) - now.Rise(0.85f, 1);

        Crouch(ref body, brace * 0.7f);
        body[Torso].X -= brace * (16 + now.Wave(times: 6) * 5);
        body.Stretch += brace * now.Wave(times: 6) * 0.04f;
        Spread(ref body, 50 * brace);
    }

    /// <summary>Crouches, flies in an arc and lands hard. The rules carry the body forward meanwhile.</summary>
    public void Jump(ref Posture body, Moment now)
    {
        var flight = Mathf.InverseLerp(0.12f, 0.88f, now.Time);
        var arc = 4 * flight * (1 - flight);
        var bend = now.Pulse(0, 0.1f, 0.2f) + now.Pulse(0.84f, 0.9f, 1);

        Crouch(ref body, bend + arc * 0.5f);
        body.Shift.Y += arc * 1.1f;
        body.Stretch += arc * 0.1f - bend * 0.18f;
        Reach(ref body, 160, arc);
    }

    /// <summary>Stands firm and trembles, with its gun raised or its jaws thrust forward.</summary>
    public void Brace(ref Posture body, Moment now)
    {
        Crouch(ref body, 0.5f);
        body.Stretch += now.Wave(times: 4) * 0.025f;
        if (plan is { Shoots: true, Tool: not null })
        {
            body[RightArm] = new(-84 + now.Wave(times: 4) * 4, -12, 0);
            body[RightHand].X = -8;
            body[Tool] = Vector3.Zero;
            return;
        }

        body[Torso].X += 18;
        body[Head].X -= 22;
        Spread(ref body, 40);
    }

    public void Spin(ref Posture body, Moment now)
    {
        body.Turn.Y = now.Time * 360;
        Whirl(ref body, now);
    }

    /// <summary>Holds its arms out while the rules turn it.</summary>
    public void Whirl(ref Posture body, Moment now)
    {
        Spread(ref body, 82 + now.Wave() * 4);
        body[Tool] = new(40, 90, 0);
    }

    /// <summary>Throws its head back and shakes.</summary>
    public void Roar(ref Posture body, Moment now)
    {
        var cry = now.Rise(0, 0.2f) - now.Rise(0.8f, 1);

        body[Torso].X -= cry * 16;
        body[Head] += new Vector3(-16, now.Wave(times: 7) * 10, 0) * cry;
        body.Stretch += cry * 0.08f;
        Spread(ref body, 125 * cry);
    }

    public void Doze(ref Posture body, Moment now)
    {
        Crouch(ref body, 1);
        body[Torso].X = 24 + now.Wave() * 3;
        body[Head] = new(18, 0, 8);
        body.Stretch = now.Wave() * 0.025f;
        Reach(ref body, 25, 1);
    }

    /// <summary>Claws its way out of the floor.</summary>
    public void Arrive(ref Posture body, Moment now)
    {
        var buried = 1 - now.Rise(0, 0.75f);

        body.Shift.Y += now.Pulse(0.55f, 0.78f, 1) * 0.14f - buried * (plan.HipHeight + 1.3f);
        body.Turn.Y = now.Wave(times: 3) * 22 * buried;
        Reach(ref body, 165 + now.Wave(times: 4) * 15, 1 - now.Rise(0.6f, 1));
    }

    public static void Flinch(ref Posture body, Moment now)
    {
        var jolt = now.Pulse(0, 0.15f, 1);

        body[Torso].X -= jolt * 20;
        body[Head].X -= jolt * 14;
        body.Shift.Z -= jolt * 0.08f;
        body.Stretch -= jolt * 0.12f;
    }

    /// <summary>Falls, lies for a moment, and is gone at the end.</summary>
    public void Die(ref Posture body, Moment now)
    {
        if (HasArms)
        {
            Legs.Topple(ref body, now.Time * 3);
        }
        else
        {
            const float flat = 0.4f;
            var splat = body with { Stretch = flat - 1, Shift = new(0, -plan.HipHeight * flat * 0.7f, 0) };
            body.MoveTowards(splat, now.Rise(0.1f, 0.25f));
            body.Shift.Y += now.Pulse(0, 0.1f, 0.22f) * 0.3f;
        }

        body.Size = 1 - now.Rise(0.72f, 1);
    }

    /// <summary>Moves both arms forward and up, by a share of the way to an angle.</summary>
    private void Reach(ref Posture body, float angle, float share)
    {
        if (!HasArms) return;

        body[LeftArm].X = float.Lerp(body[LeftArm].X, -angle, share);
        body[RightArm].X = float.Lerp(body[RightArm].X, -angle, share);
    }

    private void Spread(ref Posture body, float angle)
    {
        if (!HasArms) return;

        body[LeftArm] = new(-10, 0, -9 - angle);
        body[RightArm] = new(-10, 0, 9 + angle);
    }

    private void Crouch(ref Posture body, float share)
    {
        if (HasArms) Legs.Crouch(ref body, share);
    }
}
