/*
 * Makes the objects of a world known to the game: it pairs kinds with their description classes,
 * registers the object table, the green world and the pallet popup, and adds the chest menu to the
 * core scene. Connect comes last in the chain, since it looks up components that must already be
 * in the scene it is given.
 */
using static Grimhold.Content.ObjectKind;

namespace Grimhold.Content;

/// <summary>Chests, exchangers, ferries, quests and the other things that a world holds.</summary>
public sealed class ObjectsContent : IFeatureContent
{
    /// <summary>The developers' lawn, which holds one of every kind.</summary>
    public const string GreenWorld = "World_Green", GreenWorldFile = "worlds/other/green.json";

    /// <summary>
    /// A new kind of object needs an entry here, with the word for the kind and its description
    /// class. The array is built anew at each read.
    /// </summary>
    public ObjectKind[] ObjectKinds =>
    [
        Of<AreaDescription>("area"),
        Of<ButtonDescription>("button"),
        Of<GateDescription>("gate"),
        Of<RocksDescription>("rocks"),
        Of<PropDescription>("prop"),
        Of<CrateDescription>("crate"),
        Of<BarricadeDescription>("barricade"),
        Of<ChestDescription>("chest"),
        Of<PalletDescription>("pallet"),
        Of<ExchangerDescription>("exchanger"),
        Of<LineDescription>("line"),
        Of<BedDescription>("bed"),
        Of<PickupDescription>("pickup"),
        Of<GiftDescription>("gift"),
        Of<TokenDescription>("token"),
        Of<DropperDescription>("dropper"),
        Of<FerryDescription>("ferry"),
        Of<PlatformDescription>("platform"),
        Of<QuestDescription>("quest"),
        Of<StepsDescription>("steps"),
        Of<ZoneDescription>("zone"),
        Of<BossDescription>("boss"),
        Of<DelayDescription>("delay"),
        Of<ViewDescription>("view"),
        Of<FlightDescription>("flight"),
        Of<FireworksDescription>("fireworks"),
        Of<GhostDescription>("ghost"),
        Of<TorchDescription>("torch"),
        Of<InscriptionDescription>("inscription"),
        Of<ExhibitDescription>("exhibit"),
        Of<TrainDescription>("train"),
        Of<SkittleDescription>("skittle"),
        Of<NoticeDescription>("notice"),
        Of<World3FixerDescription>("world3Fixer"),
        Of<World6FixerDescription>("world6Fixer"),
        Of<World6HotfixDescription>("world6Hotfix"),
        Of<World7FixerDescription>("world7Fixer"),
        Of<World8FixerDescription>("world8Fixer"),
        Of<World10FixerDescription>("world10Fixer"),
    ];

    public void RegisterAssets()
    {
        // Hands over the method, not a finished table. Read throws when a time is not above 0 or a
        // checked share is out of range.
        Assets.Register(ObjectTable.Read);
        WorldsContent.Register(GreenWorld, GreenWorldFile);
        ScreenCatalog.Add<LootPalletScreen>(UiLayers.Popups, PalletPopup.Build);
    }

    public void AddToCoreScene(Scene scene) => ChestMenu.AddTo(scene);

    public void Connect(Scene scene)
    {
        // The controller and the UI manager must exist, or these lines throw on null. The chest
        // canvas may be inactive at this point, so the search includes hidden objects.
        scene.Find<WorldsController>()!.greenWorld = new(GreenWorld);
        scene.Find<UI.Legacy.UIManager>()!._chestCollect = scene.Find<CanvasChestCollect>(includeInactive: true);
    }
}
