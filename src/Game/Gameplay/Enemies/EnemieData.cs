using Gameplay.RandomAttackDelay.Config;

namespace Grimhold.Gameplay;

/// <summary>The stats of one enemy. Every copy of a template has its own record and may change it.</summary>
public sealed class EnemieData
{
    /// <summary>Its name is the key of the template.</summary>
    public EnemieType enemieType;

    public bool isBoss;

    /// <summary>Metres per second while it is calm. Anything faster shows as running.</summary>
    public float walkSpeed = 1;

    /// <summary>Degrees per second.</summary>
    public float rotSpeed = 420;

    /// <summary>Metres per second while it chases.</summary>
    public float followSpeed = 2.5f;

    /// <summary>Metres to the surface of a target within which it notices it.</summary>
    public float rageRadius = 7;

    /// <summary>Metres in a straight line to the player beyond which it calms down.</summary>
    public float relaxRadius = 12;

    /// <summary>Metres along its path to the target beyond which it calms down.</summary>
    public float relaxDistance = 16;

    /// <summary>Seconds that it lingers after calming down.</summary>
    public MinMaxSlider relaxStayTimeRange = new(0.2f, 0.6f);

    /// <summary>Its hits and its death count as those of a shooter.</summary>
    public bool isRanged;

    /// <summary>Metres at which it stops and begins to attack.</summary>
    public float hitStartRadius = 0.7f;

    /// <summary>Metres within which a blow lands.</summary>
    public float hitRadius = 1.3f;

    /// <summary>Degrees off its target at which a shooter still counts as aimed.</summary>
    public float hitAngle = 30;

    /// <summary>Seconds of one attack.</summary>
    public float attackTime = 1;

    /// <summary>Seconds into an attack at which the blow falls.</summary>
    public float doDamageTime = 0.45f;

    /// <summary>Seconds before the first attack.</summary>
    public float attackStartDelay = 0.05f;

    /// <summary>Seconds between two attacks; for a shooter also the time it takes to aim.</summary>
    public float attackDelay = 0.4f;

    /// <summary>Divides the times of an attack, but not the pause after it.</summary>
    public float attackSpeed = 1;

    /// <summary>Metres before its goal at which a stroll ends.</summary>
    public float walkMinDist = 0.8f;

    /// <summary>Seconds after which a stroll ends anyway.</summary>
    public float maxWalkTime = 4;

    /// <summary>Metres to the goal of a stroll.</summary>
    public float walkDistance = 2.5f;

    /// <summary>Metres around that goal in which walkable floor is sought.</summary>
    public float walkSampleRadius = 0.5f;

    /// <summary>Seconds between two strolls.</summary>
    public MinMaxSlider walkStayTimeRange = new(1, 3);

    /// <summary>Metres of space that it takes in a crowd.</summary>
    public float agentRadius = 0.4f;

    /// <summary>The damage of a blow, and of a boss's marked attacks.</summary>
    public BigInt damage = new();

    public BigInt bulletDamage = new();

    /// <summary>Its health before the factors of world, prestige and shop.</summary>
    public BigInt health = new(1);

    /// <summary>Drops the bosses' share of base loot.</summary>
    public bool useBossPrestigeHealth;

    /// <summary>A share from 0 to 1 that no rule of combat reads.</summary>
    public float healthPrestigePercent;

    public DropLootData[] dropLootDatas = [];

    /// <summary>The pause between two attacks in seconds. With random delays on, every call draws anew.</summary>
    public float GetAttackDelay()
    {
        var config = ConfigManager.Instance.Get<RandomAttackDelayConfig>();
        if (!config.IsEnabled) return attackDelay;

        var spread = MathF.Abs(config.AttackDelay);
        return Rng.Shared.Float(MathF.Max(0, attackDelay - spread), attackDelay + spread);
    }
}
