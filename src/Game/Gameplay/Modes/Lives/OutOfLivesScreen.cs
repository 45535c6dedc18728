/*
 * Sets up three offers each time it opens: a full refill for gems, and a smaller one for gems or
 * for a video. Prices and rewards are read from the configuration at that moment. Using the video
 * offer stores a cooldown for the current mode, which HandleRvOption turns into a locked button
 * with a countdown. The code that closes the screen is the listener to the life count, not a
 * handler here.
 */
using UI;
using static Grimhold.Gameplay.LimitedLivesSystemController;

namespace Grimhold.Gameplay;

public interface IOutOfLivesScreen : IScreen;

/// <summary>
/// Sells lives to a player who has none. The player cannot close it; it closes itself when a life is back.
/// </summary>
public sealed class OutOfLivesScreen : UIScreen, IOutOfLivesScreen
{
    /// <summary>The full refill.</summary>
    [Authored] public LootPurchaseButton lootPurchaseButton = null!;

    [Authored] public LootPurchaseButton lootPurchaseOneButton = null!;
    [Authored] public PurchaseButton rewardedPurchaseOneButton = null!;
    [Authored] public CountdownView rewardedOptionCooldownView = null!;

    /// <summary>How many lives each of the two offers gives.</summary>
    [Authored] public Label fullAmountText = null!, oneAmountText = null!;

    [Inject] private readonly LimitedLivesSystemController _lives = null!;

    protected override void OnCreated() => rewardedPurchaseOneButton.OnPurchaseComplete += OnRewardedOptionUsed;

    protected override void OnOpening()
    {
        var prices = ConfigManager.Instance.Get<GemsRVConfig>();
        Offer(lootPurchaseButton, Config.GemsLifeReward, fullAmountText);
        // The price follows the cap, not the number of lives given: 100 per life and a cap of 5
        // make 500. The cast comes before the multiplication, so large settings do not overflow an
        // int.
        lootPurchaseButton.SetPrice((long)Config.GemPricePerLife * Config.LifeCountCap, LootType.Gem_1);

        Offer(lootPurchaseOneButton, Config.RvLifeReward, oneAmountText);
        lootPurchaseOneButton.SetPrice(prices.OutOfLivesGemsPrice, LootType.Gem_1);
        // A price below 1 takes this offer off the screen instead of giving it away.
        lootPurchaseOneButton.Object.SetActive(prices.OutOfLivesGemsPrice >= 1);

        Offer(rewardedPurchaseOneButton, Config.RvLifeReward, oneAmountText);
        rewardedPurchaseOneButton.Object.SetActive(prices.UseOutOfLivesRV());
        HandleRvOption();
        GiveTimeToRead(Require<Group>());
    }

    private static void Offer(PurchaseButton button, int lives, Label amountText)
    {
        button.SetRewards([new PlayerLifeReward(lives)]);
        button.SetAnalyticsPlacement(new(Placement.out_of_lives_screen));
        amountText.Text = $"+{lives}";
    }

    private void HandleRvOption()
    {
        var isWaiting = Data.TryGetRvCooldown(GameModeController.currentGameMode, out var seconds);
        rewardedPurchaseOneButton.IsInteractable = !isWaiting;
        rewardedOptionCooldownView.Object.SetActive(isWaiting);
        // Passes itself as the callback. It reads the stored cooldown afresh on each run, so it
        // either unlocks the button or counts down what is left.
        if (isWaiting) rewardedOptionCooldownView.StartCountdown(TimeSpan.FromSeconds(seconds), HandleRvOption);
    }

    private void OnRewardedOptionUsed() =>
        Data.RegisterRvUsage(GameModeController.currentGameMode, _lives.WindowOf(Config.RvOptionCooldownInSeconds));
}
