/*
 * Presents gems that DMController has already paid, and handles the second helping. SetData
 * supplies the amount; OnOpening resets the screen and starts one timer, which either claims the
 * double for a VIP or reveals the way out for others. RewardedClaimX2 plays the double and leaves
 * through NoThanks once the drop has finished. The amount from SetData serves the label, the
 * second payment and the drop alike.
 */
namespace Grimhold.Gameplay;

public interface ICanvasDMResult : IScreen
{
    void SetData(BigInteger collected);

    void RewardedClaimX2();
}

/// <summary>
/// Shows the gems of a timed survival, and pays them a second time for a video. A VIP has got them twice already.
/// </summary>
public sealed class CanvasDMResult : UIScreen, ICanvasDMResult
{
    private const float SecondsBeforeFreeDouble = 0.75f;
    private const float SecondsAfterDouble = 1;

    /// <summary>Seconds before the player can leave without the video.</summary>
    [Authored] public float noThanksCD = 3;

    [Authored] public Label collectedCountText = null!;
    [Authored] public Label plusCountText = null!;
    [Authored] public SceneObject noThanksObject = null!;
    [Authored] public GearMissionRewardsVisual gearShardItemView = null!;
    [Authored] public PurchaseButtonRewardedVideo rvButton = null!;

    private BigInteger _collected;
    /// <summary>
    /// Both are set on opening. Holding the VIP status keeps the button, the timer and the payment
    /// in agreement for as long as the screen is up.
    /// </summary>
    private bool _isVip, _isDoubled;

    public override ScreenType ScreenType => ScreenType.Popup;

    public void SetData(BigInteger collected)
    {
        _collected = collected;
        collectedCountText.Text = StringFormats.FormatBigInt(collected);
        gearShardItemView.Refresh();
    }

    public void RewardedClaimX2()
    {
        if (_isDoubled) return;

        _isDoubled = true;
        // Cancels the pending timer, which would otherwise bring back the way out that is hidden
        // below.
        StopRoutines();
        // DMController.Pay has already given a VIP his second share, so paying here would make it
        // three.
        if (!_isVip)
        {
            GearsManager.Instance?.DoubleMissionShards();
            gearShardItemView.Refresh();
            DMController.PayAgain(_collected);
        }

        Haptics.Success();
        Sound.Play(SoundKeys.Reward);
        plusCountText.Text = $"+{_collected}";
        plusCountText.Object.SetActive(true);
        rvButton.Object.SetActive(false);
        noThanksObject.SetActive(false);
        // The leave timer starts from the drop's callback, so the restart comes 1 second after
        // that callback and not after the claim.
        UILootDropController.instance.DropLoot(
            LootType.Gem_1, _collected.CastToIntMaxed(), () => Run(Later(SecondsAfterDouble, NoThanks)));
    }

    /// <summary>The restart closes the screen.</summary>
    public void NoThanks() => MissionEnd.Leave();

    protected override void OnOpening()
    {
        (_isVip, _isDoubled) = (AdsController.instance.isVIP, false);
        noThanksObject.SetActive(false);
        plusCountText.Object.SetActive(false);
        rvButton.Object.SetActive(!_isVip);
        if (!_isVip)
        {
            AdsController.instance.OnRewardedOpportunity(AdsPlaces.x2GemsDM);
            GiveTimeToRead(Require<Group>());
        }

        Run(_isVip
            ? Later(SecondsBeforeFreeDouble, RewardedClaimX2)
            : Later(noThanksCD, () => noThanksObject.SetActive(true)));
    }

    private static IEnumerator<Wait> Later(float realSeconds, Action step)
    {
        yield return Wait.RealSeconds(realSeconds);
        step();
    }
}
