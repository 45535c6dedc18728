namespace Grimhold.Gameplay;

/// <summary>Brings a world's boss into its room, and remembers permanently that it was killed.</summary>
public sealed class BossRoomSpawner : SceneComponent
{
    /// <summary>With the world's name, the key of the killed flag in the preferences. Keep it unique.</summary>
    [Authored] public string key = "";

    [Authored] public EnemieType enemieType;

    /// <summary>Seconds from the player's entry to a plain arrival.</summary>
    [Authored] public float startSpawnDelay;

    [Authored] public EnemieSpawner enemieSpawner = null!;

    /// <summary>Degrees by which the sleeping boss is turned.</summary>
    [Authored] public Vector3 prespawnRotOffset;

    /// <summary>The animator's state of the sleeping boss; empty for none.</summary>
    [Authored] public string prespawnAnimKey = "";

    /// <summary>A plain arrival takes <see cref="customBoss"/>, which stands in the scene already.</summary>
    [Authored] public bool useCustomBoss;

    [Authored] public Enemie? customBoss;

    /// <summary>The boss is back after every restart.</summary>
    [Authored] public bool dontSaveKilled;

    [Authored] public readonly WiredEvent onKill = new();

    /// <summary>Raised when a sleeping boss wakes up.</summary>
    [Authored] public readonly WiredEvent onStartSpawn = new();

    [Authored] public readonly WiredEvent onSpawned = new();
    [Authored] public readonly WiredEvent<Enemie> onBossSpawned = new();

    private Room room = null!;
    private bool activaterAfterPrespawn;

    public bool isKilled { get; private set; }

    public Enemie? enemie { get; private set; }

    public bool IsPlayerInRoom =>
        GameController.instance.loaded && PlayerController.instance.roomChecker.currentRoom == room;

    private string SaveKey => key + WorldsController.instance.currentWorld!.worldName;

    public bool IsKilled() => isKilled = Prefs.GetBool(SaveKey);

    public void ResetBoss() => SaveKilled(false);

    /// <summary>The boss arrives when the player has come in.</summary>
    public void Spawn()
    {
        if (!IsKilled()) Run(ArriveOnEntry());
    }

    /// <summary>The boss lies asleep in the open room, and cannot be hit.</summary>
    public void Prespawn()
    {
        if (!IsKilled()) Run(LieDownWhenOpen());
    }

    /// <summary>The sleeping boss wakes when the player has come in.</summary>
    public void ActivateAfterPrespawn()
    {
        if (IsKilled() || activaterAfterPrespawn) return;

        activaterAfterPrespawn = true;
        Run(WakeOnEntry());
    }

    /// <summary>Calls every part of the boss that is a <typeparamref name="T"/>.</summary>
    public void BroadcastMessageToEnemy<T>(Action<T> message) where T : class
    {
        if (enemie is null) return;

        Log.Info("BroadcastMessageBroadcastMessageBroadcastMessageBroadcastMessage");
        enemie.Object.ForEachBelow(message);
    }

    protected override void OnWake()
    {
        room = FindAbove<Room>() ?? throw new InvalidOperationException($"{this} stands in no room.");
        if (useCustomBoss) customBoss?.Object.SetActive(false);
    }

    private IEnumerator<Wait> ArriveOnEntry()
    {
        do yield return Wait.NextFrame();
        while (!IsPlayerInRoom);
        yield return Wait.Seconds(startSpawnDelay);

        StartArrival(Prepare(useCustomBoss ? customBoss! : EnemiesPool.instance.GetEnemie(enemieType)));
        enemieSpawner.OnStartSpawn();
    }

    private IEnumerator<Wait> LieDownWhenOpen()
    {
        while (!room.IsOpen || !GameController.instance.loaded) yield return Wait.NextFrame();
        if (enemie is not null) yield break;

        var boss = Prepare(EnemiesPool.instance.GetEnemie(enemieType));
        boss.navMeshAgent.Enabled = false;
        boss.colliderTransform.Object.SetActive(false);
        boss.startPos = enemieSpawner.Settings.bezierCurve.PointAt(0);
        boss.Transform.SetPose(boss.startPos, Quaternion.Euler(prespawnRotOffset) * boss.Transform.Rotation);
        if (prespawnAnimKey != "")
            boss.Require<EnemieAnims>().CrossFadeAnimation(prespawnAnimKey, 0, EnemieAnims.ArrivalLayer, 0);
    }

    private IEnumerator<Wait> WakeOnEntry()
    {
        while (!IsPlayerInRoom || enemie is null) yield return Wait.NextFrame();

        enemie.navMeshAgent.Enabled = true;
        enemie.Require<EnemieAnims>().TriggerAnimation("ExitPrespawn");
        StartArrival(enemie);
        onStartSpawn.Invoke();
        enemieSpawner.OnStartSpawn();
        enemie.colliderTransform.Object.SetActive(true);
    }

    private Enemie Prepare(Enemie boss)
    {
        enemie = boss;
        boss.Transform.Position = enemieSpawner.Transform.Position;
        boss.Object.SetActive(true);
        boss.Init();
        return boss;
    }

    private void StartArrival(Enemie boss)
    {
        boss.Require<EnemySpawn>().StartSpawn(enemieSpawner.Settings, enemieSpawner);
        boss.onDie.Remove(Enemie_onDie);
        boss.onDie.Add(Enemie_onDie);
        onSpawned.Invoke();
        onBossSpawned.Invoke(boss);
    }

    private void Enemie_onDie()
    {
        if (!dontSaveKilled) SaveKilled(true);
        onKill.Invoke();
    }

    private void SaveKilled(bool killed)
    {
        isKilled = killed;
        Prefs.SetBool(SaveKey, killed);

        // The kill reaches the disk together with the key item that the boss has dropped, and before what it opens.
        DataManager.Instance.SaveNow();
    }
}
