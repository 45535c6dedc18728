/*
 * Fills one card of the level-up choice and reports what the player does with it.
 * RogueliteBuffPanel calls DisableView first, then SetBuffView for a perk or SetGoldPanel for
 * coins; both set _buffType, which later decides how a purchase is handled. The purchase buttons
 * carry the rewards, so this code only assigns them, blocks further clicks once a purchase starts
 * and passes on the outcome. OnBuffSelected comes before a perk purchase, OnGoldCollected after
 * one of coins.
 */
namespace Grimhold.Gameplay;

/// <summary>One card of the choice: a perk for free, or twice for a video. Without perks it offers coins.</summary>
public sealed class RogueliteBuffView : Element
{
    /// <summary>
    /// Offered when the current world has no shop amounts to derive a sum from.
    /// </summary>
    private const int UsualCoins = 100;

    [Authored] public Group _canvasGroup = null!;
    [Authored] public RogueliteBuffFace _face = null!;
    [Authored] public PurchaseButton _buffButton = null!;
    [Authored] public PurchaseButton _buffFreeVIPButton = null!;

    /// <summary>Doubles what the card shows, be it a perk or coins.</summary>
    [Authored] public PurchaseButton _buffRewardedButton = null!;

    /// <summary>Holds the face and the button that takes one level.</summary>
    [Authored] public SceneObject _buffObject = null!;

    [Authored] public SceneObject _goldObject = null!;
    [Authored] public PurchaseButton _goldButton = null!;
    [Authored] public Label _goldText = null!;

    /// <summary>Null while the card offers coins.</summary>
    private RogueliteBuffType? _buffType;

    /// <summary>Raised when a purchase of the card's perk begins.</summary>
    public event Action<RogueliteBuffType>? OnBuffSelected;

    /// <summary>
    /// The panel closes by itself on a change of a perk's level. Coins change none, so it needs
    /// this event to close.
    /// </summary>
    public event Action? OnGoldCollected;

    public RogueliteBuffType? Perk => _buffType;

    private static bool IsVip => ZKAdsManager.Instance.IsVip;

    private PurchaseButton[] Buttons => [_buffButton, _buffFreeVIPButton, _buffRewardedButton, _goldButton];

    /// <summary>
    /// Prepares every button for the perk, then shows only those that apply. The VIP button and the
    /// video button carry the same two levels and differ in who sees them.
    /// </summary>
    public void SetBuffView(RogueliteBuffReward reward)
    {
        var (perk, run, config) = (reward.RogueliteBuffType, RogueliteUtils.Data, RogueliteUtils.Config);
        Show(perk);
        _face.ShowOffer(perk);

        var name = perk.ToString();
        var twice = IsVip ? Placement.roguelite_claim_two_vip : Placement.roguelite_claim_two_rewarded;
        Offer(_buffButton, reward, new(Placement.roguelite_claim_one, name));
        Offer(_buffFreeVIPButton, new RogueliteBuffReward(perk, 2), new(twice, name));
        Offer(_buffRewardedButton, new RogueliteBuffReward(perk, 2), new(twice, name));

        // Two levels are offered only if both still fit: with a maximum of 5, a perk at level 3
        // qualifies and one at level 4 does not. The run's counter must also have reached
        // RvShowLevel.
        var offersTwo = config.IsRvButtonEnabled && run.RvBuffLevelCounterBeforeShow >= config.RvShowLevel
            && config.GetBuffMaxLevel(perk) - run.GetBuffLevel(perk) >= 2;
        _buffRewardedButton.Object.SetActive(offersTwo && !IsVip);
        // Once a VIP has claimed the free double in this run, neither double button appears,
        // because the video button is hidden from VIPs as well.
        _buffFreeVIPButton.Object.SetActive(offersTwo && IsVip && !run.IsRvDoublePerkClaimedForVip);
    }

    /// <summary>
    /// The video button offers twice the sum, for instance 200 coins beside the usual 100. A VIP
    /// sees only the single sum.
    /// </summary>
    public void SetGoldPanel()
    {
        var coins = GoldAmount();
        Show(null);
        _goldText.Text = coins.ReturnWithUnit();
        OfferCoins(_goldButton, coins, Placement.roguelite_claim_gold);
        OfferCoins(_buffRewardedButton, 2 * coins, Placement.roguelite_claim_gold_rewarded);
        _buffRewardedButton.Object.SetActive(!IsVip);
        _buffFreeVIPButton.Object.SetActive(false);
    }

    /// <summary>
    /// The buttons stay off even when Show brings the card back. The panel turns them on after it
    /// has opened, so a click during the opening chooses nothing.
    /// </summary>
    public void DisableView()
    {
        ToggleBuffButtons(false);
        Object.SetActive(false);
    }

    /// <summary>Hides the card unless it shows this perk.</summary>
    public void ToggleVisibility(RogueliteBuffType perk) => _canvasGroup.Alpha = _buffType == perk ? 1 : 0;

    public void ToggleBuffButtons(bool state)
    {
        foreach (var button in Buttons) button.IsInteractable = state;
    }

    protected override void OnWake()
    {
        foreach (var button in Buttons)
        {
            button.OnBeforePurchaseStart += OnBeforePurchaseStart;
            button.OnPurchaseComplete += () => OnPurchased(button);
        }

        // OnBeforePurchaseStart has switched off all the card's buttons; without this a failed
        // video would leave the card unusable.
        _buffRewardedButton.OnPurchaseFailed += () => ToggleBuffButtons(true);
    }

    /// <summary>
    /// Scales the first amount on the first shop shelf of the current world: a smallest amount of
    /// 250 and a multiplier of 0.5 give 125 coins.
    /// </summary>
    private static BigInteger GoldAmount()
    {
        var shelves = WorldsController.instance.currentWorld?.Get<ShopResourcesWorldData>()?.shopResourcesDatas;
        // The pattern also fails on null, on an empty shelf list and on a first shelf without
        // amounts, so none of these needs its own check.
        if (shelves is not [{ amounts: [var smallest, ..] }, ..]) return UsualCoins;

        var share = RogueliteUtils.Config.FreeGoldMultiplier * (double)int.CreateSaturating(smallest.Value);
        return (BigInteger)Math.Round(share);
    }

    private static void Offer(PurchaseButton button, RewardData reward, AnalyticsPlacement placement)
    {
        button.SetRewards([reward]);
        button.SetAnalyticsPlacement(placement);
    }

    /// <summary>
    /// LootReward takes an int, so a larger sum is capped at int.MaxValue instead of overflowing.
    /// </summary>
    private static void OfferCoins(PurchaseButton button, BigInteger amount, Placement placement) =>
        Offer(button, new LootReward(LootType.Coin_1, int.CreateSaturating(amount)), new(placement, $"{amount}"));

    private void Show(RogueliteBuffType? perk)
    {
        _buffType = perk;
        _buffObject.SetActive(perk is not null);
        _goldObject.SetActive(perk is null);
        Object.SetActive(true);
    }

    /// <summary>
    /// Runs before the payment, so that no second button of this card can start another purchase
    /// meanwhile. For a perk the panel then disables and hides the other cards.
    /// </summary>
    private void OnBeforePurchaseStart()
    {
        ToggleBuffButtons(false);
        if (_buffType is { } perk) OnBuffSelected?.Invoke(perk);
    }

    private void OnPurchased(PurchaseButton button)
    {
        ZKAnalytics.SendRogueliteTrack(button.analyticsPlacement);
        // For a VIP with a perk on the card, a button other than _buffButton can only be the free
        // double, which is then marked as used.
        if (_buffType is null) OnGoldCollected?.Invoke();
        else if (button != _buffButton && IsVip) RogueliteUtils.Data.ClaimFreeVipDoubleBuff();
    }
}
