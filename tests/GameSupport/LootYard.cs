/*
 * Builds one three-room world description and puts it in place of four world assets before the
 * game enters its first scene, so a test can work with loot in the real game. The static helpers
 * reach the game through its running singletons, so they need a yard that has been constructed and
 * not yet disposed.
 */
using Grimhold.Content;
using static Grimhold.Economy.LootType;

namespace Grimhold.Tests;

/// <summary>The real game in a row of empty rooms. The second costs 2 planks, the third 10 bricks.</summary>
public sealed class LootYard : IDisposable
{
    public LootYard()
    {
        var world = new WorldDescription
        {
            Theme = "school",
            Loot = [Coin_1, Gem_1, Brick_1, Plank_1, Tube_1, Tube_2, Izo_1, Izo_2, Battery_1],
            Rooms = [Room("yard"), Room("hall", "yard", Plank_1, 2), Room("vault", "hall", Brick_1, 10)],
        };
        world.Rooms[0].Fixtures[Fixture.Respawn] = [new(0, 0)];
        world.Rooms[2].Fixtures[Fixture.Exit] = [new(0, 0)];

        Stage = WorldPlay.Enter(_ =>
        {
            WorldPlay.SwitchObjectivesOff();
            // Ids 0 to 3 all yield the same yard, so the game finds these rooms whichever of the
            // four worlds it loads.
            foreach (var id in Enumerable.Range(0, 4))
                Assets.Replace(WorldsContent.KeyOf(id), () => WorldBuilder.Build(new WorldPlan("yard", world), id));
        });
    }

    public Stage Stage { get; }

    /// <summary>The pickups that lie ready.</summary>
    public static LootView[] Lying => LootRegistry.GetLootsInRadius(default, 1000, out var found) ? [.. found] : [];

    /// <summary>Drops pickups that land on the very spot.</summary>
    public static void Drop(LootType type, Vector3 place, int count = 1, int amount = 1, bool saved = false)
    {
        var drops = GeneralLootDropController.instance;
        // The `with` expression changes a copy, so the zero distance range holds for this drop and
        // the controller's own settings keep their scatter.
        drops.DropExactLoot(
            saved, drops.dropLootSettings with { dropDisttanceRange = new() }, type, count, amount, place,
            new(Placement.enemy_drop), hasTimer: true, userBonuses: true, useWorldMul: true);
    }

    public void Dispose() => Stage.Dispose();

    private static RoomDescription Room(string name, string? from = null, LootType price = default, int amount = 0)
    {
        var room = new RoomDescription { Name = name, Width = 30, Length = 30, Floor = "tiles" };
        // A room without a predecessor gets neither entrance nor price. "hall" gets an entrance
        // from "yard" and a price of 2 for Plank_1.
        if (from is null) return room;

        (room.Entrance, room.Price[price]) = (new() { From = from, Side = Side.North }, amount);
        return room;
    }
}
