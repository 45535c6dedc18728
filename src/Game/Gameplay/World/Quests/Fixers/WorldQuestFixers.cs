/*
 * Works out at load which key items a world still lacks and hands them out. The base class waits
 * for the loose loot and for CanJudge, then calls Fix once. Each Fix weighs what its zones or
 * quests still need against what InWorld finds and against bosses or exchangers that may yet yield
 * more. Give ignores zero and negative amounts, so the subtractions here need no guard.
 */
using static Grimhold.Economy.LootType;

namespace Grimhold.Gameplay;

/// <summary>Replaces lost batteries once their exchanger makes no more.</summary>
public sealed class World3QuestFixer : QuestFixer
{
    [Authored] public Exchanger batteryExchanger = null!;
    [Authored] public LootDropArea leftBatteryArea = null!;
    [Authored] public LootDropArea rightBatteryArea = null!;

    protected override bool CanJudge => leftBatteryArea.IsLoaded && rightBatteryArea.IsLoaded;

    protected override void Fix()
    {
        if (!batteryExchanger.isOnLimit || InWorld(Battery_1) > 0) return;

        // One for each area still to be filled: 2 if both are open, 1 if only the left is
        // complete, 0 if both are.
        Give(Battery_1, (leftBatteryArea.isComplete ? 0 : 1) + (rightBatteryArea.isComplete ? 0 : 1));
    }
}

/// <summary>Replaces a lost crowbar once its exchanger makes no more.</summary>
public sealed class World6QuestFixer : QuestFixer
{
    [Authored] public LootDropArea finalBossArea = null!;
    [Authored] public Exchanger crowbarExchanger = null!;

    protected override bool CanJudge => finalBossArea.IsLoaded;

    protected override void Fix()
    {
        if (!finalBossArea.isComplete && crowbarExchanger.isOnLimit && InWorld(Crowbar_1) == 0) Give(Crowbar_1, 1);
    }
}

/// <summary>Replaces the portal parts that neither the world nor a living boss holds.</summary>
public sealed class World7QuestFixer : QuestFixer
{
    [Authored] public StepsQuest portalQuest = null!;
    [Authored] public BossRoomSpawner[] bossRoomSpawners = [];

    /// <summary>
    /// Before the quest has loaded, currStep is 0, and parts already used would count as missing.
    /// </summary>
    protected override bool CanJudge => portalQuest.inited;

    protected override void Fix()
    {
        if (portalQuest.isComplete) return;

        var missing = portalQuest.stepQuestDatas.Length - portalQuest.currStep;
        // A living boss counts as one part still to come. With 6 steps, 2 done, 1 part in the
        // world and 2 bosses alive, 4 - 1 - 2 gives 1.
        Give(PortalPart_1, missing - InWorld(PortalPart_1) - bossRoomSpawners.Count(boss => !boss.IsKilled()));
    }
}

/// <summary>Replaces the missing skulls once all their bosses are dead.</summary>
public sealed class World8QuestFixer : QuestFixer
{
    public const int Skulls = 5;

    [Authored] public StepsQuest skullBossQuest = null!;
    [Authored] public StepsQuest skullsAreaQuest = null!;

    protected override bool CanJudge => skullBossQuest.inited && skullsAreaQuest.inited;

    protected override void Fix()
    {
        // Each step done has used up a skull: with 2 done and 1 in the world, 5 - 2 - 1 gives 2.
        if (skullBossQuest.isComplete) Give(Skull_1, Skulls - skullsAreaQuest.currStep - InWorld(Skull_1));
    }
}

/// <summary>Replaces the bomb and the tesseract of bosses that are dead.</summary>
public sealed class World10QuestFixer : QuestFixer
{
    [Authored] public BossRoomSpawner bombBossSpawner = null!;
    [Authored] public BossRoomSpawner finalBossSpawner = null!;
    [Authored] public LootDropArea bombArea = null!;
    [Authored] public LootDropArea finalArea = null!;

    protected override bool CanJudge => bombArea.IsLoaded && finalArea.IsLoaded;

    protected override void Fix()
    {
        Replace(Bomb_2, bombBossSpawner, bombArea);
        Replace(Tesseract_1, finalBossSpawner, finalArea);
    }

    /// <summary>
    /// A living boss can still yield the item, a complete zone no longer needs it, and one already
    /// in the world would be doubled.
    /// </summary>
    private static void Replace(LootType item, BossRoomSpawner boss, LootDropArea zone)
    {
        if (boss.IsKilled() && !zone.isComplete && InWorld(item) == 0) Give(item, 1);
    }
}
