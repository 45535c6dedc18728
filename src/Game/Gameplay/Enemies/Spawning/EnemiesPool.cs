namespace Grimhold.Gameplay;

/// <summary>Keeps dead enemies for reuse, by type.</summary>
public sealed class EnemiesPool : SceneService<EnemiesPool>
{
    private readonly List<EnemiePoolData> enemiePoolDatas = [];

    /// <summary>The longest idle enemy of a type, or a new one. It comes inactive and unprepared.</summary>
    public Enemie GetEnemie(EnemieType type) =>
        QueueOf(type) is { Count: > 0 } idle ? idle.Dequeue() : GetNewEnemie(type);

    public Enemie GetNewEnemie(EnemieType type) =>
        EnemiesController.instance.GetEnemieByType(type).Copy(Object, active: false);

    public void EnqueueEnemie(Enemie enemie)
    {
        var type = enemie.enemieData.enemieType;
        if (QueueOf(type) is not { } idle) enemiePoolDatas.Add(new EnemiePoolData(type, idle = []));
        idle.Enqueue(enemie);
    }

    private Queue<Enemie>? QueueOf(EnemieType type)
    {
        foreach (var entry in enemiePoolDatas)
            if (entry.enemieType == type) return entry.enemiesQueue;
        return null;
    }

    private readonly record struct EnemiePoolData(EnemieType enemieType, Queue<Enemie> enemiesQueue);
}
