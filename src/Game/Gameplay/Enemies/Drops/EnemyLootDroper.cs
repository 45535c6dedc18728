/*
 * Turns an enemy's death into up to three drops: its own loot, a gear and base loot. DropLoot,
 * subscribed to onDie on waking, picks the tables, and Drop passes each to the shared drop
 * controller with the settings for a boss or a common enemy. During an invasion one table replaces
 * all of these.
 */
namespace Grimhold.Gameplay;

/// <summary>
/// Throws an enemy's loot when it dies. A boss's is the hero's at once: what he does not pick up comes to him anyway.
/// </summary>
public sealed class EnemyLootDroper : SceneComponent
{
    /// <summary>Where loot and gems appear.</summary>
    [Authored] public Transform lootDropTransform = null!;

    private Enemie enemie = null!;

    protected override void OnWake()
    {
        enemie = Require<Enemie>();
        enemie.onDie.Add(DropLoot);
    }

    private void DropLoot()
    {
        var modifier = BaseMultiplierUtil.GetLevelLootDropModifier();
        if (BaseAttackController.IsInvasionState)
        {
            Drop(LootDropController.instance.BaseInvasionLoots, modifier, userBonuses: true);
            return;
        }

        var data = enemie.enemieData;
        var isMission = GameModeController.isInMissionMode;
        var own = GameModeController.isInMissionProtector
            ? MProtectorSettingsController.instance.dropLootDatas
            : data.dropLootDatas;
        // Missions switch off both the user bonuses and the world multiplier. An enemy without a
        // roguelite row gives 0 experience.
        Drop(own, modifier, userBonuses: !isMission, useWorldMul: !isMission, enemie.RogueliteRow?.Exp ?? 0);

        // Gears drop in missions too, and a modifier of 1 keeps the level's modifier out of them.
        if (GearsManager.Instance?.TryGetLoot(out var gear) == true) Drop(gear, modifier: 1);
        if (isMission || !ConfigManager.Instance.Get<BaseDefenceConfig>().IsActive) return;

        var tables = LootDropController.instance;
        // The table follows useBossPrestigeHealth, not isBoss, so the two flags can differ for one
        // enemy.
        Drop(data.useBossPrestigeHealth ? tables.BaseBossLoots : tables.BaseEnemiesLoots, modifier);
    }

    private void Drop(
        DropLootData[] table, float modifier, bool userBonuses = false, bool useWorldMul = false, int lootExp = 0)
    {
        var drops = GeneralLootDropController.instance;
        var spread = drops.dropLootSettings;

        // A boss is worth a shower.
        var isBoss = enemie.enemieData.isBoss;
        if (isBoss) spread.heapReach = 0;
        // Only a boss in the story world gives owned loot; elsewhere its drops are treated like
        // those of others.
        drops.DropLoot(
            table, spread, new AnalyticsPlacement(Placement.enemy_drop), hasTimer: true, userBonuses, useWorldMul,
            lootDropTransform.Position, modifier, bisSize: false, lootExp, isOwned: isBoss && HeroStats.IsInStoryWorld);
    }
}
