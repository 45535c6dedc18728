/*
 * Checks the containers that hold the saved game: that all are registered, keep their content
 * through JSON and ask for a save only when something changed. Most tests fill a container, pass
 * it through Reread, which gives a copy made from its document, and compare what the copy returns.
 * The JSON texts written out here are the format of existing saves, so a changed name or spelling
 * would make old data unreadable.
 */
using System.Reflection;
using Gameplay.Core.Chests;
using Gameplay.Core.Data;

namespace Grimhold.Tests;

public sealed class DataContainerTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Every_container_of_the_game_is_registered_once_and_reads_what_it_writes()
    {
        var containers = DataInstaller.CreateContainers();
        // Finds the containers by reflection, so a new one that nobody registered fails here
        // instead of silently losing its data.
        var all = typeof(DataContainer).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(DataContainer)))
            .Except([typeof(EventTimingDataContainer)]); // No feature uses its scheduler yet.

        Assert.Equal(all.Select(type => type.Name).Order(), containers.Select(c => c.GetType().Name).Order());
        // The comparison above would accept two types with the same short name from different
        // namespaces, but the name is also the storage key and has to be unique.
        Assert.Distinct(containers.Select(container => container.GetType().Name));
        foreach (var container in containers)
        {
            var document = Json.Write(container);
            var declared =
                BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
            // A container with fields of its own that is written as an empty object has nothing
            // marked for saving. Inherited fields do not count, hence DeclaredOnly.
            if (container.GetType().GetFields(declared).Length > 0) Assert.NotEqual("{}", document);
            // Filled from its own document, with lists replaced, so that entries already present
            // are not doubled and the text comes out the same.
            Json.Fill(container, document, JsonLists.Replace);
            Assert.Equal(document, Json.Write(container));
        }
    }

    [Fact]
    public void Loot_on_the_floor_keeps_its_own_id_after_a_pickup_and_a_restart()
    {
        var saved = new CoreGameplayDataContainer();
        saved.AddLootSaveData("w", LootType.Brick_1, Vector3.Zero, out var first);
        saved.AddLootSaveData("w", LootType.Coin_1, new Vector3(1.5f, 0, -2), out var second);
        // Leaves a gap in the ids. If the loaded copy took the next id from the number of entries,
        // one entry would lead to an id already in use, and removing the third piece could take
        // the coin with it.
        saved.RemoveLootSaveData("w", first);

        var loaded = saved.Reread();
        loaded.AddLootSaveData("w", LootType.Gem_1, Vector3.One, out var third);
        loaded.RemoveLootSaveData("w", third);

        var left = Assert.Single(loaded.GetLootSaveData("w"));
        Assert.Equal((second, LootType.Coin_1, new Vector3(1.5f, 0, -2)), (left.ID, left.LootType, left.Position));
    }

    /// <summary>
    /// The second row has other names and the loot type as a number. Both are accepted, but writing
    /// always gives the first form, so an old entry changes over with the next save.
    /// </summary>
    [Theory]
    [InlineData("""{"id":4,"loot_type":"Gem_1","position":{"x":1.5,"y":0.0,"z":2.0}}""")]
    [InlineData("""{"ID":4,"LootType":34,"Position":{"x":1.5,"y":0,"z":2}}""")]
    public void Loot_on_the_floor_is_read_in_both_spellings_and_written_in_one(string entry) => Assert.Equal(
        """{"id":4,"loot_type":"Gem_1","position":{"x":1.5,"y":0.0,"z":2.0}}""",
        Json.Write(Json.Read<SavedLootData>(entry)));

    [Fact]
    public void World_objects_read_their_defaults_and_keep_their_keys_apart()
    {
        var saved = new CoreGameplayDataContainer();
        Assert.True(saved.IsButtonActive("w", "b"));
        Assert.False(saved.GetTurretState("t"));
        // Asking for something unknown returns a default and must not count as a change, or merely
        // looking at the world would cause saves.
        Assert.False(saved.IsLocalMarkedDirty);

        saved.SetTurretState("t", isKilled: true);
        saved.SetButtonActive("w", "b", false);
        saved.SetExchangerLimit("w", "x", 5);
        saved.SetLineExchangerStep("w", "x", 2);

        // The document stores the opposite of the argument: a killed turret is written as false
        // and read back as true. Old saves depend on this.
        Assert.Contains("\"turret_state\":{\"t\":false}", Json.Write(saved));
        var loaded = saved.Reread();
        Assert.True(loaded.GetTurretState("t"));
        Assert.Equal((false, true), (loaded.IsButtonActive("w", "b"), loaded.IsButtonActive("w", "other")));
        Assert.Equal(5, loaded.GetExchangerLimit("w", "x"));
        // The same world and name were used for an exchanger and a line exchanger. The limit of 5
        // set for one must not appear in the other.
        Assert.Equal(0, loaded.GetLineExchangerLimit("w", "x"));
        Assert.Equal(2, loaded.GetLineExchangerStep("w", "x"));
    }

    [Fact]
    public void Only_a_real_change_asks_for_a_save()
    {
        // The two floats differ by the smallest step above 1, which counts as equal; a difference
        // of 0.001 does not.
        Check<GenericDataContainer>(c => c.SetFloatValue("f", 1.0000001f), c => c.SetFloatValue("f", 1), false);
        Check<GenericDataContainer>(c => c.SetFloatValue("f", 1.001f), c => c.SetFloatValue("f", 1), true);
        // The first entry for a mission is a change even if it only says false. In the next line a
        // raise from nothing already gives level 2, so setting 2 changes nothing.
        Check<MissionDataContainer>(_ => { }, c => c.SetCanPlay("m", false), true);
        Check<MissionDataContainer>(c => c.IncreaseLevel("m"), c => c.SetLevel("m", 2), false);
        Check<RoomProgressDataContainer>(_ => { }, c => c.SetRoomClosed("r"), false);
        Check<RoomProgressDataContainer>(c => c.SetRoomOpen("r"), c => c.SetRoomOpen("r"), false);
        Check<RoomProgressDataContainer>(c => c.SetRoomOpen("r"), c => c.SetRoomClosed("r"), true);
        Check<CoreGameChestDataContainer>(c => c.AddActiveChest("w", 2), c => c.AddActiveChest("w", 2), false);
        // A running timer alone does not ask for a save, although its value is new.
        Check<CoreGameChestDataContainer>(_ => { }, c => c.SetWorldTimer("w", 3), false);
        Check<CoreGameplayDataContainer>(Stand, Stand, false);
        Check<CoreGameplayDataContainer>(Stand, c => c.ResetPlayerPosition("p"), true);

        static void Stand(CoreGameplayDataContainer container) => container.SetPlayerPosition("p", Vector3.One);

        static void Check<T>(Action<T> before, Action<T> change, bool isDirty) where T : DataContainer, new()
        {
            var container = new T();
            before(container);
            // The copy starts without the mark left by the preparation, so the flag checked at the
            // end comes from the second action alone.
            container = container.Reread();
            change(container);
            Assert.Equal(isDirty, container.IsLocalMarkedDirty);
        }
    }

    [Theory]
    [InlineData("False")]
    [InlineData("false")]
    public void Helpers_are_saved_under_a_flag_that_is_read_in_any_case(string flag)
    {
        var helpers = new HelpersDataContainer();
        // Taken before the document is read. The fill has to update this object and not put a new
        // one in its place, or whoever already listens to it would miss the loaded level.
        var level = helpers.DurationUpgradeLevelReactive;
        Json.Fill(helpers, $$"""{"helper_time_level":3,"timers":{"{{flag}}":{"Speed":4.5} } }""", JsonLists.Replace);

        Assert.Equal((3, 4.5f), (level.CurrentValue, helpers.GetTimer(HelperType.Speed)));
        Assert.Contains("\"timers\":{\"False\":{\"Speed\":4.5}}", Json.Write(helpers));
    }

    [Fact]
    public void A_weapon_is_announced_once_when_its_level_rises_from_zero()
    {
        var weapons = new CoreWeaponProgressData();
        var levelsWhenAnnounced = new List<uint>();
        // The level is read inside the event, so the expected 1 also proves that it is stored
        // before the announcement. Setting 0 is no unlock, and going from 1 to 2 is no second one.
        weapons.OnWeaponUnlocked += weapon => levelsWhenAnnounced.Add(weapons.GetWeaponLevel(weapon));

        for (uint level = 0; level <= 2; level++) weapons.SetWeaponLevel(WeaponType.Shotgun, level);

        Assert.Equal([1u], levelsWhenAnnounced);
        Assert.Equal(2u, weapons.Reread().GetWeaponLevel(WeaponType.Shotgun));
    }

    [Fact]
    public void Saved_health_is_never_negative_and_holds_on_its_own_level_only()
    {
        // A loaded game is needed because saved health is tied to the current level, which is kept
        // in the progress container.
        var data = _stage.LoadSavedGame();
        var health = data.Get<PlayerHealthDataContainer>();
        // Too large for a 64-bit integer, and the 7 at the end would be lost in a floating-point
        // number, so it only survives if it is written in full.
        var huge = BigInteger.Pow(10, 30) + 7;

        health.RegisterHealth(GameMode.Hardcore, -5);
        health.RegisterHealth(GameMode.Story, huge);
        Json.Fill(health, Json.Write(health), JsonLists.Replace);

        Assert.True(health.TryGetHealthSaveData(GameMode.Hardcore, out var none) && none == 0);
        Assert.True(health.TryGetHealthSaveData(GameMode.Story, out var saved) && saved == huge);
        // The health was saved on level 1. On level 2 it no longer applies, and the method returns
        // false instead of an outdated value.
        data.Get<ProgressData>().SetLevel(GameMode.Story, 2);
        Assert.False(health.TryGetHealthSaveData(GameMode.Story, out _));
    }
}
