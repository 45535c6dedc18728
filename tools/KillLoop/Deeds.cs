using DailyRewards;
using Meta.Leagues.Configuration;
using static Grimhold.Meta.LuckyWheelSignals;
using static Grimhold.Tests.HeroPlay;
using static Grimhold.Tests.TestGame;
using RewardTier = Grimhold.Meta.BattlePassUtils.RewardTier;

namespace Grimhold.KillLoop;

/// <summary>
/// The purchases, claims and raids during which the game is killed. Each says what the holdings will be before it
/// acts, and does nothing if it is not on offer.
/// </summary>
internal static class Deeds
{
    private const int SpinPrice = 120, SpinPrize = 100, GiftGems = 25;
    private const int RivalScore = 200;

    public static readonly Action<Victim>[] All =
    [
        BuyInStore, BuyAtBench, UpgradeGear, UpgradeBase, SpinWheel, ClaimGift, ClaimLoginReward, ClaimPassReward,
        ClaimFreeGems, Raid, SaveMuch,
    ];

    public static readonly string[] BaseStats = [.. BaseDefence.PlayerUpgrades.Select(stat => $"{stat}")];

    public static GemPack Pack => GemPacks.OnSale(0);

    /// <summary>Leaves a late game in a folder, with enough to buy, claim and raid for all its lives.</summary>
    public static void Prepare(string userFolder)
    {
        using var stage = LateSave.Enter(userFolder: userFolder);
        TakeOutChance();
        RaidPlay.League.ResetRevenge();
        var rivals = Enumerable.Range(0, 30).Select(number => RaidPlay.Bot(RivalScore, $"{number}"));
        RaidPlay.League.RefreshUsersToAttack([.. rivals]);
        RaidPlay.League.NextRefreshTimeToAttack = Service<ITimeProvider>().Instant.AddDays(1);
        CasualPlay.WheelSave.SetFreeSpinRestoreTime(Service<ITimeProvider>().Instant.AddDays(1));
        BattlePassManager.instance.IncreaseExperience(10_000);
        Give(LootType.Coin_1, 1_000_000_000);
        foreach (var kind in GearPlay.Gears.Config.GearConfigurations.Keys) GearPlay.Gears.AddShards(kind, 1000);
        foreach (var upgrade in NewUpgradeController.Instance.BenchUpgrades.Configs) upgrade.CurrentLevel /= 2;
        stage.CloseWindow();
    }

    /// <summary>Nobody attacks the base, a promotion pays nothing, and the wheel has one price and one prize.</summary>
    public static void TakeOutChance()
    {
        BaseDefence.Tables.RevengeConfigs = [];
        ConfigManager.Instance.Get<LeagueConfiguration>().GetDeserialized().LeagueRewardConfiguration = new([]);
        LuckyWheelManager.Config.PremiumSpinCurrencyPrices = [SpinPrice];
        var wheel = LuckyWheelManager.Config.GetDeserialized();
        foreach (var segment in wheel.SegmentsPremium) segment.RewardId = $"gems_{SpinPrize}";
    }

    private static void BuyInStore(Victim game)
    {
        game.Expect(h => h with { Charges = h.Charges + 1, Purchases = h.Purchases + 1, Gems = h.Gems + Pack.Gems });
        (TestStore.Instance.Answer, TestStore.Instance.Delay) = (StoreAnswer.Buy, 0.2);
        Service<IapPurchaseManager>().Purchase(Pack.ProductId);
    }

    private static void BuyAtBench(Victim game)
    {
        var upgrade = NewUpgradeController.Instance.BenchUpgrades.Configs
            .FirstOrDefault(each => each.CanUpgrade(out _) && each.UpgradeCost() is [{ Currency: LootType.Coin_1 }]);
        if (upgrade is null) return;

        var price = (long)upgrade.UpgradeCost()[0].Price;
        game.Expect(h => h with { BenchLevels = h.BenchLevels + 1, Coins = h.Coins - price });
        upgrade.Upgrade();
    }

    private static void UpgradeGear(Victim game)
    {
        if (GearPlay.Gears.GetAllGearInstances().Find(each => each.CanUpgrade()) is not { } piece) return;

        var price = (long)piece.UpgradePrice();
        game.Expect(h => h with { GearLevels = h.GearLevels + 1, Components = h.Components - price });
        piece.DoUpgrade();
    }

    /// <summary>The queue is busy, so the level is bought for gems and comes at once.</summary>
    private static void UpgradeBase(Victim game)
    {
        var stat = BaseStats.MinBy(BaseUpgradeHandler.GetLevel)!;
        var price = Service<BaseUpgradeHandler>().GetInstantPrice(BaseUpgradeHandler.GetNextPrice(stat));
        if (Service<BaseUpgradeQueue>().IsFree(BaseDefence.PlayerUpgradesQueue)) return;

        game.Expect(h => h with { BaseLevels = h.BaseLevels + 1, Gems = h.Gems - price });
        Service<SignalBus>().Fire(new BaseSignals.BaseUpgradeRequestSignal(stat));
    }

    private static void SpinWheel(Victim game)
    {
        Service<SignalBus>().Fire<LuckyWheelOpenRequestSignal>();
        game.RunUntil(() => Scenes.Find<LuckyWheelSpinScreen>()?.GetState() == ScreenState.Opened);

        game.Expect(h => h with { Spins = h.Spins + 1, Gems = h.Gems - SpinPrice + SpinPrize });
        Scenes.Find<LuckyWheelSpinButtons>()!.spinCurrencyButton.button.Purchase();
    }

    private static void ClaimGift(Victim game)
    {
        var number = game.Expect(h => h with { GiftsSent = h.GiftsSent + 1, Gems = h.Gems + GiftGems }).GiftsSent;
        var draft = Holdings.GiftFile + ".draft";
        File.WriteAllText(
            draft, $$"""{ "everyone": [{ "id": "{{number}}", "items": { "Loot-Gem_1": {{GiftGems}} } }] }""");
        File.Move(draft, Holdings.GiftFile, overwrite: true);
        game.Stage.Suspend(TimeSpan.Zero);
    }

    private static void ClaimLoginReward(Victim game)
    {
        var logins = DailyRewardsManager.instance;
        if (!logins.IsRewardAvailable) return;

        var gems = logins.TodayRewards!.rewards.Where(reward => reward.Type == DailyRewards.RewardType.GEMS)
            .Sum(reward => reward.Quantity);
        game.Expect(h => h with { LoginDay = h.LoginDay + 1, Gems = h.Gems + gems });
        logins.CollectReward();
    }

    private static void ClaimPassReward(Victim game)
    {
        var pass = BattlePassManager.instance;
        var level = Enumerable.Range(1, pass.MaxLevel).FirstOrDefault(level =>
            pass.GetRewardState(level, RewardTier.Free) == BattlePassUtils.RewardState.Unlocked
            && pass.GetRewardData(level, RewardTier.Free)?.type.Loot() == LootType.Gem_1);
        if (level == 0) return;

        var gems = pass.GetRewardData(level, RewardTier.Free)!.quantity;
        game.Expect(h => h with { PassClaims = h.PassClaims + 1, Gems = h.Gems + gems });
        pass.ClaimReward(level, RewardTier.Free);
    }

    private static void ClaimFreeGems(Victim game)
    {
        var shop = ShopAdGemsController.instance;
        if (shop.soldOut) return;

        var gems = (long)shop.GetGemsAmount(shop.currCollectsCount);
        game.Expect(h => h with { FreeGemSteps = h.FreeGemSteps + 1, Gems = h.Gems + gems });
        shop.Collect();
    }

    /// <summary>The bet is gone once the raid has begun, and the win is his with the last milestone.</summary>
    private static void Raid(Victim game)
    {
        if (RaidPlay.League.UsersToAttack.FirstOrDefault(each => !each.IsInvaded) is not { } target) return;

        var scoring = BaseAttackScoring.CreateAttackScoreConfig(target.UserBase.PlayerScore);
        game.Expect(h => h with { BrainPower = h.BrainPower - scoring.Price });
        Service<SignalBus>().Fire(new BaseSignals.InvadeBaseRequestSignal(target));
        game.RunUntil(() => Scenes.Find<BaseInvasionStartScreen>() is not null);
        game.RunUntil(() => Scenes.Find<BaseInvasionStartScreen>() is null);

        var win = scoring.Milestones[^1];
        game.Expect(h => h with { BrainPower = h.BrainPower + win, BasesBeaten = h.BasesBeaten + 1 });
        Give(LootType.BrainOrb, win);
        game.RunUntil(() => Scenes.Find<BaseInvasionResultScreen>()?.GetState() == ScreenState.Opened);
        Scenes.Find<BaseInvasionResultScreen>()!.UI_Close();
        game.RunUntil(() => !BaseAttackController.IsInvasionState && !GameController.isOnLoading);
    }

    private static void SaveMuch(Victim game)
    {
        game.Expect(h => h with { Marks = h.Marks + Holdings.MarkKeys.Length, Coins = h.Coins + 1 });
        var world = DataManager.Instance.Get<CoreGameplayDataContainer>();
        foreach (var key in Holdings.MarkKeys) world.SetQuestStep(key, world.GetQuestStep(key) + 1);
        Give(LootType.Coin_1, 1);
        DataManager.Instance.SaveNextFrame();
    }
}
