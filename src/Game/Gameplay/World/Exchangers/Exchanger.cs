namespace Grimhold.Gameplay;

/// <summary>
/// A machine that takes batches of one loot from the player who stands at it, and pays him in another.
/// </summary>
public sealed class Exchanger : SceneComponent, IWorldProgress
{
    /// <summary>A shorter interval between two drops counts as this one, in seconds.</summary>
    private const float ShortestInterval = 1 / 60f;

    /// <summary>Keeps rounding errors in the summed frame times from adding a frame.</summary>
    private const float Tolerance = 1e-4f;

    [Authored] public LootType sourceLootType;

    /// <summary>The size of one batch.</summary>
    [Authored] public int souceValuel = 1;

    [Authored] public LootType resultLootType;

    /// <summary>What one batch pays.</summary>
    [Authored] public int resultValuel = 1;

    [Authored] public Image sourceImage = null!, resultImage = null!;
    [Authored] public Label sourceText = null!, resultText = null!;

    /// <summary>The paths into the machine, out of it, and from there to the player.</summary>
    [Authored] public PathCurve dropCurve = null!, resultCurve = null!, playerCollectCurve = null!;

    /// <summary>Seconds that each of the three paths takes.</summary>
    [Authored] public float dropTime, resultTime, playerCollectTime;

    /// <summary>Seconds between two pickups that fly in.</summary>
    [Authored] public float dropDelay;

    /// <summary>The most that one of them carries.</summary>
    [Authored] public int preferDropAmount = 1;

    /// <summary>The result is paid without a pickup to be seen.</summary>
    [Authored] public bool customCollect;

    [Authored] public bool randomRotateOnResult;

    /// <summary>In degrees.</summary>
    [Authored] public Vector3 rotationOnResult;

    /// <summary>A landed result is collected in its own way, not along <see cref="playerCollectCurve"/>.</summary>
    [Authored] public bool collectAsQuestLoot;

    /// <summary>The key of the saved count, unique within a world.</summary>
    [Authored] public string limitKey = "";

    /// <summary>It stops permanently after <see cref="limitAmount"/> batches.</summary>
    [Authored] public bool hasLimit;

    [Authored] public int limitAmount;

    /// <summary>Also raised at the start if the limit was reached before.</summary>
    [Authored] public readonly WiredEvent onLimitReach = new();

    [Authored] public readonly WiredEvent onStartWork = new();
    [Authored] public readonly WiredEvent onEndWork = new();

    /// <summary>Raised for each batch that is paid out.</summary>
    [Authored] public readonly WiredEvent onExchanged = new();

    private bool hasPlayer, isDroping, isWorking, _isLoaded;
    private int dropedAmount, collectedAmount, neededAmount;
    private float timer, _interval;

    /// <summary>Whose wallet it takes from. The mode may have changed by the time of the last batch.</summary>
    private GameMode _mode;

    public bool isOnLimit { get; private set; }

    /// <summary>The batches taken so far, if it has a limit.</summary>
    public int limitedAmount { get; private set; }

    /// <summary>It has a batch to pay for, or is taking one.</summary>
    public bool IsBusy => dropedAmount >= souceValuel
        || (isDroping && neededAmount < souceValuel && Carried.EnoughtLoot(sourceLootType, neededAmount));

    private static LootContainer Carried => PlayerLootCollector.instance.lootContainer;

    /// <summary>Cached, since a restart settles the last batch after the world is gone.</summary>
    private string WorldId => field ??= this.WorldName;

    private int SavedCount => GameModeController.SaveData.GetExchangerLimit(WorldId, limitKey);

    /// <summary>
    /// Reads the saved count. Its world calls it, so that it is known while the machine is still hidden.
    /// </summary>
    public void LoadLimit()
    {
        if (!hasLimit || _isLoaded) return;

        _isLoaded = true;
        if (PlayerPrefsHelper.TryMigratePrefsIntOut(limitKey + WorldId, out var legacy)) SaveLimit(legacy);
        limitedAmount = Math.Min(SavedCount, limitAmount);
        CheckLimit();
    }

    public void OnPlayerEnter()
    {
        hasPlayer = true;
        if (isOnLimit || isDroping) return;

        // What came of a batch that was cut short stays in the machine, and counts towards the next exchange.
        (isDroping, neededAmount) = (true, souceValuel);
        var multiplier = MathF.Max(1, BaseMultiplierUtil.GetBaseCurrentMultiplier());
        _interval = MathF.Max(dropDelay / multiplier, ShortestInterval);
    }

    public void OnPlayerExit() => hasPlayer = false;

    public void ResetData()
    {
        if (dropedAmount > 0) Consume(dropedAmount);
        collectedAmount = 0;
    }

    protected override void OnStarted()
    {
        GameController.OnPreRestart += Settle;
        _mode = LootUtility.GetGameModeForType(sourceLootType);
        LoadLimit();
        Show(sourceImage, sourceText, sourceLootType, souceValuel);
        Show(resultImage, resultText, resultLootType, resultValuel);
    }

    protected override void OnUpdate()
    {
        if (isDroping) UpdateDrops();

        if (isWorking != dropedAmount >= souceValuel)
        {
            isWorking = !isWorking;
            (isWorking ? onStartWork : onEndWork).Invoke();
        }

        for (; collectedAmount >= souceValuel; collectedAmount -= souceValuel)
        {
            PayBatch();
            ThrowResult();
            onExchanged.Invoke();
        }
    }

    protected override void OnGone() => GameController.OnPreRestart -= Settle;

    private static void Show(Image image, Label text, LootType type, int amount) => (image.Sprite, text.Text) =
        (LootController.instance.GetLootDataByType(type).LootSprite, StringFormats.FormatInt(amount));

    private static LootView Spawn(LootType type, int amount)
    {
        var loot = LootDropController.instance.SpawnLoot(type, LootContainer.WorldPlacement);
        loot.SetAmount(amount);
        return loot;
    }

    private void UpdateDrops()
    {
        timer += Time.Delta;
        while (isDroping && timer >= _interval - Tolerance)
        {
            timer -= _interval;

            // A batch that is under way is finished even after the player has left, but no new one is begun.
            var isWanted = hasPlayer || neededAmount < souceValuel;
            var canPay = isWanted && Carried.EnoughtLoot(sourceLootType, neededAmount);
            if (canPay) Drop(Math.Min(preferDropAmount, neededAmount));
            isDroping = !isOnLimit && (hasPlayer || (canPay && neededAmount < souceValuel));
        }
    }

    private void Drop(int amount)
    {
        dropedAmount += amount;
        Spawn(sourceLootType, 1).DropWithCustomCurve(
            dropCurve, dropTime, startPointToPlayerCollector: true, targetPointToPlayerCollector: false,
            disableOnComplete: true, randomRot: true, Quaternion.Identity, (_, _) => collectedAmount += amount);

        // It stays in the saved wallet until its batch is paid, in case the program ends before that.
        Carried.ReserveLoot(sourceLootType, amount, _mode);
        Sound.Play(SoundKeys.DepositTick);

        neededAmount -= amount;
        if (neededAmount > 0) return;

        neededAmount = souceValuel;
        if (!hasLimit) return;

        limitedAmount++;
        CheckLimit();
    }

    private void PayBatch()
    {
        Consume(souceValuel);
        Carried.AddLoot(resultLootType, resultValuel, LootContainer.WorldPlacement);

        if (!hasLimit) return;

        // Saved with the result, so that a game that ends while the batch is in the air does not use up the limit.
        SaveLimit(SavedCount + 1);

        // Batches that were cut short can add up to one that nobody has counted.
        limitedAmount = Math.Max(limitedAmount, SavedCount);
        CheckLimit();
    }

    private void Consume(int amount)
    {
        GiveBack(amount);
        Carried.WithdrawLoot(sourceLootType, amount, LootContainer.WorldPlacement, modeOverride: _mode);
    }

    private void GiveBack(int amount)
    {
        dropedAmount -= amount;
        if (amount > 0) Carried.ReleaseReservedLoot(sourceLootType, amount, _mode);
    }

    private void ThrowResult()
    {
        if (customCollect) return;

        var loot = Spawn(resultLootType, resultValuel);
        var rotation = Quaternion.Euler(rotationOnResult);
        loot.DropWithCustomCurve(
            resultCurve, resultTime, startPointToPlayerCollector: false, targetPointToPlayerCollector: false,
            disableOnComplete: false, randomRotateOnResult, rotation, (_, _) => SendToPlayer(loot));
    }

    private void SendToPlayer(LootView loot)
    {
        if (collectAsQuestLoot)
        {
            loot.PlayerCollect(PlayerLootCollector.instance.collectTransform, onFinishCollect: null);
            return;
        }

        loot.DropWithCustomCurve(
            playerCollectCurve, playerCollectTime, startPointToPlayerCollector: false,
            targetPointToPlayerCollector: true, disableOnComplete: true, randomRot: false, loot.Transform.Rotation,
            onFinishCollect: null);
    }

    /// <summary>
    /// What is in the air at a restart never arrives: whole batches are paid, and the rest is given back.
    /// </summary>
    private void Settle()
    {
        while (dropedAmount >= souceValuel) PayBatch();
        GiveBack(dropedAmount);
        collectedAmount = 0;
    }

    private void CheckLimit()
    {
        if (isOnLimit || limitedAmount < limitAmount) return;

        isOnLimit = true;
        onLimitReach.Invoke();
    }

    private void SaveLimit(int count) => GameModeController.SaveData.SetExchangerLimit(WorldId, limitKey, count);
}
