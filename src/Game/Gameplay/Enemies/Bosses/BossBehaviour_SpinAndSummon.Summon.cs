namespace Grimhold.Gameplay;

public sealed partial class BossBehaviour_SpinAndSummon
{
    private const float FloorTolerance = 0.25f;
    private const float MinionRageDelay = 0.1f;

    /// <summary>Seconds from the effects on the floor to the minions.</summary>
    [Authored] public float _summonInterval = 0.1f;

    /// <summary>Metres from the hero to the ring.</summary>
    [Authored] public float _summonRadius = 4;

    /// <summary>Seconds that its call takes.</summary>
    [Authored] public float _summonDuration = 2;

    /// <summary>One is drawn for each minion.</summary>
    [Authored] public EnemieType[] _summonEnemieTypes = [];

    /// <summary>Places on the ring. Those outside the arena or off the floor stay empty.</summary>
    [Authored] public int _summonEnemiesAmount = 15;

    /// <summary>Seconds that each effect stays.</summary>
    [Authored] public float _summonVfxDestroyDelay = 2;

    [Authored] public SceneObject? _summonVfxPrefab;
    [Authored] public readonly WiredEvent onCall = new();

    private readonly List<Enemie> _minions = [];

    public void SpawnSummoned(Vector3 position)
    {
        var minion = TakeMinion(Rng.Shared.Pick(_summonEnemieTypes));
        minion.WakeAt(position);
        minion.Require<EnemySpawn>().StartSpawnFast(position, roomSpawner: null);
        minion.Require<EnemieRaging>().RageAt(PlayerTarget);
    }

    private IEnumerator<Wait> DoSummonAttack()
    {
        _enemie.OnBeginAttack();
        SetPace(0);
        _anims.TriggerAnimation("StartCall");
        onCall.Invoke();
        yield return Wait.Seconds(_summonDuration);

        var places = RingAround(HeroExposure.Position);
        foreach (var place in places)
            _summonVfxPrefab?.Copy(place, Quaternion.Identity, Object.Parent).DestroyAfter(_summonVfxDestroyDelay);
        yield return Wait.Seconds(_summonInterval);

        foreach (var place in places) SpawnSummoned(place);
        _enemie.OnEndAttack();
        SetPace(1);
    }

    private List<Vector3> RingAround(Vector3 center)
    {
        List<Vector3> places = [];
        for (var i = 0; i < _summonEnemiesAmount; i++)
        {
            var (z, x) = MathF.SinCos(i * MathF.Tau / _summonEnemiesAmount);
            var place = center + new Vector3(x, 0, z) * _summonRadius;
            var isOnArena = Vector3.Distance(place, _enemie.startPos) < _arenaRadius;
            if (isOnArena && NavSurface.TryNearest(place, FloorTolerance, out _)) places.Add(place);
        }

        IListExtensions.Shuffle(places);
        return places;
    }

    // Minions never calm down, so the boss keeps its dead ones instead of returning them to the rooms' pool.
    private Enemie TakeMinion(EnemieType type)
    {
        if (_minions.Find(old => !old.Object.IsActiveSelf && old.enemieData.enemieType == type) is { } idle)
            return idle;

        var minion = EnemiesPool.instance.GetEnemie(type);
        var raging = minion.Require<EnemieRaging>();
        (raging.rageUpdateDelay, raging.constantRage) = (MinionRageDelay, true);
        minion.Require<Health>().onDie.Add(_record.CountMinion);
        _minions.Add(minion);
        return minion;
    }
}
