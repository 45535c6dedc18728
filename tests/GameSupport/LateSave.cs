using Game.Meta.Shards;
using Gameplay.PowerUpDrinks.Data.Save;
using Grimhold.Debug;
using Meta.InfiniteOffer.Data.Save;
using Meta.SkipIts.Data;

namespace Grimhold.Tests;

/// <summary>
/// The game of somebody who has played for weeks: half way through a late world, with every feature introduced and in
/// use, a full base, gear, a league, money to spend and timers that run.
/// </summary>
public static class LateSave
{
    /// <summary>The tenth world, or in the classic chain of five the last world of the second round.</summary>
    public const int Level = 10;

    private const int BaseLevel = 30;
    private const int UpgradeSeconds = 40 * 60;

    /// <summary>Boots a new game, makes it the late one, and steps until it is played with no screen open.</summary>
    /// <param name="arrange">Runs before the first scene, as for <see cref="TestGame.Boot"/>.</param>
    public static Stage Enter(
        Profile profile = Profile.Shipped, int seed = 1, Action<Stage>? arrange = null, string? userFolder = null)
    {
        var stage = TestGame.Boot(arrange, seed, userFolder, profile, Level, SkipIntroductions);
        stage.RunUntilPlayable();
        stage.ReturnToPlay();

        FillWallets();
        EquipHero();
        BuildBase();
        JoinEvents();

        GameModeController.GoToBaseMode();
        Restart();
        StagedHub.BuildAll();

        GameModeController.GoToStoryMode();
        Restart();
        foreach (var room in WorldPlay.AllRooms[..(WorldPlay.AllRooms.Length / 2)].Where(room => !room.IsOpen))
            room.OpenRoom();

        UsualBench.Buy(stage, Level);
        stage.ReturnToPlay();
        return stage;

        void Restart()
        {
            stage.RestartWorld();
            stage.ReturnToPlay();
            stage.RunUntil(() => !RoomDropController.instance.IsBuilding);
        }
    }

    /// <summary>Leaves the late game in a user folder, for a stage or for <c>./play --user-folder</c>.</summary>
    /// <param name="now">The real time for the real program, or its timers will long have ended.</param>
    public static void Write(string userFolder, Profile profile = Profile.Shipped, DateTimeOffset? now = null)
    {
        using var stage = Enter(profile, arrange: SetClock, userFolder: userFolder);
        stage.Await(DataManager.Instance.SaveToCloudAsync(), limit: 30);
        stage.CloseWindow();

        // Making the game takes a few seconds, and the next start must not find its clock set back.
        void SetClock(Stage stage) => stage.Clock.UtcNow = (now ?? stage.Clock.UtcNow).AddMinutes(-1);
    }

    private static void SkipIntroductions(DataManager data)
    {
        BaseTutorialSave.CompleteAll();
        CasualPlay.SkipIntroductions(data);
        LeaguePlay.SkipIntroduction(data);
        data.Get<PowerUpDrinksData>().IsVendingMachineOpened = true;
        data.Get<SkipItsIntroductionDataContainer>().IsSkipItsIntroduced = true;
    }

    private static void FillWallets()
    {
        var data = DataManager.Instance;
        HeroPlay.Give(LootType.Coin_1, 200_000);
        HeroPlay.Give(LootType.Gem_1, 20_000);
        HeroPlay.Give(LootType.BaseComponent1, 500_000);
        HeroPlay.Give(LootType.HelperMedal_1, 200);
        HeroPlay.Give(LootType.GearSilverKey, 5);

        foreach (var currency in Enum.GetValues<CurrencyType>().Where(type => type != CurrencyType.None))
            data.Get<CurrencyData>().Add(currency, 5, HeroPlay.Gift);
        foreach (var shard in Enum.GetNames<DebugShardType>()) data.Get<ShardsData>().Add(shard, 100, HeroPlay.Gift);
        foreach (var drink in new[] { PowerUpDrinkType.Adrenaline, PowerUpDrinkType.Magneto, PowerUpDrinkType.Fire })
        {
            PowerUpsHelper.AddSupply(drink, HeroPlay.Gift, amount: 3);
            PowerUpsHelper.SetRewardedEnableTime(drink);
        }
    }

    private static void EquipHero()
    {
        var gear = GearPlay.Gears;
        gear.CHEAT_UnlockAll();
        foreach (var piece in gear.GetAllGearInstances())
        {
            if (piece.IsBetterThanWorn()) piece.Select();
        }

        ShopSkinsController.instance.UnlockSkinByKey("ranger", select: true);
        if (PlayerLevelManager.IsUnlocked) PlayerLevelManager.instance.IncreaseExperience(2000);
        if (ConfigManager.Instance.Get<RogueliteConfig>().IsEnabled)
        {
            foreach (var perk in new[] { RogueliteBuffType.Damage, RogueliteBuffType.FireRate })
                RogueliteUtils.Data.IncreaseBuffLevel(perk, 2);
        }

        if (RemoteConfigLoader.UpgradeSystemConfig.enabled) return;

        // Without the bench, weapons and hats are bought one by one.
        var weapons = WeaponsController.instance;
        foreach (var weapon in weapons.weaponDatas.Where(weapon => !weapon.IsPremium))
        {
            if (weapon.weaponType != WeaponType.Gun) weapons.OnWeaponPurchased(weapon.weaponType, level: 1);
            weapons.OnWeaponUpgraded(weapon.weaponType, weapon.weaponLevelDatas.Length);
        }

        foreach (var hat in HatsController.instance.skinDatas.Where(hat => !hat.isPremium && !hat.isOpen))
            HatsController.instance.UnlockHat(hat.skinID);
    }

    /// <summary>Copies the defences of a bot's base, which fit the grid of its level.</summary>
    private static void BuildBase()
    {
        var save = BaseDefence.Save;
        var model = Assets.Get<BaseBotLayouts>().botLayouts.MinBy(bot => Math.Abs(bot.BaseLevel - BaseLevel))!;
        save.SetUpgradeLevel(BaseDefence.BaseStation, (uint)model.BaseLevel);
        foreach (var id in BaseDefence.Tables.GetAllUnits().Concat(BaseDefence.AllPlayerUpgrades))
            save.SetUpgradeLevel(id, 5);
        foreach (var unit in model.UnitData) save.SetUpgradeLevel(unit.UnitType, (uint)unit.UpgradeLevel);
        foreach (var record in model.GridObjects) save.AddObject(record);

        save.SetScore((uint)model.PlayerScore);
        HeroPlay.Wallets.AddLoot(LootType.BrainOrb, model.PlayerScore, HeroPlay.Gift);

        foreach (var target in new[] { BaseDefence.BaseStation, nameof(WeaponType.Gun) })
            TestGame.Service<BaseUpgradeQueue>().AddToQueue(target, BaseDefence.GetQueueId(target), UpgradeSeconds);
    }

    private static void JoinEvents()
    {
        foreach (var offer in DataManager.Instance.Get<InfiniteOfferEventDataContainer>().AllEventData.Values)
            offer.OnIntroduced();

        BattlePassManager.instance.IncreaseExperience(120);
        CasualPlay.WheelSave.SetFreeSpinRestoreTime(TestGame.Service<ITimeProvider>().Instant.AddMinutes(20));
        CasualPlay.Race.ResetAndJoin();
        CasualPlay.RaceSave.PlayerScore = 150;
        LeaguePlay.AddStars(30);
    }
}
