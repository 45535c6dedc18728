namespace Grimhold.Base;

/// <summary>Reports the start and the end of a raid, and counts what the player destroys in between.</summary>
public sealed class BaseAttackTracking(
    BaseDefenceRevengeHandler revengeHandler, SignalBus signalBus, BaseInvasionHandler invasion) : IDisposable
{
    private readonly Dictionary<string, int> _destroyedUnits = new(32);
    private readonly Stack<BaseEnemySpawner> _spawners = new(16);

    /// <summary>Creatures are pooled and come back, but each may be listened to only once.</summary>
    private readonly HashSet<Enemie> _watched = [];

    private IDisposable? _spawnSignalHandle;

    /// <summary>By the id of the unit, or by the type of the creature.</summary>
    public IReadOnlyDictionary<string, int> DestroyedUnits => _destroyedUnits;

    /// <summary>Called before the restart, so that every object that the invaded base spawns is tracked.</summary>
    public void TrackInvasionStart(UserBaseRankedData data)
    {
        ZKAnalytics.TrackInvasionStart(Describe(data), revengeHandler.IsRevengeRound(data));
        Dispose();
        _destroyedUnits.Clear();
        _spawnSignalHandle = signalBus.Subscribe<GridObjectSpawnedSignal>(OnGridObjectSpawned);
    }

    public void TrackInvasionEnd()
    {
        var target = invasion.Current!;
        ZKAnalytics.TrackInvasionEnd(
            invasion.Scoring.Price, _destroyedUnits, Describe(target), revengeHandler.IsRevengeRound(target));
        Dispose();
    }

    public void Dispose()
    {
        while (_spawners.TryPop(out var spawner)) spawner.IfAlive()?.UnRegisterFromSpawnEvent(OnEnemySpawned);
        _watched.Clear();
        _spawnSignalHandle?.Dispose();
    }

    private static RaidOpponent Describe(UserBaseRankedData opponent)
    {
        var data = opponent.UserBase;
        var units = data.UnitData.Select(unit => (unit.UnitType, unit.UpgradeLevel));
        return new(opponent.UserId, opponent.Stolen, units, data.BaseDefenseRating, data.PlayerScore, data.BaseLevel);
    }

    private void OnGridObjectSpawned(GridObjectSpawnedSignal signal)
    {
        var (id, unit) = signal;
        if (unit.FindBelow<BaseEnemySpawner>() is { } spawner)
        {
            _spawners.Push(spawner);
            spawner.RegisterToSpawnEvent(OnEnemySpawned);
        }

        if (unit.FindBelow<Enemie>() is { } enemy) OnEnemySpawned(enemy);
        else (unit.FindBelow<Health>()?.onDie ?? unit.FindBelow<DestructibleProp>()?._onDestruction)
            ?.Add(() => LogDestroyEvent(id));
    }

    private void OnEnemySpawned(Enemie enemy)
    {
        if (_watched.Add(enemy)) enemy.onDie.Add(() => LogDestroyEvent(enemy.enemieData.enemieType.ToString()));
    }

    private void LogDestroyEvent(string objectId) =>
        _destroyedUnits[objectId] = _destroyedUnits.GetValueOrDefault(objectId) + 1;
}
