/*
 * Builds the templates for loot lying in the world and for the zones where a price is paid.
 * DepositZone assembles the trigger, the floor, the sign and the requirements, with Requirement
 * turning each part of the price into data and AddSign making one counter for each kind.
 * ZoneMachine animates the zone by the names of its children, so "Floor", "Sign" and
 * "Objective/Arrow" must stay the same in the builders and in the clips. Pickup works separately
 * and joins a mesh to its LootView and motions.
 */
namespace Grimhold.Content;

/// <summary>The templates of loot in a world: pickups, and the zones that they are carried to.</summary>
public static class LootPieces
{
    /// <summary>The side of a deposit zone in metres.</summary>
    public const float ZoneSize = 2.8f;

    /// <summary>
    /// Fetched from the assets at each use, so LootTable must be registered before a zone or pickup
    /// is built.
    /// </summary>
    private static LootTable Table => Assets.Get<LootTable>();

    // The sign rises over the head of whoever stands on it, and takes the place of the arrow.
    private static readonly StateMachine ZoneMachine = new StateMachine()
        .State("Waiting", new TransformClip(1, loops: true).Move("Sign", (0, Vector3.Zero)))
        .State("Entered", new TransformClip(1, loops: true)
            .Move("Sign", (0, new Vector3(0, 2.9f, 1.3f)))
            .Scale("Objective/Arrow", (0, 0.01f)))
        .OnFlag("IsEntered", true, "Entered", from: "Waiting", fade: 0.18f)
        .OnFlag("IsEntered", false, "Waiting", from: "Entered", fade: 0.18f)
        .Layer()
        .State("Still")
        .State("Pulse", new TransformClip(0.16f).Scale("Floor", (0, 1), (0.3f, 1.05f), (1, 1)), then: "Still")
        .OnTrigger("Pulse", "Pulse", fade: 0)
        .Layer()
        .State("There")
        .State("Hidden", Sizing((0, 0.001f)))
        .State("Appearing", Sizing((0, 0.001f), (0.65f, 1.15f), (1, 1)), then: "There")
        .OnFlag(ZoneArrival.IsWaiting, true, "Hidden", from: "There", fade: 0)
        .OnFlag(ZoneArrival.IsWaiting, false, "Appearing", from: "Hidden", fade: 0);

    /// <summary>A zone that asks for a price. Its owner gives it a key, loads it and wires its completion.</summary>
    /// <param name="alternateShare">The share of it that is asked while alternate prices are on.</param>
    /// <param name="title">The key of a text that tells what is bought, where the place itself does not.</param>
    public static SceneObject DepositZone(
        IReadOnlyDictionary<LootType, int> price, float? alternateShare = null, string title = "")
    {
        var zone = SceneObject.Template("Zone");
        (zone.Tag, zone.Layer) = (Tags.LootDropArea, Layers.Zone);
        // Centred one unit up with a height of 2, the trigger reaches from the ground to 2. It
        // sits on the zone itself, so the clips that scale the children never change it.
        zone.Add(new BoxCollider { Center = Vector3.Up, Size = new(ZoneSize, 2, ZoneSize), IsTrigger = true });
        zone.Add(new Animator { Machine = ZoneMachine });
        zone.Add(new ZoneArrival());
        zone.Add(new ReqLootVisual
        {
            filling = AddFloor(zone),
            dropAreaLootVisuals = AddSign(zone, price.Count, title),
            goToShopHelper = ZoneShopLink.AddTo(zone),
        });
        // Without an alternate share the flag is off and the second list empty. With one, each
        // amount is scaled, rounded and kept at 1 or more: 20 at a share of 0.4 becomes 8, and 3
        // at 0.1 rounds to 0 but still costs 1.
        zone.Add(new LootDropArea
        {
            reqLootDatas = [.. price.Select(part => Requirement(part.Key, part.Value))],
            useAlternativeCost = alternateShare is not null,
            alternateLootDatas = alternateShare is { } share
                ? [.. price.Select(part => Requirement(part.Key, Math.Max(1, Mathf.RoundToInt(part.Value * share))))]
                : [],
            dropEndTransform = zone.AddChild("Landing", new Vector3(0, 0, 0.3f)).Transform,
            _objective = zone.AddObjective(),
        });
        return zone;
    }

    /// <summary>
    /// The pickup starts at rest: IdleSway is on, while the Rotator and the LootFlight are added
    /// disabled and wait to be switched on.
    /// </summary>
    internal static LootView Pickup(LootType type)
    {
        var pickup = LootMeshes.Create(type);
        var isQuestLoot = Table.questLoot.Contains(type);
        var view = pickup.Add(new LootView
        {
            lootType = type,
            lootSettings = new()
            {
                // Ordinary loot sets no limit of its own: the collector's reach decides.
                collectMinRadius = isQuestLoot ? Table.questReach : MathF.Max(Table.reach, Table.protectorReach),
                randomRotationOnDropToDropArea = true,
                isQuestLoot = isQuestLoot,
            },
            rotatorDropArea = pickup.Add(new Rotator { dir = new Vector3(240, 420, 0), Enabled = false }),
            rotatorEnemyDrop = pickup.Add(new IdleSway()),
        });
        // The flight and the view refer to each other, so this link can be made only once the view
        // exists.
        view.flight = pickup.Add(new LootFlight { view = view, Enabled = false });
        // Relies on LootMeshes.Create having put a PickupRenderer on the object.
        pickup.Require<PickupRenderer>().Loot = view;
        return view;
    }

    internal static SceneObject AmountText() =>
        SceneObject.Template("Amount").AddWorldCanvas("Amount", new Vector3(0, 0.9f, 0)).Sized(200, 60)
            .Add(new Label { Style = TextStyles.Amount }).Object;

    /// <summary>Scales all that is seen of a zone, and leaves its trigger alone.</summary>
    private static TransformClip Sizing(params (float Time, float Size)[] keys) =>
        new TransformClip(0.3f).Scale("Floor", keys).Scale("Sign", keys).Scale("Objective/Arrow", keys);

    /// <summary>
    /// Sets how much one dropped piece is worth, so that a price takes at most about piecesPerPrice
    /// pieces. With 10 pieces, a price of 25 gives 2.5, rounded up to 3, and is paid in 9 drops.
    /// The cast to float matters, as whole-number division would lose the fraction before Ceiling
    /// sees it.
    /// </summary>
    private static LootDropArea.ReqLootData Requirement(LootType type, int amount) => new()
    {
        lootType = type,
        reqAmount = amount,
        preferDropAmount = (int)MathF.Ceiling(amount / (float)Table.piecesPerPrice),
    };

    /// <summary>Returns the layer that fills up.</summary>
    private static GroundDecal AddFloor(SceneObject zone)
    {
        // The three layers share this parent, so the clips that scale "Floor" scale them together.
        var floor = zone.AddChild("Floor");
        AddLayer(floor, "Plate", Marks.ZonePlate, Color.Of(0x262A6A, 0.86f));
        var filling = AddLayer(floor, "Filling", Marks.ZoneFilling, Palette.Green.Faded(0.9f));
        // Starts empty; ReqLootVisual receives this layer as its filling.
        filling.Fill = 0;
        AddLayer(floor, "Frame", Marks.ZoneFrame, Palette.Cream);
        return filling;
    }

    private static GroundDecal AddLayer(SceneObject floor, string name, Sprite sprite, Color color) =>
        floor.AddChild(name).Add(new GroundDecal { Sprite = sprite, Size = new(ZoneSize), Color = color });

    private static DropAreaLootVisual[] AddSign(SceneObject zone, int kinds, string title)
    {
        var sign = zone.AddChild("Sign").AddWorldCanvas("Counters", Vector3.Zero);
        if (title != "") sign.AddLabel("Title", title, TextStyles.Button).Sized(280, 60).On(Anchor.Center, 0, 152);
        // Goes on "Sign", the canvas's parent, so the obstacle moves along when the sign rises.
        // Its size is 2.8 * 0.9 = 2.52.
        sign.Object.Parent!.Add(new IndicatorObstacle { Size = ZoneSize * 0.9f });
        // A single kind has room for a large icon above its number; several kinds share the sign
        // as rows.
        if (kinds == 1) return [AddLargeCounter(sign)];

        return [.. Enumerable.Range(0, kinds).Select(index => AddRow(sign, index, kinds))];
    }

    private static DropAreaLootVisual AddLargeCounter(Rect sign)
    {
        var counter = sign.AddElement("Counter");
        return Counter(
            counter.AddIcon("Icon", null, 108).On(Anchor.Center, 0, 38),
            counter.AddLabel("Amount", "", TextStyles.Title).Sized(220, 80).On(Anchor.Center, 0, -46));
    }

    private static DropAreaLootVisual AddRow(Rect sign, int index, int rows)
    {
        // Rows are 76 high until they would exceed 180 together: two stay at 76, three get 60 and
        // four get 45.
        var height = MathF.Min(76, 180f / rows);
        // Centres the rows on the sign with the first on top. Three rows of 60 lie at 60, 0 and
        // -60, two of 76 at 38 and -38.
        var y = ((rows - 1) / 2f - index) * height;
        var row = sign.AddElement("Counter").Sized(220, height).On(Anchor.Center, 0, y);
        var style = TextStyles.Button with { Size = height * 0.66f };
        // The icon is a square as wide as the row is high, so the amount's left inset is that same
        // height.
        return Counter(
            row.AddIcon("Icon", null, height).At(Anchor.Left),
            row.AddLabel("Amount", "", style).Stretch(height, 0, 0, 0));
    }

    /// <summary>
    /// The component goes on the icon's parent, so a caller must put icon and label directly into
    /// an element of their own; sharing one would stack several visuals on it.
    /// </summary>
    private static DropAreaLootVisual Counter(Image icon, Label amount)
    {
        // Drops the second colour of the gradient, leaving the amount in one plain colour as
        // paidColor is. The change is made on a copy, so the shared text style keeps its gradient.
        amount.Style = amount.Style with { LowerColor = null };
        return icon.Object.Parent!.Add(
            new DropAreaLootVisual { lootSpriteRenderer = icon, amountText = amount, paidColor = 0xB6FF8A });
    }
}
