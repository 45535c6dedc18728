using System.Text.RegularExpressions;
using DailyRewards;
using Grimhold.Content;

namespace Grimhold.KillLoop;

/// <summary>
/// What the player owns, beside the records of what he has done for it. The two lie in different files, in the
/// preferences, at the store and on the server, and a kill must not leave them inconsistent.
/// </summary>
internal sealed record Holdings(
    long Gems, long Coins, long Components, long BrainPower, long Charges, long Purchases, long GiftsSent,
    long BenchLevels, long GearLevels, long BaseLevels, long Spins, long LoginDay, long PassClaims, long FreeGemSteps,
    long BasesBeaten, long Marks)
{
    /// <summary>This many entries make a file long enough to be killed in the middle of it.</summary>
    public static readonly string[] MarkKeys = [.. Enumerable.Range(0, 2000).Select(mark => $"kill_loop_{mark}")];

    public static string GiftFile => Path.Combine(LocalServer.Current.Server.Settings.Folder!, "gifts.json");

    public static Holdings Now() => new(
        Gems: HeroPlay.Owned(LootType.Gem_1),
        Coins: HeroPlay.Owned(LootType.Coin_1),
        Components: HeroPlay.Owned(LootType.BaseComponent1),
        BrainPower: RaidPlay.BrainPower,
        Charges: TestStore.Instance.Purchased().Length,
        Purchases: DataManager.Instance.Get<PurchaseData>().GetPurchasesOf(Deeds.Pack.ProductId).Count(),
        GiftsSent: File.Exists(GiftFile) ? long.Parse(Regex.Match(File.ReadAllText(GiftFile), @"\d+").Value) : 0,
        BenchLevels: NewUpgradeController.Instance.BenchUpgrades.Configs.Sum(upgrade => upgrade.CurrentLevel),
        GearLevels: GearPlay.Gears.Save.Gears.Sum(piece => piece.Level),
        BaseLevels: Deeds.BaseStats.Sum(BaseUpgradeHandler.GetLevel),
        Spins: CasualPlay.WheelSave.PremiumSpinsCount,
        LoginDay: DailyRewardsManager.instance.CurrentDayReward,
        PassClaims: BattlePassManager.Saved.GetClaimStates(BattlePassUtils.RewardTier.Free).Count(level => level.Value),
        FreeGemSteps: ShopAdGemsController.instance.currCollectsCount,
        BasesBeaten: RaidPlay.League.UsersToAttack.Count(target => target.Stolen > 0),
        Marks: MarkKeys.Sum(DataManager.Instance.Get<CoreGameplayDataContainer>().GetQuestStep));
}
