/*
 * Offers one kind of drink through three buttons that give the same reward but differ in placement
 * and in what a purchase sets off. SetState runs in every frame and picks the buttons from the
 * gift flag, the gems and the wait. After a purchase, OnPurchased records the claimed gift or
 * starts the wait, saves, and raises OnPowerUpDrinkPurchased for listeners such as the drinks
 * bar's particles.
 */
namespace Grimhold.Gameplay;

/// <summary>
/// Sells one kind of drink: the first for free, then for gems. A player who is short of them may watch a video, with a
/// wait between two.
/// </summary>
public sealed class PowerUpDrinkBuyItemPanel : Element
{
    [Authored] public PowerUpDrinkType _drinkType;
    [Authored] public Label _countText = null!;
    [Authored] public Label _statsText = null!;
    [Authored] public Label _durationText = null!;
    [Authored] public Label _waitText = null!;
    [Authored] public LootPurchaseButton _gemButton = null!;
    [Authored] public PurchaseButton _rewardedButton = null!;
    [Authored] public PurchaseButton _freeButton = null!;
    [Authored] public Effect _buyEffect = null!;

    /// <summary>
    /// Drops listeners left from an earlier run, as the event is static.
    /// </summary>
    static PowerUpDrinkBuyItemPanel() => Statics.OnNewRun(() => OnPowerUpDrinkPurchased = null);

    public static event Action<PowerUpDrinkType>? OnPowerUpDrinkPurchased;

    private static bool IsVip => ZKAdsManager.Instance.IsVip;

    protected override void OnWake()
    {
        Offer(_gemButton, Placement.machine_gem);
        Offer(_rewardedButton, IsVip ? Placement.free_vip_booster : Placement.machine_rv);
        Offer(_freeButton, Placement.free_tutorial_booster);
        _gemButton.SetPrice(PowerUpsHelper.GetPowerUpPrice(_drinkType), LootType.Gem_1);
    }

    protected override void OnEnabled()
    {
        SetLabel();
        SetState();
    }

    // Gems, supply and the wait all change while it is shown.
    protected override void OnUpdate() => SetState();

    private void Offer(PurchaseButton button, Placement placement)
    {
        button.SetRewards([new PowerUpDrinkReward(_drinkType, 1)]);
        button.SetAnalyticsPlacement(new(placement, _drinkType.ToString()));
        // The handler captures its button, by which OnPurchased tells the three offers apart.
        button.OnPurchaseComplete += () => OnPurchased(button);
    }

    private void SetState()
    {
        var wait = PowerUpsHelper.GetRewardedEnableTime(_drinkType) - StringFormats.GetCurrentUtcDateTime();
        // An unclaimed gift shows only the free button. After that, enough gems show the gem
        // button; too few show the rewarded button, or during the wait the gem button together
        // with the countdown.
        var isFree = !PowerUpDrinksController.Data.IsFreeObtained(_drinkType);
        var isShort = !isFree && !_gemButton.IsPurchasable;
        var isWaiting = isShort && wait > TimeSpan.Zero;

        _countText.SetNumber(PowerUpsHelper.GetPowerUpAmount(_drinkType));
        _freeButton.Object.SetActive(isFree);
        _gemButton.Object.SetActive(!isFree && (!isShort || isWaiting));
        _rewardedButton.Object.SetActive(isShort && !isWaiting);
        _waitText.Object.SetActive(isWaiting);

        // The text is built on the stack, since this runs in every frame. If it does not fit into
        // 64 characters, TryWrite fails and the label keeps its former text.
        Span<char> text = stackalloc char[64];
        var (caption, colon) = (LocaHelper.GetText("l_next_in"), LocaHelper.Colon());
        // Hours come from the total, because the hours part of a TimeSpan starts again at 24: a
        // wait of 1 day, 2 hours, 3 minutes and 4 seconds ends in 26:03:04.
        if (isWaiting && text.TryWrite($"{caption}{colon}{(int)wait.TotalHours:00}{wait:\\:mm\\:ss}", out var length))
            _waitText.SetText(text[..length]);
    }

    private void SetLabel()
    {
        var stats = PowerUpsHelper.Stats;
        _durationText.Text = LocaHelper.GetText("drinks_seconds", PowerUpsHelper.GetPowerUpDuration(_drinkType));
        // Fire is the default arm, so a new kind would show the numbers of Fire until it has its
        // own.
        _statsText.Text = _drinkType switch
        {
            PowerUpDrinkType.Adrenaline => Line(stats.AdrenalineSpeedIncreaseRatio, "upgrade_speed_title") + '\n'
                + Line(stats.AdrenalineArmorBlockRatio, "base_upgrade_armor_name"),
            PowerUpDrinkType.Magneto => Line(stats.MagnetoLootIncreaseRatio, "endless_loot_loot") + '\n'
                + Line(stats.MagnetoRangeIncreaseRatio, "upgrade_radius_title"),
            _ => Line(stats.FireDamageIncreaseRatio, "damage_bonus") + '\n'
                + Line(stats.FireSpawnIncreaseRatio, "power_up_drinks_spawns"),
        };

        // Ratios are fractions, so 0.25 is formatted as 25 percent.
        static string Line(float ratio, string key) => $"+{(ratio * 100).Percent("0.#")} {LocaHelper.GetText(key)}";
    }

    /// <summary>The button has added the drink already.</summary>
    private void OnPurchased(PurchaseButton button)
    {
        if (button == _freeButton) PowerUpDrinksController.Data.SetFreeObtained(_drinkType, true);
        // Buying with gems never starts the wait. The gift starts it only with a VIP, while the
        // rewarded button does so for everyone.
        if (button == _rewardedButton || (button == _freeButton && IsVip))
            PowerUpsHelper.SetRewardedEnableTime(_drinkType);
        DataManager.Instance.SaveNextFrame(localOnly: true);

        _buyEffect.Play();
        // Ends a punch still running from a quick earlier purchase, so that two do not act on the
        // same scale.
        Tween.Finish(_countText.Transform);
        _countText.Transform.PunchScale(new Vector3(0.25f), 0.5f, vibrato: 1).InRealTime();
        OnPowerUpDrinkPurchased?.Invoke(_drinkType);
        SetState();
    }
}
