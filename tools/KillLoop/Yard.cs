/*
 * Puts one and the same two-room world in place of every world in the plan, so a saved game meets
 * the same chest, pallet and bed whichever world it is in. Victim calls Use after registering the
 * game and before opening it. Each build calls Describe again and so gets description objects of
 * its own.
 */
using Grimhold.Content;

namespace Grimhold.KillLoop;

/// <summary>A small story world that stands in for all of them: it has something of everything that is paid for.</summary>
internal static class Yard
{
    public const int PalletPlanks = 50, BedTubes = 6;

    public static void Use()
    {
        WorldPlay.SwitchObjectivesOff();
        TestGame.Setting<GemsRVConfig>().LootPaletteGemsPrice = Deeds.PalletPrice;
        for (var id = 0; id < WorldPlan.Files.Length; id++)
        {
            // The loop variable is shared by all closures, so without this copy a later build
            // would see its final value, which is past the last world.
            var index = id;
            Assets.Replace(
                WorldsContent.KeyOf(index), () => WorldBuilder.Build(new WorldPlan("yard", Describe()), index));
        }
    }

    private static WorldDescription Describe()
    {
        var yard = new RoomDescription
        {
            Name = "yard",
            Width = 30,
            Length = 30,
            Floor = "tiles",
            Objects =
            [
                new ChestDescription { At = [new(-8, 8)] },
                new PalletDescription { At = [new(0, 8)], Loot = LootType.Plank_1, Amount = PalletPlanks },
                new BedDescription { At = [new(8, 8)], Loot = LootType.Tube_1, Slots = 1, Amount = BedTubes, Delay = 5 },
            ],
        };
        yard.Fixtures[Fixture.Respawn] = [new(0, 0)];

        var hall = new RoomDescription
        {
            Name = "hall",
            Width = 30,
            Length = 30,
            Floor = "tiles",
            Entrance = new() { From = "yard", Side = Side.North },
        };
        // The pallet's 50 planks come nowhere near this price.
        hall.Price[LootType.Plank_1] = 1_000_000;
        hall.Fixtures[Fixture.Exit] = [new(0, 0)];

        return new()
        {
            Theme = "school",
            Loot = [LootType.Coin_1, LootType.Gem_1, LootType.Plank_1, LootType.Tube_1],
            Rooms = [yard, hall],
        };
    }
}
