/*
 * Checks which goal the world guide names next, from missing loot over machines, bosses and
 * hazards to the exit. Each test enters a numbered world, opens rooms and restarts it, so that the
 * guide starts from saved progress. It then gives loot or moves the hero, and reads the guide's
 * current step. The guide needs a moment to look again, so the stage runs before a step is
 * compared.
 */
namespace Grimhold.Tests;

/// <summary>The guide where a world asks for more than the prices of its rooms.</summary>
public sealed class QuestGuideTests
{
    /// <summary>
    /// Looked up at each use, because a restart replaces the world and a kept finder would belong
    /// to the old one.
    /// </summary>
    private static StepFinder Guide => Scenes.Find<WorldGuide>()!.Finder!;

    [Fact]
    public void What_a_machine_makes_is_reached_through_its_input_the_machine_and_then_the_zone()
    {
        using var stage = EnterWithRoomsUpTo("control", level: 3);
        HideButtons(stage);
        var machine = Scenes.Find<Exchanger>()!;
        // The only lack is the machine's input in the amount of one batch, and not the product the
        // zone asks for.
        Assert.Equal([new Lack(machine.sourceLootType, machine.souceValuel)], Guide.Lacks);

        Give(machine.sourceLootType, machine.souceValuel);
        stage.Run(0.3);
        Assert.Equal(new(WorldGoal.Exchange, machine.Transform, machine.resultLootType), Guide.Step);

        // While the machine has taken only part of the batch, he must not be sent for more.
        Hero.Position = machine.FindBelow<ActionArea>()!.Transform.Position;
        stage.RunUntil(() => Guide.Step.Goal != WorldGoal.Exchange);
        // The wait ends at the first other goal, so even a short return to collecting would fail
        // here.
        Assert.Equal(WorldGoal.Deliver, Guide.Step.Goal);
    }

    [Fact]
    public void A_zone_for_a_key_item_is_no_goal_until_the_boss_has_fallen_and_the_item_is_picked_up()
    {
        using var stage = EnterWithRoomsUpTo("tomb", level: 7);
        var lair = RoomNamed("tomb").FindBelow<BossRoomSpawner>()!;
        Assert.Equal(new(WorldGoal.Boss, lair.Transform), Guide.Step);

        Hero.Position = lair.Transform.Position - Vector3.Forward * 8;
        stage.Run(3);
        EnemyArena.Kill(lair.enemie!);
        // He is moved away from the lair so that he does not pick the item up before the guide has
        // named it.
        Hero.Position = AllRooms[0].Transform.Position;
        stage.RunUntil(() => Guide.Step.Goal == WorldGoal.PickUp);

        Hero.Position = Guide.Step.Target!.Position.Flat();
        stage.RunUntil(() => Guide.Step.Goal == WorldGoal.Deliver);
        Hero.Position = Guide.Step.Target!.Position;
        stage.RunUntil(() => Guide.Step.Goal == WorldGoal.Collect);
        // Once the item is delivered, no quest loot may be left among the things to fetch.
        Assert.DoesNotContain(Guide.Lacks, lack => LootController.instance.IsQuestLoot(lack.Loot));
    }

    [Theory]
    [InlineData(9, "first-tunnel", WorldGoal.Air, LootType.OxyCrystal_1, LootType.Oxygen_1)]
    [InlineData(11, "stables", WorldGoal.Fire, LootType.Fire_Source_1, LootType.Fire_Source_1)]
    public void In_gas_or_cold_it_leads_to_what_grows_against_it_and_then_to_where_that_is_used(
        int level, string room, WorldGoal goal, LootType harvest, LootType used)
    {
        using var stage = EnterWithRoomsUpTo(room, level);
        PlayerHealth.instance.SetHealth(1_000_000);
        // The entry helper protected him under this key. The guard has to be lifted under the same
        // one for the hazard to reach him, and the large health keeps him alive meanwhile.
        PlayerHealth.instance.Unprotect(typeof(QuestGuideTests));
        Hero.Position = RoomNamed(room).passages[0].Door - RoomNamed(room).passages[0].Onwards * 2;
        stage.Run(1);
        Assert.Equal(goal, Guide.Step.Goal);
        Assert.Equal(harvest, Guide.Step.Target!.Object.Require<GrowingLootObject>().lootType);

        Give(harvest, 5);
        stage.Run(0.3);
        Assert.Equal((goal, used), (Guide.Step.Goal, Guide.Step.Loot));
        // The goal is unchanged, but the target is no longer a plant: with the harvest in hand he
        // is led to the place of its use.
        Assert.Null(Guide.Step.Target!.Object.Get<GrowingLootObject>());
    }

    [Theory]
    [MemberData(nameof(StoryWorldTests.Numbers), MemberType = typeof(StoryWorldTests))]
    public void Who_has_done_all_that_a_world_asks_is_led_to_its_exit_also_after_a_restart(int level)
    {
        using var stage = Enter(_ => SwitchObjectivesOff(), level: level);
        foreach (var room in AllRooms) room.OpenRoom();
        // The key is joined with the world's name, as the fall of a boss is remembered for each
        // world.
        foreach (var lair in Parts<BossRoomSpawner>()) Prefs.SetBool(lair.key + Current.worldName, true);
        foreach (var line in Parts<LineExchanger>()) line.OnLootCollected();
        // Buttons for a single use are switched off as if pressed, while reusable ones stay.
        foreach (var button in Parts<ObjectButton>()) button.SetActive(button.reusable);
        foreach (var quest in Parts<Quest>()) quest.OnComplete();
        foreach (var quest in Parts<StepsQuest>().SelectMany(quest => quest.stepQuestDatas, (quest, _) => quest))
            quest.OnComplete();
        foreach (var zone in Parts<GuideMark>().Select(mark => mark.Zone).OfType<LootDropArea>())
        {
            // Each zone gets the full amount it still asks for, so nothing is left to deliver.
            foreach (var wanted in zone.GetReqLootData()) zone.AddLoot(wanted.lootType, wanted.reqAmount);
        }

        // After the restart the guide can go only by what was saved, so progress that was not kept
        // would show up as another goal.
        stage.RestartWorld();
        stage.RunUntil(() => Guide.Step.Goal == WorldGoal.Exit);

        static List<T> Parts<T>() where T : class => Current.FindAllBelow<T>(includeInactive: true);
    }

    private static Stage EnterWithRoomsUpTo(string last, int level)
    {
        var stage = Enter(_ => SwitchObjectivesOff(), level: level);
        // The end of the range is exclusive, so as many rooms are opened as the number of the last
        // one says.
        foreach (var room in AllRooms[..RoomNamed(last).roomNumber]) room.OpenRoom();
        stage.RestartWorld();
        // The shooter and the protection are set after the restart, since it brings a new hero.
        PlayerShooter.instance.Enabled = false;
        PlayerHealth.instance.Protect(typeof(QuestGuideTests));
        stage.Run(0.5);
        return stage;
    }

    private static void HideButtons(Stage stage)
    {
        // Buttons would be goals of their own and could come before the machine.
        foreach (var button in Scenes.FindAll<ObjectButton>()) button.Object.SetActive(false);
        stage.Run(0.3);
    }
}
