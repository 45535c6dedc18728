namespace Grimhold.Content.Art;

/// <summary>
/// What lies on the floor and is picked up, in the colour of its icon. All of it is about half a metre across, is
/// centred on the origin and casts no shadow.
/// </summary>
public static class LootMeshes
{
    private static readonly Cache<LootType, Mesh> Meshes = new(loot =>
        MeshBuilder.Build(mesh => ShapeOf(loot)(mesh, LootColors.Of(loot)), throwsShadow: false));

    public static Mesh For(LootType loot) => Meshes[loot];

    /// <summary>A pickup that floats over its object's place, turns from side to side and has a shade.</summary>
    public static SceneObject Create(LootType loot)
    {
        var pickup = SceneObject.Template(loot.ToString());
        pickup.Add(new PickupRenderer { Mesh = For(loot), ShadeRadius = 0.24f });
        return pickup;
    }

    /// <summary>Kinds that differ in colour alone begin with the same word.</summary>
    private static Action<MeshBuilder, Color> ShapeOf(LootType loot) => loot.ToString().Split('_')[0] switch
    {
        "Brick" => LootShapes.Brick,
        "Tube" => (mesh, color) => LootShapes.Pipe(mesh, color, 0.075f),
        "TubeBig" => (mesh, color) => LootShapes.Pipe(mesh, color, 0.13f),
        "Izo" => LootShapes.Tape,
        "Plank" => LootShapes.Plank,
        "Screw" => LootShapes.Nut,
        "Kanistr" => LootShapes.Canister,
        "Oxygen" => LootShapes.AirTank,
        "Battery" => LootShapes.Battery,
        "Bomb" => LootShapes.Bomb,
        "Saw" => LootShapes.Saw,
        "Hammer" => LootShapes.Hammer,
        "Chisel" => LootShapes.Chisel,
        "Crowbar" => LootShapes.Crowbar,
        "Wrench" or "WrenchRed" or "WrenchGreen" or "WrenchYellow" => LootShapes.Wrench,
        "Coin" or "BossAttackToken" or "MProtector" => LootShapes.Coin,
        "HelperMedal" => LootShapes.Medal,
        "Gem" => LootShapes.Gem,
        "Key" or "GearSilverKey" or "GearGoldKey" => LootShapes.Key,
        "OxyCrystal" or "BaseComponent2" or "Boss" => LootShapes.Crystals,
        "SafetyRing" or "PortalPart" => LootShapes.BandedRing,
        "Brain" or "BrainOrb" => LootShapes.Brain,
        "Skull" => LootShapes.Skull,
        "Fire" => LootShapes.Flame,
        "Tesseract" => LootShapes.Cube,
        "BaseComponent3" => LootShapes.Chip,
        "AccessCard" or "SkipIt" or "GearRandomShard" or "BaseComponent1" => LootShapes.Card,
        _ => throw new ArgumentOutOfRangeException(nameof(loot), loot, "This loot has no model."),
    };
}
