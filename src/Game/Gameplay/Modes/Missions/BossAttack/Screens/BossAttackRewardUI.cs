/*
 * Opens the reward menu with a pack of loot and remembers what to call once it is closed.
 */
namespace Grimhold.Gameplay;

/// <summary>Shows what a season of the boss attack has paid.</summary>
public sealed class BossAttackRewardUI : SceneComponent
{
    [Authored] public UIMenu uIMenu = null!;
    [Authored] public UIResourcesRewardBar uIResourcesReward = null!;

    private Action? onClose;

    public void EnableMenu(LootPackData lootPackData, Action? onClose)
    {
        this.onClose = onClose;
        uIMenu.Build();
        uIResourcesReward.SetData(lootPackData);
        uIMenu.Open();
    }

    public void CloseMenu()
    {
        // The menu closes before the callback runs, so the callback may open another one.
        uIMenu.Close();
        onClose?.Invoke();
    }
}
