/*
 * Fills a label once, when the component starts, with a localized text and an amount from the gems
 * config.
 */
namespace Legacy.Shop.NoAds;

/// <summary>Says how many videos an offer lets the player skip.</summary>
public sealed class SkipRewardedAmountLabel : SceneComponent
{
    [Authored] public Label skipRewardedAmountText = null!;
    /// <summary>
    /// Set in the scene, it names the offer described, not the player's own state.
    /// </summary>
    [Authored] public bool isVIP;

    protected override void OnStarted()
    {
        var config = ConfigManager.Instance.Get<GemsRVConfig>();
        var amount = isVIP ? config.SkipRewardedAmountVIP : config.SkipRewardedAmountRegular;
        skipRewardedAmountText.Text = LocaHelper.GetText("l_skip_rewarded_ads", amount);
    }
}
