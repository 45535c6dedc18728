/*
 * Registers the loot data, sets up the controllers that drop and collect loot, and equips the hero
 * to carry it. The order is RegisterAssets, then AddToCoreScene, then Connect: the scene's numbers
 * come from the registered LootTable, and Connect looks up the LootContainer that AddToCoreScene
 * made. That one container is shared by the death dropper, the hero's collector and the hero's
 * dropper, so all three work on the same carried loot.
 */
namespace Grimhold.Content;

/// <summary>The catalogue of loot, and all that drops it, collects it and shows it.</summary>
public sealed class LootContent : IFeatureContent
{
    private static LootTable Table => Assets.Get<LootTable>();

    public void RegisterAssets()
    {
        Assets.Register(LootTable.Read);
        // Describe runs inside the factory, so registering a type does not yet build its pickup.
        foreach (var type in LootUtility.LootTypes) Assets.Register(KeyOf(type), () => Describe(type));
        Assets.Register(BuildCatalogue);
        ScreenCatalog.Add<LootBarsController>(UiLayers.Hud, LootDisplay.BuildPanel);
    }

    public void AddToCoreScene(Scene scene)
    {
        var loot = scene.Add("Loot");
        // This is the instance that Connect later finds by type and gives to the hero; a second
        // LootContainer in the scene would make that search ambiguous.
        var carried = loot.Add(new LootContainer());
        loot.Add(new LootController());
        loot.Add(new LootLoader());
        loot.Add(new LootSpriteAssetsController());
        loot.Add(new LootContainerDeathDroper
        {
            lootContainer = carried,
            lootTypesExceptions = Table.keptInDeath,
            deathDropsMaxCount = Table.deathDrops,
            dropPerc = Table.deathShare,
        });

        AddDrops(loot);
        loot.AddChild("Pickups").Add(new LootDropController
        {
            dropToAreaTime = Table.depositTime,
            dropToAreaDelay = Table.depositDelay,
            dropToAreaPlusHeight = Table.depositHeight,
            amountTextTemplate = LootPieces.AmountText(),
        });
    }

    public void Connect(Scene scene)
    {
        // Neither search is checked, so the player and the container must both be in the scene by
        // now.
        EquipHero(scene.Find<PlayerController>()!.Object, scene.Find<LootContainer>()!);
        LootDisplay.AddTo(scene);
    }

    /// <summary>
    /// Gives keys such as "Loot/Gem_1". Registration and catalogue both use it, because an entry is
    /// found only if the two keys match.
    /// </summary>
    private static string KeyOf(LootType type) => $"Loot/{type}";

    /// <summary>
    /// Lists only names and keys, so building the catalogue creates no LootData.
    /// </summary>
    private static LootDataProvider BuildCatalogue()
    {
        var catalogue = new LootDataProvider();
        foreach (var type in LootUtility.LootTypes) catalogue.Add(type.ToString(), KeyOf(type));
        return catalogue;
    }

    private static LootData Describe(LootType type) => new()
    {
        LootType = type,
        LootViewPrefab = LootPieces.Pickup(type),
        LootSprite = Icons.Of(type),
        LootDooberSprite = Icons.Of(type),
        PalletSprite = Icons.Of(type),
    };

    private static void AddDrops(SceneObject loot) => loot.Add(new GeneralLootDropController
    {
        dropLootSettings = new()
        {
            dropDisttanceRange = Table.dropDistance,
            dropTimeRange = Table.dropTime,
            heapReach = Table.heapReach,
        },
        dropBazierCurve = AddPath(loot, "Drop path", leaving: new(0, 2.8f, 0), arriving: new(0, 2.2f, 0)),
        playerCollectTimeRange = Table.collectTime,
        ferryLayer = Layers.Mask(Layers.Deck),

        // It first backs away and rises, as if for a run-up.
        collectBazierCurve = AddPath(loot, "Collect path", leaving: new(0, 1, -1.1f), arriving: new(0, 1.3f, -1.2f)),
    });

    /// <summary>
    /// The path is one unit long, from zero to Vector3.Forward, so handles count in shares of the
    /// way. The collect path's -1.1 pulls its start back by more than the whole distance.
    /// </summary>
    private static PathCurve AddPath(SceneObject parent, string name, Vector3 leaving, Vector3 arriving) =>
        parent.AddChild(name).Add(new PathCurve
        {
            Anchors = [new(Vector3.Zero, HandleOut: leaving), new(Vector3.Forward, HandleIn: arriving)],
        });

    private static void EquipHero(SceneObject hero, LootContainer carried)
    {
        // One point at 0.7 above the hero's origin serves both ways: loot is collected into it and
        // deposited from it.
        var pocket = hero.AddChild("Pocket", new Vector3(0, 0.7f, 0)).Transform;
        hero.Add(new PlayerLootDropperToDropArea { lootContainer = carried, dropStartTransform = pocket });
        hero.Add(new PlayerLootCollector
        {
            lootContainer = carried,
            collectTransform = pocket,
            collectRadius = Table.reach,
            collectRadiusOnProtectorMission = Table.protectorReach,
        });
    }
}
