/*
 * Fills a scene with models so that their looks and poses can be judged. The line-ups make a
 * sequence of objects and hand it to LineUp, which adds camera, light and floor and sets the
 * objects out in a grid. Room instead lays out a theme at fixed places that suit a floor of 10 by
 * 16 metres. Armed and Playing pose a body through its Animator before it is placed.
 */
namespace Grimhold.Content;

/// <summary>Bodies, things and the themes, lined up to be looked at.</summary>
internal static class ArtShowcases
{
    private const float FacingViewer = 180;

    /// <summary>Every enemy in every outfit, walking on the spot.</summary>
    public static void Enemies(Scene scene)
    {
        // The variant changes fastest, so the three outfits of an enemy stand side by side and a
        // row of six holds two enemies.
        var enemies = from key in Bodies.EnemyKeys
                      from variant in Enumerable.Range(0, 3)
                      select Playing(Bodies.Enemy(key, variant), "Walk");
        LineUp(scene, enemies, columns: 6, spacing: 1.7f, FacingViewer);
    }

    public static void Bosses(Scene scene)
    {
        var bosses = Bodies.BossKeys.Select(key => Playing(Bodies.Enemy(key), "Idle"));
        LineUp(scene, bosses, columns: 4, spacing: 4.6f, yaw: 170);
    }

    /// <summary>One row for each act, held still at its most telling moment.</summary>
    public static void Acts(Scene scene)
    {
        (string State, int Layer, float Seconds)[] acts =
        [
            ("Run", 0, 0.1f), ("Attack", 1, 0.28f), ("Attack", 1, 0.45f), ("Slam", 1, 1), ("Jump", 1, 0.3f),
            ("Prespawn", 2, 0), ("Roar", 2, 0.6f), ("Arrive", 2, 0.4f), ("Die", 4, 0.6f),
        ];
        string[] keys = ["shambler", "gunner", "knight", "scorpion", "bat", "slime"];

        // The act changes slowest and there is a column for each key, so a row holds one act
        // across the six bodies. Speed 0 freezes the state at the offset given in the act's last
        // value.
        var bodies = from act in acts
                     from key in keys
                     select Playing(Bodies.Enemy(key), act.State, act.Layer, act.Seconds, speed: 0);
        LineUp(scene, bodies, keys.Length, spacing: 2.1f, yaw: 140);
    }

    /// <summary>The hero with every weapon, carrying and aiming by turns.</summary>
    public static void Heroes(Scene scene)
    {
        // Weapons at even positions in the enum are aimed and those at odd positions carried, so
        // one pose is seen for each weapon.
        var armed = Enum.GetValues<WeaponType>().Select((weapon, i) => Armed(weapon, aims: i % 2 == 0));
        var acting = new[] { "Falling", "Cheer", "Die" }
            .Select(state => Playing(Armed(WeaponType.Gun, aims: false), state, layer: 9, from: 0.45f, speed: 0));
        LineUp(scene, armed.Concat(acting), columns: 4, spacing: 2.1f, yaw: 35);
    }

    public static void Loot(Scene scene)
    {
        var bullets = Enum.GetValues<BulletType>().Select(type =>
        {
            // LineUp sets the place and yaw of the object it is given. The wrapper takes those, so
            // the bullet inside keeps its own height of 0.3 and its turn of 60 degrees.
            var flight = SceneObject.Template("Flight");
            flight.Place(BulletMeshes.Create(type), new Vector3(0, 0.3f, 0), yaw: 60);
            return flight;
        });
        LineUp(scene, Enum.GetValues<LootType>().Select(LootMeshes.Create).Concat(bullets), columns: 7, spacing: 1);
    }

    public static void AllProps(Scene scene) =>
        LineUp(scene, Props.Keys.Select(Props.Create), columns: 6, spacing: 2.9f);

    /// <summary>A furnished room of a theme, with strips of its other floors beyond the gate.</summary>
    public static void Room(Scene scene, Theme theme)
    {
        Showcases.AddCamera(scene, new Vector3(0, 0, 1.5f), distance: 40);
        var room = scene.Add("Room");
        room.Add(new SceneLighting { Lighting = theme.Lighting });
        room.Adopt(theme.Ground(new Vector2(60)));
        room.Adopt(theme.Floor(theme.Floors.Keys.First(), new Vector2(10, 16)));
        AddWalls(room, theme);

        // The first pattern already covers the room. The others become squares of 4 metres whose
        // middles lie 4 apart, at x = -6, -2, 2 and so on, so they touch one another; they start
        // at z = 10.5, beyond the gate at 8.
        foreach (var (i, pattern) in theme.Floors.Keys.Skip(1).Index())
        {
            room.Place(theme.Floor(pattern, new Vector2(4)), new Vector3(i * 4 - 6, 0, 12.5f));
        }

        // Three props to a row, filled from the gate inwards: prop 4 is second in the second row,
        // at x = 0 and z = 6.4 - 2.1 = 4.3.
        foreach (var (i, key) in theme.RoomProps.Index())
        {
            room.Place(Props.Create(key), new Vector3(i % 3 * 3.2f - 3.2f, 0, 6.4f - i / 3 * 2.1f));
        }

        foreach (var (i, key) in theme.OutdoorProps.Index())
        {
            room.Place(Props.Create(key), new Vector3(i * 2.1f - 5, 0, -10.5f));
        }

        // The theme's position picks both a third of the enemies and their outfit. The theme at
        // index 4 gives 1, hence the keys at 1, 4, 7 and so on, up to six of them, in variant 1.
        var world = Themes.All.ToList().IndexOf(theme) % 3;
        room.Place(Armed(WeaponType.ARiffle, aims: true), new Vector3(-3.5f, 0, -6.5f), 70);
        foreach (var (i, key) in Bodies.EnemyKeys.Where((_, i) => i % 3 == world).Take(6).Index())
        {
            room.Place(Bodies.Enemy(key, world), new Vector3(i * 1.15f - 1.6f, 0, -6.5f), 220);
        }
    }

    /// <summary>
    /// The numbers follow from Room's floor, whose edges lie at x = ±5 and z = ±8, so both must
    /// change together. The opening in an end wall is 3 wide and stops at 1.5; a wall of 3.5 fills
    /// the rest up to 5, which puts its middle at 3.25.
    /// </summary>
    private static void AddWalls(SceneObject room, Theme theme)
    {
        room.Place(theme.Gate(3), new Vector3(0, 0, 8));
        room.Place(theme.Barrier(3), new Vector3(0, 0, -8));
        foreach (var side in new[] { -1, 1 })
        {
            room.Place(theme.Wall(16), new Vector3(side * 5, 0, 0), 90);
            room.Place(theme.Wall(3.5f), new Vector3(side * 3.25f, 0, 8));
            room.Place(theme.Wall(3.5f, low: true), new Vector3(side * 3.25f, 0, -8));
            room.Place(theme.Pillar(), new Vector3(side * 5, 0, 8));
            room.Place(theme.Pillar(), new Vector3(side * 5, 0, -8));
        }
    }

    private static SceneObject Armed(WeaponType weapon, bool aims)
    {
        var hero = Bodies.Hero();
        hero.FindChild(Bodies.Hand)!.Adopt(WeaponMeshes.Create(weapon));

        // Yields the animator layer for carrying, the layer for aiming, and the parameter of the
        // matching rig. Gold weapons lose their suffix first and so are held like the plain ones;
        // a weapon without a case of its own is held like a rifle.
        var (carries, points, rig) = weapon.ToString().Replace("_Gold", "") switch
        {
            "Gun" or "MicroSMG" or "Crossbow" => (0, 3, "gunAimingRig"),
            "Minigun" or "Flamethrower" => (5, 6, "mgHoldRig"),
            "Staff" or "Sword" => (0, 8, "staffRig"),
            "Bazooka" or "CommandoBazooka" => (1, 2, "bazookaRig"),
            _ => (1, 2, "riffleHoldRig"),
        };
        var animator = hero.Require<Animator>();
        animator.SetWeight(aims ? points : carries, 1);
        animator.Set(rig, 1);
        // CrowdHero feeds this parameter the share of his walk that points forwards, so 1 poses a
        // hero going ahead and 0 one who aims while standing.
        animator.Set("ForwardDir", aims ? 0 : 1);
        return hero;
    }

    private static SceneObject Playing(SceneObject body, string state, int layer = 0, float from = 0, float speed = 1)
    {
        var animator = body.Require<Animator>();
        animator.Speed = speed;
        animator.Play(state, layer, offset: from);
        return body;
    }

    private static void LineUp(Scene scene, IEnumerable<SceneObject> things, int columns, float spacing, float yaw = 0)
    {
        // The sequences are lazy and build their objects when enumerated. The list makes that
        // happen once, though the objects are both counted and walked through.
        var all = things.ToList();
        // Rounds up, so a last row that is not full still counts: 7 things in 3 columns make 9 / 3
        // = 3 rows.
        var rows = (all.Count + columns - 1) / columns;
        var stand = scene.Add("Stand");

        Showcases.AddCamera(scene, new Vector3(0, 0.8f, 0), distance: columns * spacing * 3.3f);
        stand.Add(new SceneLighting { Lighting = Lighting.Default with { FogStrength = 0 } });
        stand.Adopt(Themes.School.Floor("tiles", new Vector2(80)));
        foreach (var (i, thing) in all.Index())
        {
            // Centres the grid on the origin, with the first row at the greatest z. Of 7 things in
            // 3 columns, thing 6 gets x = 0 - 1 = -1 and z = (1 - 2) * 1.15, both then multiplied
            // by the spacing. The factor 1.15 sets rows a little further apart than columns.
            var place = new Vector3(i % columns - (columns - 1) / 2f, 0, ((rows - 1) / 2f - i / columns) * 1.15f);
            stand.Place(thing, place * spacing, yaw);
        }
    }
}
