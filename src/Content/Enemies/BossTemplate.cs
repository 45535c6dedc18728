/*
 * Turns a list of moves into attack components, each on a child of the boss. AddAttacks calls
 * AddAttack for each move, which has AddSlam, AddBarrage or AddJump create the component and
 * choose its speed, then adds delays, indicator and looks. Times passed on are mostly in clip
 * time, that is, real seconds multiplied by attackSpeed.
 */
namespace Grimhold.Content;

/// <summary>Gives an enemy's template the attacks of a boss, timed so that clip and strike coincide.</summary>
internal static class BossTemplate
{
    // Seconds of the clips at speed 1, and the moments in them at which something happens.
    private const float SlamClip = 1.5f;
    private const float SlamBlow = 1;
    private const float BarrageClip = 2;
    /// <summary>
    /// At 1, the two moments below read the same as seconds and as fractions of the clip.
    /// </summary>
    private const float JumpClip = 1;
    private const float JumpTakeOff = 0.12f;
    private const float JumpLanding = 0.88f;

    public static void AddAttacks(SceneObject boss, BossMove[] moves)
    {
        // The first move becomes the simple attack and the others the special ones, so order
        // matters and an empty array throws.
        BossAttackBehaviour[] attacks = [.. moves.Select(move => AddAttack(boss, move))];
        boss.Add(new EnemyBossAttack
        {
            simpleBossAttackBehaviour = attacks[0],
            simpleAttacksRange = new(1, 2),
            specialBossAttackBehaviours = [.. attacks[1..]],
        });
    }

    private static BossAttackBehaviour AddAttack(SceneObject boss, BossMove move)
    {
        var holder = boss.AddChild(move.Kind.ToString());
        var start = new ActionListInvoker.ActionToInvoke();
        var attack = move.Kind switch
        {
            BossMoveKind.Slam => AddSlam(holder, move, start.action),
            BossMoveKind.Barrage => AddBarrage(holder, move, start.action),
            _ => AddJump(holder, move, start.action),
        };

        // The names of BossMoveKind serve as animation keys, so renaming a member changes the key.
        attack.animKey = move.Kind.ToString();
        attack.attackStartActions =
            holder.Add(new ActionListInvoker { useTimeScale = true, actionToInvokes = [start] });
        attack.attackStartDistance = move.Reach;
        // Needs the attackSpeed set above: a Rest of 2 at speed 1.25 is passed as 2.5.
        attack.afterAttackDelay = move.Rest * attack.attackSpeed;
        attack.attackIndicatorData = new()
        {
            radius = move.Radius,
            angle = move.Angle,
            cutaway = move.Hole,
            fillTime = move.Warning * attack.attackSpeed,
        };

        var looks = holder.Add(new StrikeLooks { Area = move });
        start.action.Wire(looks, l => l.Warn());
        attack.onStrike.Wire(looks, l => l.Show());
        return attack;
    }

    private static BossAttackBehaviour AddSlam(SceneObject holder, BossMove move, WiredEvent start)
    {
        // A Warning of 0.8 gives speed 1 / 0.8 = 1.25, so the blow lands after 0.8 seconds, just
        // as the indicator is full.
        var slam = holder.Add(new BossAttackBehaviour_SimpleAttack
        {
            attackSpeed = SlamBlow / move.Warning,
            attackTime = SlamClip,
        });
        start.Wire(slam, s => s.FaceTarget());
        start.Wire(slam, s => s.SpawnIndicator());
        return slam;
    }

    private static BossAttackBehaviour AddBarrage(SceneObject holder, BossMove move, WiredEvent start)
    {
        // The strike that is pending when the time runs out still happens, as the last one.
        var speed = BarrageClip / ((move.Count - 0.5f) * move.Interval);
        // Four strikes 0.5 apart give 2 / (3.5 * 0.5) = 1.14: time runs out after three and a half
        // intervals, with the fourth pending. Count must be at least 1 and Interval above 0.
        var barrage = holder.Add(new BossAttackBehaviour_CannonsAttack
        {
            attackSpeed = speed,
            attackTime = BarrageClip,
            canonsSpawnDelay = move.Interval * speed,
            cannonsDropRadiusRange = new(move.Scatter / 2, move.Scatter),
            explosionParticleSystem = holder.AddEffect("Blast", Effects.Explosion),
        });
        start.Wire(barrage, b => b.SpawnIndicators());
        return barrage;
    }

    private static BossAttackBehaviour AddJump(SceneObject holder, BossMove move, WiredEvent start)
    {
        var speed = JumpLanding / move.Warning;
        var pause = move.Interval * speed;
        // Time ends halfway through the pause after the last jump, so no further one starts.
        // Unlike the other times, jumpTime is in real seconds.
        var jump = holder.Add(new BossAttackBehaviour_JumpToTargetAttack
        {
            attackSpeed = speed,
            attackTime = move.Count * (JumpClip + pause) - pause / 2,
            jumpTime = JumpClip / speed,
            jumpDelay = pause,
            jumpDistFromTarget = 1.4f,
            jumpForwardCurve = Curve.Lines((JumpTakeOff, 0), (JumpLanding, 1)),
            effectParticleSystem = holder.AddEffect("Landing", Effects.BossSlam),
        });
        start.Wire(jump, j => j.StartJumpings());
        return jump;
    }
}
