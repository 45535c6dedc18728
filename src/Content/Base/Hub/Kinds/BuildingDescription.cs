/*
 * Turns the description of a hub building into scene objects: a house with its collider, model and
 * the parts of its kind, and a Building component that shows it. Build makes the house first and
 * hands it to the component; if there is a price, AddPlot then adds a plot whose deposit zone
 * opens the building once it is paid. Furnish picks the parts by type, partly here and partly
 * through BuildingPieces. What belongs to the finished building must hang below the house, because
 * that is the object the component activates.
 */
using static Grimhold.Base.GenericUIInstance;

namespace Grimhold.Content;

/// <summary>What a building of the hub is for.</summary>
public enum BuildingType
{
    /// <summary>
    /// A new kind needs a case in Furnish as well: the switch has no default, so without one the
    /// house gets a model but no pad.
    /// </summary>
    Farm,
    Lottery,
    Stall,
    Wardrobe,
    Forge,
    GearShop,
    WarRoom,
    Workshop,
    Depot,
}

/// <summary>A building of the hub and the pad that opens its screen. With a price it is a plot at first.</summary>
public sealed class BuildingDescription : ObjectDescription
{
    public BuildingType Type;

    /// <summary>Which farm it is, from 0.</summary>
    public int Farm;

    /// <summary>
    /// What must be deposited to open the building. Left empty, the building is open from the start
    /// and gets no plot.
    /// </summary>
    public Dictionary<LootType, int> Price = [];

    /// <summary>
    /// Reaches forward to -3.7 to take in the pad, which sits at z -2.6 with a side of 2 and so
    /// ends at about -3.6.
    /// </summary>
    public override Bounds? Footprint => new Bounds(new(-Size.X / 2, 0, -3.7f), new(Size.X / 2, 0, Size.Z / 2));

    /// <summary>
    /// The footprint, the collider and the plot all derive from this, so they change together. With
    /// a height of 2 and a centre at 1, the collider stands on the ground.
    /// </summary>
    private Vector3 Size => Type == BuildingType.Farm ? new(4.6f, 2, 2.6f) : new(3.2f, 2, 2.2f);

    public override void Build(ObjectSite site)
    {
        // Checked for each type, not just for farms. The others pass with the default 0 as long as
        // the table has a farm.
        site.Expect(Farm >= 0 && Farm < Assets.Get<HubTable>().farms.Length, "the number of a farm");

        var house = site.Root.AddChild("House");
        house.AddBlock(Bounds.FromCenter(Vector3.Up, Size));
        Furnish(house);

        var building = site.Root.Add(new Building { isOpenOnStart = Price.Count == 0, activeObjects = [house] });
        site.Room.buildings.Add(building);
        if (Price.Count > 0) AddPlot(site.Root, building);
    }

    private static void AddOpener(SceneObject house, PopupList screen, Sprite sign, Color paint) =>
        house.AddPad(sign, paint).onFillComplete
            .Wire(house.Add(new GenericUIInstance { upgradeUIType = screen }), it => it.SetActiveUI(true));

    private static void AddGearOpener(SceneObject house, PopupList screen, Sprite sign)
    {
        house.Add(new ToggleOnInventoryAB { InventoryNeededFlag = true });
        AddOpener(house, screen, sign, Palette.Sky);
    }

    private void AddPlot(SceneObject root, Building building)
    {
        var plot = root.AddChild("Plot");
        plot.Adopt(Theme.Plot(new(Size.X, Size.Z)));
        // A farm's plot shows the currency it will make; other buildings show a lock.
        var sign = Type == BuildingType.Farm ? Icons.Of(Assets.Get<HubTable>().farms[Farm].currency) : Icons.Lock;
        plot.AddChild("Sign").Add(new GroundDecal { Sprite = sign, Size = new(1.8f), Color = Color.White.Faded(0.8f) });

        // The zone lies before the plot, or the new walls would close around the hero.
        var piece = LootPieces.DepositZone(Price, title: Type == BuildingType.Farm ? "farm_title" : "");
        var zone = plot.Place(piece, new Vector3(0, 0, -3)).Require<LootDropArea>();
        (building.openerlootDropArea, building.disableObjects) = (zone, [plot]);
        // The zone is a child of the plot, which the building holds in disableObjects, so the two
        // go together. The building comes in as the argument of the handler, which opens it before
        // the confetti and the sound.
        zone.onComplete.Wire(building, it =>
        {
            it.OpenBuilding();
            SharedEffects.Play(EffectKeys.RoomConfetti, it.Transform.Position);
            Sound.Play(SoundKeys.RoomOpens);
        });
    }

    private void Furnish(SceneObject house)
    {
        house.Adopt(Models.Create("Model", HubMeshes.Of(Type), shade: 2));
        switch (Type)
        {
            case BuildingType.Farm: BuildingPieces.AddFarm(house, Farm); break;
            case BuildingType.Lottery: BuildingPieces.AddLottery(house); break;
            case BuildingType.Stall: BuildingPieces.AddStall(house); break;
            case BuildingType.WarRoom: BuildingPieces.AddWarRoom(house); break;
            case BuildingType.Workshop: BuildingPieces.AddWorkshop(house); break;
            case BuildingType.Depot: BuildingPieces.AddDepot(house); break;
            // The three gear buildings differ only in their component, icon and screen;
            // AddGearOpener adds the inventory toggle and the pad they have in common.
            case BuildingType.Wardrobe:
                house.Add(new GearsViewBuilding { Icon = Icons.Shield, HelpArrow = house.AddHelpArrow(Icons.Upgrade) });
                AddGearOpener(house, PopupList.GearsView, Icons.Shield);
                break;
            case BuildingType.Forge:
                house.Add(new GearMergeBuilding { HelpArrow = house.AddHelpArrow(Icons.Upgrade) });
                AddGearOpener(house, PopupList.GearsMergeView, HubIcons.Anvil);
                break;
            case BuildingType.GearShop:
                house.Add(new GearShopBuilding { ShopIcon = Icons.Chest, HelpArrow = house.AddHelpArrow(Icons.Gift) });
                AddGearOpener(house, PopupList.GearsPurchase, Icons.Chest);
                break;
        }
    }
}
