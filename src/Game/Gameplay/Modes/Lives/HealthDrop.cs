namespace Grimhold.Gameplay;

/// <summary>
/// A heart on the floor. It heals the hero who walks over it, or pays a few coins if his health is full.
/// </summary>
public sealed class HealthDrop : SceneComponent
{
    private const float Reach = 1.2f;

    /// <summary>The coins paid, as a share of the world's smallest pack.</summary>
    private const double CoinShare = 0.05;

    private const int CoinPieces = 10;

    private static readonly DropLootSettings Settings = new()
    {
        dropDisttanceRange = new(0.5f, 2.75f),
        dropTimeRange = new(0.1f, 1),
        maxAngle = 360,
        angleRotation = 360,
    };

    private double _restorePercentage;

    /// <param name="restorePercentage">The share of his total health that it gives, from 0 to 1.</param>
    /// <param name="lifeTime">Seconds after which it vanishes.</param>
    public void Initialize(double restorePercentage, float lifeTime)
    {
        _restorePercentage = restorePercentage;
        Object.DestroyAfter(lifeTime);
    }

    protected override void OnLateUpdate()
    {
        if (PlayerHealth.instance is not { IsDown: false } hero) return;
        if (Vector3.DistanceSquared(hero.Transform.Position, Transform.Position) > Reach * Reach) return;

        if (hero.isFullHP) ClaimCoins();
        else hero.RestoreHpSingular(hero.totalHealth.MulByDouble(_restorePercentage));
        Sound.Play(SoundKeys.QuestStep);
        Object.Destroy();
    }

    private void ClaimCoins()
    {
        if (WorldsController.instance.currentWorld?.Get<ShopResourcesWorldData>() is not { } shelves)
        {
            Log.Error("Can't get coin reward! World doesn't have resource data!");
            return;
        }

        if (shelves.GetDataByLootType(LootType.Coin_1) is not { amounts: [var smallest, ..] })
        {
            Log.Error("Can't get coin reward! Doesn't exist in world resource data!");
            return;
        }

        var worth = smallest.Value.MulByDouble(CoinShare);
        if (worth <= 0) return;

        // The same number of pieces always flies; with a small sum, some carry nothing.
        var full = (int)BigInteger.Min(worth, CoinPieces);
        DropCoins(full, worth);
        DropCoins(CoinPieces - full, 0);
    }

    private void DropCoins(int count, BigInteger each) => GeneralLootDropController.instance.DropExactLoot(
        saveDropped: false, Settings, LootType.Coin_1, count, each, Transform.Position, new(Placement.health_drop),
        hasTimer: false, userBonuses: true, useWorldMul: false);
}
