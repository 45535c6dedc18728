namespace Grimhold.Gameplay;

/// <summary>Finds the templates of enemies, and tells the scene of each arrival and kill.</summary>
public sealed class EnemiesController : SceneService<EnemiesController>
{
    [Inject] private readonly EnemyPrefabProvider _enemyPrefabProvider = null!;

    public event Action<Enemie>? onEnemySpawned;

    /// <summary>Raised when the corpse has gone.</summary>
    public event Action<Enemie>? onEnemyKilled;

    /// <summary>A boss fights the hero, who should not be called away.</summary>
    public bool IsBossFightOn { get; set; }

    /// <summary>The template of a type. It stays loaded as long as the scene.</summary>
    public Enemie GetEnemieByType(EnemieType enemieType) =>
        _enemyPrefabProvider.GetPrefab(this, enemieType.ToString())
        ?? throw new InvalidOperationException($"There is neither a template for {enemieType} nor a fallback.");

    public void OnEnemySpawned(Enemie enemie) => onEnemySpawned?.Invoke(enemie);

    public void OnEnemyKilled(Enemie enemie) => onEnemyKilled?.Invoke(enemie);

    protected override void OnGone()
    {
        _enemyPrefabProvider.ReleaseAll();
        base.OnGone();
    }
}
