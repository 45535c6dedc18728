/*
 * Builds a chain of deposit zones that ends in one product and starts over until an optional limit
 * is reached. Build turns the zones into pump places, then has AddStep make a step for each and
 * AddSeed the end of the chain, all around one LineExchanger that tracks the current step. A paid
 * zone completes its step, and the end of the water's way asks the line for the next. The finished
 * line spawns the product, and its collection is reported back to the line.
 */
namespace Grimhold.Content;

/// <summary>
/// A row of pumps with a zone in front of each. Every payment sends water on to the next pump, and the last one to a
/// seed on the object's own spot, which then bears the product.
/// </summary>
public sealed class LineDescription : ObjectDescription
{
    private static readonly Vector3 ZoneToPump = new(0, 0, 1.9f);

    /// <summary>Where the zones lie in the room, in the order in which they are paid.</summary>
    public Spots Zones = [];

    /// <summary>What each of them asks.</summary>
    public Dictionary<LootType, int> Price = [];

    /// <summary>One loot with its amount.</summary>
    public Dictionary<LootType, int> Gives = [];

    /// <summary>It stops for good after this many products; 0 for never.</summary>
    public int Limit;

    public override Bounds? Footprint => Bounds.Around(default, 1);

    /// <summary>
    /// The turn is dropped because a pump stands at the same offset from its zone however the zone
    /// is turned. The stretch of 1.9 * 1.2 = 2.28 just takes in the back of the pump's collider, at
    /// 1.9 + 0.35 = 2.25.
    /// </summary>
    public override IEnumerable<(Spot, Bounds)> Spaces => base.Spaces.Concat(Zones.Select(zone =>
        (zone with { Turn = 0 }, Bounds.Around(default, LootPieces.ZoneSize / 2).Encapsulating(ZoneToPump * 1.2f))));

    public override void Build(ObjectSite site)
    {
        // ZoneToPump is added in the object's own space, so in a turned object the pumps would
        // miss the places that Spaces claims for them.
        site.Expect(At is [{ Turn: 0 }] && Zones.Count > 0, "one unturned spot, and zones");
        site.Expect(Gives.Count == 1 && Limit >= 0, "one loot that it gives and no negative limit");
        site.ExpectPrice(Price);
        site.ExpectPrice(Gives);

        // Holds one station more than there are zones, so stations[i + 1] exists for the last step
        // too. With three zones, entries 0 to 2 are pumps and entry 3 is the seed.
        Vector3[] stations = [.. Zones.Select(zone => site.ToOwn(zone) + ZoneToPump), Vector3.Zero];
        var drop = site.Root.AddChild("Water", active: false);
        drop.AddModel("Drop", MachineMeshes.Drop);
        drop.Add(new RepeatedSound { Key = SoundKeys.Splash, Seconds = 0.35f });
        var line = site.Root.Add(new LineExchanger
        {
            key = site.Key,
            lineObj = drop,
            lineSpeed = 3.5f,
            startLinePointTransform = site.Root.AddChild("Start", stations[0]).Transform,
            hasLimit = Limit > 0,
            limitAmount = Limit,
        });
        line.lineExchangeStedDatas = [.. Zones.Select((_, i) => AddStep(line, stations[i], stations[i + 1], i))];
        AddSeed(site, line);

        // Stands here even without a limit, since ReportLimit requires a Relay on the line's
        // object whenever the limit is reached.
        var foundSpent = site.Root.Add(new Relay());
        site.OnLoaded.Wire(line, it => it.Load());
        site.OnLoaded.Wire(line, ReportLimit);
        line.onLootCollected.Wire(line, ReportLimit);
        site.Raises("collected", line.onLootCollected);
        if (Limit > 0) site.Reports("done", foundSpent.OnRaised);

        // Each zone asks the full price: 5 of a loot, 3 zones and Limit 2 make 30. Without a limit
        // one round is counted.
        foreach (var (loot, amount) in Price) site.Role.Asks[loot] = amount * Zones.Count * Math.Max(1, Limit);
        foreach (var (loot, amount) in Gives) site.Role.Yields[loot] = Limit > 0 ? amount * Limit : ObjectRole.Endless;
        site.Role.Repeats = Limit != 1;
    }

    /// <summary>
    /// Runs on loading as well as after a collected product, so a line that is already spent when
    /// its state is loaded can still report "done".
    /// </summary>
    private static void ReportLimit(LineExchanger line)
    {
        if (line.isOnLimit) line.Require<Relay>().Raise();
    }

    private LineExchangeStedData AddStep(LineExchanger line, Vector3 pump, Vector3 next, int index)
    {
        var root = line.Object;
        root.Place(Models.Create("Pump", MachineMeshes.Pump, shade: 0.5f), pump);
        root.AddObstacle(ObjectPieces.Block(0.7f, 0.7f), pump);
        // Lies halfway between both stations and is stretched along Z by their distance, which
        // fits a mesh of length 1: stations 4 apart give a scale of 4.
        var gutter = root.AddModel("Gutter", MachineMeshes.Gutter, (pump + next) / 2).Transform;
        gutter.LocalRotation = Quaternion.LookAlong(next - pump);
        gutter.LocalScale = new Vector3(1, 1, Vector3.Distance(pump, next));

        // The key carries the index, so zones of one line never share a key, but reordering Zones
        // hands the keys to other places.
        var zone = root.Place(LootPieces.DepositZone(Price), pump - ZoneToPump).Require<LootDropArea>();
        (zone.key, zone.customInit) = ($"{line.key}_step_{index}", false);
        zone.Object.Add(new GuideMark { Zone = zone });
        zone.SetActive(false);
        zone.onComplete.Wire(line, it => it.CompleteStep(it.currStep + 1));

        var step = new LineExchangeStedData(zone, root.AddChild("Station", next).Transform, new WiredEvent());
        step.onEndLine.Wire(line, it => it.OfferNextStep());
        return step;
    }

    private void AddSeed(ObjectSite site, LineExchanger line)
    {
        site.Root.AddModel("Seed bed", MachineMeshes.SeedBed);
        var bloom = site.Root.AddModel("Bloom", MachineMeshes.Bloom, Vector3.Up * 0.15f).Transform;
        // The bloom rests at 0.4, grows to full size when the line finishes and shrinks back on
        // collection, ready for the next round.
        bloom.LocalScale = new Vector3(0.4f);
        line.onFinished.Wire(bloom, it => it.TweenScale(1, 0.6f).SetEase(Ease.OutBack));
        line.onFinished.Wire(bloom, _ => QuestDescription.Chime(SoundKeys.QuestStep));
        line.onLootCollected.Wire(bloom, it => it.TweenScale(0.4f, 0.4f));

        var (loot, amount) = Gives.First();
        var product = site.Root.AddChild("Product", Vector3.Up * 0.75f)
            .Add(new SingleLootSpawner { lootType = loot, amount = amount });
        line.onFinished.Wire(product, it => it.SpawnLoot());
        product.onLootCollected.Wire(line, it => it.OnLootCollected());
    }
}
