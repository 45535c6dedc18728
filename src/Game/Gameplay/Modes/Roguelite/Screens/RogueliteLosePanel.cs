/*
 * Opens with the perks that a death took, held in Data.BuffRewards, and leads to one of two ends.
 * If the player pays with gems or a video, the button grants the perks and Revive brings the hero
 * back. If he closes the screen, OnCloseClick clears the run's progress and hands the death to
 * PlayerHealth. Both ends consume the pending perks and go through Leave, which requests a save
 * and closes.
 */
namespace Grimhold.Gameplay;

public interface IRogueliteLosePanel : IScreen;

public sealed class RogueliteLosePanelProperties(RogueliteRunStats runStats) : ScreenPropertiesBase
{
    public RogueliteRunStats RunStats => runStats;
}

/// <summary>
/// Offers the fallen hero his perks and his life back. Only when the player declines does the death take effect.
/// </summary>
public sealed class RogueliteLosePanel : UIScreen<RogueliteLosePanelProperties>, IRogueliteLosePanel
{
    private const int VipReviveCount = 1;

    [Authored] public LootPurchaseButton _gemButton = null!;
    [Authored] public PurchaseButton _rewardedButton = null!;
    [Authored] public Button _closeButton = null!;

    /// <summary>A hidden template, whose copies go beside it.</summary>
    [Authored] public RogueliteBuffFace _buffView = null!;

    /// <summary>Says what giving up costs.</summary>
    [Authored] public Label _costText = null!;

    [Authored] public RogueliteResultView _result = null!;

    private static RogueliteData Data => RogueliteUtils.Data;

    public void OnCloseClick()
    {
        // Drops a click that comes when the screen is already leaving, which could otherwise kill
        // a hero who has just been revived.
        if (!IsStaying) return;

        Data.ConsumeBuffRewards();
        Data.ResetExp();
        // The counters go back only here, on giving up. A revive leaves them standing, so they add
        // up over the run.
        Data.ResetReviveCount();
        Data.ResetUseRvReviveCount();
        Data.ResetRunStats();
        PlayerHealth.instance.HandleDie(isInitialization: false);
        Leave();
    }

    protected override void OnCreated()
    {
        _closeButton.OnClick.Add(OnCloseClick);
        _gemButton.OnPurchaseComplete += () => Revive(_gemButton);
        _rewardedButton.OnPurchaseComplete += () => Revive(_rewardedButton);
    }

    /// <summary>
    /// Both buttons get the same list of lost perks and differ only in the payment.
    /// </summary>
    protected override void OnOpening()
    {
        var (lost, config) = (Data.BuffRewards, RogueliteUtils.Config);
        _gemButton.SetRewards(lost);
        _gemButton.SetAnalyticsPlacement(RogueliteUtils.Describe(Placement.roguelite_revive_all_gem, lost));
        _gemButton.SetPrice(config.GetReviveGemValue(), LootType.Gem_1);
        _rewardedButton.SetRewards(lost);
        _rewardedButton.SetAnalyticsPlacement(RogueliteUtils.Describe(Placement.roguelite_revive_all_rewarded, lost));

        // A VIP gets one such revive, others as many as the config says. With a limit of 2 and one
        // used, 1 < 2 keeps the button; for a VIP 1 < 1 hides it. GemsRVConfig can switch it off
        // altogether.
        var videos = ZKAdsManager.Instance.IsVip ? VipReviveCount : config.UseReviveRvCount;
        _rewardedButton.Object.SetActive(
            Data.UseRvReviveCount < videos && ConfigManager.Instance.Get<GemsRVConfig>().UseRogueliteReviveRV());

        foreach (var perk in lost) _buffView.Copy(_buffView.Object.Parent!, active: true).ShowLoss(perk);
        _costText.Text = LocaHelper.GetText(CostKey());
        _result.Show(Properties.RunStats);
        GiveTimeToRead(Require<Group>());
    }

    /// <summary>
    /// The loss of a life takes precedence: the grave text appears only when lives are not counted.
    /// </summary>
    private static string CostKey() =>
        HeroStats.CountsLives ? "perks_cost_life" : ReviveLootController.IsEnabled ? "perks_cost_grave" : "perks_cost";

    /// <summary>The button has granted the perks already.</summary>
    private void Revive(PurchaseButton paidWith)
    {
        // Only the rewarded button uses up its own limit, whereas the general revive count below
        // rises for either payment.
        if (paidWith == _rewardedButton) Data.IncreaseUseRvReviveCount();
        Data.ConsumeBuffRewards();
        Data.IncreaseReviveCount();
        PlayerHealth.instance.ResetHealthAfterRogueliteRevive().Forget();
        Sound.Play(SoundKeys.Respawn);
        Leave();
        ZKAnalytics.SendRogueliteTrack(paidWith.analyticsPlacement);
    }

    /// <summary>
    /// Switches off both purchase buttons first, so that nothing more can be bought while the
    /// screen closes.
    /// </summary>
    private void Leave()
    {
        _gemButton.IsInteractable = _rewardedButton.IsInteractable = false;
        DataManager.Instance.SaveNextFrame(localOnly: true);
        UI_Close();
    }
}
