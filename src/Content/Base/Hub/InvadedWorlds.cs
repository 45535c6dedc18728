/*
 * Builds one raid world for each base layout, on demand. Register stores a factory under each key
 * from KeyOf, and AddTo lists the same keys in the world container, so the two must keep sharing
 * KeyOf to meet. When a factory runs, Build wraps the single room from Yard in a plan, builds it
 * and sets the dusk sky, while the nested grid description puts the enemy base on the lawn. The
 * layout index runs through it all: it picks the grid, its size and the brain's health.
 */
using Gameplay.Core.Levels.Data;

namespace Grimhold.Content;

/// <summary>The worlds of other players' bases: one yard at dusk for each layout, with the brain in its tube.</summary>
public static class InvadedWorlds
{
    /// <summary>Metres of lawn before the grid: the raider arrives out of the turrets' reach.</summary>
    private const float Approach = 10;

    /// <summary>
    /// Metres left free on both sides of the grid and behind it. The front has the approach
    /// instead.
    /// </summary>
    private const float Margin = 1.2f;

    private static readonly Lighting Dusk = Lighting.Default with
    {
        ToSun = new(-0.9f, 0.8f, 0.2f),
        Sun = 0xFFC9A0,
        SunStrength = 1,
        Sky = 0xB4A8F0,
        Bounce = 0x8A5F86,
        Fog = 0x2A1848,
    };

    /// <summary>
    /// The grid sizes decide how many worlds there are, but Yard uses the same index on the layout
    /// table and on brainHealth, so these need an entry for each size too.
    /// </summary>
    private static int Count => BaseDefenceConfig.LayoutGridSizes.Length;

    public static string KeyOf(int layoutIndex) => $"World_Invasion_{layoutIndex}";

    internal static void Register()
    {
        // The foreach gives each lambda an index of its own. The variable of a for loop would be
        // shared, and each factory would run later with its final value, Count.
        foreach (var index in Enumerable.Range(0, Count)) Assets.Register(KeyOf(index), () => Build(index));
    }

    internal static void AddTo(WorldPrefabContainer worlds)
    {
        for (var index = 0; index < Count; index++) worlds.Add($"{index}", KeyOf(index));
    }

    private static SceneObject Build(int layoutIndex)
    {
        var description = new WorldDescription
        {
            Theme = "school",

            // No bar for the orbs: the raid's panel counts them, and the wallet's balance is not the score.
            Loot = [LootType.Gem_1, LootType.BaseComponent1],
            Rooms = [Yard(layoutIndex)],
        };
        var key = KeyOf(layoutIndex);
        var world = WorldBuilder.Build(new WorldPlan(key, description, isStory: false), key);
        world.Require<WorldSkybox>().skyboxMaterial = Dusk;
        return world;
    }

    private static RoomDescription Yard(int layoutIndex)
    {
        var layout = Assets.Get<BaseLayoutTable>().Layouts[layoutIndex];
        var grid = new Vector2(layout.Columns, layout.Rows) * LayoutTemplate.Step;
        var (width, length) = (grid.X + 2 * Margin, grid.Y + Approach + Margin);
        // The room is centred on zero, so its near edge lies at -length / 2 and both values count
        // from there. A grid 20 long gives a length of 31.2, wayIn -5.6 and arrival -13.8; the
        // grid then ends at 14.4, the margin of 1.2 short of the far edge at 15.6.
        var (wayIn, arrival) = (Approach - length / 2, 1.8f - length / 2);

        return new RoomDescription
        {
            Name = "yard",
            Width = width,
            Length = length,
            Floor = "lawn",
            Fixtures = { [Fixture.Respawn] = [new(0, arrival)] },
            Rugs = [new() { Floor = "store", Z = wayIn - Approach / 2 + 0.2f, Width = 3.2f, Length = Approach - 0.6f }],
            Props =
            {
                ["lamp"] =
                    [new(-2.4f, wayIn - 2), new(2.4f, wayIn - 2), new(-2.4f, arrival + 2), new(2.4f, arrival + 2)],
                ["warning-sign"] = [new(-4.2f, wayIn - 3.4f, -12)],
                ["bush"] = [new(1.4f - width / 2, arrival), new(1.6f - width / 2, arrival + 2.4f)],
                ["floor-arrow"] = [new(0, arrival + 3), new(0, arrival + 5.4f)],
            },
            Objects =
            [
                new InvadedGridDescription { Kind = "grid", At = [new(0, wayIn)], Layout = layoutIndex },
                new LootPalletDescription { Kind = "pallet", At = [new(4.4f, arrival + 3.2f)] },
                new BrainTubeDescription
                {
                    Kind = "brainTube",
                    At = [new(0, wayIn + grid.Y / 2)],
                    Health = Assets.Get<HubTable>().brainHealth[layoutIndex],
                },
            ],
        };
    }

    private sealed class InvadedGridDescription : ObjectDescription
    {
        public int Layout;

        public override void Build(ObjectSite site)
        {
            // The tube takes the place of the owner's brain, whose plinth would stop the raider's bullets.
            var grid = site.Root.Adopt(GridPieces.InvadedBase(Layout));
            // The plinth is found by its name, so renaming the "Brain" child in the grid's pieces
            // breaks this line.
            grid.FindBelow<BaseDefenceLayout>(includeInactive: true)!.Object.FindChild("Brain")!.SetActive(false);
            site.Room.isSafeRoom = false;
            site.Root.Place(InvasionSign.Build(), new Vector3(3.9f, 0, -2.6f));
        }
    }
}
