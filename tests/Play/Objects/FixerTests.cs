/*
 * Checks the objects that hand back quest items when a saved game would otherwise lack them. Each
 * test writes a save by hand, enters the lawn with one fixer description added to it, and counts
 * what the hero owns once the world is up. The save has to be complete before the load, since that
 * is when the items are given. Several tests then load again to see that nothing is given twice.
 */
using Grimhold.Content;
using static Grimhold.Economy.LootType;
using static Grimhold.Tests.Lawn;

namespace Grimhold.Tests;

public sealed class FixerTests
{
    private const string World = "World_Green";

    [Theory]
    [InlineData(1, 2)]
    [InlineData(3, 3)]
    public void The_portal_gets_the_parts_that_nobody_holds_and_only_once(int held, int expected)
    {
        using var stage = Load(new World7FixerDescription { Steps = "four", Bosses = "guard" }, data =>
        {
            Saved(data).SetQuestStep($"four{World}_step", 1);
            data.Get<LootDataContainer>().AddLoot(PortalPart_1, held, Gift);
        });
        Assert.Equal(expected, Owned(PortalPart_1));

        stage.Reload();
        Assert.Equal(expected, Owned(PortalPart_1));
    }

    [Theory]
    [InlineData(1, false, 0)]
    [InlineData(2, false, 2)]
    [InlineData(2, true, 0)]
    public void Batteries_come_back_when_no_more_are_made_and_none_lies_about(int made, bool oneLies, int expected)
    {
        var fixer = new World3FixerDescription { Exchanger = "press", LeftZone = "lock", RightZone = "other" };
        using var stage = Load(fixer, data =>
        {
            Saved(data).SetExchangerLimit(World, "press", made);
            // The battery is written into the world's list of saved loot, so it counts as lying
            // about without being owned.
            if (oneLies) Saved(data).AddLootSaveData($"SavedLootData {World}", Battery_1, new(0, 0, 6), out _);
        });

        Assert.Equal(expected, Owned(Battery_1));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    public void The_crowbar_comes_back_once_when_no_more_are_made(int made, int expected)
    {
        var fixer = new World6FixerDescription { Exchanger = "press", Zone = "lock" };
        using var stage = Load(fixer, data => Saved(data).SetExchangerLimit(World, "press", made));
        Assert.Equal(expected, Owned(Crowbar_1));

        // The second load finds the crowbar already given and must leave the count as it was.
        stage.Reload();
        Assert.Equal(expected, Owned(Crowbar_1));
    }

    [Fact]
    public void Skulls_come_back_once_their_bosses_are_dead()
    {
        using var stage = Load(new World8FixerDescription { BossSteps = "route", ZoneSteps = "four" }, data =>
            Saved(data).SetQuestStep($"four{World}_step", 3));
        // Progress in the zone steps gives nothing by itself while the boss steps are still
        // unsaved.
        Assert.Equal(0, Owned(Skull_1));

        GameModeController.SaveData.SetQuestStep($"route{World}_step", 2);
        stage.Reload();
        Assert.Equal(2, Owned(Skull_1));
    }

    [Fact]
    public void The_item_of_a_dead_boss_comes_back_unless_its_zone_is_paid()
    {
        // Both items hang on the same dead boss, so the difference in the result can come from
        // nothing but their zones.
        var fixer = new World10FixerDescription
        {
            BombBoss = "guard",
            FinalBoss = "guard",
            BombZone = "lock",
            FinalZone = "other",
        };
        using var stage = Load(fixer, data =>
        {
            Prefs.SetInt($"Boss_guard_{World}", 1);
            // The key goes into the wallet of the zone "other", whose price is 1 key. That zone is
            // therefore paid and its Tesseract_1 stays away, while "lock" is unpaid and Bomb_2
            // comes.
            data.Get<LootDataContainer>().AddLoot(Key_1, 1, Gift, wallet: $"other_{World}");
        });

        Assert.Equal((1, 0), (Owned(Bomb_2), Owned(Tesseract_1)));
    }

    [Fact]
    public void The_spares_of_the_marsh_come_once_each_and_stay_behind()
    {
        using var stage = Load(new World6HotfixDescription { Exchanger = "press", Steps = "four" }, data =>
            Saved(data).SetQuestStep($"four{World}_step", 2));
        Assert.Equal((12, 0), (Owned(Plank_1), Owned(Crowbar_1)));

        GameModeController.SaveData.SetExchangerLimit(World, "press", 1);
        stage.Reload();
        // The crowbars arrive at the second load, after the exchanger's count was saved. The
        // planks stay at 12, not 24, because each spare has its own turn.
        Assert.Equal((12, 7), (Owned(Plank_1), Owned(Crowbar_1)));

        // Finishing the level takes the spares away, so they cannot be carried into the next one.
        Levels.onLevelFinished.Invoke();
        Assert.Equal((0, 0), (Owned(Plank_1), Owned(Crowbar_1)));
    }

    private static CoreGameplayDataContainer Saved(DataManager data) => data.Get<CoreGameplayDataContainer>();

    /// <summary>
    /// Builds the lawn that these tests share: the given fixer, a quest "four" with 4 steps, an
    /// exchanger limit of 2 and an arena zone "other" that costs one key. The ids in the fixer
    /// descriptions must match these or ones the lawn already has.
    /// </summary>
    private static Stage Load(FixerDescription fixer, Action<DataManager> save) => EnterLawn(world =>
    {
        world.Objects = [.. world.Objects, fixer, new StepsDescription { Id = "four", Steps = 4 }];
        world.Entry<ExchangerDescription>("press").Limit = 2;

        var arena = world.Rooms.Single(room => room.Name == "arena");
        arena.Objects =
            [.. arena.Objects, new ZoneDescription { Id = "other", At = [new(4.5f, 4)], Price = { [Key_1] = 1 } }];
    }, save);
}
