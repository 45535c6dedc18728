namespace Legacy.Loot;

/// <summary>A flight into a deposit zone.</summary>
public readonly record struct DropToDropAreaData(
    float dropTime, Vector3 spawnPos, Transform destPos, Action<BigInteger> onDropEnd);

/// <summary>While enabled, the pickup sways. The renderer does that, so loot on the floor needs no update.</summary>
public sealed class IdleSway : SceneComponent;

/// <summary>
/// One piece of loot in the world. It changes no wallet itself: whoever sends it flying is called when it arrives.
/// </summary>
public sealed class LootView : SceneComponent
{
    private const float LifeOnFloor = 45;

    /// <summary>The share by which a heap grows each time that its pieces double beyond those of a kill.</summary>
    private const float GrowthPerDoubling = 0.12f;

    private const int UsualPieces = 2;
    private const float LargestHeap = 1.5f;

    /// <summary>Metres within which a heap has landed on another.</summary>
    private const float SameSpot = 0.1f;

    [Authored] public LootType lootType;
    [Authored] public LootSettings lootSettings;
    [Authored] public Rotator rotatorDropArea = null!;
    [Authored] public IdleSway rotatorEnemyDrop = null!;
    [Authored] public LootFlight flight = null!;

    public BigInteger amount;

    /// <summary>The experience of the run that it is worth.</summary>
    public int lootExp;

    /// <summary>Whether other loot of its kind may be added to it.</summary>
    public bool isHeap;

    /// <summary>Whether it stands for the entry <see cref="savedID"/> of the saved loose loot.</summary>
    public bool isFromSaved;

    public int savedID;

    /// <summary>Set if it only shows what the player owns already.</summary>
    public LootDelivery? delivery;

    private WiredEvent? onCollected;
    private Action<LootType, BigInteger>? _onFinishCollect;
    private Delay _deactivation;

    public event Action<LootView>? onPlayerBeginCollect;

    /// <summary>How many drops lie in it. It counts as so many where pickups are counted.</summary>
    public int pieces { get; private set; } = 1;

    /// <summary>Made at first use: few pickups ever show their amount.</summary>
    public Label? amountText { get; private set; }

    public DropToDropAreaData dropToDropAreaData { get; private set; }

    /// <summary>Where it came from; the wallet passes this on to analytics.</summary>
    public AnalyticsPlacement transactionSource { get; private set; }

    /// <summary>The game time at which a drop last put it on the floor.</summary>
    public double LandedAt { get; private set; } = double.NegativeInfinity;

    public void SetActive(bool value) => Object.SetActive(value);

    public void SetTransactionSourceInfo(AnalyticsPlacement placement) => transactionSource = placement;

    public void SetAmount(int value) => amount = value;

    public void EnableAmountText()
    {
        amountText ??= LootDropController.instance.amountTextTemplate.Copy(Object).Require<Label>();
        amountText.Text = StringFormats.FormatBigInt(amount);
        amountText.Object.SetActive(true);
    }

    /// <summary>Lays it down, ready to be collected.</summary>
    public void SingleSpawn(Vector3 position, WiredEvent? onCollected, bool randomRotY)
    {
        this.onCollected = onCollected;
        (Transform.Position, Transform.LocalScale) = (position, Vector3.One);
        if (randomRotY) TurnAtRandom(Transform);
        Show(sways: true);
        LootRegistry.RegisterLoot(this);
    }

    /// <summary>Shows it on a plant, which decides itself when it is collected.</summary>
    public void GrowingSpawner(WiredEvent? onCollected)
    {
        this.onCollected = onCollected;
        Transform.LocalScale = Vector3.One;
        Show();
    }

    /// <summary>Puts another piece of the same drop into this heap.</summary>
    public void AddPiece(BigInteger worth, int exp)
    {
        LootController.instance.OnLootDropedFromEnemy(lootType, worth);
        Grow(worth, exp, count: 1);
    }

    /// <param name="offsetTransform">A moving deck that carries the whole flight along.</param>
    public void DropFromEnemy(
        Vector3 startPos, Vector3 dropPos, MinMaxSlider dropTimeRange, WiredEvent? onCollected,
        Transform? offsetTransform = null)
    {
        LootController.instance.OnLootDropedFromEnemy(lootType, amount);
        this.onCollected = onCollected;
        TurnAtRandom(Transform);
        Show(sways: SettingsQualityController.instance.currentQualityType != QualityType.LOW);
        flight.Drop(startPos, dropPos, dropTimeRange.getRandomValue(), offsetTransform);
    }

    public void SetDropToDropAreaData(
        float dropTime, Vector3 spawnPos, Transform destPos, Action<BigInteger> onDropEnd) =>
        dropToDropAreaData = new(dropTime, spawnPos, destPos, onDropEnd);

    public void StartDropToDropArea()
    {
        LootRegistry.UnRegisterLoot(this);
        Transform.LocalScale = Vector3.One;
        Transform.Rotation = lootSettings.randomRotationOnDropToDropArea
            ? Quaternion.Around(Rng.Looks.OnSphere(), Rng.Looks.Float(0, 360))
            : Quaternion.Identity;
        Show(tumbles: true);
        flight.Deposit(dropToDropAreaData);
    }

    /// <summary>Flies along the first segment of a path, of which either end can follow the player.</summary>
    public void DropWithCustomCurve(
        PathCurve curve, float time, bool startPointToPlayerCollector, bool targetPointToPlayerCollector,
        bool disableOnComplete, bool randomRot, Quaternion rotation, Action<LootType, BigInteger>? onFinishCollect)
    {
        _onFinishCollect = onFinishCollect;
        Transform.LocalScale = Vector3.One;
        if (randomRot) TurnAtRandom(Transform);
        else Transform.Rotation = rotation;
        Show();
        flight.Follow(new(curve, startPointToPlayerCollector, targetPointToPlayerCollector, disableOnComplete), time);
    }

    public void PlayerCollect(Transform collectTargetTransform, Action<LootType, BigInteger>? onFinishCollect)
    {
        _deactivation.Cancel();
        _onFinishCollect = onFinishCollect;
        onPlayerBeginCollect?.Invoke(this);
        LootRegistry.UnRegisterLoot(this);

        if (lootSettings.isQuestLoot)
        {
            rotatorDropArea.Enabled = true;
            flight.ShowOff(collectTargetTransform);
        }
        else
        {
            var time = GeneralLootDropController.instance.playerCollectTimeRange.getRandomValue();
            flight.Collect(collectTargetTransform, time);
        }
    }

    /// <summary>Makes it vanish after a while, unless it is collected first.</summary>
    public void EnableDeactivateTimer()
    {
        _deactivation.Cancel();
        _deactivation = After(LifeOnFloor, this, static loot => loot.DisableAndEnqueueToPool());
    }

    /// <summary>Makes it lie at a position again after every restart, until it is collected.</summary>
    public void Save(Vector3 position)
    {
        isFromSaved = true;
        LootLoader.instance.SaveLoot(lootType, position, out savedID);
    }

    public void DisableAndEnqueueToPool()
    {
        if (!Object.IsActiveSelf) return;

        _deactivation.Cancel();
        delivery?.DeliverPiece();
        (delivery, onCollected, onPlayerBeginCollect, _onFinishCollect) = (null, null, null, null);
        (lootSettings.isDeathLoot, isFromSaved, flight.Enabled) = (false, false, false);
        (lootExp, pieces, isHeap) = (0, 1, false);
        amountText?.Object.SetActive(false);
        LootRegistry.UnRegisterLoot(this);
        SetActive(false);
        LootDropController.instance.EnqueueLoot(this);
    }

    internal static void TurnAtRandom(Transform transform) =>
        transform.Rotation = Quaternion.Around(Vector3.Up, Rng.Looks.Float(0, 180));

    internal void OnLanded()
    {
        LandedAt = Time.Game.Seconds;
        if (LootRegistry.FindHeapFor(this, Transform.Position, SameSpot) is { } lying) lying.TakeIn(this);
        else LootRegistry.RegisterLoot(this);
    }

    internal void OnPathEnded(bool disappears)
    {
        _onFinishCollect?.Invoke(lootType, amount);
        if (!disappears) return;

        DisableAndEnqueueToPool();
        Haptics.Light();
    }

    internal void OnReachedCollector()
    {
        // A listener may take this very pickup from the pool again, so its values are copied first.
        var (type, carried, count, isCounted) = (lootType, amount, pieces, !lootSettings.isQuestLoot);

        if (isFromSaved) LootLoader.instance.RemoveLootWithID(savedID);
        _onFinishCollect?.Invoke(type, carried);
        onCollected?.Invoke();
        DisableAndEnqueueToPool();
        if (isCounted) LootController.instance.OnLootDropCollected(type, carried, count);
        Haptics.Light();
    }

    protected override void OnGone() => LootRegistry.UnRegisterLoot(this);

    /// <summary>The heap lies as long as its youngest piece, and bounces to show that it has grown.</summary>
    private void TakeIn(LootView other)
    {
        Grow(other.amount, other.lootExp, other.pieces);
        LandedAt = other.LandedAt;
        other.DisableAndEnqueueToPool();
        EnableDeactivateTimer();
    }

    private void Grow(BigInteger worth, int exp, int count)
    {
        (amount, lootExp, pieces) = (amount + worth, lootExp + exp, pieces + count);
        var size = 1 + GrowthPerDoubling * MathF.Log2(MathF.Max(1, (float)pieces / UsualPieces));
        Transform.LocalScale = new Vector3(MathF.Min(size, LargestHeap));
    }

    private void Show(bool sways = false, bool tumbles = false)
    {
        (isFromSaved, rotatorEnemyDrop.Enabled, rotatorDropArea.Enabled) = (false, sways, tumbles);
        SetActive(true);
    }
}
