/*
 * Puts together the crowd scene for any number of chasers. The room comes first because the rest
 * is placed in it, then the hero, whose transform the camera and the chasers follow. Chasers are
 * added to his list as they are made, and that list is what he shoots at. From then on CrowdHero,
 * CrowdChaser and CrowdPickup keep the scene going without end, since chasers and pickups are
 * moved and not removed.
 */
namespace Grimhold.Content;

/// <summary>
/// The busiest picture that the game has to manage: a room full of chasers on the real physics and navigation,
/// 150 pickups and 300 particles. The bench measures it with and without a window.
/// </summary>
internal static class CrowdShowcase
{
    private const int Pickups = 150;
    private const int Motes = 300;
    private const float MoteLife = 2;

    /// <summary>
    /// A cycle of twelve that sets the shares: four shamblers, three runners, two imps, and one
    /// each of the others.
    /// </summary>
    private static readonly string[] Mixture =
    [
        "shambler", "runner", "shambler", "imp", "conehead", "shambler",
        "runner", "spitter", "shambler", "imp", "runner", "brute",
    ];

    public static void Build(Scene scene, int chasers)
    {
        // The root makes the floor's area grow in step with the crowd, so the density stays the
        // same: 60 chasers get scale 1, and 240 get scale 2 with four times the area.
        var room = new CrowdRoom(scene.Add("Room"), scale: MathF.Sqrt(chasers / 60f));
        var hero = AddHero(room);

        AddCamera(scene, hero.Transform);
        AddInterface(scene.Add("Interface").AddCanvas("Canvas"));

        for (var number = 0; number < chasers; number++) hero.Chasers.Add(AddChaser(room, number, hero.Transform));
        for (var number = 0; number < Pickups; number++) AddPickup(room);
        AddMotes(room);
    }

    private static CrowdHero AddHero(CrowdRoom room)
    {
        var hero = room.Object.Place(Bodies.Hero(), new Vector3(0, 0, -3));
        // CrowdPickup answers to this layer alone, so without it the hero would collect nothing.
        hero.Layer = Layers.Player;
        hero.FindChild(Bodies.Hand)!.Adopt(WeaponMeshes.Create(WeaponType.Gun));
        hero.Add(new CapsuleCollider { Radius = 0.4f, Height = 1.9f, Center = new(0, 0.95f, 0) });
        hero.Add<Body>();
        hero.AddChild("Ring").Add(new GroundDecal { Sprite = Marks.Ring, Size = new(1.5f), Color = Palette.Cream });
        hero.AddWorldCanvas("Health", new Vector3(0, 2.7f, 0))
            .AddBar("Bar", Palette.Leaf, 0.8f, height: 26).Sized(130, 26);
        return hero.Add<CrowdHero>();
    }

    private static void AddCamera(Scene scene, Transform hero)
    {
        scene.Add("Camera").Add<Camera>();
        scene.Add("View point").Add(new ViewPoint { Follow = hero, AimOffset = new Vector3(0, 0.5f, 2.1f) });
    }

    private static void AddInterface(Rect canvas)
    {
        canvas.AddCounter("Coins", Icons.Coin, "12,480").At(Anchor.TopLeft, 40, -36);
        canvas.AddRoundButton("Settings", Icons.Settings, size: 110).At(Anchor.TopRight, -24, -20);
        canvas.AddBar("Wave", Palette.Gold, 0.6f, "Wave 7").At(Anchor.Top, 0, -150).Sized(700, 52);
    }

    private static CrowdChaser AddChaser(CrowdRoom room, int number, Transform hero)
    {
        var key = Mixture[number % Mixture.Length];
        var (radius, height) = (Bodies.RadiusOf(key), Bodies.HeightOf(key));
        // The outfit changes after a full cycle of the mixture: chaser 25 is a runner, at index 1,
        // in variant 2. Starting places lie in the half towards the gate, away from the hero at z
        // = -3.
        var chaser = room.Object.Place(Bodies.Enemy(key, number / Mixture.Length), room.AnyPlace(fromZ: 0), 180);

        chaser.Layer = Layers.Enemy;
        // The centre at half the height puts the capsule's foot on the floor.
        chaser.Add(new CapsuleCollider { Radius = radius, Height = height, Center = new(0, height / 2, 0) });
        chaser.Add(new NavAgent { Radius = radius, Speed = Rng.Shared.Float(0.5f, 1.1f), StoppingDistance = 2.6f });
        return chaser.Add(new CrowdChaser { Hero = hero, Entrance = room.Entrance });
    }

    private static void AddPickup(CrowdRoom room)
    {
        var kinds = Enum.GetValues<LootType>();
        var pickup = room.Object.Place(LootMeshes.Create(kinds[Rng.Shared.Int(0, 8)]), room.AnyPlace());

        pickup.Layer = Layers.Loot;
        // As a trigger it reports the hero's touch without standing in his way.
        pickup.Add(new SphereCollider { IsTrigger = true, Radius = 0.6f });
        pickup.Add(new CrowdPickup { Room = room });
    }

    private static void AddMotes(CrowdRoom room)
    {
        var motes = new Emission
        {
            Sprite = Specks.Glint,
            Colors = [Color.White, Palette.Cream],
            Rate = Motes / MoteLife,
            Life = MoteLife,
            Limit = Motes,
            Radius = 6,
            Size = (0.08f, 0.26f),
            Speed = (0.2f, 0.8f),
            Spread = 20,
            Growth = 0.3f,
        };
        room.Object.AddChild("Motes", Vector3.Up * 0.3f).AddEffect("Glints", [motes]).Running();
    }
}
