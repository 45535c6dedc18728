/*
 * Settles the rewards of a finished run first and plays them out on the menu afterwards.
 * OnMissionEnd fixes the reward list, pays it and then starts Open, which shows what is already in
 * the wallet. A claim of the double goes through OnAdsButtonPressedClaimX2, which pays the same
 * list again where needed and replays the bars. Paying and showing share lootPackDatas, whose
 * amounts stay single; the doubled figure is worked out for display. Both ways out of the menu
 * restart the game.
 */
namespace Grimhold.Gameplay;

/// <summary>
/// Pays a run of the protector and shows its results. Rewards are paid at once, so that neither a quick press nor a
/// closed window loses what the menu has not got round to showing.
/// </summary>
public sealed class MprotectorResultsController : SceneService<MprotectorResultsController>
{
    private const float SecondsBeforeMenu = 1, SecondsToSavourWin = 2;
    private const float SecondsBeforeRewards = 0.7f;
    private const float SecondsPerReward = 0.5f;
    private const float SecondsBeforeFreeDouble = 1.5f;
    private const float SecondsBeforeNoThanks = 2;
    private const float SecondsAfterDouble = 1.5f;

    [Authored] public UIMenu menu = null!;
    [Authored] public Label statusText = null!;

    /// <summary>The pictures of a win and of a loss.</summary>
    [Authored] public SceneObject victoryObj = null!, defeatObj = null!;

    /// <summary>Rewards beyond the last bar are not paid.</summary>
    [Authored] public UIResourcesRewardBar[] uIResourcesRewardBars = [];

    [Authored] public GearMissionRewardsVisual gearShardItemView = null!;

    private LootPackData[] lootPackDatas = [];
    /// <summary>
    /// The first allows one claim of the double per win. The second records that the second payment
    /// has been made, which for a VIP happens before the menu opens, so that his later claim just
    /// plays the animation.
    /// </summary>
    private bool _canDouble, _isPaidTwice;

    private static CanvasProtectorResults Buttons => UI.Legacy.UIManager.protectorResults!;

    public void OnMissionEnd(bool isWin)
    {
        menu.Build();
        statusText.Text = LocaHelper.GetText(isWin ? "l_victory" : "l_defeat").ToUpperInvariant();
        victoryObj.SetActive(isWin);
        defeatObj.SetActive(!isWin);
        // Shards are collected after a loss as well, and before PayAgain may double them.
        GearsManager.Instance?.CollectMissionShards();
        gearShardItemView.Refresh();

        // A loss keeps the reward types but sets their amounts to 0, so the bars still have
        // something to show while Pay skips them. Take cuts the list to the number of bars: four
        // rewards and three bars leave three to pay and show.
        lootPackDatas =
        [
            .. MProtectorSettingsController.instance.currMProtectorSettingsLevelData.lootPackDatas
                .Take(uIResourcesRewardBars.Length)
                .Select(reward => isWin ? MissionRewards.Paid(reward) : MissionRewards.Pack(reward.lootType, 0)),
        ];

        (_canDouble, _isPaidTwice) = (isWin, false);
        Pay();
        // For a reward that comes to 50, a VIP has received 100 before the menu opens; its bar
        // reads 50 in the first round and 100 in the second.
        if (isWin && AdsController.instance.isVIP) PayAgain();
        Run(Open(isWin));
    }

    public void OnAdsButtonPressedClaimX2()
    {
        // Ignores a second press, and a press after a loss.
        if (!_canDouble) return;

        _canDouble = false;
        // Open may still be filling bars or waiting to offer the way out. It has to stop before
        // ShowDouble writes to the same bars.
        StopRoutines();
        Buttons.SetActiveAdsButton(false);
        Buttons.SetActiveNoThanks(false);
        if (!_isPaidTwice) PayAgain();
        gearShardItemView.Refresh();
        Run(ShowDouble());
    }

    public void OnNextButtonPressed() => GameController.instance.Restart();

    public void OnNoThanks() => GameController.instance.Restart();

    private void Pay()
    {
        foreach (var reward in lootPackDatas.Where(reward => reward.amount.Value > 0))
        {
            MissionRewards.Wallet.AddLoot(
                reward.lootType, reward.amount.Value, MissionRewards.PlacementOf(MissionMode.Protector));
        }
    }

    private void PayAgain()
    {
        _isPaidTwice = true;
        GearsManager.Instance?.DoubleMissionShards();
        Pay();
    }

    private IEnumerator<Wait> Open(bool isWin)
    {
        var isVip = AdsController.instance.isVIP;
        foreach (var bar in uIResourcesRewardBars) bar.SetActiveBar(false);

        // A win waits 2 seconds and then 1 more before the menu, a loss just the 1.
        if (isWin) yield return Wait.Seconds(SecondsToSavourWin);
        yield return Wait.RealSeconds(SecondsBeforeMenu);

        Buttons.SetActiveAdsButton(isWin && !isVip);
        Buttons.SetActiveNextButton(false);
        Buttons.SetActiveNoThanks(false);
        menu.Open();
        yield return Wait.Until(() => menu.isActive);
        // Runs beside this routine, so the hold on the button does not delay the rewards.
        Run(HoldAdsButton());
        yield return Wait.RealSeconds(SecondsBeforeRewards);
        yield return Wait.For(ShowRewards(times: 1));

        if (!isWin)
        {
            Buttons.SetActiveNextButton(true);
            yield break;
        }

        // A VIP needs no video, so his double is claimed for him after 1.5 seconds. Others are
        // offered the way out after 2.
        yield return Wait.RealSeconds(isVip ? SecondsBeforeFreeDouble : SecondsBeforeNoThanks);
        if (isVip) OnAdsButtonPressedClaimX2();
        else Buttons.SetActiveNoThanks(true);
    }

    /// <summary>A tap was most likely meant for the fight, or to hurry the rewards, and must not cost a ticket.</summary>
    private static IEnumerator<Wait> HoldAdsButton()
    {
        Buttons.SetAdsButtonUsable(false);
        yield return Wait.For(UIScreenBase.Reading());
        Buttons.SetAdsButtonUsable(true);
    }

    private IEnumerator<Wait> ShowDouble()
    {
        yield return Wait.For(ShowRewards(times: 2));
        yield return Wait.RealSeconds(SecondsAfterDouble);
        Buttons.SetActiveNextButton(true);
    }

    private IEnumerator<Wait> ShowRewards(int times)
    {
        foreach (var (reward, bar) in lootPackDatas.Zip(uIResourcesRewardBars))
        {
            bar.SetActiveBar(true);
            bar.SetData(MissionRewards.Pack(reward.lootType, reward.amount.Value * times));
            if (reward.amount.Value > 0)
            {
                Haptics.Success();
                Sound.Play(SoundKeys.Reward);
                // The bar shows the running total, the drop a single payment: in the second round
                // a reward of 50 puts 100 on the bar and drops 50.
                UILootDropController.instance.DropLoot(reward.lootType, reward.amount.Value.CastToIntMaxed());
            }

            yield return Wait.RealSeconds(SecondsPerReward);
        }
    }
}
