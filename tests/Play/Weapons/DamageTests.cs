/*
 * Checks how the damage of a shot is worked out, how much life it gives back to the hero, and how
 * it appears as floating numbers. Shoot sends a real bullet down the range and waits until none is
 * flying; tests that need a return value or many samples call DamagePipeline directly. Bonuses are
 * set on shared controllers before the shot and stay in force, so factors added one after another
 * multiply.
 */
namespace Grimhold.Tests;

public sealed class DamageTests : RangeTest
{
    [Fact]
    public void Shop_gear_drink_and_perk_each_cut_to_a_whole_number()
    {
        var (_, hits) = AddTarget(0, 4);
        Action[] factors =
        [
            () => ShopBonusesController.instance.GetShopBonusByType(ShopBonusType.Damage).currBonusValue = 1.25f,
            () => GearPlay.Wear<GearGlassesConfig>(ShopBonusType.Damage, 0.1f),
            DrinkFire,
            () => GivePerk(RogueliteBuffType.Damage, 0.15f),
        ];

        // The factors pile up: 40 × 1.25 = 50, × 1.1 = 55, × 1.5 = 82.5, cut to 82, and × 1.15 =
        // 94.3, cut to 94.
        foreach (var addFactor in factors)
        {
            addFactor();
            Shoot(40);
        }

        Assert.Equal([50, 55, 82, 94], hits);
    }

    [Fact]
    public void A_small_bonus_counts_with_a_weak_weapon_too()
    {
        ShopBonusesController.instance.GetShopBonusByType(ShopBonusType.Damage).currBonusValue = 1.05f;

        // 7 × 1.05 is 7.35, and cutting that to 7 each time would lose the bonus. The whole
        // numbers must therefore vary from call to call so that their average comes out near 7.35,
        // or 1.05 times 7.
        var total = Enumerable.Range(0, 2000).Sum(_ => (int)DamagePipeline.Apply(7, receiver: null, fevered: false));

        Assert.InRange(total / 14_000f, 1.04f, 1.06f);
    }

    [Fact]
    public void Custom_damage_gives_way_to_an_invasion_and_the_drink_multiplies_both()
    {
        var (body, hits) = AddTarget(0, 4);
        (body.useCustomHitDamage, body.customHitDamage) = (true, 4);
        Weapons.currentWeapon!.weaponLevelData.CurrentDamage = 20;
        DrinkFire();

        Shoot(1000);
        // The 1000 passed in counts in neither case. Before the invasion the body's own 4 gives 4
        // × 1.5 = 6; during it the held weapon's 20 gives 20 × 1.5 = 30. The raid is switched off
        // ahead of the assertion, so it is over even if that fails.
        RaidPlay.PretendRaid();
        var invading = DamagePipeline.Apply(1000, body, fevered: false);
        RaidPlay.PretendRaid(false);

        Assert.Equal((6, 30), (hits.Single(), (int)invading));
    }

    /// <summary>
    /// The 1000 is ignored here as well: without a fever the result is 1 whatever the factor. In a
    /// fever it is the factor rounded with halves going to the even neighbour, as Math.Round does
    /// by default, so 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    [Theory]
    [InlineData(false, 3.5f, 1)]
    [InlineData(true, 2.5f, 2)]
    [InlineData(true, 3.5f, 4)]
    public void In_the_timed_survival_only_the_fever_counts(bool fevered, float feverFactor, int expected)
    {
        PlayerFeverController.instance.damageMul = feverFactor;
        GameModeController.currentMission = MissionMode.DM;
        GameModeController.currentGameMode = GameMode.Mission;

        Assert.Equal(expected, DamagePipeline.Apply(1000, AddDummy(0, 4), fevered));
    }

    [Fact]
    public void While_the_revive_offer_is_open_a_bullet_only_disappears()
    {
        var (_, hits) = AddTarget(0, 2);
        ReviveController.instance.canRevive = true;

        // With three hits allowed and nobody struck, the bullet cannot have been used up; the open
        // offer alone removes it.
        Fire(BulletType.Gun_Bullet_1, 10, hits: 3);
        Stage.Step(5);

        Assert.Empty(hits);
        Assert.Empty(Flying);
    }

    [Fact]
    public void A_hat_heals_even_with_a_very_fast_weapon()
    {
        AddTarget(0, 2);
        // Half health leaves room to heal. The gain expected per hit is full health × life steal ×
        // shoot delay: 10,000 × 0.1 × 0.05 = 50.
        Life.SetHealth(10_000);
        Life.UpdateHealth(5000);
        Life.Enabled = false;
        HatsController.instance.EquipSkin(0, updateButtons: false);
        HatsController.instance.currSkinData!.lifeSteal = 0.1f;
        Weapons.currentWeapon!.weaponLevelData.shootDelay = 0.05f;

        Shoot(1);

        Assert.Equal(5050, Life.currHealth);
    }

    [Fact]
    public void A_hat_heals_a_hero_of_little_health_too()
    {
        Life.SetHealth(600);
        Life.UpdateHealth(100);
        HatsController.instance.EquipSkin(0, updateButtons: false);
        HatsController.instance.currSkinData!.lifeSteal = 0.004f;
        Weapons.currentWeapon!.weaponLevelData.shootDelay = 0.05f;

        // By the same product one hit is worth 600 × 0.004 × 0.05 = 0.12, which would vanish if it
        // were cut to whole points. Over 2000 hits it adds up to about 240, so health ends near
        // 340.
        for (var hit = 0; hit < 2000; hit++) DamagePipeline.StealLife();

        Assert.InRange((int)Life.currHealth, 300, 380);
    }

    [Fact]
    public void A_hail_of_hits_shows_only_a_few_numbers_but_still_a_hit_on_the_hero()
    {
        // A restTime of 0 leaves only the cap of three at work. The hit on the hero gets through
        // although the cap is already reached.
        var numbers = DamageDropController.instance;
        (numbers.mostAtOnce, numbers.restTime) = (3, 0);
        for (var i = 0; i < 9; i++) numbers.DropNew(Field, 7, isEnemy: false, fevered: false);
        numbers.DropNew(Field, 9, isEnemy: true, fevered: false);

        Assert.Equal(["7", "7", "7", "9"], numbers.FindAllBelow<Label>().Select(label => label.Text).Order());
    }

    [Fact]
    public void Numbers_are_not_written_over_each_other()
    {
        var numbers = DamageDropController.instance;
        (numbers.mostAtOnce, numbers.restTime) = (9, 0.2f);
        numbers.DropNew(Field, 1, isEnemy: false, fevered: false);
        // This one is dropped, being 1 away from a fresh number, while the next at 3 away has
        // room. The hero's own number ignores the rule, and after 0.25 s the rest time of 0.2 is
        // over and the first spot is free again.
        numbers.DropNew(Field + Vector3.UnitX, 2, isEnemy: false, fevered: false);
        numbers.DropNew(Field + Vector3.UnitX * 3, 3, isEnemy: false, fevered: false);
        numbers.DropNew(Field, 4, isEnemy: true, fevered: false);
        Stage.Run(0.25);
        numbers.DropNew(Field, 5, isEnemy: false, fevered: false);

        Assert.Equal(["1", "3", "4", "5"], numbers.FindAllBelow<Label>().Select(label => label.Text).Order());
    }

    [Fact]
    public void Numbers_wear_their_colours_and_are_used_again()
    {
        var numbers = DamageDropController.instance;
        (numbers.mostAtOnce, numbers.restTime) = (11, 0);
        for (var i = 0; i < 9; i++) numbers.DropNew(Field, 7, isEnemy: false, fevered: false);
        numbers.DropNew(Field, 1500, isEnemy: false, fevered: true);
        numbers.DropNew(Field, 9, isEnemy: true, fevered: true);

        // Distinct folds the nine equal sevens into one entry. The 9 was dropped with fevered set,
        // yet it wears the enemy colour, so that colour goes before the fever's.
        Assert.Equal(
            [("7", numbers.playerDamageColor), ("1,5K", numbers.feverDamageColor), ("9", numbers.enemyDamageColor)],
            numbers.FindAllBelow<Label>().Select(label => (label.Text, label.Color)).Distinct());

        var seconds = Stage.RunUntil(() => numbers.FindBelow<DamageDrop>() is null);
        Assert.InRange(seconds, numbers.dropTime, numbers.dropTime + 0.05);

        for (var i = 0; i < 11; i++) numbers.DropNew(Field, 7, isEnemy: false, fevered: false);
        numbers.showEnemiesDamage = false;
        numbers.DropNew(Field, 7, isEnemy: true, fevered: false);
        // Inactive numbers are counted too: still eleven means that the second batch reused the
        // first, and that the hit on the hero made none while his numbers are switched off.
        Assert.Equal(11, numbers.FindAllBelow<DamageDrop>(includeInactive: true).Count);
    }

    private static void DrinkFire() =>
        (PowerUpDrinksController.Config.IsEnabled, PowerUpDrinksStatsHandler.FireDamageFactor) = (true, 1.5f);

    /// <summary>
    /// Waiting for the bullet to end puts its hit into the list before the caller changes the next
    /// factor.
    /// </summary>
    private void Shoot(int damage)
    {
        Fire(BulletType.Gun_Bullet_1, damage);
        Stage.RunUntil(() => Flying.Count == 0);
    }
}
