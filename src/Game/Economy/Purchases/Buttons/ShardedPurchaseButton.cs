/*
 * Takes a cost in shards from the player's balance on a click and tells the base class whether
 * that worked. The id and cost come from Initialize or from the authored fields when the button is
 * enabled. Both ways end in SetUp, which refreshes the state and, unless the cost is 0, listens
 * for changes to that shard's balance. Each change rewrites the text and publishes CanPurchase
 * again, by which the base class can show or hide the button.
 */
using Game.Meta.Shards;
using R3;

namespace Grimhold.Economy;

/// <summary>A price in the shards of one unit. Shards are not sold, so a player who is short is only told so.</summary>
public sealed class ShardedPurchaseButton : PurchaseButton
{
    private const float ToastSeconds = 1.5f;

    [Authored] public string shardId = "";
    [Authored] public uint cost;
    [Authored] public Image? shardImage;

    /// <summary>Shown while there is a cost.</summary>
    [Authored] public SceneObject? normalStateObject;

    /// <summary>Shown while the cost is 0.</summary>
    [Authored] public SceneObject? freeStateObject;

    /// <summary>Shows the balance before the cost.</summary>
    [Authored] public bool showExistingAmount;

    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly RewardableContainer _rewardableContainer = null!;

    private readonly ReactiveProperty<bool> _canPurchaseReactive = new();
    private IDisposable? _balanceChanges;

    public override ReadOnlyReactiveProperty<bool> IsPurchasableReactive => _canPurchaseReactive;

    public override PurchaseOption PurchaseOption => new(PurchaseType.Shard, shardId, cost);

    /// <summary>
    /// A blank id makes this false even at cost 0. The balance may equal the cost: 30 shards pay
    /// for 30, 29 do not.
    /// </summary>
    public bool CanPurchase => HasShard && cost <= Balance;

    private bool HasShard => !string.IsNullOrWhiteSpace(shardId);

    private ShardsData Shards => _dataManager.Get<ShardsData>();

    private long Balance => HasShard ? Shards.GetShardBalance(shardId) : 0;

    /// <summary>A blank id is ignored.</summary>
    public void Initialize(string? id, uint shardCost)
    {
        if (string.IsNullOrWhiteSpace(id)) return;

        (shardId, cost) = (id, shardCost);
        SetUp();
    }

    protected override void OnInitialized(PurchaseButtonData data) =>
        Initialize(data.Option.Identifier, data.Option.Cost);

    protected override void OnEnabled()
    {
        if (HasShard) SetUp();
    }

    protected override Task<bool> TryPurchase(CancellationToken token)
    {
        if (!CanPurchase)
        {
            _uiManager.ShowToast(LocaHelper.GetText("shards_not_enough"), ToastSeconds);
            return Task.FromResult(false);
        }

        // Comes before the tap check, so a free purchase also goes through on a quick second tap.
        if (cost == 0) return Task.FromResult(true);
        if (SecondTap.Refuse()) return Task.FromResult(false);

        Shards.Spend(shardId, (int)cost, analyticsPlacement, EventContext);
        return Task.FromResult(true);
    }

    protected override void RefreshButtonText()
    {
        var price = ((long)cost).ReturnWithUnit();
        SetButtonTextInternal(showExistingAmount ? $"{Balance.ReturnWithUnit()}/{price}" : price);
    }

    private void SetUp()
    {
        UpdatePurchaseState();
        normalStateObject?.SetActive(cost > 0);
        freeStateObject?.SetActive(cost == 0);
        // Must come before the early return: a button that turns free stops reacting to its former
        // shard, and repeated setups don't stack subscriptions.
        _balanceChanges?.Dispose();
        if (cost == 0) return;

        shardImage?.Sprite = _rewardableContainer.GetSharedSprite(new(RewardType.Shard, shardId));
        // Not ended when the button is disabled: one that is hidden for want of shards must still
        // hear of new ones to be shown again.
        _balanceChanges = _signalBus.Stream<ShardBalanceChangedSignal>().TakeUntil(LifeToken)
            .Where(change => change.ShardId == shardId).Subscribe(_ => UpdatePurchaseState());
    }

    private void UpdatePurchaseState()
    {
        RefreshButtonText();

        // Notifies even if the value is unchanged, for owners that show how much is missing.
        _canPurchaseReactive.OnNext(CanPurchase);
    }
}
