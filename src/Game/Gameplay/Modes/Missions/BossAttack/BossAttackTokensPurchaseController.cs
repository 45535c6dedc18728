/*
 * Credits boss tokens to the wallet when a store purchase is paid out. Pay is registered with the
 * injected payer in OnStarted, and the registration is held so that OnGone can dispose of it.
 */
namespace Grimhold.Gameplay;

/// <summary>Pays the store's packs of boss tokens.</summary>
public sealed class BossAttackTokensPurchaseController : SceneService<BossAttackTokensPurchaseController>
{
    [Authored] public PurchaseInfo[] purchaseInfos = [];

    [Inject] private readonly PurchasePayer _payer = null!;

    private IDisposable? _payout;

    protected override void OnStarted() => _payout = _payer.Register(Pay);

    protected override void OnGone()
    {
        _payout?.Dispose();
        base.OnGone();
    }

    private void Pay(string productId)
    {
        // Product ids that match no pack here are ignored.
        if (Array.Find(purchaseInfos, pack => pack.productID == productId) is not { } bought) return;

        MissionRewards.Wallet.AddLoot(
            LootType.BossAttackToken, bought.tokensAmount, MissionRewards.PlacementOf(MissionMode.BossAttack));
    }

    public sealed record PurchaseInfo(string productID, ulong tokensAmount);
}
