/*
 * Hands a fixed pool of loot bars to the kinds of loot found in the current world, driven by the
 * events of the player's loot container. Opening subscribes and, once the loot is loaded, gives
 * bars to the carried kinds; later changes update, show or put away single bars. An active bar
 * stands in both the ordered list and the dictionary by kind, so these must change together. When
 * no bar is waiting in the queue, the one changed longest ago is taken over.
 */
namespace Grimhold.Economy;

public interface ILootInventoryPanel : IScreen;

/// <summary>
/// Shares a fixed set of bars among the kinds of this world's loot that the player carries. Each core scene opens it,
/// and closes it when it ends.
/// </summary>
public sealed class LootBarsController : UIScreen, ILootInventoryPanel
{
    /// <summary>The parent of the bars.</summary>
    [Authored] public Transform lootBarsTransform = null!;

    private readonly HashSet<LootType> _currentWorldLoots = [];
    private readonly Queue<LootBar> _inactiveLootBars = [];

    /// <summary>The visible bars, most recently changed first.</summary>
    private readonly List<LootBar> _activeOrderedLootBars = [];

    private readonly Dictionary<LootType, LootBar> _activeLootBarPerLootType = [];

    /// <summary>The kinds whose bars are showing a loss, and do not follow the wallet meanwhile.</summary>
    private readonly HashSet<LootType> _losing = [];

    private LootContainer? _targetLootContainer;

    public static LootBarsController? instance { get; private set; }

    public LootBar? GetLootBarByLootType(LootType type) => _activeLootBarPerLootType.GetValueOrDefault(type);

    public bool IsCurrentWorldLoot(LootType type) => _currentWorldLoots.Contains(type);

    /// <summary>Call it before the loot is withdrawn: the bar stays for so many real seconds, and drains.</summary>
    public void ShowLoss(LootType type, BigInteger amount, float seconds)
    {
        // The kind is marked only when its bar can show a loss, and a second call during that loss
        // does nothing.
        if (GetLootBarByLootType(type) is not { GraveCurrencyLoss: { } loss } bar || !_losing.Add(type)) return;

        // Ends a running count, so that the countdown starts from the full amount and not from a
        // number in between.
        bar.SetBarText(bar.amount);
        loss.DestroyCurrencyBar(amount);
        Tween.Delay(seconds, () =>
        {
            // Changes were ignored meanwhile, so the balance is read afresh: zero puts the bar
            // away, and a remainder counts up from 0.
            _losing.Remove(type);
            GetLootBarByLootType(type)?.SetBarText(0);
            OnLootChanged(_targetLootContainer!.GetContainerLootData(type));
        }).InRealTime().EndWith(_targetLootContainer!);
    }

    protected override void OnOpening()
    {
        instance = this;
        PutAllAway();
        _targetLootContainer = PlayerLootCollector.instance.lootContainer;
        _targetLootContainer.onLootLoaded += OnLootLoaded;
        LootContainer.onLootChanged += OnLootChanged;
        if (_targetLootContainer.IsLootLoaded) OnLootLoaded();
    }

    protected override void OnClosing() => Leave();

    protected override void OnDestroyed() => Leave();

    /// <summary>
    /// Runs on closing and on destruction, so it must bear a second run, and it leaves a newer
    /// instance in place.
    /// </summary>
    private void Leave()
    {
        _targetLootContainer?.onLootLoaded -= OnLootLoaded;
        LootContainer.onLootChanged -= OnLootChanged;
        if (instance == this) instance = null;
    }

    private void PutAllAway()
    {
        // All is emptied first, because PutAway queues each bar again; one left in the queue would
        // be there twice.
        _currentWorldLoots.Clear();
        _losing.Clear();
        _inactiveLootBars.Clear();
        _activeOrderedLootBars.Clear();
        _activeLootBarPerLootType.Clear();
        foreach (var bar in lootBarsTransform.Object.FindAllBelow<LootBar>(includeInactive: true)) PutAway(bar);
    }

    private void OnLootLoaded()
    {
        PutAllAway();
        foreach (var type in LootUtility.LootTypes)
        {
            if (WorldsController.instance.currentWorld?.HasLootOnLevel(type) != true) continue;

            // Noted even when no bar is free, so that a later change can still show the kind.
            _currentWorldLoots.Add(type);
            var carried = _targetLootContainer!.GetContainerLootData(type);
            if (carried.amount > 0 && _inactiveLootBars.Count > 0) Show(carried);
        }

        SortLoot();
    }

    private void OnLootChanged(LootContainerData carried)
    {
        if (!IsCurrentWorldLoot(carried.lootType) || _losing.Contains(carried.lootType)) return;

        if (GetLootBarByLootType(carried.lootType) is { } bar)
        {
            if (carried.amount.IsZero) PutAway(bar);
            else Update(bar, carried.amount);
        }
        else if (carried.amount > 0)
        {
            // With two bars in the order B, A, a gain of C puts A away and leaves C, B.
            if (_inactiveLootBars.Count == 0 && _activeOrderedLootBars is [.., var stalest]) PutAway(stalest);
            if (_inactiveLootBars.Count > 0) Show(carried).Punch();
            SortLoot();
        }
    }

    private LootBar Show(LootContainerData carried)
    {
        var (bar, type) = (_inactiveLootBars.Dequeue(), carried.lootType);
        bar.SetBar(type, LootController.instance.GetLootDataByType(type).LootSprite, carried.amount);
        bar.SetActive(true);
        _activeLootBarPerLootType[type] = bar;
        _activeOrderedLootBars.Insert(0, bar);
        return bar;
    }

    private void Update(LootBar bar, BigInteger amount)
    {
        bar.CountTo(amount);
        // Moved to the front, so this bar is the last to be taken over; its place on the screen
        // stays.
        _activeOrderedLootBars.Remove(bar);
        _activeOrderedLootBars.Insert(0, bar);
    }

    private void PutAway(LootBar bar)
    {
        if (_activeOrderedLootBars.Remove(bar)) _activeLootBarPerLootType.Remove(bar.lootType);
        bar.SetActive(false);
        _inactiveLootBars.Enqueue(bar);
    }

    /// <summary>Coins, gems, then the rest from the highest kind down.</summary>
    private void SortLoot()
    {
        // Each move pushes the earlier ones back, so kinds moved in the order 1, 2, 3 stand as 3,
        // 2, 1.
        foreach (var type in LootUtility.LootTypes) GetLootBarByLootType(type)?.Object.MoveToFirst();
        GetLootBarByLootType(LootType.Gem_1)?.Object.MoveToFirst();
        GetLootBarByLootType(LootType.Coin_1)?.Object.MoveToFirst();
    }
}
