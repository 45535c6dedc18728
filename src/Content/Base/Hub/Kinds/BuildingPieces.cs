/*
 * Adds the working parts of hub buildings below a house that the caller has already made. Most
 * kinds follow one pattern: a component goes on the house, and a pad's fill event is wired to the
 * method that opens its screen. The farm differs by reacting to entering and leaving its pad, and
 * the depot by handing the pad itself to its component. AddPad and AddBlock are shared with other
 * descriptions, so a change there reaches beyond this class.
 */
namespace Grimhold.Content;

/// <summary>What makes the buildings of the hub work: pads, arrows, and the parts of each kind.</summary>
internal static class BuildingPieces
{
    private const float PadSide = 2;
    /// <summary>
    /// Fill time of the pads, and also the farm's enableDelay, as the farm's screen does not wait
    /// for a fill.
    /// </summary>
    private const float SecondsToOpen = 0.4f;
    private const int CropRows = 2, CropColumns = 4;

    /// <summary>The square before a building. It fills once each time the hero steps on it.</summary>
    public static ActionArea AddPad(this SceneObject house, Sprite sign, Color paint) =>
        house.AddPad(new Vector3(0, 0, -2.6f), PadSide, sign, paint, SecondsToOpen);

    /// <summary>
    /// Blocks twice: a solid stops bodies, and an obstacle of the same size makes navigation go
    /// round it.
    /// </summary>
    public static void AddBlock(this SceneObject house, Bounds box) =>
        house.AddSolid("Collider", Layers.Prop, default, box).Add(new NavObstacle { Size = box.Size });

    public static void AddFarm(SceneObject house, int index)
    {
        var currency = Assets.Get<HubTable>().farms[index].currency;
        var crop = house.AddChild("Crop");
        for (var i = 0; i < CropRows * CropColumns; i++)
        {
            // The remainder gives the column and the whole-number division the row. Plant 5 is in
            // column 1 of row 1, so x is -0.55 + 0.76 = 0.21 and z is 1 - 0.5 = 0.5.
            var place = new Vector3(-0.55f + i % CropColumns * 0.76f, 0.3f, i / CropColumns - 0.5f);
            // Plants start hidden. The farm component gets their parent as ContainerRoot.
            crop.Place(Models.Create("Plant", HubMeshes.CropOf(index)), place, yaw: i * 50).SetActive(false);
        }

        house.AddChild("Emblem", new Vector3(-1.6f, 1.3f, -0.8f))
            .Add(new Billboard { Sprite = Icons.Of(currency), Size = new(0.9f) });
        // A health bar borrowed as the gauge of the harvest: its body is switched on by hand and
        // the trailing fill is hidden.
        var gauge = house.AddHealthBar(height: 0.2f, width: 2.8f, Palette.Gold);
        gauge.Transform.LocalPosition = new Vector3(0.6f, 0.35f, -1.4f);
        gauge.bodyObj.SetActive(true);
        gauge.lastFillMeshRend.Visible = false;

        var farm = house.Add(new FarmUIInstance
        {
            FarmIndex = index,
            Fill = gauge.currFillMeshRend,
            ContainerRoot = crop.Transform,
            enableDelay = SecondsToOpen,
            HelpArrow = house.AddHelpArrow(Icons.Of(currency), height: 3),
        });
        // Only the bar's behaviour goes; its objects stay, and the farm now holds the fill. This
        // must come after the farm has read currFillMeshRend.
        gauge.Object.Remove(gauge);

        var pad = house.AddPad(Icons.Of(currency), Palette.Leaf);
        // The screen opens on entering and closes on leaving, so it is up only while the hero
        // stands on the pad.
        pad.onEnter.Wire(farm, it => it.SetActiveUI(true));
        pad.onExit.Wire(farm, it => it.SetActiveUI(false));
    }

    public static void AddLottery(SceneObject house)
    {
        house.AddModel("Die", HubMeshes.Die, Vector3.Up * 2.1f).Add(new Rotator { dir = new Vector3(20, 50, 0) });
        var lottery = house.Add(new RandomUpgradeBuilding { HelpArrow = house.AddHelpArrow(Icons.Upgrade) });
        house.AddPad(HubIcons.Die, Palette.Violet).onFillComplete.Wire(lottery, it => it.ShowMenu());
    }

    public static void AddStall(SceneObject house)
    {
        var wares = house.AddModel("Wares", HubMeshes.Wares);
        wares.AddEffect("Twinkle", Effects.Twinkle).Running();
        var opener = house.Add(new GenericUIInstance { upgradeUIType = GenericUIInstance.PopupList.IAP });
        // The pad hangs on the wares, not on the house, so it disappears along with them when they
        // are switched off. The opener stays on the house.
        wares.AddPad(Icons.Gift, Palette.Gold).onFillComplete.Wire(opener, it => it.SetActiveUI(true));
        house.Add(new BaseIAPBuilding
        {
            ActiveObjects = [wares],
            InactiveObjects = [house.AddModel("Shutter", HubMeshes.Shutter)],
        });
    }

    public static void AddWarRoom(SceneObject house) => house.AddPad(Icons.Skull, Palette.Red).onFillComplete
        .Wire(house.Add(new AttackBaseBuilding()), it => it.ShowAttackMenu());

    public static void AddWorkshop(SceneObject house)
    {
        house.AddPad(Icons.Upgrade, Palette.Orange).onFillComplete
            .Wire(house.Add(new UpgradeBaseBuilding()), it => it.ShowMenu());

        // Room for exactly two timers: two lines of 80 and a gap of 6 make 166 of the 170. A third
        // queue needs a taller board.
        var board = house.AddWorldCanvas("Timers", new Vector3(0, 4.2f, 0)).Sized(340, 170);
        var lines = board.AddColumn("Queues", spacing: 6);
        AddTimer(lines, BaseDefence.DefenceUpgradesQueue);
        AddTimer(lines, BaseDefence.PlayerUpgradesQueue);
        house.Add(new WorkshopHerald { HelpArrow = house.AddHelpArrow(Icons.Check, height: 3.4f) });
    }

    /// <summary>
    /// No event is wired here. The component receives the pad, and the player's grid later passes
    /// the same pad to the tutorial.
    /// </summary>
    public static void AddDepot(SceneObject house) => house.Add(new BaseLootboxRoom
    {
        actionArea = house.AddPad(Icons.LootBox(Palette.PaleWood), Palette.Teal),
        freeLootboxVisuals = house.AddHelpArrow(Icons.Gift).Object,
    });

    private static void AddTimer(Column lines, string queueId)
    {
        var line = lines.Rect.AddElement(queueId).Sized(340, 80);
        var timer = line.AddProgressTimer("Timer", height: 60);
        timer.Object.Rect.Stretch(new Padding(50, 10, 0, 10));
        // The component sits on the column and not on its line, so hiding the line, which it holds
        // as _progressView, does not switch the component off.
        lines.Object.Add(new UpgradeQueueUI
        {
            _queueId = queueId,
            _progressView = line.Object,
            _timer = timer,
            _info = line.Add(new UnitInfoUI { _illustration = line.AddIcon("Icon", null, 84).At(Anchor.Left) }),
        });
    }
}
