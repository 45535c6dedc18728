/*
 * Supplies the actions during which the kill loop ends the game, and the save they start from.
 * Each entry of All brings the game to a state where its action is possible, hands game.Expect a
 * function from the old Holdings to the new ones, and then sets the action off. Prices and prizes
 * that the action itself would change are read beforehand. Prepare builds the save and
 * TakeOutChance pins the configuration, and the expected amounts hold only while both agree with
 * the constants here. Open, OpenChest, Recruit, Win and LeaveRaid carry the steps that several
 * deeds share.
 */
using DailyRewards;
using Gameplay.Core.Chests;
using Grimhold.Content;
using Meta.Leagues.Configuration;
using static Grimhold.Meta.LuckyWheelSignals;
using static Grimhold.Tests.HeroPlay;
using static Grimhold.Tests.TestGame;
using RewardTier = Grimhold.Meta.BattlePassUtils.RewardTier;

namespace Grimhold.KillLoop;

/// <summary>
/// The purchases, claims and wins during which the game ends. Each says what the holdings will be before it acts. A
/// saved game meets each of them once at most.
/// </summary>
internal static class Deeds
{
    /// <summary>
    /// BuyPallet expects exactly this many gems to go, so the pallet on offer has to cost the same.
    /// </summary>
    public const int PalletPrice = 30;
    public const PowerUpDrinkType Drink = PowerUpDrinkType.Adrenaline;

    /// <summary>
    /// TakeOutChance writes the spin price and prize into the wheel, so a spin changes the gems by
    /// -120 + 100 = -20.
    /// </summary>
    private const int SpinPrice = 120, SpinPrize = 100, GiftGems = 25, LeagueGems = 40, SurvivalGems = 7;
    /// <summary>
    /// ChestCoins has to equal the drops that OpenChest sets up: 30 drops of 2 make 60.
    /// </summary>
    private const int BossGems = 50, ChestCoins = 60, UpgradeStars = 4, RivalScore = 200, WonWorld = 9;
    /// <summary>
    /// The long duration is about 58 days, so no upgrade ends by itself before EndUpgrade cuts it
    /// down to the last 20 seconds.
    /// </summary>
    private const int LongUpgradeSeconds = 5_000_000, LastSeconds = 20;

    /// <summary>
    /// ClaimLeagueReward, ClaimRacePrize and BuyBuilding set their record to 1 instead of adding to
    /// it, which is right only while no save meets them twice.
    /// </summary>
    public static readonly Action<Victim>[] All =
    [
        BuyInStore, BuyAtBench, UpgradeGear, MergeGear, UpgradeBase, EndUpgrade, SkipHour, SpinWheel, ClaimGift,
        ClaimLoginReward, ClaimPassReward, ClaimLeagueReward, EndBossSeason, ClaimFreeGems, ClaimRacePrize, BuyChest,
        BuyChestWithTicket, BuyPallet, BuyBuilding, PickBed, HireHelper, HireHelperWithTicket, BuyDrink, BuyLives,
        KillBoss, WinWorld, Survive, Protect, Raid, MultiplyRaid, SaveMuch,
    ];

    /// <summary>
    /// Holdings adds the level of the gun to those of BaseStats, so an upgrade of either kind
    /// raises BaseLevels by 1.
    /// </summary>
    public static readonly string BaseGun = nameof(WeaponType.Gun);

    public static readonly string[] BaseStats = [.. BaseDefence.PlayerUpgrades.Select(stat => $"{stat}")];

    public static GemPack Pack => GemPacks.OnSale(0);

    /// <summary>
    /// Holdings works out the skipped hours from the start time of this queue, so nothing but
    /// SkipHour may move that time.
    /// </summary>
    public static UpgradeQueueData StationQueue => QueueOf(BaseDefence.BaseStation);

    /// <summary>Leaves a late game in a folder, with enough to buy, claim and raid.</summary>
    public static void Prepare(string userFolder)
    {
        using var stage = LateSave.Enter(userFolder: userFolder, arrange: _ => Yard.Use());
        TakeOutChance();
        RaidPlay.League.ResetRevenge();
        // Thirty rivals with the same score make each raid cost and pay the same, and leave a
        // target that is not yet invaded for each raid deed.
        var rivals = Enumerable.Range(0, 30).Select(number => RaidPlay.Bot(RivalScore, $"{number}"));
        RaidPlay.League.RefreshUsersToAttack([.. rivals]);
        // A refresh would replace the rivals, and with them the record of beaten bases that
        // Holdings counts, so it is put off by a day.
        RaidPlay.League.NextRefreshTimeToAttack = Service<ITimeProvider>().Now.AddDays(1);
        // SpinWheel expects to pay, so the next free spin is a day away.
        CasualPlay.WheelSave.SetFreeSpinRestoreTime(Service<ITimeProvider>().Now.AddDays(1));
        // Unlocks levels of the pass, among which ClaimPassReward has to find a free reward in
        // gems.
        BattlePassManager.instance.IncreaseExperience(10_000);
        Give(LootType.Coin_1, 1_000_000_000);
        foreach (var kind in GearPlay.Gears.Config.GearConfigurations.Keys) GearPlay.Gears.AddShards(kind, 1000);
        // MergeGear needs three equal common pieces of level 0.
        GearPlay.Gears.CollectGear(GearPlay.Gears.Config._configs[0]!.ID, Rarity.Common, 3);
        // Halving makes room below the highest level for BuyAtBench. The division drops the
        // remainder, so level 7 becomes 3.
        foreach (var upgrade in NewUpgradeController.Instance.BenchUpgrades.Configs) upgrade.CurrentLevel /= 2;
        DataManager.Instance.Get<CoreGameChestDataContainer>().IsFirstChestOpened = true;
        // The free drink counts as taken, because BuyDrink expects to pay gems.
        PowerUpDrinksController.Data.SetFreeObtained(Drink, true);
        // The building has to be closed, since BuyBuilding looks for the one that is not open and
        // expects this key to go from 0 to 1.
        Prefs.SetInt(Holdings.BuildingKey, 0);
        // Keeps both queues running: SkipHour needs the one of the station, EndUpgrade the one of
        // the gun.
        StationQueue.UpgradeDuration = QueueOf(BaseGun).UpgradeDuration = LongUpgradeSeconds;
        stage.CloseWindow();
    }

    /// <summary>Nobody attacks the base, a promotion pays nothing, and each prize and each price is known.</summary>
    public static void TakeOutChance()
    {
        BaseDefence.Tables.RevengeConfigs = [];
        var leagues = ConfigManager.Instance.Get<LeagueConfiguration>().GetDeserialized();
        leagues.LeagueRewardConfiguration = new([]);
        // One equal amount for each rarity means that EndUpgrade can expect 4 stars whatever the
        // rarity of the gun, and the kill count is set out of reach.
        leagues.LeagueStarConfig = new()
        {
            KillCount = int.MaxValue,
            BaseCommonWeapons = [UpgradeStars],
            BaseUncommonWeapons = [UpgradeStars],
            BaseRareWeapons = [UpgradeStars],
            BaseEpicWeapons = [UpgradeStars],
            BaseLegendaryWeapons = [UpgradeStars],
        };

        // With a single entry the draw can only give 2, so MultiplyRaid expects the win of the
        // raid exactly once more.
        var roulette = ConfigManager.Instance.Get<BaseMultiplyConfig>();
        (roulette.Multipliers, roulette.Weights) = ([2], [1]);
        LuckyWheelManager.Config.PremiumSpinCurrencyPrices = [SpinPrice];
        var wheel = LuckyWheelManager.Config.GetDeserialized();
        // Each premium segment pays the same, so it does not matter where the wheel stops.
        foreach (var segment in wheel.SegmentsPremium) segment.RewardId = $"gems_{SpinPrize}";
    }

    private static UpgradeQueueData QueueOf(string targetId) =>
        BaseDefence.Save.GetUpgradeQueue(BaseDefence.GetQueueId(targetId));

    /// <summary>
    /// Single throws if the menu has no button for this payment or more than one, so a deed cannot
    /// press the wrong one unnoticed.
    /// </summary>
    private static PurchaseButton ButtonOf(SceneComponent menu, PurchaseType payment) =>
        menu.FindAllBelow<PurchaseButton>().Single(button => button.PurchaseOption.PurchaseType == payment);

    /// <summary>
    /// Returns only when the screen is fully open, so that callers can press its buttons at once.
    /// While the screen does not exist yet, the state is null, which differs from Opened, and the
    /// wait goes on.
    /// </summary>
    private static T Open<T>(Victim game, Action open) where T : UIScreenBase
    {
        open();
        game.RunUntil(() => Scenes.Find<T>()?.GetState() == ScreenState.Opened);
        return Scenes.Find<T>()!;
    }

    /// <summary>
    /// Returns when loading is over. BuyBuilding switches the mode first and then calls this to get
    /// into the other scene.
    /// </summary>
    private static void Restart(Victim game)
    {
        GameController.instance.Restart();
        game.RunUntil(() => !GameController.isOnLoading);
    }

    private static void BuyInStore(Victim game)
    {
        // The charge is counted at the store, the purchase and the gems in the game's own data, so
        // a kill between them shows as a charge without its goods.
        game.Expect(h => h with { Charges = h.Charges + 1, Purchases = h.Purchases + 1, Gems = h.Gems + Pack.Gems });
        (TestStore.Instance.Answer, TestStore.Instance.Delay) = (StoreAnswer.Buy, 0.2);
        Service<IapPurchaseManager>().Purchase(Pack.ProductId);
    }

    private static void BuyAtBench(Victim game)
    {
        // The list pattern matches a price of exactly one item, in coins. An upgrade that also
        // costs something else would change holdings that are not expected to move.
        var upgrade = NewUpgradeController.Instance.BenchUpgrades.Configs
            .First(each => each.CanUpgrade(out _) && each.UpgradeCost() is [{ Currency: LootType.Coin_1 }]);
        // Read before the upgrade, as the cost belongs to the current level.
        var price = (long)upgrade.UpgradeCost()[0].Price;
        game.Expect(h => h with { BenchLevels = h.BenchLevels + 1, Coins = h.Coins - price });
        upgrade.Upgrade();
    }

    private static void UpgradeGear(Victim game)
    {
        // Find gives null if no piece can be upgraded, and the next line would then throw, so the
        // save must hold such a piece.
        var piece = GearPlay.Gears.GetAllGearInstances().Find(each => each.CanUpgrade())!;
        var price = (long)piece.UpgradePrice();
        game.Expect(h => h with { GearLevels = h.GearLevels + 1, Components = h.Components - price });
        piece.DoUpgrade();
    }

    private static void MergeGear(Victim game)
    {
        var merging = Open<GearsMergeView>(game, () => Service<UIManager>().Open<IGearsMergeView>());
        // Level 0 keeps the sum of gear levels unchanged when pieces vanish. First throws if no
        // kind has three such pieces.
        var equals = GearPlay.Gears.GetAllGearInstances()
            .Where(piece => piece.Rarity == Rarity.Common && piece.GetLevel() == 0)
            .GroupBy(piece => piece.Config).First(group => group.Count() >= 3).Take(3).ToList();
        equals.ForEach(merging.OnGearClicked);

        // Three pieces become one, hence -2. Common counts as 0 in the sum of rarities, so 0 + 0 +
        // 0 turns into 1.
        game.Expect(h => h with { GearPieces = h.GearPieces - 2, GearRarities = h.GearRarities + 1 });
        merging.OnMergeClicked();
    }

    /// <summary>The queue is busy, so the level is bought for gems and comes at once.</summary>
    private static void UpgradeBase(Victim game)
    {
        // The stat with the lowest level is taken, the first one if several are equal.
        var (stat, queue) = (BaseStats.MinBy(BaseUpgradeHandler.GetLevel)!, BaseDefence.PlayerUpgradesQueue);
        var upgrades = Service<BaseUpgradeQueue>();
        // The queue is free if the gun's upgrade has already ended, for example through
        // EndUpgrade. Starting the gun again makes it busy, without which the request would not be
        // an instant purchase.
        if (upgrades.IsFree(queue)) upgrades.AddToQueue(BaseGun, queue, LongUpgradeSeconds);

        var price = Service<BaseUpgradeHandler>().GetInstantPrice(BaseUpgradeHandler.GetNextPrice(stat));
        game.Expect(h => h with { BaseLevels = h.BaseLevels + 1, Gems = h.Gems - price });
        Service<SignalBus>().Fire(new BaseSignals.BaseUpgradeRequestSignal(stat));
    }

    /// <summary>It mostly ends while the game is closed.</summary>
    private static void EndUpgrade(Victim game)
    {
        game.Expect(h => h with { BaseLevels = h.BaseLevels + 1, Stars = h.Stars + UpgradeStars });
        // The end is set by the duration and not by the clock: with 3,000 seconds passed it
        // becomes 3,020, which leaves 20 to go. The level and the stars then come without a
        // further call.
        QueueOf(BaseGun).UpgradeDuration =
            Service<BaseUpgradeQueue>().GetSecondsPassed(BaseDefence.PlayerUpgradesQueue) + LastSeconds;
    }

    private static void SkipHour(Victim game)
    {
        var screen = Open<BaseUpgradeScreen>(game, () => Service<UIManager>().Open<IBaseUpgradeScreen>());
        // A skip moves the start of the upgrade back by 3,600 seconds, and Holdings divides the
        // negated start by 3,600, so the result grows by exactly 1.
        game.Expect(h => h with { HoursSkipped = h.HoursSkipped + 1, Tickets = h.Tickets - 1 });
        screen._upgradeBase._skipTimeButton._button.Purchase();
    }

    private static void SpinWheel(Victim game)
    {
        Open<LuckyWheelSpinScreen>(game, () => Service<SignalBus>().Fire<LuckyWheelOpenRequestSignal>());
        game.Expect(h => h with { Spins = h.Spins + 1, Gems = h.Gems - SpinPrice + SpinPrize });
        Scenes.Find<LuckyWheelSpinButtons>()!.spinCurrencyButton.button.Purchase();
    }

    private static void ClaimGift(Victim game)
    {
        // Expect returns the new holdings, whose count serves as the id of the gift. Holdings
        // reads the first digits in the file as that count, so the id has to stay ahead of any
        // other number.
        var number = game.Expect(h => h with { GiftsSent = h.GiftsSent + 1, Gems = h.Gems + GiftGems }).GiftsSent;
        var draft = Holdings.GiftFile + ".draft";
        // Written beside the real file and then moved over it, so that a reader or a kill never
        // meets a half-written gift list.
        File.WriteAllText(
            draft, $$"""{ "everyone": [{ "id": "{{number}}", "items": { "Loot-Gem_1": {{GiftGems}} } }] }""");
        File.Move(draft, Holdings.GiftFile, overwrite: true);
        game.Stage.Suspend(TimeSpan.Zero);
    }

    private static void ClaimLoginReward(Victim game)
    {
        var logins = DailyRewardsManager.instance;
        // Summed before the claim, which moves on to the next day. Rewards of other types are not
        // part of the expectation.
        var gems = logins.TodayRewards!.rewards.Where(reward => reward.Type == DailyRewards.RewardType.GEMS)
            .Sum(reward => reward.Quantity);
        game.Expect(h => h with { LoginDay = h.LoginDay + 1, Gems = h.Gems + gems });
        logins.CollectReward();
    }

    private static void ClaimPassReward(Victim game)
    {
        var pass = BattlePassManager.instance;
        // Takes the lowest level whose free reward is unlocked and paid in gems. Other loot is
        // passed over, because only the gems are expected to rise.
        var level = Enumerable.Range(1, pass.MaxLevel).First(level =>
            pass.GetRewardState(level, RewardTier.Free) == BattlePassUtils.RewardState.Unlocked
            && pass.GetRewardData(level, RewardTier.Free)?.type.Loot() == LootType.Gem_1);
        var gems = pass.GetRewardData(level, RewardTier.Free)!.quantity;
        game.Expect(h => h with { PassClaims = h.PassClaims + 1, Gems = h.Gems + gems });
        pass.ClaimReward(level, RewardTier.Free);
    }

    private static void ClaimLeagueReward(Victim game)
    {
        // TakeOutChance has emptied this table, so the reward exists only from here on. Index 0 is
        // the league whose claim Holdings looks up.
        ConfigManager.Instance.Get<LeagueConfiguration>().GetDeserialized().LeagueRewardConfiguration =
            new([new() { LeaguesIndex = 0, Rewards = [new LootReward(LootType.Gem_1, LeagueGems)] }]);
        game.Expect(h => h with { LeagueClaims = 1, Gems = h.Gems + LeagueGems });
        Service<LeagueRewardsHandler>().CheckLeagueRewards();
    }

    private static void EndBossSeason(Victim game)
    {
        var (mode, settings) = (MissionBossAttack.instance, BossAttackSettingsController.instance);
        // A single range from rank 1 to 1000 makes the prize the same for each rank in it.
        settings.bossAttackRankDatas = [new(new(1, 1000), new(amount: 100, skinReward: false))];
        // MathF.Round takes a half to the even neighbour: a factor of 0.125 would give 12.5 and so
        // 12 gems.
        game.Expect(h => h with { Gems = h.Gems + (int)MathF.Round(100 * MissionRewards.GemFactor) });
        mode.OnSeasonTimerComplete();
    }

    private static void ClaimFreeGems(Victim game)
    {
        var shop = ShopAdGemsController.instance;
        // The amount depends on the collections so far, and Collect moves that count on, so it is
        // read first.
        var gems = (long)shop.GetGemsAmount(shop.currCollectsCount);
        game.Expect(h => h with { FreeGemSteps = h.FreeGemSteps + 1, Gems = h.Gems + gems });
        shop.Collect();
    }

    private static void ClaimRacePrize(Victim game)
    {
        // Moves the start back by the whole length of the race, so that it is over now: one of an
        // hour that was joined just now then began an hour ago.
        CasualPlay.RaceSave.JoinedStartTime -= CasualPlay.Race.GetJoinedEndTime() - CasualPlay.Race.GetJoinedStartTime();
        var screen = Open<PiggyRaceRaceScreen>(game, Service<PiggyRaceViewController>().ShowResult);
        // The prize depends on the result that the screen shows, so it can be worked out only
        // after opening it.
        var gems = CasualPlay.Race.GetPrize(screen.Properties.Latest).OfType<LootReward>().Sum(prize => prize.Amount);
        game.Expect(h => h with { RacesClaimed = 1, Gems = h.Gems + gems });
        screen.claimRewardButton.OnClick.Invoke();
    }

    private static void BuyChest(Victim game)
    {
        var button = OpenChest(game, PurchaseType.Loot);
        var price = ChestsCollectController.instance.gemsCollectPrice;
        game.Expect(h => h with { Gems = h.Gems - price, Coins = h.Coins + ChestCoins });
        button.Purchase();
    }

    private static void BuyChestWithTicket(Victim game)
    {
        var button = OpenChest(game, PurchaseType.RewardedVideo);
        game.Expect(h => h with { Tickets = h.Tickets - 1, Coins = h.Coins + ChestCoins });
        button.Purchase();
    }

    /// <summary>
    /// Brings up the menu of the first chest with known contents and returns the button for the
    /// payment. Nothing has been paid at that point, so the callers can still set their
    /// expectation.
    /// </summary>
    private static PurchaseButton OpenChest(Victim game, PurchaseType payment)
    {
        var chest = WorldPlay.Current.worldChests!.chests[0];
        if (!chest.isActivated) WorldPlay.Current.worldChests.ActivateChest(chest);
        // Both ranges start and end at the same number, which leaves no chance. No loot type is
        // named, so the default has to be the coins that both callers expect.
        chest.dropLootDatas = [new() { dropCountRange = new(30, 30), amountRange = new(2, 2) }];

        var menu = ChestsCollectController.instance;
        menu.OnChestOpen(chest);
        game.RunUntil(() => menu.FreePurchaseButton.Object.IsActive);
        return ButtonOf(menu.menu, payment);
    }

    private static void BuyPallet(Victim game)
    {
        var pallet = WorldPlay.Current.pallets!.pallets[0];
        // Ends the waiting time at once instead of playing through it.
        if (!pallet.IsOffered) pallet.OnTimerComplete();
        game.RunUntil(() => pallet.IsOffered);
        var screen = Open<LootPalletScreen>(game, pallet.Require<PalleteUI>().OpenPopup);

        game.Expect(h => h with { Gems = h.Gems - PalletPrice, Planks = h.Planks + Yard.PalletPlanks });
        screen.purchaseButton.Purchase();
    }

    /// <summary>The hero stands in the zone of a building of his base until it is paid.</summary>
    private static void BuyBuilding(Victim game)
    {
        GameModeController.GoToBaseMode();
        Restart(game);
        // The zone is looked up only when the rooms have finished building.
        game.RunUntil(() => !RoomDropController.instance.IsBuilding);
        var zone = WorldPlay.Current.FindAllBelow<Building>().Single(building => !building.isOpen).openerlootDropArea!;
        var price = zone.GetReqLootData().Single(wanted => wanted.lootType == LootType.Coin_1).reqAmount;

        // The coins go into the zone bit by bit, but Holdings counts them as the player's until
        // the building stands. The total therefore falls in one step, together with the new
        // building.
        game.Expect(h => h with { Coins = h.Coins - price, Buildings = 1 });
        Hero.Position = zone.Transform.Position;
        // The hero must stay in the zone until all is paid. Records compare by value, so this
        // waits until each of the holdings matches.
        game.RunUntil(() => Holdings.Now() == game.Expected);
        GameModeController.GoToStoryMode();
        Restart(game);
    }

    private static void PickBed(Victim game)
    {
        var bed = WorldPlay.Current.FindBelow<GrowingLootObject>()!;
        // The expected tubes are those of one grown piece, so the bed must hold exactly one.
        game.RunUntil(() => bed.currCount == 1);
        game.Expect(h => h with { Tubes = h.Tubes + Yard.BedTubes });
        bed.OnPlaterEnter();
        bed.OnPlayerExit();
    }

    private static void HireHelper(Victim game)
    {
        var button = Recruit(game, PurchaseType.Loot);
        var price = HelpersCollectUI.instance.gemsCollectPrice;
        game.Expect(h => h with { Gems = h.Gems - price, Helpers = h.Helpers + 1 });
        button.Purchase();
    }

    private static void HireHelperWithTicket(Victim game)
    {
        var button = Recruit(game, PurchaseType.RewardedVideo);
        game.Expect(h => h with { Tickets = h.Tickets - 1, Helpers = h.Helpers + 1 });
        button.Purchase();
    }

    /// <summary>
    /// Which helper turns up is left to chance, but Holdings only counts the active ones, so the
    /// expectation is the same for each.
    /// </summary>
    private static PurchaseButton Recruit(Victim game, PurchaseType payment)
    {
        HelpersController.instance.ActivateRandomHelper();
        game.RunUntil(() => HelpersCollectUI.instance.open);
        return ButtonOf(HelpersCollectUI.instance.uIMenu, payment);
    }

    private static void BuyDrink(Victim game)
    {
        var machine = Open<PowerUpDrinksBuyPanel>(game, () => Service<UIManager>().Open<IPowerUpDrinksBuyPanel>());
        var offer = machine.FindAllBelow<PowerUpDrinkBuyItemPanel>().First(item => item._drinkType == Drink);
        var price = (long)offer._gemButton.Price;
        game.Expect(h => h with { Gems = h.Gems - price, Drinks = h.Drinks + 1 });
        offer._gemButton.Purchase();
    }

    private static void BuyLives(Victim game)
    {
        var screen = Open<OutOfLivesScreen>(game, () => Service<UIManager>().Open<IOutOfLivesScreen>());
        var (price, lives) = ((long)screen.lootPurchaseButton.Price, LimitedLivesSystemController.Config.GemsLifeReward);
        game.Expect(h => h with { Gems = h.Gems - price, Lives = h.Lives + lives });
        screen.lootPurchaseButton.Purchase();
        // The screen is closed only after gems and lives have both been booked.
        game.RunUntil(() => Holdings.Now() == game.Expected);
        Service<UIManager>().TryClose<IOutOfLivesScreen>();
    }

    private static void KillBoss(Victim game)
    {
        // Without the usual boss loot only the drops set below remain: 50 drops, each of which has
        // to be a single gem.
        LootDropController.instance.BaseBossLoots = [];
        var boss = EnemyArena.Add(EnemieType.Enemie_L10_Alien_Boss, Hero.Position + Vector3.Forward * 12, data =>
        {
            data.dropLootDatas = [new() { lootType = LootType.Gem_1, dropCountRange = new(BossGems, BossGems) }];
        });
        boss.Require<Health>().SetNewCurrHealth(1);
        game.Expect(h => h with { Gems = h.Gems + BossGems });
        EnemyArena.Kill(boss);
    }

    private static void WinWorld(Victim game)
    {
        WorldPlay.Levels.TransferToLevel(WonWorld);
        // Worked out for no time and no kills, so the world has to be won straight after the
        // transfer, without play in between.
        var win = RogueliteWin.Of(new(WonWorld, DurationSeconds: 0, EnemiesKillCount: 0));
        game.Expect(h => h with
        {
            Coins = h.Coins + (long)win.Coins,
            Gems = h.Gems + win.Gems,
            WorldsWon = h.WorldsWon + 1,
        });
        PlayerFinishActions.instance.DoFinishAction((int)FinishKind.LongWait);
        game.RunUntil(() => Scenes.Find<RogueliteWinPanel>()?.GetState() == ScreenState.Opened);
        Scenes.Find<RogueliteWinPanel>()!.UI_Close();
        // Loading begins some time after the panel closes. Waiting only for its end would succeed
        // at once, before it has started.
        game.RunUntil(() => GameController.isOnLoading);
        game.RunUntil(() => !GameController.isOnLoading);
    }

    private static void Survive(Victim game)
    {
        DMController.instance.GoToDM();
        game.RunUntil(() => !GameController.isOnLoading && DMController.instance.dmCountDown.isActive);
        // These gems become the player's only at the end of the mode, which is why the expectation
        // can follow after them.
        LootController.instance.OnLootDropCollected(LootType.Gem_1, SurvivalGems, pieces: 1);

        game.Expect(h => h with { Gems = h.Gems + SurvivalGems });
        DMController.instance.OnFinish();
        game.RunUntil(() => Scenes.Find<CanvasDMResult>()?.GetState() == ScreenState.Opened);
        Scenes.Find<CanvasDMResult>()!.NoThanks();
        game.RunUntil(() => !GameController.isOnLoading);
    }

    private static void Protect(Victim game)
    {
        MProtectorController.instance.GoToMission();
        game.RunUntil(() => !GameController.isOnLoading && MProtectorProgressController.instance.canRevive);

        // Taken before the win, which raises the level and with it the rewards. A lookup gives an
        // empty group for a missing loot type, so a level without coins simply adds 0.
        var pay = MProtectorSettingsController.instance.currMProtectorSettingsLevelData.lootPackDatas
            .Select(MissionRewards.Paid).ToLookup(reward => reward.lootType, reward => (long)reward.amount.Value);
        game.Expect(h => h with
        {
            Gems = h.Gems + pay[LootType.Gem_1].Sum(),
            Coins = h.Coins + pay[LootType.Coin_1].Sum(),
            ProtectorLevel = h.ProtectorLevel + 1,
        });
        MProtectorProgressController.instance.OnWin();
        game.RunUntil(() => MprotectorResultsController.instance.menu.isActive);
        MprotectorResultsController.instance.OnNextButtonPressed();
        game.RunUntil(() => !GameController.isOnLoading);
    }

    private static void Raid(Victim game)
    {
        Win(game, isLast: true);
        LeaveRaid(game);
    }

    private static void MultiplyRaid(Victim game)
    {
        var win = Win(game, isLast: false);
        // The win must have arrived before the next expectation is set, or the holdings in between
        // would fit neither step.
        game.RunUntil(() => Holdings.Now() == game.Expected);

        var roulette = Scenes.Find<BaseInvasionResultScreen>()!._multiply;
        var price = (long)roulette._multiplyPurchaseButton.Price;
        game.Expect(h => h with { Gems = h.Gems - price, BrainPower = h.BrainPower + win });
        roulette._multiplyPurchaseButton.Purchase();
        LeaveRaid(game);
    }

    /// <summary>The bet is gone once the raid has begun, and the win is his with the last milestone.</summary>
    private static int Win(Victim game, bool isLast)
    {
        var target = RaidPlay.League.UsersToAttack.First(each => !each.IsInvaded);
        var scoring = BaseAttackScoring.CreateAttackScoreConfig(target.UserBase.PlayerScore);
        // The bet is a step of its own, and isLast: false says that the deed has more to come. Win
        // passes its own isLast on for the second step, since MultiplyRaid adds a third.
        game.Expect(h => h with { BrainPower = h.BrainPower - scoring.Price }, isLast: false);
        Service<SignalBus>().Fire(new BaseSignals.InvadeBaseRequestSignal(target));
        // The start screen has to come and go again. Waiting only for its absence would succeed
        // before it had appeared.
        game.RunUntil(() => Scenes.Find<BaseInvasionStartScreen>() is not null);
        game.RunUntil(() => Scenes.Find<BaseInvasionStartScreen>() is null);

        // The last milestone is the whole win, not a part to be added up, and each milestone gives
        // a star: 10, 20 and 30 would make 30 brain power and 3 stars.
        var (win, stars) = (scoring.Milestones[^1], scoring.Milestones.Length);
        game.Expect(
            h => h with { BrainPower = h.BrainPower + win, BasesBeaten = h.BasesBeaten + 1, Stars = h.Stars + stars },
            isLast);
        // Handing over the full score takes the place of playing the raid, and the result screen
        // follows from it.
        Give(LootType.BrainOrb, win);
        game.RunUntil(() => Scenes.Find<BaseInvasionResultScreen>()?.GetState() == ScreenState.Opened);
        return win;
    }

    private static void LeaveRaid(Victim game)
    {
        Scenes.Find<BaseInvasionResultScreen>()!.UI_Close();
        game.RunUntil(() => !BaseAttackController.IsInvasionState && !GameController.isOnLoading);
    }

    private static void SaveMuch(Victim game)
    {
        // Each of the 2,000 marks goes up by one. Holdings adds them up, so a save that kept only
        // 1,200 of them would show as neither the old state nor the new one.
        game.Expect(h => h with { Marks = h.Marks + Holdings.MarkKeys.Length, Coins = h.Coins + 1 });
        var world = DataManager.Instance.Get<CoreGameplayDataContainer>();
        foreach (var key in Holdings.MarkKeys) world.SetQuestStep(key, world.GetQuestStep(key) + 1);
        Give(LootType.Coin_1, 1);
        DataManager.Instance.SaveNextFrame();
    }
}
