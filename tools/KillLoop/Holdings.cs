using System.Text.RegularExpressions;
using DailyRewards;
using Grimhold.Content;

namespace Grimhold.KillLoop;

/// <summary>
/// What the player owns, beside the records of what he has done for it. The two lie in different files, in the
/// preferences, at the store and on the server, and neither a kill nor a closed window must leave them inconsistent.
/// </summary>
internal sealed record Holdings(
    long Gems, long Coins, long Components, long Tickets, long Planks, long Tubes, long BrainPower, long Stars,
    long Charges, long Purchases, long GiftsSent, long BenchLevels, long GearLevels, long GearPieces, long GearRarities,
    long BaseLevels, long Buildings, long HoursSkipped, long Spins, long LoginDay, long PassClaims, long LeagueClaims,
    long FreeGemSteps, long BasesBeaten, long Helpers, long Drinks, long Lives, long WorldsWon, long ProtectorLevel,
    long RacesClaimed, long Marks)
{
    public const string BuildingKey = Building + "_isOpen";

    private const string Building = "Base_Room_2_Building_2";

    /// <summary>This many entries make a file long enough to be killed in the middle of it.</summary>
    public static readonly string[] MarkKeys = [.. Enumerable.Range(0, 2000).Select(mark => $"kill_loop_{mark}")];

    public static string GiftFile => Path.Combine(LocalServer.Current.Server.Settings.Folder!, "gifts.json");

    public static Holdings Now() => new(
        Gems: Loot(LootType.Gem_1),
        Coins: Loot(LootType.Coin_1) + PaidForBuilding(),
        Components: Loot(LootType.BaseComponent1),
        Tickets: DataManager.Instance.Get<CurrencyData>().Skipits,
        Planks: Loot(LootType.Plank_1),
        Tubes: Loot(LootType.Tube_1),
        BrainPower: RaidPlay.BrainPower,
        Stars: LeaguePlay.LeagueSave.Rating,
        Charges: TestStore.Instance.Purchased().Length,
        Purchases: DataManager.Instance.Get<PurchaseData>().GetPurchasesOf(Deeds.Pack.ProductId).Count(),
        GiftsSent: File.Exists(GiftFile) ? long.Parse(Regex.Match(File.ReadAllText(GiftFile), @"\d+").Value) : 0,
        BenchLevels: NewUpgradeController.Instance.BenchUpgrades.Configs.Sum(upgrade => upgrade.CurrentLevel),
        GearLevels: GearPlay.Gears.Save.Gears.Sum(piece => piece.Level),
        GearPieces: GearPlay.Gears.Save.Gears.Count,
        GearRarities: GearPlay.Gears.Save.Gears.Sum(piece => (int)piece.Rarity),
        BaseLevels: Deeds.BaseStats.Append(Deeds.BaseGun).Sum(BaseUpgradeHandler.GetLevel),
        Buildings: Prefs.GetInt(BuildingKey),
        HoursSkipped: -Deeds.StationQueue.UpgradeStartTime.ToUnixTimeSeconds() / 3600,
        Spins: CasualPlay.WheelSave.PremiumSpinsCount,
        LoginDay: DailyRewardsManager.instance.CurrentDayReward,
        PassClaims: BattlePassManager.Saved.GetClaimStates(BattlePassUtils.RewardTier.Free).Count(level => level.Value),
        LeagueClaims: LeaguePlay.LeagueSave.IsLeagueRewardClaimed(0) ? 1 : 0,
        FreeGemSteps: ShopAdGemsController.instance.currCollectsCount,
        BasesBeaten: RaidPlay.League.UsersToAttack.Count(target => target.Stolen > 0),
        Helpers: HelpersController.instance.helperDatas.Count(data =>
            HelpersController.SaveData.IsActive(data.helperType)),
        Drinks: PowerUpsHelper.GetPowerUpAmount(Deeds.Drink),
        Lives: LimitedLivesSystemController.Data.GetRemainingLife(GameMode.Story),
        WorldsWon: CasualPlay.RaceSave.TrackingWorldsCompleted,
        ProtectorLevel: MissionPlay.Ladder.currLvl,
        RacesClaimed: CasualPlay.RaceSave.PendingReward ? 0 : 1,
        Marks: MarkKeys.Sum(DataManager.Instance.Get<CoreGameplayDataContainer>().GetQuestStep));

    /// <summary>Coins in the zone of a building belong to the player until it stands.</summary>
    private static long PaidForBuilding() => Prefs.GetBool(BuildingKey)
        ? 0
        : (long)HeroPlay.Wallets.GetLootFrom($"{Building}_dropArea_Base", LootType.Coin_1);

    /// <summary>With what is his already, but still on its way to him.</summary>
    private static long Loot(LootType type) =>
        HeroPlay.Owned(type) + (long)HeroPlay.Carried.GetReservedAmount(type);
}
