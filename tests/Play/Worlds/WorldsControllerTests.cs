/*
 * Checks how WorldsController chooses, names, counts and lets go of worlds. The tests first enter
 * a stage and then change what the choice depends on, such as Levels, the game mode, the remote
 * configuration or the assets themselves. Where the choice of a world is tested, a restart or a
 * change of world follows, because the new values count only when a world is loaded.
 */
using System.Runtime.CompilerServices;
using Grimhold.Content;
using Grimhold.Content.Art;
using Grimhold.Debug;

namespace Grimhold.Tests;

public sealed class WorldsControllerTests
{
    [Fact]
    public void A_world_keeps_the_name_of_its_level_when_the_level_moves_on()
    {
        using var stage = Enter();
        (Levels.worldNum, Levels.totalLvl) = (3, 12);
        stage.RestartWorld();

        // Raised after the world was loaded: the number comes from worldNum and the name from the
        // totalLvl of that moment, so it must stay World_12 and not become World_13.
        Levels.totalLvl++;

        Assert.Equal((3, "World_12"), (Current.worldNumber, Current.worldName));
        Assert.Equal("World_12_Room_3", AllRooms[2].roomName);
        Assert.Same(Themes.Laboratory.Lighting, SceneLighting.Current);
    }

    [Fact]
    public void Nothing_holds_on_to_a_world_that_was_left()
    {
        using var stage = LateSave.Enter();
        var left = new List<(string Name, WeakReference World)>();
        foreach (var world in Enumerable.Range(1, WorldPlan.Files.Length))
        {
            // The world is watched before it is left. The last one entered is therefore not in the
            // list, and may still be held when the collector runs.
            left.Add(WatchWorld());
            stage.GoToWorld(world);
        }

        stage.ReturnToPlay();
        GC.Collect();

        Assert.Empty(left.Where(watched => watched.World.IsAlive).Select(watched => watched.Name));

        // The strong reference to the world must live only in this method's frame. Inlined, it
        // could linger in the caller's frame and keep the world alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static (string, WeakReference) WatchWorld() => (Current.worldName, new(Current));
    }

    [Fact]
    public void The_hub_gives_back_the_story_world_that_it_has_looked_into()
    {
        using var stage = Enter();
        GameModeController.GoToBaseMode();
        stage.RestartWorld();
        // Looks into the first story world without playing it, which requests its asset.
        WorldsController.instance.GetWorld(0);

        GameModeController.GoToStoryMode();
        // Goes to the second world, so that the first is not needed for playing and only a request
        // left over from the hub could still hold it.
        stage.GoToWorld(2);

        Assert.False(Assets.IsRequested<SceneObject>(WorldsContent.KeyOf(0)));
    }

    [Theory]
    [InlineData("beyond", "SetActiveWorld('99'): out of Worlds range", "World_1")]
    [InlineData("broken", "Failed to load story world 1!", "World_1")]
    [InlineData("green", "debug=True)", "World_Green")]
    public void Without_the_wanted_world_the_first_one_is_played(string trouble, string error, string name)
    {
        using var stage = Enter();
        // Keys count from zero, so KeyOf(1) is world 2, the one that worldNum asks for below. The
        // template that replaces it has no World component.
        Assets.Replace(WorldsContent.KeyOf(1), () => SceneObject.Template("Broken"));
        Assets.Replace(ObjectsContent.GreenWorld, () => SceneObject.Template("Broken"));
        Levels.worldNum = 2;
        CMMenuController.isOnGreenLevel = trouble == "green";

        // The errors are announced before the step that logs them, and which ones are due depends
        // on the case: only a broken template "has no World", and the green level skips the search
        // that "failed to find any world".
        stage.ExpectError(error);
        if (trouble is "broken" or "green") stage.ExpectError("has no World");
        if (trouble != "green") stage.ExpectError("failed to find any world");
        stage.ExpectError("selecting first world as default");

        // An index out of range is passed in directly. This path selects the world only, so
        // InitCurrentWorld has to follow, which the restart does not need.
        if (trouble == "beyond") stage.Await(WorldsController.instance.SetActiveWorld(99));
        else stage.RestartWorld();
        if (trouble == "beyond") WorldsController.instance.InitCurrentWorld();

        Assert.Equal((1, name), (Current.worldNumber, Current.worldName));
    }

    /// <summary>
    /// Without hasLimit the count of 2 is ignored and all 11 worlds remain. With it the smaller
    /// number wins: 2 of 11 gives 2, and 99 of 11 gives 11.
    /// </summary>
    [Theory]
    [InlineData(false, 2, 11)]
    [InlineData(true, 2, 2)]
    [InlineData(true, 99, 11)]
    public void A_remote_limit_shortens_the_chain(bool hasLimit, int limit, int worlds)
    {
        using var stage = Enter();
        var config = RemoteConfigLoader.LevelsLimitConfig;
        (config.hasLimit, config.levelsAvailableCount) = (hasLimit, limit);

        Assert.Equal(worlds, WorldsController.instance.GetNumberWorld());
    }

    [Fact]
    public void Base_components_count_as_present_only_with_the_base()
    {
        using var stage = Enter();
        // Tube_1 is left out and BaseComponent2 is listed, so the two refusals below have
        // different reasons: one loot is not in the world, the other waits for the base.
        Current.worldGlobalSettings.lootTypes = [LootType.Brick_1, LootType.BaseComponent2];

        Assert.True(Current.HasLootOnLevel(LootType.Brick_1));
        Assert.False(Current.HasLootOnLevel(LootType.Tube_1));
        Assert.False(Current.HasLootOnLevel(LootType.BaseComponent2));

        // The world is not loaded again, so HasLootOnLevel has to read this switch at the time of
        // the call.
        RemoteConfigLoader.BaseSystemConfig.IsEnable = true;
        Assert.True(Current.HasLootOnLevel(LootType.BaseComponent2));
    }
}
