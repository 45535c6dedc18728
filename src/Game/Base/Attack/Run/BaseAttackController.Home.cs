/*
 * Greets the player after a start outside a raid, first with the screen for improving a base that
 * is too weak, then with the coffee break owed for the last raid. Each waits for its turn on the
 * screen and has its own cooldown.
 */
using Gameplay.GridSystemAdapter.Save.Data.Base;

namespace Grimhold.Base;

// What is done at the start of a scene that is not a raid.
public sealed partial class BaseAttackController
{
    /// <summary>
    /// Static, so the cooldown outlasts scene restarts. The default lies so far back that it does
    /// not delay the first break.
    /// </summary>
    private static DateTimeOffset _lastCoffeeTime;

    [Inject] private readonly BaseDefenceRevengeHandler _revengeHandler = null!;
    [Inject] private readonly ITimeProvider _timeProvider = null!;

    /// <summary>The player owes a coffee break for his last raid, since he did not pay to multiply it.</summary>
    public static bool PostponedCoffeeTime { get; set; }

    private static BaseAttackDefenceCacheData Cache => DataManager.Instance.Get<BaseAttackDefenceCacheData>();

    private async Task CheckCoffeeTime()
    {
        var isDue = PostponedCoffeeTime && Config.AfterAttackCoffeeTimeEnabled && BaseTutorialSave.IsTutorialComplete()
            && (Time.Device.GetUtcNow() - _lastCoffeeTime).TotalSeconds >= Config.AfterAttackCoffeeTimeCooldown;
        // Cleared even if the break is not due, so a debt that falls within the cooldown lapses
        // instead of carrying over.
        PostponedCoffeeTime = false;
        if (!isDue) return;

        await ScreenOwner.Turn(LifeToken);
        InterstitialController.instance.OpenMenu(
            static () => _lastCoffeeTime = Time.Device.GetUtcNow(), AdsPlacementType.CoffeeMenuAfterBaseAttack);
    }

    private async Task GreetAtHome()
    {
        if (GameModeController.isInBaseMode && NeedsStrongerBase())
        {
            await ScreenOwner.Turn(LifeToken);
            _uiManager.TryOpen<IBaseImproveScreen>();
            Cache.BaseOutOfRangeShownTime = _timeProvider.Instant;
        }

        await CheckCoffeeTime();
    }

    private bool NeedsStrongerBase() =>
        Config.AllowReplacingUsersWithBots && _revengeHandler.HasPossibleRevenge() && _botReplacer.IsPlayerBelowRange()
        && !WasAskedLately();

    /// <summary>
    /// With a cooldown of 24 hours, a screen shown 10 hours ago still blocks the next.
    /// </summary>
    private bool WasAskedLately() => (_timeProvider.Instant - Cache.BaseOutOfRangeShownTime).TotalHours
        < Config.BaseOutOfRangePopupCooldownHours;
}
