/*
 * Checks how integer keys left in the preferences by an older version become save data, and how
 * the preference helpers convert dates and numbers. The first test needs two runs over one
 * SaveFolder, while the others work within a single Stage. In both migration tests Store writes
 * old keys, the migration runs, and Store then writes different values, so that a second reading
 * of the keys would show up in the asserts.
 */
using Gameplay.Core.Chests;
using Gameplay.Core.Data.Skins;
using Gameplay.Core.Hats.Data;
using Zentar.Nakama.Server;

namespace Grimhold.Tests;

public sealed class MigrationTests
{
    [Fact]
    public void The_keys_of_an_older_version_are_moved_in_once_and_reach_the_disk_at_once()
    {
        using var folder = new SaveFolder();
        using (var first = folder.Start())
        {
            Store(("totalLvl", 14), ("currPrestiegeLvl", 2), ("currentMission", 2), ("currentGameMode", 7),
                ("weaponID", -3), ("FirstChestOpen", 1), ("WorldHelpersTimer ", 40), ("isVIP", 1));
            // ToList takes a snapshot, since a lazy query would look at the keys only after the
            // load has removed some. The login key is left out because SaveFolder.Start writes it
            // itself.
            var legacyKeys = Prefs.Keys.Where(key => key != NakamaLoginState.PrefsKey).ToList();
            first.LoadSavedGame();
            Assert.Equal(["totalLvl", "currPrestiegeLvl"], legacyKeys.Where(Prefs.Has));
            // The two level keys survive the load, so one of them gets a new value: the next run
            // must still report 14, not 99.
            Store(("totalLvl", 99));
        }

        using var stage = folder.Start();
        var data = stage.LoadSavedGame();
        Assert.Equal((14, 2), (data.CurrentLevel, data.Get<ProgressData>().PrestigeLevelReactive.CurrentValue));
        Assert.Equal(1, data.Get<ProgressData>().StoryWorldIndexReactive.CurrentValue);
        Assert.Equal(MissionMode.Protector, data.Get<CoreGameplayDataContainer>().CurrentMission);
        // The stored 7 comes out as Base and, one line on, the stored weapon -3 as 0.
        Assert.Equal(GameMode.Base, data.Get<CoreGameplayDataContainer>().CurrentGameMode);
        Assert.Equal(0, data.Get<CoreWeaponProgressData>().SelectedWeapon);
        Assert.True(data.Get<CoreGameChestDataContainer>().IsFirstChestOpened);
        Assert.Equal(40, data.Get<HelpersDataContainer>().GetAdTimer());
        Assert.False(AdsController.instance.isAdsEnabled);
    }

    [Fact]
    public void An_item_takes_its_old_value_only_the_first_time_it_is_seen()
    {
        using var stage = Stage.Start();
        var (rooms, weapons) = (new RoomProgressDataContainer(), new CoreWeaponProgressData());
        var (hats, skins, shop) = (new CoreHatProgressData(), new SkinProgressData(), new ShopUpgradeProgressData());
        Store(("W_Room_2_isOpen", 1), ("1skinOpen", 1), ("2skinOpen", 2), ("Skin_b_Purchased", 1), ("dmg", -5),
            ("dmg_price_2", 4));

        MigrateAll();
        // Room 1 had no key and was opened by isOpenAtStart. Closing it here shows whether the
        // second pass would open it again.
        RoomProgressMigrationHelper.SetRoomClosed(rooms, "W_Room_1");
        Store(("gun", 9), ("2skinOpen", 1), ("Skin_c_Purchased", 1), ("dmg", 8));
        MigrateAll();

        Assert.Equal((false, true), (rooms.IsRoomOpen("W_Room_1_isOpen"), rooms.IsRoomOpen("W_Room_2_isOpen")));
        Assert.Equal(1u, weapons.GetWeaponLevel(WeaponType.Gun));
        // Hat 2 held a 2 on the first pass, which does not count as open, and the 1 stored
        // afterwards comes too late.
        Assert.Equal([1], hats.UnlockedHats);
        Assert.Equal(["a", "b"], skins.UnlockedHats);
        skins.SetLocked("a");
        Assert.Equal(["b"], skins.UnlockedHats);
        // The level -5 is raised to 0 and the later 8 is ignored. The price level 4 comes from the
        // key that ends in the prestige level, dmg_price_2.
        Assert.Equal((0u, 4u), (shop.GetLevel(ShopUpgradeType.Damage), shop.GetPriceLevel(ShopUpgradeType.Damage)));

        void MigrateAll()
        {
            RoomProgressMigrationHelper.TryMigrate(rooms, "W_Room_1", isOpenAtStart: true);
            RoomProgressMigrationHelper.TryMigrate(rooms, "W_Room_2", isOpenAtStart: false);
            WeaponMigrationHelper.TryMigrate(weapons, WeaponType.Gun, "gun", defaultLevel: 1);
            HatMigrationHelper.Migrate([1, 2], hats);
            SkinMigrationHelper.Migrate([("a", true), ("b", false), ("c", false)], skins);
            ShopUpgradeMigrationHelper.Migrate([(ShopUpgradeType.Damage, "dmg")], prestigeLevel: 2, shop);
        }
    }

    [Fact]
    public void Dates_are_stored_in_the_invariant_form_and_anything_else_reads_as_none()
    {
        using var stage = Stage.Start();
        var date = new DateTime(2026, 3, 4, 17, 5, 9, DateTimeKind.Utc);
        PlayerPrefsHelper.SetDateDirect("date", date);
        Prefs.SetString("nonsense", "soon");

        Assert.Equal("2026-03-04T17:05:09.0000000Z", Prefs.GetString("date"));
        var read = PlayerPrefsHelper.GetDateDirect("date", DateTimeKind.Utc)!.Value;
        // DateTime equality compares ticks and ignores Kind, so Kind is compared separately.
        Assert.Equal((date, DateTimeKind.Utc), (read, read.Kind));
        Assert.Null(PlayerPrefsHelper.GetDateDirect("nonsense", DateTimeKind.Utc));
    }

    [Fact]
    public void A_count_is_moved_once_and_never_below_zero()
    {
        using var stage = Stage.Start();
        PlayerPrefsHelper.SetIntDirect("lost", -3);
        PlayerPrefsHelper.SetFloatDirect("pace", 1.5f);
        PlayerPrefsHelper.DeleteKeyDirect("pace");

        Assert.True(PlayerPrefsHelper.TryMigratePrefsUIntOut("lost", out var lost));
        // Tuple elements are evaluated from left to right and the second call discards its result,
        // so lost still holds the 0 made from -3.
        Assert.Equal((0u, false), (lost, PlayerPrefsHelper.TryMigratePrefsUIntOut("lost", out _)));
        Assert.False(PlayerPrefsHelper.TryMigratePrefsFloatOut("pace", out _));
    }

    private static void Store(params (string Key, int Value)[] entries)
    {
        foreach (var (key, value) in entries) Prefs.SetInt(key, value);
    }
}
