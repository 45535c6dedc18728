/*
 * Credits the gems of a finished season to the wallet at once and only then announces them.
 * RegisterReward keeps the amount in Prefs until ShowReward has opened the menu, so a notice cut
 * short by closing the game is shown again by OnStarted, outside missions, without paying twice.
 */
namespace Grimhold.Gameplay;

/// <summary>
/// Pays the rank reward of a season that has ended, and tells the player once no other menu is waiting.
/// </summary>
public sealed class BossAttackRewardController : SceneService<BossAttackRewardController>
{
    private const string UnshownGemsKey = "bossAttackRewardAmountToReceive";
    private const float SecondsBeforeNotice = 1;

    [Authored] public BossAttackRewardUI rewardUI = null!;

    public void RegisterReward(BossAttackRankData.RankReward reward)
    {
        // An exact half goes to the even number, so 2.5 becomes 2 and 3.5 becomes 4.
        var gems = (int)MathF.Round(MissionRewards.GemFactor * reward.amount, MidpointRounding.ToEven);
        MissionRewards.Wallet.AddLoot(LootType.Gem_1, gems, MissionRewards.PlacementOf(MissionMode.BossAttack));
        Prefs.SetInt(UnshownGemsKey, gems);
        if (reward.skinReward)
        {
            ShopSkinsController.instance.UnlockSkinByKey(
                MissionBossAttackPresets.instance.GetFirstPlaceSkinKey(), select: true);
        }

        // Ends a notice still waiting, which would otherwise delete the key before the new one
        // reads it.
        StopRoutines();
        Run(ShowReward());
    }

    protected override void OnStarted()
    {
        if (!GameModeController.isInMissionMode && Prefs.Has(UnshownGemsKey)) Run(ShowReward());
    }

    private IEnumerator<Wait> ShowReward()
    {
        yield return Wait.Seconds(SecondsBeforeNotice);
        yield return ScreenOwner.Turn();

        rewardUI.EnableMenu(MissionRewards.Pack(LootType.Gem_1, Prefs.GetInt(UnshownGemsKey)), onClose: null);
        Prefs.Delete(UnshownGemsKey);
    }
}
