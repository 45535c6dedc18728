/*
 * Builds a chest with its body, its action area and its loot, and ties it to the world's
 * WorldChests. Standing in the area fills it and opens the chest's menu; the event raised from
 * that menu then runs Spill, which drops the coins and plays the opening. Connect adds the quest,
 * if one is named.
 */
namespace Grimhold.Content;

/// <summary>A place for a chest. Saves know the chests of a world by their order: add new ones last.</summary>
public sealed class ChestDescription : ObjectDescription
{
    private const int FewestCoins = 12, MostCoins = 18;
    /// <summary>
    /// Both the length of the opening clip and the delay in Spill, so that the chest is not
    /// switched before the clip has ended.
    /// </summary>
    private const float OpenSeconds = 1.4f;

    /// <summary>
    /// Key times are fractions of a clip: in Open the lid reaches 120 degrees after 0.12 * 1.4 =
    /// 0.17 seconds, and the box starts to shrink after 1.12. The paths must match the names given
    /// in AddBody. Open names no next state.
    /// </summary>
    private static readonly StateMachine Machine = new StateMachine()
        .State("Appearing", new TransformClip(0.4f).Scale("Box", (0, 0.01f), (0.65f, 1.25f), (1, 1)), then: "Waiting")
        .State("Waiting", new TransformClip(2.2f, loops: true)
            .Move("Box", (0, default), (0.07f, Vector3.Up * 0.22f), (0.14f, default))
            .Turn("Box/Lid", (0, default), (0.08f, new(16, 0, 0)), (0.17f, default)))
        .State("Open", new TransformClip(OpenSeconds)
            .Turn("Box/Lid", (0, default), (0.12f, new(120, 0, 0)), (0.2f, new(105, 0, 0)))
            .Scale("Box", (0, 1), (0.08f, 1.2f), (0.2f, 1), (0.8f, 1), (1, 0.01f)))
        .OnTrigger("Open", "Open", fade: 0);

    /// <summary>What it holds on average. With 0 it holds the usual share of its world's coins.</summary>
    public int Coins;

    /// <summary>The id of a quest. Until that is complete no arrow points at the chest.</summary>
    public string Quest = "";

    public override Bounds? Footprint => Bounds.Around(default, 1.2f);

    public override void Build(ObjectSite site)
    {
        site.Expect(Coins >= 0 && !Hidden, "no negative coins, and no hiding: chests come and go by themselves");

        var table = Assets.Get<ObjectTable>();
        // Shared by the chests of the world. Each writes the same values from the table, so their
        // order does not matter.
        var all = site.OnWorld<WorldChests>();
        (all.respawnTime, all.maxChestsCount, all.deltaTimeController) =
            (table.ChestSeconds, table.MostChests, site.TimeAway());

        var coins =
            Coins > 0 ? Coins : Assets.Get<ResourcePackTable>().CoinsOf(site.WorldIndex) * (double)table.ChestShare;
        // Divides by the middle count, (12 + 18) / 2 = 15. With 100 coins that is 6.67, rounded to
        // 7 for each piece, or about 105 in all. A piece is worth at least 1, so a very small sum
        // pays out more than was asked.
        var worth = new BigInteger(Math.Max(1, Math.Round(coins * 2 / (FewestCoins + MostCoins))));
        var root = site.Root.AddChild("Chest");
        var area = root.AddActionArea(Vector3.Zero, 2.6f, fillSeconds: 0.35f);
        (area.hideOnComplete, area.hideFillOnComplete) = (false, true);
        area.fillerObj.Require<AreaFiller>().WaitsForBoss = true;

        var chest = root.Add(new Chest
        {
            roomOwner = site.Room,
            chestBody = AddBody(root),
            actionAreaBody = area.Object,
            dropTransform = root.AddChild("Spill", Vector3.Up * 0.7f).Transform,
            dropLootSettings = ObjectPieces.Scatter(1.2f, 2.6f),
            dropLootDatas =
                [new() { dropCountRange = new(FewestCoins, MostCoins), amountRangeBigInt = new(worth, worth) }],
        });
        // A full area only opens the menu. The loot waits for the event below.
        area.onFillComplete.Wire(chest, it => it.OpenChestUI());
        chest.onOpenFromMenu.Wire(chest, Spill);
        site.Raises("opened", chest.onOpenFromMenu);
    }

    public override void Connect(ObjectSite site)
    {
        // The search includes inactive objects, since a chest may be hidden at this time. Without
        // a quest the field is left alone.
        if (Quest != "") site.Root.FindBelow<Chest>(includeInactive: true)!.reqQuest = site.Find<Quest>(Quest);
    }

    /// <summary>It has no collider, since it may appear where the hero stands.</summary>
    private static SceneObject AddBody(SceneObject chest)
    {
        var body = chest.AddChild("Body");
        body.Add(new Animator { Machine = Machine });
        body.Add(
            new GroundDecal { Sprite = Specks.Dot, Size = new(3.4f), Color = Palette.Gold.Faded(0.4f), Glows = true });
        body.AddEffect("Twinkle", Effects.Twinkle).Running();
        body.Adopt(Models.Create("Box", StoreMeshes.Chest, shade: 0.8f))
            .AddModel("Lid", StoreMeshes.ChestLid, StoreMeshes.ChestHinge);
        return body;
    }

    private static void Spill(Chest chest)
    {
        chest.DropLoot();
        chest.DeactivateChest();
        // The area does not hide itself on completion, as set in Build, so it is hidden here.
        chest.actionAreaBody.SetActive(false);
        chest.chestBody.Require<Animator>().Trigger("Open");
        // The flag is read after the delay and not now, so a chest that was activated again in the
        // meantime stays. The delay ends with the chest.
        Tween.Delay(OpenSeconds, () => chest.SetActiveChest(chest.isActivated)).EndWith(chest);
        SharedEffects.Play(EffectKeys.UpgradeBurst, chest.Transform.Position);
        Sound.Play(SoundKeys.ChestOpens);
    }
}
