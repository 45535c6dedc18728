/*
 * Plays the lawn's quests and checks how their steps are counted, saved, undone and restored. Most
 * tests drive scene objects by standing the hero on them, while a few build a quest by hand and
 * call its methods directly. Reloading is the main tool, since a step must neither get lost nor
 * count twice across a load. Objects are looked up anew after each load, because the scene they
 * belonged to has been replaced.
 */
using Grimhold.Content;
using static Grimhold.Economy.LootType;
using static Grimhold.Tests.Lawn;

namespace Grimhold.Tests;

public sealed class QuestTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_green_world_is_finished_also_when_it_restarts_after_every_step(bool restarts)
    {
        using var stage = EnterLawn();

        Do(() => stage.StandAt(Thing<SingleLootSpawner>("key"), seconds: 3));
        Do(() => stage.StandAt(Thing<LootCustomCollector>("star").Transform.Position.Flat(), seconds: 0.6));
        Assert.Equal((1, 1), (Owned(Key_1), Thing<StepsQuest>("hunt").currStep));
        Assert.True(Thing<MeshRenderer>("flag").Object.IsActive && Thing<BoxCollider>("gate").Object.IsActive);

        Do(() => stage.StandAt(Thing<ObjectButton>("switch"), seconds: 4));
        // The open gate does not bring out the lock yet: the boss has to be slain before the key
        // can be paid there.
        Assert.False(Thing<BoxCollider>("gate").Object.IsActive || Thing<LootDropArea>("lock").Object.IsActive);
        // Gives the lamp time to reach its first colour before the tint is compared.
        stage.Run(1);
        var lamp = Thing<TwoColorsPropertyChange>("switch");
        Assert.Equal(lamp.color1, lamp.Require<Renderer>().Material!.Tint);

        Do(() => Slay(stage, Thing<BossRoomSpawner>("guard")));
        Do(() => stage.StandAt(Thing<LootDropArea>("lock"), seconds: 1));
        stage.RunUntil(() => Thing<ExitPad>("portal").Object.IsActive);
        stage.Step(3);

        // The key must be spent and must not lie in the world again, which a load after picking it
        // up could otherwise cause.
        Assert.Equal(0, Owned(Key_1));
        Assert.DoesNotContain(LootYard.Lying, loot => loot.lootType == Key_1);
        Assert.All(Things<World_10_Rock>("heap"), rock => Assert.False(rock.Object.IsActive));

        // A reset has to take everything back: steps, quest, open room, and the one key at its
        // first place.
        stage.ResetLevel();
        Assert.Equal(0, Thing<StepsQuest>("hunt").currStep);
        Assert.False(Thing<Quest>("way").isComplete || RoomNamed("arena").IsOpen);
        Assert.Single(LootYard.Lying, loot => loot.lootType == Key_1);

        // Runs one step and, in the restarting case, loads straight after it, so that each step
        // has to stand on what was saved.
        void Do(Action step)
        {
            step();
            if (restarts) stage.Reload();
        }
    }

    [Fact]
    public void A_kill_that_was_saved_without_its_step_is_counted_at_the_next_load_and_only_once()
    {
        // Writes the boss's death without the quest step that belongs to it, as if the game had
        // stopped between the two saves.
        using var stage = EnterLawn(arrange: () => Prefs.SetInt("Boss_guard_World_Green", 1));
        Assert.Equal(1, Thing<StepsQuest>("hunt").currStep);

        // The step made up for at the first load is now saved itself, so a second load must not
        // raise it to 2.
        stage.Reload();
        Assert.Equal(1, Thing<StepsQuest>("hunt").currStep);
    }

    [Fact]
    public void Unfinished_steps_are_undone_by_a_reset_and_by_a_load_and_finished_ones_by_neither()
    {
        using var stage = EnterLawn();

        // Both ways of undoing go through the same round. The second pass also shows that the step
        // can be taken again after the first undo.
        foreach (var undo in new Action[] { () => stage.StandAt(Thing<ActionArea>("undo"), 1.3), stage.Reload })
        {
            stage.StandAt(Thing<ObjectButton>("first"));
            Assert.Equal((1, true), State());
            undo();
            Assert.Equal((0, false), State());
        }

        stage.StandAt(Thing<ObjectButton>("first"));
        stage.StandAt(Thing<ObjectButton>("second"));
        stage.StandAt(Thing<ActionArea>("undo"), 1.3);
        stage.Reload();
        // With both of its steps done the quest is finished, so neither the undo area nor the load
        // sets it back. The 30 bricks are counted after the load, where a second payment would
        // show.
        Assert.Equal(((2, true), 30), (State(), Owned(Brick_1)));

        static (int, bool) State() =>
            (Thing<StepsQuest>("route").currStep, Thing<ObjectButton>("second").Object.IsActive);
    }

    [Theory]
    [InlineData(2, "undone 1 2 next3")]
    [InlineData(9, "completed done")]
    public void Saved_steps_set_the_scenery_up(int saved, string expected)
    {
        using var stage = EnterLawn();
        var heard = new List<string>();
        var quest = Current.Object.AddChild("Quest")
            .Add(new StepsQuest { key = "q", stepQuestDatas = [new(), new(), new(), new()] });
        quest.onNotCompleteOnStart.Add(() => heard.Add("undone"));
        quest.onCompleteOnStart.Add(() => heard.Add("done"));
        quest.onComplete.Add(() => heard.Add("completed"));
        foreach (var (index, step) in quest.stepQuestDatas.Index())
        {
            // The events are numbered from 1, so index 2 is heard as "next3". The joined string
            // checks their order as well as their number.
            step.onCompleteOnStart.Add(() => heard.Add($"{index + 1}"));
            step.onNotCompleteOnStart.Add(() => heard.Add($"next{index + 1}"));
        }

        // The saved name is the quest's key, the world and "_step" joined together. It has to be
        // there before Init, which reads it.
        Prefs.SetInt("qWorld_Green_step", saved);
        quest.Init();

        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void A_step_that_is_only_tried_out_plays_its_actions_and_is_gone_at_the_next_load()
    {
        using var stage = EnterLawn();

        Thing<StepsQuest>("route").TestCompleteAction();
        Assert.True(Thing<ObjectButton>("second").Object.IsActive);

        // The trial changes the scene but saves no step, so the count is 0 after the load.
        Thing<StepsQuest>("hunt").TestCompleteAction();
        stage.Reload();
        Assert.Equal(0, Thing<StepsQuest>("hunt").currStep);
    }

    [Fact]
    public void A_quest_completes_with_the_last_of_those_it_requires()
    {
        using var stage = EnterLawn();
        var route = Thing<StepsQuest>("route");
        var quest = Current.Object.AddChild("Quest")
            .Add(new Quest { key = "q", reqQuests = [Thing<Quest>("start")], reqStepQuests = [route] });
        quest.Init();

        // The route has two steps. The first call merely advances it, the second finishes it and
        // with it the quest that waits for it.
        route.OnComplete();
        Assert.False(quest.isComplete);
        route.OnComplete();
        Assert.True(quest.isComplete);
    }

    [Fact]
    public void A_withheld_zone_is_offered_once_its_wire_has_called()
    {
        using var stage = EnterLawn(world =>
        {
            var arena = world.Rooms.Single(room => room.Name == "arena");
            (arena.Price[Brick_1], arena.Withheld) = (5, true);
            // Replaces all wires of the switch, so that finishing it does nothing but offer the
            // arena.
            world.Entry<ButtonDescription>("switch").On = new() { ["done"] = "arena.offer" };
        });
        Assert.False(ZoneOf("arena").Object.IsActive);

        stage.StandAt(Thing<ObjectButton>("switch"));
        // The load comes between the offer and the payment, so the offer itself has to be
        // remembered.
        stage.Reload();
        Give(Brick_1, 5);
        stage.StandAt(ZoneOf("arena"), seconds: 1.5);

        Assert.True(RoomNamed("arena").IsOpen);
    }

    [Fact]
    public void The_key_item_of_a_boss_lies_there_again_after_a_restart()
    {
        using var stage = EnterLawn();
        stage.StandAt(Thing<ObjectButton>("switch"), seconds: 4);
        var lair = Thing<BossRoomSpawner>("guard");
        // The drop is changed on the living boss, before he is slain, to 2 skulls as his key item.
        lair.enemie!.enemieData.dropLootDatas = EnemyTemplate.DropRows(new() { [Skull_1] = 2 });

        Slay(stage, lair);
        stage.Reload();

        // Counts pieces on the ground, not their amounts, so the two skulls must lie there
        // separately.
        Assert.Equal(2, LootYard.Lying.Count(loot => loot.lootType == Skull_1));
    }

    /// <summary>
    /// Brings the hero within reach of the lair and kills its boss once he can be hit. The wait
    /// also covers a lair that has no enemy yet, because the pattern does not match null, and this
    /// makes the later access valid.
    /// </summary>
    private static void Slay(Stage stage, BossRoomSpawner lair)
    {
        stage.StandAt(lair.Transform.Position + Vector3.Forward * 6);
        stage.RunUntil(() => lair.enemie is { IsSpawning: false, colliderTransform.Object.IsActive: true });
        EnemyArena.Kill(lair.enemie!);
    }
}
