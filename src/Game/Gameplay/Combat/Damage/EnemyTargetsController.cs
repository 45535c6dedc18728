namespace Grimhold.Gameplay;

/// <summary>The list of all that enemies may attack, in the order of arrival.</summary>
public sealed class EnemyTargetsController : SceneService<EnemyTargetsController>
{
    public readonly List<EnemyTarget> enemyTargets = [];

    public void AddTarget(EnemyTarget enemyTarget)
    {
        if (!enemyTargets.Contains(enemyTarget)) enemyTargets.Add(enemyTarget);
    }

    public void RemoveTarget(EnemyTarget enemyTarget) => enemyTargets.Remove(enemyTarget);

    public EnemyTarget? GetPlayerTarget() => enemyTargets.Find(static target => target.isPlayer);
}
