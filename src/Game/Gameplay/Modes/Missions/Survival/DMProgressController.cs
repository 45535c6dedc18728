namespace Grimhold.Gameplay;

/// <summary>Counts the gems and enemies of a timed survival, and completes it once the arena is clear.</summary>
public sealed class DMProgressController : SceneService<DMProgressController>
{
    private const float SecondsBeforeSweep = 0.5f;
    private const float SweepSeconds = 1;

    [Authored] public readonly WiredEvent onComplete = new();

    /// <summary>Raised with the new total.</summary>
    [Authored] public readonly WiredEvent<BigInteger> onGemsChanged = new();

    /// <summary>They reach the wallet when the mission finishes.</summary>
    public BigInteger totalGemsCollected { get; private set; }

    /// <summary>Gem pickups that were dropped and have not been collected.</summary>
    public int currDropedGems { get; private set; }

    /// <summary>Counts corpses, too, until they have gone.</summary>
    public int currEnemiesAlive { get; private set; }

    public uint EnemiesKilled { get; private set; }

    /// <summary>The time is up, and nobody is left who could hurt the hero.</summary>
    public bool IsCleared => DMController.instance.dmCountDown.currTimer <= 0
        && Scenes.FindAll<Enemie>().TrueForAll(static enemie => enemie.isDead);

    /// <summary>The time is up: no more enemies come.</summary>
    public void OnDMCDComplete() => Run(Complete());

    protected override void OnStarted()
    {
        if (!GameModeController.isInMissionDM) return;

        EnemiesController.instance.onEnemySpawned += _ => currEnemiesAlive++;
        EnemiesController.instance.onEnemyKilled += OnEnemyKilled;
        LootController.instance.onLootDropedFromEnemy += OnLootDropped;
        LootController.instance.onLootDropedCollected += OnLootCollected;
    }

    private void OnEnemyKilled(Enemie enemie)
    {
        currEnemiesAlive--;
        EnemiesKilled++;
    }

    private void OnLootDropped(LootType type, BigInteger amount)
    {
        if (type == LootType.Gem_1) currDropedGems++;
    }

    private void OnLootCollected(LootType type, BigInteger amount)
    {
        if (type != LootType.Gem_1) return;

        currDropedGems--;
        totalGemsCollected += amount;
        onGemsChanged.Invoke(totalGemsCollected);
    }

    private IEnumerator<Wait> Complete()
    {
        do yield return Wait.NextFrame();
        while (currEnemiesAlive >= 1);

        // Nothing can spoil the mission any more.
        DMController.instance.Pay();
        yield return Wait.Seconds(SecondsBeforeSweep);
        PlayerLootCollector.instance.CollectAll();
        yield return Wait.Seconds(SweepSeconds);
        onComplete.Invoke();
    }
}
