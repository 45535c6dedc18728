namespace Grimhold.Tests;

/// <summary>The steps of play that the tests of the game's flow share.</summary>
internal static class Flow
{
    public static LevelController Levels => LevelController.instance;

    public static Room[] Rooms => WorldPlay.Current.rooms.roomsArray;

    public static Transform Hero => PlayerController.instance.Transform;

    /// <summary>Puts an exit under the hero's feet, and steps until he has noticed it.</summary>
    public static void ReachExit(this Stage stage)
    {
        WorldPlay.Current.Object.Adopt(Content.FlowPieces.Exit()).Transform.Position = Hero.Position;
        stage.RunUntil(() => PlayerFinishActions.instance.isOnFinish);
    }

    /// <summary>Steps through the hero's way out and the restart that follows.</summary>
    public static void RunIntoNextWorld(this Stage stage)
    {
        stage.RunUntil(() => GameController.isOnLoading);
        stage.RunUntilPlayable();
    }

    public static void LeaveAndTakeAnyReward(this Stage stage)
    {
        stage.ReachExit();
        stage.Run(0.5);
        if (Flow.ClaimButton() is { } claim) stage.Press(claim);
        stage.RunIntoNextWorld();
    }

    /// <summary>The button of the prestige menu, while that is shown.</summary>
    public static Button? ClaimButton() => PrestiegeUIController.instance.menu.FindBelow<Button>();

    public static void StrikeHero(BigInteger damage) => PlayerController.instance.Require<EnemyTarget>()
        .GetHit(damage, useHpDropUI: true, isEnemy: true, fevered: false, new("Test", IsRanged: false));

    public static void Give(LootType loot, int amount) =>
        PlayerLootCollector.instance.lootContainer.AddLoot(loot, amount, new AnalyticsPlacement(Placement.enemy_drop));

    public static int Owned(LootType loot) =>
        (int)LootUtility.GetLoot(DataManager.Instance.Get<LootDataContainer>(), loot);
}
