/*
 * Checks which weapon the hero holds after a purchase, an upgrade, a choice or a restart, and that
 * its DPS does not fall behind the weapon it replaces; further tests cover firing, poses, spread
 * and the selector list. The strength tests share one path: set the bench level, give some weapon
 * 20 shots so that it stands out, store Held.GetDPS(), grant another weapon and compare. Held and
 * Selector look up the current objects at each read, so a figure needed later must be stored
 * before the grant. Tests that do without the bench start with OpenWithoutBench, which restarts
 * the world.
 */
namespace Grimhold.Tests;

public sealed class WeaponTests : RangeTest
{
    private static WeaponLevelData Held => Weapons.currentWeapon!.weaponLevelData;

    private static WeaponSelector Selector => WeaponSelector.instance;

    [Fact]
    public void The_gun_deals_the_damage_stat_each_second_and_more_in_a_fever()
    {
        var gun = Weapons.GetWeaponDataByType(WeaponType.Gun)!;
        // The levels are replaced before SellOnly, whose ProcessUpgrades then works out the damage
        // for the new delay. A default of 100 plus 25 per cent makes 125 a second, which at 0.4 s
        // a shot is 50 per bullet.
        gun.weaponLevelDatas = [new() { shootDelay = 0.4f, weaponSprite = Held.weaponSprite }];
        SellOnly(NewUpgradeEnum.Damage, 25).Upgrade();
        Assert.Equal(125, Upgrades.GetCurrentUpgrade(NewUpgradeEnum.Damage));
        Assert.Equal((50, 125), (Held.CurrentDamage, Held.GetDPS()));
        Assert.Equal(125, Weapons.GetCurrentWeaponDPS().weaponBaseDPS);
        PrestigeController.instance.prestigeBaseDPS = new(50);
        Assert.Equal(125, Held.PrestigeBaseDamage());

        PlayerFeverController.instance.damageMul = 1.5f;
        PlayerFeverController.instance.Activate();
        Weapons.currentWeapon!.Shoot(null);

        // The fever multiplies the single shot, 50 × 1.5 = 75, and the bullet keeps the flag.
        Assert.Equal((75, true), (Flying.Single().damage, Flying.Single().fevered));
    }

    [Fact]
    public void A_small_gain_in_fever_power_counts_with_a_weak_weapon_too()
    {
        const int shots = 300;
        Held.CurrentDamage = 10;
        PlayerFeverController.instance.damageMul = 1.53f;
        PlayerFeverController.instance.Activate();

        // 10 × 1.53 is 15.3, which a plain cut would always turn into 15, so the average is
        // tested. No stage time passes in the loop, and all the bullets are still there to be
        // summed.
        for (var shot = 0; shot < shots; shot++) Weapons.currentWeapon!.Shoot(null);

        Assert.InRange(Flying.Sum(bullet => (int)bullet.damage) / (float)shots, 15.2f, 15.4f);
    }

    [Fact]
    public void A_level_without_a_template_takes_the_next_lower_one_or_the_lowest()
    {
        var (second, fifth) = (new Weapon(), new Weapon());
        var templates = new LevelToWeaponData(WeaponType.Gun, new((2, second), (5, fifth)));

        // Level 4 falls back to 2 and level 9 to 5. Level 1 lies below both templates and takes
        // the lowest, 2.
        Assert.Equal([second, second, second, fifth, fifth], new[] { 1, 2, 4, 5, 9 }.Select(templates.GetWeapon));
    }

    [Fact]
    public void A_shot_is_seen_and_heard_in_the_call_that_fires_it()
    {
        List<string> heard = [];
        Sound.Played += clip => heard.Add(clip.Name);

        Weapons.currentWeapon!.Shoot(null);

        // The stage has not been stepped since the shot, so sound and bullet must come from Shoot
        // itself and the bullet is still at the muzzle. Only the particles need a frame.
        Assert.Equal([SoundKeys.ShotPistol], heard);
        Assert.Equal(Weapons.currentWeapon.shootT.Position, Flying.Single().Transform.Position);
        Stage.Step();
        Assert.NotEqual(0, Weapons.currentWeapon.shootParticle.Count);
    }

    [Fact]
    public void Every_weapon_hits_at_arm_s_length_and_at_the_edge_of_its_range()
    {
        // RangeTest switches the shooter off; here the hero has to find the target and fire by
        // himself.
        PlayerShooter.instance.Enabled = true;
        foreach (var distance in new[] { 0.9f, 7.5f })
        {
            var (target, hits) = AddTarget(0, distance);
            foreach (var type in Enum.GetValues<WeaponType>())
            {
                Weapons.SetCurrentWeapon(type);
                // Bullets of the previous weapon are removed before the hits are cleared;
                // otherwise a late one could count for the weapon now under test.
                Flying.ForEach(bullet => bullet.DestroyBullet());
                hits.Clear();
                Stage.Run(2);
                Assert.True(hits.Sum() > 0, $"{type} does nothing at {distance} m");
            }

            target.Object.Destroy();
        }

        // After all those changes a single active weapon may remain on the hero.
        Assert.Single(Player.FindAllBelow<Weapon>());
    }

    [Fact]
    public void Spread_gives_the_same_weapon_after_buying_after_loading_and_at_every_equip()
    {
        SellOnly(NewUpgradeEnum.Spread, 40).Upgrade();

        // The second round repeats the equipping after ProcessUpgrades has run again. A spread
        // applied on top of an earlier one would then show as figures other than 125 and 9.
        for (var round = 0; round < 2; round++)
        {
            Weapons.SetCurrentWeapon(WeaponType.Minigun);
            Assert.Equal(125, Held.GetDPS());
            Weapons.SetCurrentWeapon(WeaponType.Shotgun);
            Assert.Equal(9, Held.shotsCount);
            Upgrades.ProcessUpgrades();
        }
    }

    [Fact]
    public void One_pose_fades_into_the_next_and_a_staff_is_lowered_late_and_slowly()
    {
        var poses = PlayerAnimsController.instance;
        // The share of a pose that fades in or out in one frame. The rifle's weight falls by it
        // while the staff's rises by it, after half a second in which the rifle pose has fully
        // settled.
        var step = PlayerShooter.instance.aimingTime * (float)Time.FrameLength;
        PlayerShooter.instance.Enabled = true;
        Weapons.SetCurrentWeapon(WeaponType.ARiffle);
        Stage.Run(0.5);
        Weapons.SetCurrentWeapon(WeaponType.Staff);
        Stage.Step();
        Assert.Equal(1 - step, poses.riffleHoldRig.Weight, 0.001f);
        Assert.Equal(step, poses.staffRig.Weight, 0.001f);

        var (target, _) = AddTarget(0, 4);
        Stage.Run(1);
        target.Object.Destroy();
        // With its target gone the staff stays raised for about 0.25 s. The first frame of
        // lowering then takes off only half a step, so it sinks at half the usual speed.
        Assert.Equal(0.25, Stage.RunUntil(() => poses.staffAimingRig.Weight < 1), 0.03);
        Assert.Equal(1 - step / 2, poses.staffAimingRig.Weight, 0.001f);
    }

    [Fact]
    public void No_spread_stops_the_minigun()
    {
        SellOnly(NewUpgradeEnum.Spread, 250).Upgrade();
        Weapons.SetCurrentWeapon(WeaponType.Minigun);

        // However large the spread, the delay stops at ShortestDelay, which keeps the DPS, damage
        // divided by delay, above zero.
        Assert.Equal(WeaponLevelData.ShortestDelay, Held.shootDelay);
        Assert.True(Held.GetDPS() > 0);
    }

    [Fact]
    public void Pellets_fan_out_evenly_and_half_as_far_upwards()
    {
        var level = new WeaponLevelData { shotsCount = 5, angleRange = (-20, 20) };
        // Both ends of the range get a pellet, so five pellets leave four gaps of 40 / 4 = 10
        // degrees.
        Assert.Equal([-20, -10, 0, 10, 20], Enumerable.Range(0, 5).Select(level.AngleOf));

        var ways = Enumerable.Range(0, 200).Select(_ => Weapon.GetPointOnUnitSphereCap(Vector3.Right, 30)).ToList();
        // A cap of 30 degrees reaches sin 30° = 0.5 sideways and half of that, 0.25, upwards. The
        // lower bounds demand that some of the 200 random directions come close to the edge.
        Assert.InRange(ways.Max(way => way.Z), 0.48f, 0.501f);
        Assert.InRange(ways.Max(way => way.Y), 0.24f, 0.251f);
    }

    [Fact]
    public void A_granted_golden_weapon_raises_the_bench_and_is_still_held_after_a_restart()
    {
        // The level at which the bench gives the plain shotgun; granting the golden one must raise
        // the bench to it.
        var benchLevel = Weapons.GetWeaponDataByType(WeaponType.Shotgun)!.DataOf(1).NewUpgradeLevel;
        Weapons.OnWeaponPurchased(WeaponType.Shotgun_Gold, 1);
        var damage = Upgrades.GetCurrentUpgrade(NewUpgradeEnum.Damage);

        Stage.ExpectError("Weapon Shotgun_Gold w level:1 is already purchased!");
        // The repeated purchase may only log the error. Damage was read before it and is compared
        // after the restart, so neither step may change it.
        Weapons.OnWeaponPurchased(WeaponType.Shotgun_Gold, 1);
        Stage.RestartWorld();

        Assert.Equal((WeaponType.Shotgun_Gold, benchLevel), (Weapons.currWeaponType, Upgrades.BenchUpgrades.MainLevel));
        var onBench = Weapons.GetWeaponDataFromUpgradeLevel(benchLevel);
        // The bench itself still gives the plain shotgun at this level, although the golden one is
        // held.
        Assert.Same(Weapons.GetWeaponDataByType(WeaponType.Shotgun)!.DataOf(1), onBench);
        Assert.Equal(damage, Upgrades.GetCurrentUpgrade(NewUpgradeEnum.Damage));
    }

    [Theory]
    [InlineData(0.5, 1)]
    [InlineData(1, 1)]
    [InlineData(1, 50)]
    public void A_granted_weapon_is_as_strong_as_that_of_the_bench_which_it_replaces(double share, int shots)
    {
        // Neither 1 nor 50 shots of its own may show in the result: the golden gun has to end up
        // at the DPS of the weapon it replaces, or at most a tenth above.
        Weapons.GetWeaponDataByType(WeaponType.Gun_Gold)!.DataOf(1).shotsCount = shots;
        var level = (int)(Upgrades.BenchUpgrades.MainConfig!.MaxLevel * share);
        Upgrades.ForceUpgradeGroupLevel(Upgrades.BenchUpgrades, level);
        Weapons.GetWeaponDataFromUpgradeLevel(level)!.shotsCount = 20;
        // Init comes after the shot count is changed and before the DPS is read, so that the
        // comparison starts from the strengthened bench weapon.
        Selector.Init();
        var before = Held.GetDPS();

        Weapons.OnWeaponPurchased(WeaponType.Gun_Gold, 1);

        Assert.Equal(WeaponType.Gun_Gold, Weapons.currWeaponType);
        Assert.InRange(Held.GetDPS(), before, before * 11 / 10);
    }

    [Fact]
    public void A_granted_weapon_is_no_weaker_than_the_golden_one_of_the_bench_level_which_it_replaces()
    {
        // Here the strong weapon is itself a granted one, so the gun has to take its measure from
        // that and not from the plain weapon of the bench level.
        Weapons.GetWeaponDataByType(WeaponType.Bazooka_Gold)!.DataOf(1).shotsCount = 20;
        Weapons.OnWeaponPurchased(WeaponType.Bazooka_Gold, 1);
        var before = Held.GetDPS();

        Weapons.OnWeaponPurchased(WeaponType.Gun_Gold, 1);

        Assert.Equal(WeaponType.Gun_Gold, Weapons.currWeaponType);
        Assert.InRange(Held.GetDPS(), before, before * 11 / 10);
    }

    [Theory]
    [InlineData(WeaponType.Gun_Gold)]
    [InlineData(WeaponType.Minigun_Gold)] // Comes with the next bench level.
    public void A_granted_weapon_is_no_weaker_than_one_granted_before(WeaponType next)
    {
        var nextLevel = Weapons.GetWeaponDataByType(WeaponType.Minigun)!.DataOf(1).NewUpgradeLevel;
        Upgrades.ForceUpgradeGroupLevel(Upgrades.BenchUpgrades, nextLevel - 1);
        Weapons.GetWeaponDataFromUpgradeLevel(nextLevel - 1)!.shotsCount = 20;
        // Strength is handed on twice: from the bench weapon with 20 shots to this one, and from
        // this one to the next.
        Weapons.OnWeaponPurchased(WeaponType.Bunny_Shooter, 1);
        var before = Held.GetDPS();

        Weapons.OnWeaponPurchased(next, 1);

        Assert.Equal(next, Weapons.currWeaponType);
        Assert.True(Held.GetDPS() >= before, $"{before} before, {Held.GetDPS()} after");
    }

    [Fact]
    public void A_golden_weapon_that_brings_the_next_bench_level_is_no_weaker_than_that_of_the_last()
    {
        // One level below that of the golden shotgun, so the purchase also moves the bench up,
        // away from the weapon with 20 shots.
        var level = Weapons.GetWeaponDataByType(WeaponType.Shotgun_Gold)!.DataOf(1).NewUpgradeLevel - 1;
        Upgrades.ForceUpgradeGroupLevel(Upgrades.BenchUpgrades, level);
        Weapons.GetWeaponDataFromUpgradeLevel(level)!.shotsCount = 20;
        Selector.Init();
        var before = Held.GetDPS();

        Weapons.OnWeaponPurchased(WeaponType.Shotgun_Gold, 1);

        Assert.Equal((WeaponType.Shotgun_Gold, level + 1), (Weapons.currWeaponType, Upgrades.BenchUpgrades.MainLevel));
        Assert.True(Held.GetDPS() >= before, $"{before} became {Held.GetDPS()}.");
    }

    [Fact]
    public void Weapons_bought_at_home_are_no_weaker_than_the_one_that_waits_in_the_story()
    {
        Upgrades.ForceUpgradeGroupLevel(Upgrades.BenchUpgrades, 10);
        Weapons.GetWeaponDataFromUpgradeLevel(10)!.shotsCount = 20;
        Weapons.OnWeaponPurchased(WeaponType.Minigun_Gold, 1);
        var before = Held.GetDPS();
        // Makes sure that the held weapon really has been strengthened; otherwise the comparison
        // at the end would prove little.
        Assert.True(Held.Strength > 1.5);

        Stage.GoHome();
        Stage.Await(ApplicationState.ReloadGameAsync());
        Stage.RunUntilPlayable();
        // The two purchases are made in base mode, while the strong minigun belongs to the story.
        // After the return the last one bought is held and must match it.
        Assert.True(GameModeController.isInBaseMode);
        Weapons.OnWeaponPurchased(WeaponType.Bunny_Shooter, 1);
        Weapons.OnWeaponPurchased(WeaponType.Gun_Gold, 1);
        GameModeController.GoToStoryMode();
        Stage.RestartWorld();

        Assert.Equal(WeaponType.Gun_Gold, Weapons.currWeaponType);
        Assert.True(Held.GetDPS() >= before, $"{before} became {Held.GetDPS()}.");
    }

    [Fact]
    public void A_golden_weapon_of_an_older_save_is_no_weaker_than_one_granted_before()
    {
        Weapons.GetWeaponDataByType(WeaponType.Bunny_Shooter)!.DataOf(1).shotsCount = 20;
        Weapons.OnWeaponPurchased(WeaponType.Bunny_Shooter, 1);
        var before = Held.GetDPS();
        Weapons.OnWeaponPurchased(WeaponType.Gun_Gold, 1);

        // It does not say how strong they were.
        var progress = DataManager.Instance.Get<CoreWeaponProgressData>();
        // With the recorded strength set to 0, Init cannot read it back and must still give the
        // gun at least the DPS of the weapon granted before it.
        Json.Fill(progress, """{ "held_strength": 0 }""", JsonLists.Replace);
        Selector.Init();

        Assert.Equal(WeaponType.Gun_Gold, Weapons.currWeaponType);
        Assert.True(Held.GetDPS() >= before, $"{before} became {Held.GetDPS()}.");
    }

    [Fact]
    public void An_offers_weapon_does_not_outshine_that_of_the_next_level_pack()
    {
        var level = Weapons.GetWeaponDataByType(WeaponType.Minigun)!.DataOf(1).NewUpgradeLevel - 1;
        // The 20 shots go to the weapon one level below the bench's present one. If the first
        // grant drew on it and the second did not, the second would come out weaker.
        Weapons.GetWeaponDataFromUpgradeLevel(level - 1)!.shotsCount = 20;
        Upgrades.ForceUpgradeGroupLevel(Upgrades.BenchUpgrades, level);
        Weapons.OnWeaponPurchased(WeaponType.Gun_Gold, 1);
        var before = Held.GetDPS();

        Weapons.OnWeaponPurchased(WeaponType.Minigun_Gold, 1);

        Assert.True(Held.GetDPS() >= before, $"{before} became {Held.GetDPS()}.");
    }

    [Fact]
    public void A_golden_weapon_of_an_earlier_round_does_not_stand_in_for_a_better_one_from_the_bench()
    {
        Upgrades.ForceUpgradeGroupLevel(Upgrades.BenchUpgrades, 6);
        Weapons.OnWeaponPurchased(WeaponType.Shotgun_Gold, 1);
        Stage.BeginNextRound();
        Assert.Equal(WeaponType.Shotgun_Gold, Weapons.currWeaponType);

        // Once the bench is back at 6 and Init chooses anew, its own weapon wins over the golden
        // one carried over from the round before.
        Upgrades.ForceUpgradeGroupLevel(Upgrades.BenchUpgrades, 6);
        Selector.Init();
        Assert.Equal(Weapons.GetBenchWeapon(6)!.weaponType, Weapons.currWeaponType);
    }

    [Fact]
    public void A_level_without_a_template_gets_the_next_lower_one_and_says_so_once()
    {
        var hand = PlayerInGameWeaponsContainer.Instance;
        Stage.ExpectError("There isn't a dedicated prefab for level 3 Minigun_Gold, using prefab for level 1");

        var weapon = hand.GetWeaponForLevel(WeaponType.Minigun_Gold, 3);

        Assert.Same(weapon, hand.GetWeaponForLevel(WeaponType.Minigun_Gold, 3));
        // Level 0 lies below the only template and gets that same weapon. The log is searched
        // after all three calls, so the fallback is reported just once.
        Assert.Same(weapon, hand.GetWeaponForLevel(WeaponType.Minigun_Gold, 0));
        Assert.Single(Stage.Lines, line => line.Text.Contains("dedicated prefab"));
    }

    [Fact]
    public void Without_the_bench_a_weaker_weapon_is_taken_up_only_by_choice()
    {
        OpenWithoutBench(WeaponType.Shotgun);
        Weapons.OnWeaponUpgraded(WeaponType.Laser, 1);
        Weapons.OnWeaponUpgraded(WeaponType.MicroSMG, 1);
        // The laser is taken up at once, while the weaker MicroSMG only waits in the selector.
        // Selector.weaponType can therefore differ from the weapon in hand.
        Assert.Equal((WeaponType.Laser, WeaponType.MicroSMG), (Weapons.currWeaponType, Selector.weaponType));
        Assert.False(Selector.arrowObj!.IsActive);

        Stage.Step();
        Stage.Press(Selector.barObj!);
        Assert.True(Selector.arrowObj.IsActive);
        Stage.RestartWorld();

        Assert.Equal(WeaponType.Shotgun, Weapons.currWeaponType);
    }

    [Theory]
    [InlineData(1, WeaponType.Shotgun)]
    [InlineData(1_000_000, WeaponType.Gun_Gold)]
    public void Without_the_bench_a_granted_weapon_is_taken_up_only_if_it_is_no_weaker(int damage, WeaponType held)
    {
        OpenWithoutBench(WeaponType.Shotgun);
        Selector.OnWeaponChanged(WeaponType.Shotgun, 1, forceChange: true);
        Weapons.GetWeaponDataByType(WeaponType.Gun_Gold)!.DataOf(1).CurrentDamage = damage;

        Weapons.OnWeaponPurchased(WeaponType.Gun_Gold, 1);
        Assert.Equal(held, Weapons.currWeaponType);

        // The restart shows that loading comes to the same decision as the grant did.
        Stage.RestartWorld();
        Assert.Equal(held, Weapons.currWeaponType);
    }

    [Fact]
    public void The_list_catches_up_when_it_opens_and_a_bar_equips_its_weapon()
    {
        OpenWithoutBench(WeaponType.Shotgun, WeaponType.Laser);
        Selector.OnWeaponChanged(WeaponType.Shotgun, 1, forceChange: true);
        var list = WeaponsSelectorMenuController.instance!;
        // The list still has one bar although more weapons are owned; opening it brings the number
        // to three.
        Assert.Single(list.weaponSelectorBars);

        Stage.Step();
        Stage.Press(list.buttonImgTransform.Object);
        Stage.Run(0.5);
        // The query is lazy and runs in the assertion below, before the laser is equipped. Read
        // after the press, it would compare with another held weapon.
        var stronger = list.weaponSelectorBars.Select(bar => bar.dpsText.Text.EndsWith("<sprite=0>"));
        Assert.Equal([false, false, true], stronger);
        Stage.Press(list.weaponSelectorBars[2]);

        Assert.Equal(WeaponType.Laser, Weapons.currWeaponType);
        Assert.Same(Weapons.currentWeapon, Weapons.GetWeaponDataByType(WeaponType.Laser)!.Weapon);
        Assert.Equal([false, false, true], list.weaponSelectorBars.Select(bar => bar.selectedObj.IsActive));
    }

    [Fact]
    public void A_thumb_that_lands_on_the_open_list_can_still_steer()
    {
        OpenWithoutBench(WeaponType.Shotgun);
        var list = WeaponsSelectorMenuController.instance!;
        Stage.Step();
        Stage.Press(list.buttonImgTransform.Object);
        Stage.Run(0.5);

        // The touch begins on a bar, not on free screen, and the move from there must still reach
        // the player's steering.
        var thumb = list.weaponSelectorBars[0].Object.Rect.ScreenBox.Center;
        Stage.Hold(thumb);
        Stage.MoveTo(thumb + new Vector2(0, 60));
        Assert.True(PlayerController.instance.isInput);

        Stage.Release();
        Assert.False(PlayerController.instance.isInput);
    }

    /// <summary>
    /// Upgrades go off and the levels are set before the restart, so the reopened world starts from
    /// them. Callers look up the selector and its list only afterwards.
    /// </summary>
    private void OpenWithoutBench(params WeaponType[] types)
    {
        SwitchUpgradesOff();
        foreach (var type in types) Weapons.SetWeaponDataLevel(type, 1);
        Stage.RestartWorld();
    }
}
