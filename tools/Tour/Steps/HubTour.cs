/*
 * Plays life in the hub: the ways there and back, the farm, the gear hall, the workshop, the shard
 * depot and the editor for the base. Most steps come in through EnterHub, hand out the loot they
 * are going to spend, walk to a building and work in the screen it opens. The editor steps share
 * Tap and PixelOf, which turn a row and column into a press at the tile's present place on the
 * screen.
 */
using Game.Meta.Shards;
using static Grimhold.Tests.HubPlay;

namespace Grimhold.Tour;

internal static class HubTour
{
    [Step]
    public static void HomeAndBack(Tourist tour)
    {
        tour.Start(level: 2);
        tour.WalkTo(Current.FindBelow<TeleportBuilding>()!);
        tour.Picture("portal home");
        tour.WaitForRestart();
        tour.Expect(GameModeController.isInBaseMode);
        tour.Picture("arrival");

        tour.WalkTo(Current.FindBelow<TeleportBuilding>()!);
        tour.WaitForRestart();
        tour.Stage.Run(2);
        tour.Expect(GameModeController.isInStoryMode && !GameController.isOnLoading);
    }

    [Step(Profile.Shipped, Profile.Classic)]
    public static void ByButton(Tourist tour)
    {
        tour.Start(level: 4, save: SkipTutorial);
        tour.Press(HudSlot.Base);
        tour.WaitForRestart();
        tour.Expect(GameModeController.isInBaseMode);
        tour.Picture("home");

        // The same button works both ways: it led home above, and here it leads back to the story.
        tour.Press(HudSlot.Base);
        tour.WaitForRestart();
        tour.Expect(GameModeController.isInStoryMode);
    }

    [Step]
    public static void Farm(Tourist tour)
    {
        EnterHub(tour, level: 3);
        Give(LootType.Coin_1, 1_000_000);
        // The garden has to be opened by going to its zone, with the coins given beforehand. Its
        // farm station can be found only after that, hence the wait.
        tour.WalkTo(ZoneOf("garden").Transform.Position);
        tour.WaitUntil(() => Current.FindBelow<FarmUIInstance>() is not null);

        var plot = Current.FindAllBelow<Building>().First(building => !building.isOpen);
        tour.WalkTo(plot.openerlootDropArea!.Transform.Position);
        tour.WaitUntil(() => plot.isOpen);
        // Nine hours let the farms fill up. Screens that open after the absence are dismissed, as
        // they would be in the way of the walk.
        tour.Stage.SkipHours(9);
        tour.Dismiss();
        // This spot is a little beside the building, so that the picture is taken before its
        // screen opens. The step walks right up to it later.
        tour.WalkTo(Current.FindBelow<RandomUpgradeBuilding>()!.Transform.Position + new Vector3(2, 0, 2.2f));
        tour.Picture("full farms");

        tour.WalkTo(Current.FindBelow<FarmUIInstance>()!);
        var farm = tour.WaitFor<FarmNewUpgradePopup>();
        tour.Press("Collect");
        tour.Expect(Owned(LootType.BaseComponent1) > 0);
        tour.Press("Buy", within: farm.UpgradeGroupView.UpgradeElements[0]);
        // An open plot already counts as level 1, so one purchase makes it 2.
        tour.ExpectEqual(2, farm.UpgradeGroupView.UpgradeElements[0].Config!.CurrentLevel);
        tour.Dismiss();

        tour.WalkTo(Current.FindBelow<RandomUpgradeBuilding>()!);
        var lottery = tour.WaitFor<NewUpgradeRandomPopup>();
        tour.Press("Five");
        tour.Stage.Run(0.5);
        tour.Picture("drawn");
        // Which prizes come up is left to chance, so only the sum of their levels can be checked:
        // 2 + 2 + 1 would do as well as five different ones.
        tour.ExpectEqual(5, lottery.UpgradeGroupView.UpgradeGroupConfig!.Configs.Sum(prize => prize.CurrentLevel));
    }

    [Step]
    public static void GearHall(Tourist tour)
    {
        EnterHub(tour, level: 5);
        Give(LootType.Coin_1, 1_000_000);
        tour.WalkTo(ZoneOf("gear-hall").Transform.Position);
        tour.WaitUntil(() => Current.FindBelow<GearsViewBuilding>() is not null);
        tour.WalkTo(RoomNamed("gear-hall").Transform.Position - Vector3.UnitZ);
        tour.Picture("gear hall");

        tour.WalkTo(Current.FindBelow<GearMergeBuilding>()!);
        tour.Press("Close", within: tour.WaitFor<GearsMergeView>());

        // The walk ends at the action area inside the building, as the building's own position
        // need not be where the shop opens.
        tour.WalkTo(Current.FindBelow<GearShopBuilding>()!.FindBelow<ActionArea>()!);
        var shop = tour.WaitFor<CanvasGearsShop>();
        tour.Press("Chest 0/Offer/Free");
        tour.Stage.WatchAd();
        GearTour.WatchChest(tour);
        tour.Picture("gear shop");
        tour.Press("Close", within: shop);

        tour.WalkTo(Current.FindBelow<GearsViewBuilding>()!.FindBelow<ActionArea>()!);
        tour.Press("Piece", within: tour.WaitFor<GearsGlobalView>());
        tour.Press("Equip");
        tour.Expect(GearsManager.FactorOn(ShopBonusType.Damage) > 1);
    }

    [Step]
    public static void Workshop(Tourist tour)
    {
        EnterHub(tour, level: 9);
        Give(LootType.BaseComponent1, 5000);
        Give(LootType.Gem_1, 100);
        // The shards have to be in the save before the turret's upgrade is pressed further down.
        DataManager.Instance.Get<ShardsData>().Add("TeslaTurret", 3, Gift);
        tour.WalkTo(Current.FindBelow<UpgradeBaseBuilding>()!);
        var screen = tour.WaitFor<BaseUpgradeScreen>();

        tour.Press(screen._upgradeBase._upgradeButton._button);
        tour.Stage.Run(1);
        tour.Picture("upgrading");
        tour.Stage.DropSkipIts();
        tour.Press("Skip", within: screen._upgradeBase);
        tour.Stage.WatchAd();
        // The base must have reached level 2 before the step goes on to the units, so the end of
        // the ad alone is not enough.
        tour.WaitUntil(() => BaseUpgradeHandler.GetLevel(BaseDefence.BaseStation) == 2);

        tour.Press("base_tab_units");
        tour.Stage.Run(0.5);
        tour.Picture("units");
        tour.Press(screen.FindAllBelow<UnitUpgradesUI>().Single(unit => unit.TargetId == "TeslaTurret")._cardView);
        tour.Press(tour.WaitFor<BaseUnitUpgradeInfoScreen>()._upgradeButton._button);
        tour.Press("Close", within: tour.WaitFor<BaseUnitUpgradeInfoScreen>());

        tour.Press("base_tab_raider");
        // This button is pressed twice, with time to read in between. The weapon is expected at
        // level 1 straight after the second press, without waiting for a timer.
        var secondWeapon = screen._upgradePlayer._weapons[1]._upgradeButton._button;
        tour.Press(secondWeapon);
        tour.Stage.Run(UIScreenBase.TimeToRead);
        tour.Picture("raider");
        tour.Press(secondWeapon);
        tour.ExpectEqual(1, BaseWeaponDataHelper.GetWeaponLevel(BaseDefence.WeaponUpgrades[1]));
        tour.Dismiss();
        tour.Picture("timer over the workshop");
        // The turret's upgrade was started before the weapon's and has been running since. It is
        // left to finish by itself, which needs a longer limit.
        tour.WaitUntil(() => BaseUpgradeHandler.GetLevel("TeslaTurret") == 1, limit: 60);

        var weapons = tour.WaitFor<BaseWeaponSelectPanel>();
        tour.Press("Held", within: weapons);
        tour.Stage.Run(0.5);
        tour.Press(weapons.WeaponSelectorBars[1]);
        tour.Picture("weapons");
        // Pressing the second bar must change the weapon in the hero's hands, not just the
        // selection on the panel.
        tour.ExpectEqual(BaseDefence.WeaponUpgrades[1], WeaponsController.instance.currWeaponType);

        tour.Press(Scenes.Find<InfiniteOfferScreenWidget>()!.button);
        tour.WaitFor<InfiniteOfferScreen>();
    }

    [Step(Profile.Shipped, Profile.Classic)]
    public static void FetchShardsAtTheDepot(Tourist tour)
    {
        EnterHub(tour, level: 6);
        var depot = Current.FindBelow<BaseLootboxRoom>()!;
        tour.Expect(depot.freeLootboxVisuals.IsActive);
        tour.WalkTo(depot.actionArea);
        var shop = tour.WaitForMenu("Shop");
        tour.Stage.Run(0.5);
        tour.Picture("boxes");
        tour.Expect(depot.GetFirstCard().Object.IsActive);
        tour.Press("Close", within: shop);

        // A unit that lacks shards leads to the same boxes, and the workshop is still open afterwards.
        tour.WalkTo(Current.FindBelow<UpgradeBaseBuilding>()!);
        var workshop = tour.WaitFor<BaseUpgradeScreen>();
        tour.Press("base_tab_units");
        tour.Stage.Run(0.5);
        tour.Press(workshop.FindBelow<UnitShardsProgressUI>()!._button);
        tour.Press("Close", within: tour.WaitForMenu("Shop"));
        tour.Press("Close", within: workshop);
    }

    [Step(Profile.Shipped, Profile.Classic)]
    public static void BuildOnTheGrid(Tourist tour)
    {
        // In the classic game the ad banner is there too, and has to leave the editor whole.
        EnterHub(tour, level: 6, data => data.Get<AdDataContainer>().IsCoffeeTimeIntroduced = true);
        var editor = Current.FindBelow<GridModeController>()!;
        tour.WalkTo(editor._actionArea.Transform.Position);
        tour.WaitFor<BaseDefenceGridEditPanel>();
        // Only the separate grid mode has a Build button. With the unified grid the object menu
        // opens along with the editor.
        if (!BaseDefence.Config.UnifiedGridMode) tour.Press("Build");

        tour.WaitFor<ObjectMenuScreen>();
        var grid = editor.FindBelow<GridMono>()!;
        Place(BaseDefence.StarterUnit, row: 3, column: 5);
        Place("GunTurret", row: 4, column: 7);
        tour.Picture("built");
        tour.ExpectEqual(2, BaseDefence.Save.GridObjects.Count);

        // Back leaves the building mode, so that the next tap selects the unit on the tile instead
        // of placing another.
        tour.Press("Back");
        Tap(tour, grid, row: 3, column: 5);
        tour.Picture("object panel");
        tour.Stage.Run(UIScreenBase.TimeToRead);
        // Several of these panels can exist at once. Single picks the open one, and throws if
        // there is none or more than one.
        tour.Press(Scenes.FindAll<ObjectInteractionPanel>().Single(panel => panel.IsOpen).upgradeButton!._button);
        // A queue that is no longer free shows that the upgrade has really begun.
        tour.Expect(!Service<BaseUpgradeQueue>().IsFree(BaseDefence.DefenceUpgradesQueue));

        tour.Press(BaseDefence.Config.UnifiedGridMode ? "Upgrades" : "Brain");
        tour.Press("Close", within: tour.WaitFor<BaseUpgradeScreen>());
        // The main canvas stays hidden while the editor is open. Waiting for that shows that
        // closing the upgrades led back to the editor and not out into the yard.
        tour.WaitUntil(() => !UI.Legacy.UIManager.canvasMain.Object.IsActive);
        tour.Press("Close", within: tour.WaitFor<BaseDefenceGridEditPanel>());
        tour.Stage.Run(1);
        tour.Expect(!editor.IsEditing && UI.Legacy.UIManager.canvasMain.Object.IsActive);
        tour.Picture("yard");

        // Chooses the unit's card first, since a tap on an empty tile builds whatever was chosen
        // last.
        void Place(string unit, int row, int column)
        {
            tour.Press(GridYard.CardOf(unit));
            Tap(tour, grid, row, column);
        }
    }

    [Step]
    public static void RearrangeTheLargestBase(Tourist tour)
    {
        EnterHub(tour, level: 6);
        // Levels are written straight into the save before the editor opens, so that it comes up
        // with the grid of a level 40 base and with all units unlocked.
        BaseDefence.Save.SetUpgradeLevel(BaseDefence.BaseStation, 40);
        foreach (var unit in BaseUnits.All) BaseDefence.Save.SetUpgradeLevel(unit.Id, 1);
        var editor = Current.FindBelow<GridModeController>()!;
        tour.WalkTo(editor._actionArea.Transform.Position);
        tour.Press("Build");
        var menu = tour.WaitFor<ObjectMenuScreen>();
        var grid = editor.FindBelow<GridMono>()!;

        tour.Press(GridYard.CardOf("StoneWall"));
        // The pointer only hovers over the tile here, which shows the preview without building
        // anything.
        tour.Stage.MoveTo(PixelOf(grid, 6, 9));
        tour.Stage.Run(0.6);
        tour.Picture("it fits");
        Tap(tour, grid, 6, 9);

        tour.Press(GridYard.CardOf("GunTurret"));
        // The wall already stands on this tile, so the turret is refused and the count remains 1.
        Tap(tour, grid, 6, 9);
        tour.Picture("no space");
        tour.ExpectEqual(1, BaseDefence.Save.GridObjects.Count);
        tour.Stage.Run(1.5);
        // Puts the refused turret away. With it still chosen, the next tap would try to build
        // again instead of picking up the wall.
        tour.Press(menu.removeButton);

        Tap(tour, grid, 6, 9);
        Tap(tour, grid, 7, 7);
        // The first tap picked the wall up and the second set it down. Single also proves that it
        // was moved and not doubled.
        tour.ExpectEqual(new GridCoordinate(7, 7), BaseDefence.Save.GridObjects.Single().Coordinate);
        Tap(tour, grid, 7, 7);
        tour.Press(menu.removeButton);
        tour.ExpectEqual(0, BaseDefence.Save.GridObjects.Count);

        // The outermost tiles lie beyond the window until the view is dragged there.
        BuildAfterPanning(row: 0, column: 3);
        BuildAfterPanning(row: 18, column: 15);
        BuildAfterPanning(row: 15, column: 0);
        BuildAfterPanning(row: 3, column: 18);
        tour.ExpectEqual(4, BaseDefence.Save.GridObjects.Count);

        void BuildAfterPanning(int row, int column)
        {
            var middle = Screen.Size / 2;
            for (var drag = 0; drag < 5; drag++)
            {
                // Each drag covers at most a quarter of the window, and the tile's place is worked
                // out anew every time. In a window 400 wide the middle is 200; a tile at 650 asks
                // for -450, which is cut to -100, so the view moves by 100 and the next round asks
                // for the rest. Once the tile is in the middle, the drag is zero.
                var way = Vector2.Clamp(middle - PixelOf(grid, row, column), -middle / 2, middle / 2);
                tour.Stage.Drag(middle, middle + way);
                tour.Stage.Run(0.4);
            }

            tour.Press(GridYard.CardOf(BaseDefence.StarterUnit));
            Tap(tour, grid, row, column);
            tour.Picture("panned");
        }
    }

    /// <summary>
    /// The result holds only for the camera's present position, so it must be asked for again after
    /// the view has moved.
    /// </summary>
    private static Vector2 PixelOf(IGrid grid, int row, int column) =>
        Camera.Main!.WorldToScreen(grid.GetWorldPosition(row, column)).AsVector2();

    /// <summary>
    /// The pixel is worked out after the first pause, when a view that was still moving has had
    /// time to settle. The second pause lets the tap take effect before anything is checked.
    /// </summary>
    private static void Tap(Tourist tour, IGrid grid, int row, int column)
    {
        tour.Stage.Run(0.3);
        tour.Stage.Press(PixelOf(grid, row, column));
        tour.Stage.Run(0.6);
    }

    /// <summary>
    /// The tutorial is skipped before the caller's own changes are made, so those have the last
    /// word. Dismiss comes after the journey, to clear what opens on arrival.
    /// </summary>
    private static void EnterHub(Tourist tour, int level, Action<DataManager>? save = null)
    {
        tour.Start(level, save: data =>
        {
            SkipTutorial(data);
            save?.Invoke(data);
        });
        tour.Stage.GoHome();
        tour.Dismiss();
    }
}
