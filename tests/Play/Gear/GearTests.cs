/*
 * Follows pieces of gear from collecting through upgrading, merging, wearing and resetting to
 * their saved form, and checks their effect on damage and health. The constructor replaces level
 * costs and caps with small numbers, from which the expected amounts below are worked out. Most
 * tests call GearInstance and the gear manager directly; a few press cards on the list and merge
 * screens. Restarts serve to show what the save really holds.
 */
using static Grimhold.Tests.GearPlay;

namespace Grimhold.Tests;

public sealed class GearTests : IDisposable
{
    private const LootType Cash = LootType.BaseComponent1;

    private static readonly Type Boots = typeof(GearBootsConfig);

    private readonly Stage _stage = Enter(_ => Setting<GearsRemoteConfig>().IsEnable = true);
    private readonly GearBootsConfig _boots;

    /// <summary>
    /// The first level costs 2 shards and no cash, the second 4 shards and 50 cash. Beyond the end
    /// of the cash list its last entry applies again, so the third costs 6 shards and 50 cash. The
    /// level caps are listed by rarity from Common upwards, which gives Common a cap of 3.
    /// </summary>
    public GearTests()
    {
        (Gears.Config._levelsShards, Gears.Config._levelsCost) = ([2, 4, 6], [0, 50]);
        Gears.Config._maxLevelPerRarity = [3, 8, 9, 10, 11, 12];
        _boots = Design<GearBootsConfig>();
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Three_equal_pieces_become_one_of_the_next_rarity_with_the_highest_level()
    {
        var (target, others) = (Own(_boots, Rarity.Magic, 4), new[] { 1, 7 }.Select(Magic).ToList());

        target.Merge(others);

        // Loads the save anew, so the result is judged by what was written and not by the objects
        // in memory.
        var kept = Assert.Single(GearsSave.Load(Gears.Config).Gears);
        Assert.Equal((target.GetID(), Rarity.Rare, 7), (kept.ID, kept.Rarity, kept.Level));
        // The two consumed pieces must lose their own entries, or they would linger in the
        // preferences.
        Assert.Single(Prefs.Keys, key => key.StartsWith("ZT_InvSave_Gear_"));

        GearInstance Magic(int level) => Own(_boots, Rarity.Magic, level);
    }

    [Fact]
    public void Nothing_else_merges_and_ultimate_pieces_light_no_badge()
    {
        GearInstance[] best = [.. Enumerable.Range(0, 3).Select(_ => Own(_boots, Rarity.Ultimate))];
        var (target, twin) = (Own(_boots), Own(_boots));
        // The stranger is of the same type but of another design, which is enough to rule out a
        // merge.
        var (rarer, stranger) = (Own(_boots, Rarity.Magic), Own(Design<GearBootsConfig>()));
        Assert.False(Gears.HasStuffToMerge());

        best[0].Merge(best[1..]);
        target.Merge([twin]);
        // Four bad trios for the target: the twin used twice, the target as its own material, a
        // rarer piece and another design.
        foreach (var third in (GearInstance[])[twin, target, rarer, stranger]) target.Merge([twin, third]);

        // 3 ultimate, 2 common and 2 odd pieces make 7, so nothing was consumed.
        Assert.Equal((7, Rarity.Common), (Gears.Save.Gears.Count, target.Rarity));
        // The third equal common piece completes a real triple and lights the badge.
        Own(_boots);
        Assert.True(Gears.HasStuffToMerge());
    }

    [Fact]
    public void A_level_takes_shards_and_cash_and_stops_where_either_or_the_rarity_ends()
    {
        var piece = Own(_boots);
        Gears.AddShards(Boots, 100);
        Give(Cash, 49);
        // The first level took 2 shards and no cash. The second needs 50 cash, and 49 is one
        // short, so the other four calls change nothing.
        Assert.Equal((1, 98, 49), UpgradeAllTheWay());

        Give(Cash, 451);
        // With 500 cash two more levels follow: 98 - 4 - 6 = 88 shards and 500 - 50 - 50 = 400
        // cash. Level 3 is the cap for Common and stops the rest.
        Assert.Equal((3, 88, 400), UpgradeAllTheWay());
        Assert.Equal((1, 0), (piece.UpgradeShardsNeeded(), (int)piece.UpgradePrice()));

        (int, int, int) UpgradeAllTheWay()
        {
            for (var i = 0; i < 5; i++) piece.DoUpgrade();
            return (piece.GetLevel(), Gears.ShardsAmount(Boots), Owned(Cash));
        }
    }

    [Fact]
    public void A_second_tap_on_a_piece_in_the_list_does_not_pay_for_its_next_level()
    {
        for (var i = 0; i < 20; i++) Own(_boots);
        Gears.AddShards(Boots, 100);
        Give(Cash, 50);
        var list = (GearsGlobalView)Service<UIManager>().Open<IGearsGlobalView>()!;
        list.Inspect(Gears.GetAllGearInstances()[0]);
        _stage.Run(0.5);
        // Remembers where the upgrade button lies, because the popup is closed again before the
        // taps.
        var price = Scenes.Find<GearInfosPopup>()!.UpgradeButton.Rect.ScreenBox;
        Service<UIManager>().Close<IGearInfoPopup>();
        _stage.Run(1.5);

        // Picks a card whose centre lies under that button. The twenty pieces fill the list; First
        // throws if no card is there.
        var place = list.FindAllBelow<GearUpgradeVisual>()
            .Select(piece => piece.Require<Rect>().ScreenBox.Center).First(price.Contains);
        _stage.Press(place);
        _stage.Run(0.7);
        // The first tap opened the popup under the finger. 0.7 s later the upgrade button must
        // still ignore the tap.
        _stage.Press(place);
        Assert.Equal(100, Gears.ShardsAmount(Boots));

        _stage.Run(0.6);
        _stage.Press(place);
        _stage.Press(place);
        // Two quick taps now buy two levels, 2 + 4 shards, so the waiting applies to the opening
        // and not between upgrades.
        Assert.Equal(94, Gears.ShardsAmount(Boots));
    }

    [Fact]
    public void A_reset_refunds_once_and_empties_the_slot()
    {
        var piece = Own(_boots, Rarity.Rare, level: 2);
        piece.Select();

        piece.Reset();
        piece.Reset();

        // The cash is 0 + 50 for two levels. A second refund would double both amounts.
        Assert.Equal((33, 50), (Gears.ShardsAmount(Boots), Owned(Cash)));
        // A single null stands for one empty slot, and a factor of 1 means no bonus.
        Assert.Equal([null], Gears.GetSelectedIDsOfType(Boots));
        Assert.Equal(1, Gears.GetStatImprovement(ShopBonusType.Damage));
    }

    [Fact]
    public void Worn_pieces_add_up_on_the_screen_in_bullets_and_in_health()
    {
        var health = PlayerHealth.instance.totalHealth;
        Own(_boots).Select();
        Wear<GearGlassesConfig>(ShopBonusType.Damage, 0.10f);
        Wear<GearWatchConfig>(ShopBonusType.Health, 0.5f);
        // Owned but not worn, so its large share must not count in the totals; it only earns the
        // mark for a better piece.
        Own(Design<GearBootsConfig>(share: 9));

        var screen = (GearsGlobalView)Service<UIManager>().Open<IGearsGlobalView>()!;

        // Boots give 5 and glasses 10 per cent of damage, which are added, not multiplied: 115%.
        // The same factor turns a bullet of 1000 into 1150.
        Assert.Equal(("115%", "150%", "100%"), (screen.AttackText.Text, screen.HealthText.Text, screen.SpeedText.Text));
        Assert.Equal(1150, DamagePipeline.Apply(1000, receiver: null, fevered: false));
        Assert.Equal(health * 3 / 2, PlayerHealth.instance.totalHealth);
        Assert.True(Assert.Single(screen.FindAllBelow<GearUpgradeVisual>()).BetterMark.IsActive);
    }

    [Fact]
    public void A_level_that_adds_half_a_per_cent_of_health_counts_too()
    {
        var upgrades = NewUpgradeController.Instance;
        // Adds just the difference that brings the base health to 1000, so that half a per cent is
        // 5 whole points.
        upgrades.DefaultValues.Add(new(NewUpgradeEnum.Health, 1000 - upgrades.GetCurrentUpgrade(NewUpgradeEnum.Health)));
        upgrades.ProcessUpgrades();

        Wear<GearWatchConfig>(ShopBonusType.Health, 0.075f);

        // 7.5 per cent of 1000; cutting the bonus to whole per cents would give 1070.
        Assert.Equal(1075, PlayerHealth.instance.totalHealth);
    }

    [Fact]
    public void The_hero_keeps_his_share_of_health_whatever_gear_he_changes_or_merges()
    {
        var hero = PlayerHealth.instance;
        var design = Design<GearWatchConfig>(ShopBonusType.Health, 0.5f);
        GearInstance[] pieces = [Own(design), Own(design), Own(design)];
        // Immortality and held regeneration keep other causes from moving the health while gear
        // changes.
        hero.MakeImmortal();
        pieces[0].Select();
        hero.UpdateHealth(hero.totalHealth / 10);
        hero.HoldRegen();
        var (health, total) = (hero.currHealth, hero.totalHealth);

        pieces[0].Unselect();
        // Without the 50 per cent bonus the total falls from 1.5 to 1 times the base, and the
        // current health falls by the same two thirds.
        Assert.Equal((health * 2 / 3, total * 2 / 3), (hero.currHealth, hero.totalHealth));
        // Repeated changes must not add up rounding losses; after five rounds at most one point
        // may be missing.
        for (var i = 0; i < 5; i++)
        {
            pieces[0].Select();
            pieces[0].Unselect();
        }

        pieces[0].Select();
        Assert.InRange(hero.currHealth, health - 1, health);

        hero.UpdateHealth(1);
        // The worn piece is consumed as material. The result has to take over its slot, and a hero
        // with 1 point must neither die nor gain by the change.
        pieces[1].Merge([pieces[0], pieces[2]]);
        Assert.Equal((true, 1, total), (pieces[1].IsSelected(), (int)hero.currHealth, hero.totalHealth));
    }

    [Theory]
    [InlineData(0.4f)]
    [InlineData(1)]
    public void The_hero_keeps_his_share_of_health_also_when_he_changes_gear_at_home(float share)
    {
        var piece = Own(Design<GearWatchConfig>(ShopBonusType.Health, 0.5f));
        piece.Select();
        PlayerHealth.instance.UpdateHealth(PlayerHealth.instance.totalHealth.MulByDouble(share));

        // Gear is changed in the base and judged in the story mode after a restart, first taken
        // off and then put on again.
        foreach (var change in (Action[])[piece.Unselect, piece.Select])
        {
            GameModeController.GoToBaseMode();
            _stage.RestartWorld();
            change();
            GameModeController.GoToStoryMode();
            _stage.RestartWorld();
            Assert.Equal(share, PlayerHealth.instance.Share, 0.02f);
        }
    }

    /// <summary>
    /// 0.29f is slightly below 0.29, so cutting a double product would give 28.9%; in single
    /// precision the product rounds to 29. Tenths are cut, not rounded: 12.39 becomes 12.3%.
    /// </summary>
    [Fact]
    public void Stat_texts_are_cut_to_tenths_in_single_precision() =>
        Assert.Equal(["29%", "5%", "12.3%"], new[] { 0.29f, 0.05f, 0.1239f }.Select(GearGenericConfig.PercentText));

    [Fact]
    public void The_save_has_its_fixed_form_and_survives_damage()
    {
        var (worn, lost) = (Own(_boots, Rarity.Epic, 2), Own(Design<GearWatchConfig>()));
        worn.Select();
        lost.Select();
        Gears.AddShards(Boots, 7);
        // A piece whose design does not exist, and below it a worn piece with an unreadable entry:
        // two kinds of damage for the load to survive.
        Gears.CollectGear("retired", Rarity.Common, 1);
        Prefs.SetString("ZT_InvSave_Gear_" + lost.GetID(), "{ broken");

        _stage.RestartWorld();

        Assert.Equal(
            $$"""{"ID":"{{worn.GetID()}}","ConfigID":"{{_boots.ID}}","Rarity":3,"Level":2,"IsNew":true}""",
            Prefs.GetString("ZT_InvSave_Gear_" + worn.GetID()));
        Assert.Contains($$"""{"ID":"{{worn.GetID()}}","GearType":2}""", Prefs.GetString("ZT_GearsSave_Global"));
        Assert.Equal(7, Prefs.GetInt("ZT_InvSave_Shard_GearBootsConfig"));
        Assert.True(Assert.Single(Gears.GetAllGearInstances()).IsSelected());
        // The piece without a design stays in the save though it is not listed as an instance; the
        // unreadable one is dropped, and its slot is emptied.
        Assert.Equal(2, Gears.Save.Gears.Count);
        Assert.Equal([null], Gears.GetSelectedIDsOfType(typeof(GearWatchConfig)));
    }

    [Fact]
    public void A_mission_pays_its_random_shards_as_real_ones_and_can_double_them()
    {
        Give(LootType.GearRandomShard, 10);

        Gears.CollectMissionShards();
        Gears.DoubleMissionShards();

        // 10 random shards doubled make 20, and each type's reward must equal what the hero now
        // owns of it.
        Assert.Equal(20, Gears.LastMissionRewards.Values.Sum());
        Assert.All(Gears.LastMissionRewards, won => Assert.Equal(won.Value, Gears.ShardsAmount(won.Key)));
        // Asks for ten shards of a single type without collecting them; the dealt result is still
        // remembered as the last one.
        var dealt = Gears.GetRandomShards(1, 10, collectAuto: false);
        Assert.Single(dealt);
        Assert.Same(dealt, Gears.LastRandomShards);
    }

    [Theory]
    [InlineData(MissionMode.None, false)]
    [InlineData(MissionMode.DM, true)]
    [InlineData(MissionMode.Protector, true)]
    [InlineData(MissionMode.BossAttack, false)]
    public void Enemies_drop_shards_only_in_the_missions_that_pay_them(MissionMode mission, bool expected)
    {
        if (mission != MissionMode.None) GameModeController.StartMission(mission);

        Assert.Equal(expected, Gears.TryGetLoot(out _));
    }

    [Fact]
    public void The_merge_screen_lists_triples_first_locks_the_rest_and_keeps_the_hero_dressed()
    {
        var watch = Design<GearWatchConfig>();
        GearInstance[] triple = [Own(_boots), Own(_boots), Own(_boots)];
        GearInstance[] rest = [Own(watch, Rarity.Epic), Own(watch, Rarity.Ultimate)];
        triple[2].Select();
        var screen = (GearsMergeView)Service<UIManager>().Open<IGearsMergeView>()!;
        _stage.Run(0.5);
        var cards = screen.FindAllBelow<GearMergeVisual>();
        // The triple comes first, then the epic piece. The ultimate one is left out because it
        // cannot merge any further.
        Assert.Equal(triple.Append(rest[0]).Select(piece => piece.GetID()), cards.Select(card => card.Gear.GetID()));

        // Card 3 does not match the first choice and is locked, so its press is lost and only two
        // pieces are chosen.
        foreach (var index in (int[])[0, 3, 1]) _stage.Press(cards[index]);
        Assert.Equal((true, false), (cards[3].LockedRoot.IsActive, screen.MergeButton.Interactable));
        _stage.Press(cards[2]);
        _stage.Press(screen.MergeButton);

        // The worn piece went in as material, and still the merged one must be worn.
        Assert.True(Assert.Single(screen.Chosen) is { Rarity: Rarity.Magic } merged && merged.IsSelected());
    }
}
