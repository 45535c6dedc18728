namespace Grimhold.Economy;

/// <summary>Takes prices in loot: all of a price or nothing.</summary>
public sealed class LootSpendRequestHandler(DataManager dataManager, SignalBus signalBus, UIManager uiManager)
    : IDisposable
{
    private readonly CancellationTokenSource _lifetime = new();
    private readonly IDisposable _moreOptions =
        signalBus.Subscribe<LootSpendMoreOptionsSignal>(wish => OnMoreOptions(uiManager, wish));

    private LootDataContainer Wallets => dataManager.Get<LootDataContainer>();

    /// <summary>Spends at once if it can. Otherwise the player may get more, and then it tries again.</summary>
    /// <param name="token">Cancelled while the player is getting more, it keeps the price from being taken.</param>
    public async Task<LootSpendResult> RequestSpend(LootSpendRequest request, CancellationToken token = default)
    {
        var isSpent = await SpendIfStillWanted(request, () => !token.IsCancellationRequested);
        return Answer(request, isSpent);
    }

    /// <summary>
    /// Like <see cref="RequestSpend"/>, for an item that the player may obtain while he is getting more loot.
    /// </summary>
    public async Task<bool> SpendIfStillWanted(LootSpendRequest request, Func<bool> isWanted)
    {
        // Levels for coins are often bought in a quick row. Gems are too dear for that.
        if (request.LootType == LootType.Gem_1 && request.Amount > 0 && SecondTap.Refuse()) return false;
        if (HasEnough(request) || !request.UseResupply) return TryToSpend(request).Result;
        if (SecondTap.Refuse()) return false;

        var shortage = new NoLootScreenProperties(request.LootType, request.Amount, request.Placement.ForResupply());
        var screen = request.LootType == LootType.Gem_1 ? typeof(INoGemsScreen) : typeof(INoLootScreen);
        await uiManager.OpenAndWaitTillClosed(screen, _lifetime.Token, shortage);
        return !_lifetime.IsCancellationRequested && isWanted() && TryToSpend(request).Result;
    }

    public LootSpendResult TryToSpend(LootSpendRequest request)
    {
        if (!HasEnough(request)) return Answer(request, isSpent: false);

        Wallets.RemoveLootFrom(
            request.DataID, request.LootType, request.Amount, request.Placement, request.EventContext);
        SecondTap.Expect();
        return Answer(request, isSpent: true);
    }

    public bool HasEnough(LootSpendRequest request) =>
        Wallets.CanSpend(request.DataID, request.LootType, request.Amount);

    public void Dispose()
    {
        _moreOptions.Dispose();
        _lifetime.Cancel();
    }

    // Closing the screen ends the wait of the request that opened it.
    private static void OnMoreOptions(UIManager uiManager, LootSpendMoreOptionsSignal wish)
    {
        uiManager.TryClose<INoGemsScreen>();
        uiManager.TryClose<INoLootScreen>();
        LegacyShopUtil.ShowAboveUIFrame(wish.ShopSubMenu, wish.ShopScrollValue);
    }

    private static LootSpendResult Answer(LootSpendRequest request, bool isSpent) =>
        new(request.DataID, request.LootType, request.Amount, isSpent, request.Placement, request.EventContext);
}
