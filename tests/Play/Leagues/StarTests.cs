/*
 * Checks how many league stars each deed in the game is worth. A test enters a world with leagues
 * switched on, writes its own star lists into the configuration, performs a deed and compares the
 * change of the rating, which Gain measures. The lists hold different numbers, so the amount paid
 * also tells which list and which entry was used. The lists must be in place before the deed,
 * because the payment is read from them when it happens.
 */
using Gameplay.GridSystemAdapter.Save.Data.Player;
using Meta.Leagues.Configuration;
using Meta.PiggyRace;
using static Grimhold.Tests.LeaguePlay;

namespace Grimhold.Tests;

public sealed class StarTests
{
    private static LeagueConfiguration Config => Setting<LeagueConfiguration>();

    /// <summary>
    /// Looked up anew on each use, because tests replace the whole star object after they have
    /// entered the world.
    /// </summary>
    private static LeagueStarConfig Stars => Config.Stars;

    [Fact]
    public void Each_feature_pays_the_stars_of_its_own_list()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, level: 3, save: SkipIntroduction);
        var (signals, race) = (Service<SignalBus>(), DataManager.Instance.Get<PiggyRaceDataContainer>());
        // The promotion values add up from tier to tier, so the borders lie at 10, 30 and 60
        // points.
        Setting<PiggyRaceConfig>().GetDeserialized().Tiers =
            [new() { PromotionValue = 10 }, new() { PromotionValue = 20 }, new() { PromotionValue = 30 }];
        Config.GetDeserialized().LeagueStarConfig = new()
        {
            PiggyTierStarUpdates = [1, 2, 3],
            PiggyRankMilestones = [1, 3, 10],
            PiggyRankRewards = [30, 20, 10],
            LevelStars = [11, 12, 13, 14],
            BossDefeatStars = [21, 22, 23, 24],
            BaseLevelStars = [31, 32, 33, 34, 35],
            KillCount = 3,
            KillStars = 7,
        };

        Assert.Equal(0, Gain(() => ScoreInRace(from: 5, to: 9)));
        // Going from 25 to 65 crosses the borders at 30 and 60, which pays 2 + 3 stars in one
        // signal.
        Assert.Equal(5, Gain(() => ScoreInRace(from: 25, to: 65)));

        // The finished race is opened twice, and then the next one.
        Assert.Equal([20, 0], [Gain(() => FinishRace(3)), Gain(() => FinishRace(3))]);
        // Four days later counts as another race; without this the next finish would pay 0, as the
        // repeated one did. Place 4 lies past milestone 3 and within milestone 10, hence 10 stars.
        race.JoinedStartTime += TimeSpan.FromDays(4);
        Assert.Equal(10, Gain(() => FinishRace(4)));

        // Only the third kill completes the count of 3, and the fourth begins a new one.
        Assert.Equal([0, 0, 7, 0], Enumerable.Range(0, 4).Select(_ => Gain(Kill)));
        // The signal names just the station, so the level has to be stored before it is fired.
        // Level 3 pays the entry at index 3, whereas finishing the third level below pays index 2.
        DataManager.Instance.Get<PlayerBaseDataContainer>().SetUpgradeLevel(BaseDefence.BaseStation, 3);
        Assert.Equal(34, Gain(() => signals.Fire(new BaseSignals.BaseFinishUpgradeSignal(BaseDefence.BaseStation))));
        Assert.Equal(13, Gain(WorldPlay.Levels.FinishLvl));

        void ScoreInRace(int from, int to)
        {
            // The signal carries only the gain, so the score must already hold the new total for
            // the old one to follow: 65 - 40 = 25.
            race.PlayerScore = to;
            signals.Fire(new PiggyRaceSignals.PiggyRaceScoreAddedSignal((uint)(to - from)));
        }

        static void FinishRace(int place) => PiggyRaceRaceScreen.RaisePiggyFinished(place);

        static void Kill() => GameEventController.instance.SendEvent(GameEvent.EnemyKill, 1);
    }

    [Fact]
    public void The_older_stations_pay_for_a_hat_a_helper_upgrade_and_a_weapon_upgrade()
    {
        using var stage = WorldPlay.Enter(it =>
        {
            SwitchLeaguesOn(it);
            // With the newer upgrade system off, purchases go through the older controllers used
            // below.
            Setting<UpgradeSystemConfig>().enabled = false;
        }, save: SkipIntroduction);
        Config.GetDeserialized().LeagueStarConfig =
            new()
            {
                HatStars = new() { ["1"] = 5, ["2"] = 6 },
                HelperDurationStars = [11, 12, 13],
                HelperPowerStars = [3, 4],
            };
        HeroPlay.Give(LootType.Coin_1, 1_000_000);
        HeroPlay.Give(LootType.HelperMedal_1, 1000);

        // Buy counts hats from 0 and the star list from 1, so hat 1 pays the entry "2". Await
        // finishes the purchase before Gain reads the rating again.
        Assert.Equal(6, Gain(() => stage.Await(HatsController.instance.Buy(1))));
        Assert.Equal(12, Gain(HelpersUpgradeController.instance.TryBuyUpgrade));
        // A level beyond the end of the list is paid like the last entry, so level 9 gives 4.
        Assert.Equal([3, 4, 4], new[] { 1, 2, 9 }.Select(Config.GetHelperPowerStars));

        var weapon = WeaponUpgradesController.instance.upgrades.First(it => it is { IsOnSale: true, level: 0 });
        // One list for each weapon type, found by the number of the type. The filler of 1 makes a
        // payment from the wrong list show up, and the step from level 0 to 1 pays index 1.
        Stars.WeaponUpgradeStars = [.. Enum.GetValues<WeaponType>().Select(_ => new List<int> { 1 })];
        Stars.WeaponUpgradeStars[(int)weapon.weaponType] = [20, 21, 22];
        Assert.Equal(21, Gain(() => stage.Await(weapon.BuyUpgrade())));
    }

    [Fact]
    public void The_boss_of_the_third_world_pays_the_third_entry()
    {
        // A kill count of 1000 keeps the boss's own kill from adding kill stars to the 23.
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, level: 3, save: SkipIntroduction);
        (Stars.BossDefeatStars, Stars.KillCount) = ([21, 22, 23, 24], 1000);
        var boss =
            EnemyArena.Add(EnemyArena.Walker, HeroPlay.Hero.Position + Vector3.UnitZ, data => data.isBoss = true);

        Assert.Equal(23, Gain(() => EnemyArena.Kill(boss)));
    }

    [Fact]
    public void Prestige_multiplies_to_the_even_neighbour_and_missing_lists_are_worth_nothing()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn);
        Config.GetDeserialized().LeagueStarConfig = new() { PrestigeLevelMultipliers = [1.5f] };
        // Without a star list a hat is worth its health bonus times the multiplier: 5 * 1.5 = 7.5
        // becomes 8, and 3 * 1.5 = 4.5 becomes 4. Rounding halves up would give 5 for the second.
        HatsController.instance.skinDatas = [new() { plusHPValue = 5 }, new() { plusHPValue = 3 }];

        Assert.Equal([8, 4], [Config.GetHatStar(1), Config.GetHatStar(2)]);
        // An entry in the list takes the place of the health bonus but is still multiplied: 20 *
        // 1.5 = 30.
        Stars.HatStars = new() { ["1"] = 20 };
        Assert.Equal(30, Config.GetHatStar(1));
        Assert.All(
            [
                Config.GetLevelUpgrade(2), Config.GetWeaponUpgrade(1, 1), Config.GetBossDefeatStars(1),
                Config.GetPiggyFinishUpdate(1), Config.GetBaseUnitUpgrade((ShardRarity)7, 1),
            ],
            stars => Assert.Equal(0, stars));
    }

    [Fact]
    public void The_prestige_menu_tells_the_multiplier_of_the_moment()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn);
        var (menu, round) = (PrestiegeUIController.instance, PrestigeController.instance.CurrentPrestiegeData());

        // At most two decimals are shown, and a whole number has none.
        foreach (var (multiplier, shown) in ((float, string)[])[(2, "2"), (1.256f, "1.26")])
        {
            Stars.PrestigeLevelMultipliers = [multiplier];
            menu.EnableMenu(round, round);
            stage.Run(0.5);

            var view = menu.menu.FindBelow<PrestigeStarsInfoView>()!;
            Assert.Equal(("x" + shown, "Star multiplier: " + shown), (view._starAmount.Text, view._starInfo.Text));
            menu.menu.CloseFast();
        }
    }

    [Fact]
    public void Each_gain_is_announced_once_and_none_before_the_start_level()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        var announced = new List<int>();
        LeagueStateHandler.OnScoreChange += (_, amount, _) => announced.Add(amount);

        Config.StartLevel = 2;
        // These five stars fall before the start level and are dropped, which is why the rating
        // ends at 49 + 1 + 2 = 52.
        AddStars(5);
        Config.StartLevel = 1;
        AddStars(49);
        AddStars(1);
        // No frame passes between the gains, so a further one arrives while the league up is still
        // being confirmed. It must count towards the rating and leave a single log line, not start
        // a second confirmation.
        AddStars(2);
        stage.Run(0.5);

        Assert.Equal([49, 1, 2], announced.Where(amount => amount != 0));
        Assert.Equal((52, 1), (Leagues.CurrentRating, Leagues.CurrentLeagueIndex));
        Assert.Single(stage.Lines, line => line.Text.Contains("Already confirming league up"));
    }

    /// <summary>
    /// Returns the difference in rating, so deeds in the same test don't disturb each other's
    /// numbers. The deed has to pay before it returns; anything paid in a later frame is missed.
    /// </summary>
    private static int Gain(Action deed)
    {
        var before = Leagues.CurrentRating;
        deed();
        return Leagues.CurrentRating - before;
    }
}
