/*
 * Checks the table of enemy kinds, read anew for each test, both on its own and against the
 * templates that the game hands out. Tests that need EnemiesController or texts boot the test game
 * first; the others look only at the table or at one row parsed from JSON. What a type's name
 * says, such as its weapon or material, has to show in the kind found for it.
 */
using Grimhold.Content;
using Grimhold.Content.Art;

namespace Grimhold.Tests;

public sealed class EnemyTableTests
{
    private readonly EnemyTable _catalogue = EnemyTable.Read();

    [Fact]
    public void The_described_kinds_are_sound()
    {
        using var stage = TestGame.Boot();

        Assert.Distinct(_catalogue.Kinds.Select(kind => kind.Type));
        Assert.All(_catalogue.Kinds.Concat(_catalogue.Generated.Models.Values), kind =>
        {
            Assert.True(kind is { Health: > 0, Damage: > 0, Speed: > 0, Reach: > 0, WindUp: > 0 });
            var isOfMission = kind.Type is EnemieType.Enemie_DM or EnemieType.BossAttack_FlyingBox;
            if (kind.Unit is null && !isOfMission) Assert.Contains(LootType.Coin_1, kind.Drops);
            Assert.All(kind.Attacks, move => Assert.True(move is { Warning: > 0, Count: > 0, Interval: > 0 }));
            // A text equal to its own key counts as missing, so each boss needs a name to show.
            // For the others, having a bullet has to agree with whether the body shoots.
            if (kind.IsBoss) Assert.NotEqual($"boss_{kind.Body}", LocaHelper.GetText($"boss_{kind.Body}"));
            else Assert.Equal(Bodies.Shoots(kind.Body), kind.Bullet is not null);
        });
    }

    [Fact]
    public void Every_type_that_names_a_world_has_a_template_that_drops_what_its_kind_says()
    {
        using var stage = TestGame.Boot();

        var types = Enum.GetValues<EnemieType>();
        Assert.All(types.Where(type => type.ToString().Contains("_L")), type =>
        {
            var data = EnemiesController.instance.GetEnemieByType(type).enemieData;
            // The expected drop is the highest count times the average amount: up to 2 drops of 3
            // to 4 give 2 * 7 / 2 = 7. ToDictionary throws if a loot type has two rows.
            var dropped = data.dropLootDatas.ToDictionary(
                row => row.lootType,
                row => row.dropCountRange.maxVal * (row.amountRange.minVal + row.amountRange.maxVal) / 2);

            Assert.Equal((type, type.ToString().Contains("_Boss")), (data.enemieType, data.isBoss));
            Assert.Equal(_catalogue.Find(type)!.Drops, dropped);
        });
    }

    [Theory]
    [InlineData("'flame': {}", null)]
    [InlineData("'flame': {}, 'bullet': 'Enemy_Ranged_Bullet_1'", "no bullet with a flame")]
    [InlineData("'burst': {}", "a bullet for its burst")]
    [InlineData("'blast': {}, 'spinAndSummon': { 'minions': ['Enemie_DM'] }", "in place of attacks")]
    [InlineData("'whirlwind': {}, 'flame': {}", "with a whirlwind")]
    [InlineData("'spinAndSummon': { 'minions': [] }", "minions")]
    public void A_modifier_names_what_it_does_not_go_with(string modifiers, string? expected)
    {
        var row = Json.Read<EnemyRow>(
            $"{{ 'body': 'brute', 'health': 1, 'damage': 1, 'speed': 1, {modifiers} }}".Replace('\'', '"'));

        // Fault is null for a row without conflicts and otherwise holds the reason. Flame alone
        // passes, flame together with a bullet does not, and burst without a bullet fails too.
        if (expected is null) Assert.Null(row.Fault);
        else Assert.Contains(expected, row.Fault);
    }

    [Fact]
    public void A_name_tells_weapon_material_and_strength()
    {
        var early = _catalogue.Find(EnemieType.Enemy_L6_T1_Izo2_Small_Pistol)!;
        var late = _catalogue.Find(EnemieType.Enemy_L6_T3_Tube3_Small_Ak47)!;

        Assert.Equal(BulletType.Enemy_Ranged_Bullet_Ak47, late.Bullet);
        Assert.Equal([LootType.Coin_1, LootType.Tube_3], late.Drops.Keys);
        Assert.True(late.Health > early.Health);
    }

    [Fact]
    public void A_gap_gets_the_fallback_and_is_logged()
    {
        using var stage = TestGame.Boot();
        // The error is announced before the lookup that logs it. The template that comes back
        // carries the fallback's type, not the one asked for.
        stage.ExpectError("Couldn't find prefab for Enemy_Base_WalkerRiot");

        var template = EnemiesController.instance.GetEnemieByType(EnemieType.Enemy_Base_WalkerRiot);

        Assert.Equal(_catalogue.Fallback, template.enemieData.enemieType);
    }
}
