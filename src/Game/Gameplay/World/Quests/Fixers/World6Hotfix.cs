namespace Grimhold.Gameplay;

/// <summary>
/// Hands out spare planks and crowbars, each once on a device, and keeps both from leaving the world with the player.
/// </summary>
public sealed class World6Hotfix : SceneComponent
{
    private const int Planks = 12;
    private const int Crowbars = 7;

    /// <summary>The preference that remembers the planks; that of the crowbars has "_Crowbar" added.</summary>
    [Authored] public string key = "";

    [Authored] public StepsQuest windmillBossStepQuest = null!;
    [Authored] public Exchanger crowbarExchenger = null!;

    private IDisposable? _levelFinished;

    private static LootContainer Carried => PlayerLootCollector.instance.lootContainer;

    public void UpdateHotfix()
    {
        if (windmillBossStepQuest.currStep > 1) GrantOnce(key, LootType.Plank_1, Planks);
        if (crowbarExchenger.limitedAmount > 0) GrantOnce(key + "_Crowbar", LootType.Crowbar_1, Crowbars);
    }

    protected override void OnStarted() => After(0, () =>
    {
        UpdateHotfix();
        _levelFinished = LevelController.instance.onLevelFinished.Add(TakeLeftovers);
    });

    protected override void OnGone() => _levelFinished?.Dispose();

    private static void GrantOnce(string flag, LootType type, int amount)
    {
        if (Prefs.GetBool(flag)) return;

        Prefs.SetBool(flag, true);
        Carried.AddLoot(type, amount, LootContainer.WorldPlacement);
        DataManager.Instance.SaveNow();
    }

    private static void TakeLeftovers()
    {
        Carried.RemoveLoot(LootType.Plank_1);
        Carried.RemoveLoot(LootType.Crowbar_1);
    }
}
