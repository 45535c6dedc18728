namespace Grimhold.Store;

// The sale of single hats while the upgrade system is off, and the arrows that lead to it.
public sealed partial class HatsController
{
    private const LootType Coin = LootType.Coin_1;

    [Inject] private readonly LootSpendRequestHandler _lootSpend = null!;

    private bool _isBuying;

    private static BigInteger Coins => NewUpgradeController.GetCurrency(Coin);

    /// <summary>Whether a hat that is for sale can be paid for.</summary>
    public bool CanBuyAny() => Array.Exists(skinDatas, static hat => hat.canBuy);

    /// <summary>A player who is short may get more coins first. Further calls are ignored until that is over.</summary>
    public async Task Buy(int id)
    {
        if (_isBuying || GetDataByID(id) is not { isOpen: false, isPremium: false } hat) return;

        _isBuying = true;
        try
        {
            var request = LootUtility.GetSpendRequest(Coin, hat.price.Value, new(Placement.skin, $"{id}"));
            if (!await _lootSpend.SpendIfStillWanted(request, () => !IsGone && !hat.isOpen)) return;
        }
        finally
        {
            _isBuying = false;
        }

        ZKAnalytics.SendHatPurchase(id + 1, $"{hat.price}", $"{Coins}");
        UnlockHat(id);
        Log.GuardEach(OnHatBuy, id + 1);
    }

    private void BeginSelling()
    {
        if (WorldsController.instance.currentWorld is not { } world) return;

        world.hatsUpgradeArrows?.AddIndicators(IndicatorType.HatsUpgrade);
        LootContainer.onLootChanged += OnLootChanged;
        world.onRoomOpen.Add(_ => UpdateHelpArrows());
        RefreshOffers();
    }

    private void OnLootChanged(LootContainerData loot)
    {
        if (loot.lootType == Coin) RefreshOffers();
    }

    private void RefreshOffers()
    {
        UpdateAllCanBuyDatas();
        UpdateHelpArrows();
        Log.GuardEach(OnHatsChanged);
    }

    private void UpdateAllCanBuyDatas()
    {
        var coins = Coins;
        foreach (var hat in skinDatas) hat.canBuy = !hat.isOpen && !hat.isPremium && hat.price.Value <= coins;
    }

    private void UpdateHelpArrows() =>
        WorldsController.instance.currentWorld?.SetActiveHatsUpgradeHelpArrows(CanBuyAny());
}
