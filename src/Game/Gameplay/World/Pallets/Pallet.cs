namespace Grimhold.Gameplay;

/// <summary>A stack of one loot that is offered for a video or for gems, and fills again after a while.</summary>
public sealed class Pallet : SceneComponent
{
    private const float CheckInterval = 0.1f;

    /// <summary>Metres by which it notices the player earlier while it has an area to stand in.</summary>
    private const float AreaReach = 3;

    [Authored] public Transform lootDropTransform = null!;
    [Authored] public DropLootSettings dropLootSettings = new();

    /// <summary>The first row names its kind and its amount.</summary>
    [Authored] public DropLootData[] dropLootDatas = [];

    /// <summary>It is offered only once this room is open.</summary>
    [Authored] public Room? reqRoom;

    /// <summary>Metres at which the player comes near, and at which he has left again.</summary>
    [Authored] public float enterDistance, exitDistance;

    /// <summary>Takes the place of its buttons if the remote settings say so. It is there while there is an offer.</summary>
    [Authored] public SceneObject area = null!;

    [Authored] public readonly WiredEvent onStartInit = new(), onPlayerEnter = new(), onPlayerExit = new();

    /// <summary>Raised when it is offered, and when it is taken.</summary>
    [Authored] public readonly WiredEvent onEnable = new(), onCollect = new();

    private bool _isOfferReported;

    public enum OpenMethod
    {
        Unknown,
        Ads,
        SkipIt,
        Free,
        Gems,
    }

    public bool isPlayerEnter { get; private set; }

    public bool IsOffered { get; private set; }

    public LootType Kind => dropLootDatas[0].lootType;

    private static bool UsesArea => ConfigManager.Instance.Get<GemsRVConfig>().UsePalletArea;

    public void Init()
    {
        onStartInit.Invoke();
        _isOfferReported = false;
        Require<PalletTimer>().InitTimer();
        Require<PalleteUI>().Init();
        Run(WatchPlayer());
    }

    public void OnTimerComplete() => Run(OfferWhenOpen());

    public BigInteger GetLootAmount()
    {
        var row = dropLootDatas[0];
        var most = row.amountRangeBigInt.maxVal.Value;
        return (most.IsZero ? row.amountRange.maxVal : most) * row.dropCountRange.maxVal;
    }

    public void DropLoot(OpenMethod openMethod)
    {
        IsOffered = false;
        area.SetActive(false);
        onCollect.Invoke();
        GeneralLootDropController.instance.DropLoot(
            dropLootDatas, dropLootSettings, LootContainer.WorldPlacement, hasTimer: false, userBonuses: false,
            useWorldMul: false, lootDropTransform.Position, isOwned: true);
        Haptics.Success();
        ZKAnalytics.SendLootPalletCollect($"{Kind}", $"{GetLootAmount()}", $"{openMethod}");
    }

    public void DropLootWithGems() => DropLoot(OpenMethod.Gems);

    public void DropLootWithRewarded(RewardedVideoPurchaseType? lastPurchaseType)
    {
        var method = MethodOf(lastPurchaseType);
        if (method == OpenMethod.Unknown) Log.Error("Error handling last purchase type of pallet!");
        DropLoot(method);
    }

    /// <summary>The name under which a payment at a video button is reported.</summary>
    internal static OpenMethod MethodOf(RewardedVideoPurchaseType? lastPurchaseType) => lastPurchaseType switch
    {
        RewardedVideoPurchaseType.RewardedVideo => OpenMethod.Ads,
        RewardedVideoPurchaseType.SkipIts => OpenMethod.SkipIt,
        RewardedVideoPurchaseType.VipFree => OpenMethod.Free,
        _ => OpenMethod.Unknown,
    };

    private IEnumerator<Wait> OfferWhenOpen()
    {
        while (reqRoom is { IsOpen: false }) yield return Wait.Seconds(Rng.Shared.Float(0.2f, 0.25f));

        (IsOffered, _isOfferReported) = (true, false);
        area.SetActive(UsesArea);
        onEnable.Invoke();
    }

    private IEnumerator<Wait> WatchPlayer()
    {
        yield return Wait.Seconds(Rng.Shared.Float(0, CheckInterval));
        if (UsesArea) (enterDistance, exitDistance) = (enterDistance + AreaReach, exitDistance + AreaReach);

        while (true)
        {
            CheckPlayer();
            yield return Wait.Seconds(CheckInterval);
        }
    }

    private void CheckPlayer()
    {
        var distance = Transform.Position.Distance(PlayerController.instance.Transform.Position);
        if (isPlayerEnter ? distance < exitDistance : distance > enterDistance) return;

        isPlayerEnter = !isPlayerEnter;
        if (isPlayerEnter && IsOffered && !_isOfferReported)
        {
            _isOfferReported = true;
            AdsController.instance.OnRewardedOpportunity($"ResourcePallet_{Kind}");
        }

        (isPlayerEnter ? onPlayerEnter : onPlayerExit).Invoke();
    }
}
