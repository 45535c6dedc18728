namespace Grimhold.Content;

/// <summary>A stack of one material that is bought with a video or with gems, and fills again.</summary>
public sealed class PalletDescription : ObjectDescription
{
    private const int Pieces = 10;

    public LootType Loot;

    /// <summary>What it holds. With 0 it holds the usual share of what the world's rooms ask.</summary>
    public int Amount;

    public override Bounds? Footprint => new Bounds(new(-1.1f, 0, -2.8f), new(1.1f, 0, 0.8f));

    public override void Build(ObjectSite site)
    {
        site.ExpectPrice(new() { [Loot] = Amount + 1 });

        var table = Assets.Get<ObjectTable>();
        var asked = site.Plan.Rooms.Sum(room => room.Description.Price.GetValueOrDefault(Loot));
        var worth = Math.Max(1, Mathf.RoundToInt((Amount > 0 ? Amount : asked * table.PalletShare) / Pieces));

        // Its rules stand outside the room, since its timer also runs while that is closed.
        var rules = AllOf(site, table).Object.AddChild("Pallet", site.Root.Transform.Position);
        var area = site.Root.AddPad(new Vector3(0, 0, -1.8f), 2, Icons.Of(Loot), Palette.Orange, fillSeconds: 0.5f);
        area.Object.SetActive(false);
        var pallet = rules.Add(new Pallet
        {
            reqRoom = site.Room,
            area = area.Object,
            enterDistance = 3.2f,
            exitDistance = 3.8f,
            lootDropTransform = rules.AddChild("Spill", Vector3.Up).Transform,
            dropLootSettings = ObjectPieces.Scatter(1.4f, 2.6f),
            dropLootDatas =
                [new() { lootType = Loot, dropCountRange = new(Pieces, Pieces), amountRange = new(worth, worth) }],
        });
        var timer = rules.Add(new PalletTimer());
        timer.onTimerComplete.Wire(pallet, it => it.OnTimerComplete());
        pallet.onCollect.Wire(timer, it => it.ResetTimer());

        var signs = rules.Add(new PalleteUI { pallet = pallet });
        area.onFillComplete.Wire(signs, it => it.OpenPopup());
        site.AddObstacle(ObjectPieces.Block(1.9f, 1.4f));
        PalletLooks.Add(site, signs, Loot);
        site.Raises("taken", pallet.onCollect);
    }

    private static Pallets AllOf(ObjectSite site, ObjectTable table) =>
        site.World.FindBelow<Pallets>(includeInactive: true) ?? site.World.AddChild("Pallets").Add(new Pallets
        {
            respawnTimeAds = table.PalletSeconds,
            respawnTimeFree = table.PalletVipSeconds,
            deltaTimeController = site.TimeAway(),
        });
}
