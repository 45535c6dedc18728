namespace Grimhold.Content;

/// <summary>
/// The raft across the water at its room's entrance. A pad on board starts it, a button on each pier calls it, and
/// booms keep the hero dry. Pier A is that of the earlier room.
/// </summary>
public sealed class FerryDescription : ObjectDescription
{
    /// <summary>The side of its square deck, in metres.</summary>
    public const float Side = Door.Width;

    private const float ButtonDistance = 1.1f;

    /// <summary>The side of the pad that starts it, which reaches whoever stands in a corner of the deck.</summary>
    private const float PadSide = 2.4f;

    /// <summary>How long a ride lasts.</summary>
    public float Seconds = 7;

    public override bool NeedsSpot => false;

    public override void Build(ObjectSite site)
    {
        site.Expect(site.RoomPlan.Entrance is { IsWater: true } && At.Count == 0, "water at the entrance, and no spot");
        site.Expect(Seconds > 0, "seconds above 0");

        // Its own z runs from pier A to pier B.
        var (root, door) = (site.Root, site.RoomPlan.Entrance!);
        (root.Transform.LocalPosition, root.Transform.LocalEuler) = (door.FarEnd, new(0, door.Side.Opposite.Yaw, 0));
        var (a, b) = (Vector3.Zero, Vector3.Forward * door.PassageLength);
        var toMiddle = Vector3.Forward * Side / 2;

        var raft = root.AddChild("Raft", a + toMiddle);
        var ferry = raft.Add(new FerryMover
        {
            key = site.Key,
            abMoveTime = Seconds,
            baMoveTime = Seconds,
            abMoveCurve = root.AddLeg(a + toMiddle, b - toMiddle),
            baMoveCurve = root.AddLeg(b - toMiddle, a + toMiddle),
        });
        site.AddDeck(raft, Side);
        AddOnBoard(ferry);

        var docks = root.Add(new FerryDocks
        {
            Ferry = ferry,
            AtA = [AddPier(site, a), Boom.Add(raft, -toMiddle * 0.92f, seen: false)],
            AtB = [AddPier(site, b), Boom.Add(raft, toMiddle * 0.92f, seen: false)],
            Wake = AddWake(raft),
        });
        WiredEvent[] changes =
        [
            ferry.onStartA, ferry.onStartB, ferry.onABBeginMove, ferry.onBABeginMove, ferry.onABEndMove,
            ferry.onBAEndMove,
        ];
        foreach (var change in changes) change.Wire(docks, it => it.Refresh());

        root.AddFloorButton(a - Vector3.Forward * ButtonDistance, $"{site.Key}_a", reusable: true)
            .onPressed.Wire(ferry, it => it.MoveBA(imidiate: true));
        root.AddFloorButton(b + Vector3.Forward * ButtonDistance, $"{site.Key}_b", reusable: true)
            .onPressed.Wire(ferry, it => it.MoveAB(imidiate: true));

        site.Raises("departed", ferry.onABBeginMove);
        site.Raises("arrived", ferry.onABEndMove);
        site.Raises("returned", ferry.onBAEndMove);
        site.Role.Repeats = true;
        if (Hidden) site.Role.Bars = (door.Other, "show");
    }

    public override void Connect(ObjectSite site)
    {
        var ferry = site.Root.FindBelow<FerryMover>(includeInactive: true);
        var shore = site.Find<Room>(site.RoomPlan.Entrance!.Other.Name);
        foreach (var way in site.Room.PassagesWith(shore)) way.Ferry = ferry;
    }

    private static void AddOnBoard(FerryMover ferry)
    {
        var raft = ferry.Object;
        raft.AddModel("Rails", FerryMeshes.Rails);
        foreach (var x in new[] { -Side / 2, Side / 2 })
            raft.AddSolid("Rail", Layers.Rail, new Vector3(x, 0, 0), ObjectPieces.Block(0.3f, Side));

        raft.AddPad(Vector3.Up * FerryMeshes.DeckHeight * 1.5f, PadSide, Icons.Play, Palette.Teal, fillSeconds: 0.6f)
            .onFillComplete.Wire(ferry, it => it.Cross());
    }

    // The collider belongs to the room itself, so that it is there while the room is still building itself up.
    private static Boom AddPier(ObjectSite site, Vector3 place)
    {
        var boom = Boom.Add(site.Root, place, seen: true);
        boom.Block.SetParent(site.Room.floorCollides);
        return boom;
    }

    private static SceneObject AddWake(SceneObject raft)
    {
        var wake = raft.AddChild("Wake", active: false);
        wake.AddEffect("Ripples", Effects.Wake).Running();
        wake.Add(new RepeatedSound { Key = SoundKeys.Splash, Seconds = 0.7f });
        return wake;
    }
}
