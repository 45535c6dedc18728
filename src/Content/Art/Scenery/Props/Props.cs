/*
 * Turns a prop's key into its mesh, its collider box and a finished scene object. Shapes maps the
 * key to the function that draws it, Meshes builds from that, and Footprints measures the mesh, so
 * each step asks the one before it. Create joins them: it takes size and mesh, works out the shade
 * and lets PropLife add effects. It adds no collider; a caller decides on one with Blocks and
 * shapes it with FootprintOf.
 */
namespace Grimhold.Content.Art;

/// <summary>Everything that stands about in rooms, by key. Unturned, a prop faces the viewer.</summary>
public static class Props
{
    /// <summary>What is lower than this is walked over.</summary>
    private const float StepHeight = 0.25f;

    /// <summary>What is higher than this, such as a tree's crown, is walked under.</summary>
    private const float ChestHeight = 0.9f;

    /// <summary>
    /// Themes and PropLife name props by these same strings, and the lookup is case-sensitive, so a
    /// key has to be changed in all of those places. A key entered twice here raises no error: the
    /// later entry replaces the earlier one.
    /// </summary>
    private static readonly Dictionary<string, Action<MeshBuilder>> Shapes = new()
    {
        ["plant"] = FurnitureProps.Plant,
        ["sofa"] = FurnitureProps.Sofa,
        ["lamp"] = FurnitureProps.Lamp,
        ["workbench"] = FurnitureProps.Workbench,
        ["traffic-cone"] = FurnitureProps.TrafficCone,
        ["vending-machine"] = FurnitureProps.VendingMachine,
        ["crate"] = StorageProps.Crate,
        ["barrel"] = StorageProps.Barrel,
        ["shelf"] = StorageProps.Shelf,
        ["sacks"] = StorageProps.Sacks,
        ["desk"] = SchoolProps.Desk,
        ["chair"] = SchoolProps.Chair,
        ["office-desk"] = SchoolProps.OfficeDesk,
        ["lockers"] = SchoolProps.Lockers,
        ["blackboard"] = SchoolProps.Blackboard,
        ["globe"] = SchoolProps.Globe,
        ["water-cooler"] = SchoolProps.WaterCooler,
        ["bin"] = SchoolProps.Bin,
        ["bench"] = SchoolProps.Bench,
        ["tree"] = SchoolProps.Tree,
        ["papers"] = SchoolProps.Papers,
        ["wreck"] = ScrapProps.Wreck,
        ["red-wreck"] = ScrapProps.RedWreck,
        ["yellow-wreck"] = ScrapProps.YellowWreck,
        ["tyres"] = ScrapProps.Tyres,
        ["rusty-drum"] = ScrapProps.RustyDrum,
        ["fire-drum"] = ScrapProps.FireDrum,
        ["cactus"] = ScrapProps.Cactus,
        ["rocks"] = ScrapProps.Rocks,
        ["container"] = ScrapProps.Container,
        ["blue-container"] = ScrapProps.BlueContainer,
        ["scrap-heap"] = ScrapProps.ScrapHeap,
        ["scrap-bales"] = ScrapProps.ScrapBales,
        ["fuel-pump"] = ScrapProps.FuelPump,
        ["pipes"] = ScrapProps.Pipes,
        ["water-tower"] = ScrapProps.WaterTower,
        ["generator"] = ScrapProps.Generator,
        ["bones"] = ScrapProps.Bones,
        ["oil-spill"] = ScrapProps.OilSpill,
        ["tank"] = LaboratoryProps.Tank,
        ["console"] = LaboratoryProps.Console,
        ["server"] = LaboratoryProps.Server,
        ["lab-table"] = LaboratoryProps.LabTable,
        ["capsule"] = LaboratoryProps.Capsule,
        ["coil"] = LaboratoryProps.Coil,
        ["toxic-drum"] = LaboratoryProps.ToxicDrum,
        ["cryo-crate"] = LaboratoryProps.CryoCrate,
        ["ice-crystals"] = LaboratoryProps.IceCrystals,
        ["glow-crystals"] = LaboratoryProps.GlowCrystals,
        ["ice-block"] = LaboratoryProps.IceBlock,
        ["pine"] = LaboratoryProps.Pine,
        ["snowman"] = LaboratoryProps.Snowman,
        ["brazier"] = LaboratoryProps.Brazier,
        ["snowdrift"] = LaboratoryProps.Snowdrift,
        ["slime-spill"] = LaboratoryProps.SlimeSpill,
        ["hoop"] = LandmarkProps.Hoop,
        ["ball-rack"] = LandmarkProps.BallRack,
        ["mats"] = LandmarkProps.Mats,
        ["dining-table"] = LandmarkProps.DiningTable,
        ["counter"] = LandmarkProps.Counter,
        ["crane"] = LandmarkProps.Crane,
        ["crusher"] = LandmarkProps.Crusher,
        ["reactor"] = LandmarkProps.Reactor,
        ["maple"] = NatureProps.Maple,
        ["birch"] = NatureProps.Birch,
        ["bush"] = NatureProps.Bush,
        ["grass"] = NatureProps.Grass,
        ["dry-grass"] = NatureProps.DryGrass,
        ["flowers"] = NatureProps.Flowers,
        ["leaves"] = NatureProps.Leaves,
        ["pebbles"] = NatureProps.Pebbles,
        ["ice-chips"] = NatureProps.IceChips,
        ["mesa"] = NatureProps.Mesa,
        ["agave"] = NatureProps.Agave,
        ["boulder"] = NatureProps.Boulder,
        ["glow-caps"] = NatureProps.GlowCaps,
        ["court"] = MarkingProps.Court,
        ["crest"] = MarkingProps.Crest,
        ["hopscotch"] = MarkingProps.Hopscotch,
        ["parking-bay"] = MarkingProps.ParkingBay,
        ["tyre-tracks"] = MarkingProps.TyreTracks,
        ["hazard-line"] = MarkingProps.HazardLine,
        ["hazard-ring"] = MarkingProps.HazardRing,
        ["runes"] = MarkingProps.Runes,
        ["cables"] = MarkingProps.Cables,
        ["books"] = MarkingProps.Books,
        ["upgrade-bench"] = FixtureProps.UpgradeBench,
        ["weapon-bench"] = FixtureProps.WeaponBench,
        ["portal"] = FixtureProps.Portal,
        ["respawn-pad"] = FixtureProps.RespawnPad,
        ["spawn-grate"] = FixtureProps.SpawnGrate,
        ["spawn-burrow"] = FixtureProps.SpawnBurrow,
        ["spawn-hole"] = FixtureProps.SpawnHole,
        ["ribbon"] = FixtureProps.Ribbon,
        ["arrow-sign"] = FixtureProps.ArrowSign,
        ["warning-sign"] = FixtureProps.WarningSign,
        ["floor-arrow"] = FixtureProps.FloorArrow,
        ["pointer"] = FixtureProps.Pointer,
    };

    /// <summary>
    /// An unknown key fails here with its name in the message, whichever public method asked, since
    /// footprints, Blocks and Create all go through this cache.
    /// </summary>
    private static readonly Cache<string, Mesh> Meshes = new(key => MeshBuilder.BuildFacingViewer(
        Shapes.GetValueOrDefault(key) ?? throw new ArgumentException($"There is no prop \"{key}\".")));

    /// <summary>
    /// Measuring walks through the vertices of the mesh, so the result is kept by key as well.
    /// </summary>
    private static readonly Cache<string, Bounds> Footprints = new(key => Measure(Meshes[key]));

    /// <summary>
    /// Lists the keys without building a mesh.
    /// </summary>
    public static IReadOnlyCollection<string> Keys => Shapes.Keys;

    /// <summary>
    /// This is the mesh that Create also puts into its scene objects, so treat it as shared and do
    /// not alter it.
    /// </summary>
    public static Mesh MeshOf(string key) => Meshes[key];

    /// <summary>The box that a collider needs, in the prop's own space.</summary>
    public static Bounds FootprintOf(string key) => Footprints[key];

    /// <summary>False for litter, puddles and what is there to be stood on: they need no collider.</summary>
    public static bool Blocks(string key) =>
        Meshes[key].Bounds.Max.Y > StepHeight && key is not ("portal" or "pointer" or "grass" or "dry-grass");

    /// <summary>The prop with its shade and its life, without a collider.</summary>
    public static SceneObject Create(string key)
    {
        // Asked first, so that an unknown key throws before a scene object exists.
        var size = FootprintOf(key).Size;
        // The shade follows the shorter side of the footprint: 1.2 by 0.6 gives 0.6 * 0.85 = 0.51.
        // As the footprint leaves out what is above chest height, a tree is shaded by its trunk
        // and not by its crown. Props that do not block get 0.
        var prop = Models.Create(key, Meshes[key], shade: Blocks(key) ? MathF.Min(size.X, size.Z) * 0.85f : 0);
        PropLife.AddTo(prop, key);
        return prop;
    }

    /// <summary>
    /// The sides come from the low vertices, the top from the whole mesh. A trunk 0.4 wide under a
    /// crown 3 wide, 4 high in all, gives a box of 0.4 by 4 by 0.4.
    /// </summary>
    private static Bounds Measure(Mesh mesh)
    {
        // Just vertices count, not the faces between them: a part that leans out from y 0.5 to y
        // 1.5 is measured at its lower end. The list is made once because it is gone through twice
        // below.
        var low = mesh.Vertices.Select(vertex => vertex.Position).Where(point => point.Y < ChestHeight).ToList();
        // Min and Max work on each axis by itself. Aggregate without a start value throws on an
        // empty list, so a prop needs at least one vertex below ChestHeight.
        var (min, max) = (low.Aggregate(Vector3.Min), low.Aggregate(Vector3.Max));
        // The box starts at the floor even if the mesh hovers above it or reaches below it.
        return new Bounds(min with { Y = 0 }, max with { Y = mesh.Bounds.Max.Y });
    }
}
