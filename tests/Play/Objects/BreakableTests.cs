/*
 * Checks on a small test world how crates, barricades and loose rocks break, under the hero's
 * shots, direct hits or his steps. Each test finds its objects by name on a stage of its own,
 * which is disposed after it.
 */
using static Grimhold.Tests.Lawn;

namespace Grimhold.Tests;

public sealed class BreakableTests : IDisposable
{
    private readonly Stage _stage = EnterLawn();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_hero_shoots_a_crate_open_by_himself_and_then_lets_go_of_it()
    {
        var crate = Thing<DestructibleProp>("crate");
        PlayerShooter.instance.Enabled = true;
        _stage.StandAt(crate.Transform.Position.Flat() + new Vector3(1, 0, 1), seconds: 0);

        _stage.RunUntil(() => crate.IsDestroyed);
        _stage.Run(2);

        Assert.Equal((8, false), (Owned(LootType.Coin_1), PlayerShooter.instance.HasTarget));
    }

    [Fact]
    public void A_barricade_stands_to_its_last_point_and_then_silences_its_nest()
    {
        var (prop, nest) = (Thing<DestructibleProp>("nest"), Thing<EnemieSpawner>("nest"));
        var spawner = RoomNamed("works").FindBelow<EnemieRoomSpawner>()!;
        Thing<Barricade>("nest")._hitDropLootData.amountRange = new(2, 3);
        prop.SetTotalHp(500);

        // Of 500 points 499 go, so the bar is already empty while one point keeps the nest
        // working. The next hit takes that point, and the one after it strikes a barricade with
        // none left.
        prop.OnHit(499);
        Assert.Equal((1, 0f, 2), (prop.Hp, prop._healthBar!.currFill, spawner.ActiveSpawnerCount()));
        prop.OnHit(1);
        prop.OnHit(1);
        _stage.Run(2);

        Assert.False(nest.isActive);
        Assert.Equal([2, 2, 3, 3, 3],
            LootYard.Lying.Where(loot => loot.lootType == LootType.Coin_1).Select(loot => (int)loot.amount).Order());
    }

    [Fact]
    public void A_loose_rock_breaks_when_the_hero_walks_into_it()
    {
        var rocks = Things<World_10_Rock>("gravel");
        _stage.StandAt(rocks[0].Transform.Position - Vector3.Forward * 1.5f);

        Input.Inject(InputEvent.KeyDown(Key.Up));
        _stage.RunUntil(() => !rocks[0].Object.IsActive);

        // The last rock of the group must stand, so touching one does not clear them all.
        Assert.True(rocks[^1].Object.IsActive);
    }
}
