/*
 * Sets up a world that keeps physics and navigation busy. Build lays the floor, walls and zones,
 * then creates the hero before the enemies, since each enemy's agent and Watcher are handed his
 * transform. Afterwards the load comes from the components: Runner steers and sends out queries,
 * and each Watcher tests one line of sight per update. The query results are dropped, as only
 * their cost matters. Places and sizes are drawn from the shared random generator.
 */
namespace Grimhold.Bench;

/// <summary>120 x 120 m with 400 walls and 40 zones. The hero runs in a ring, looks around and shoots.</summary>
internal static class ChaseScene
{
    /// <summary>
    /// Walls and zones are centred at most 55 m from the middle on either axis, 5 m inside the
    /// floor's edge at 60.
    /// </summary>
    private const float Edge = 55;
    private const float RingRadius = 25;

    public static void Build(int chasers)
    {
        var world = new SceneObject("World");
        world.Add<NavSurface>();
        // The box is 1 m thick and its object sits at y = -0.5, so the surface to walk on lies at
        // y = 0.
        Place("Floor", Layers.Floor, -Vector3.Up / 2).Add<BoxCollider>().Size = new Vector3(120, 1, 120);
        for (var i = 0; i < 400; i++) AddWall();
        for (var i = 0; i < 40; i++)
        {
            var zone = Place("Zone", Layers.Zone, Anywhere()).Add<BoxCollider>();
            (zone.Size, zone.IsTrigger) = (new Vector3(4), true);
        }

        var hero = Figure("Hero", Layers.Player, Vector3.Right * RingRadius);
        hero.Add<Body>();
        hero.Add<Runner>();
        for (var i = 0; i < chasers; i++)
        {
            var enemy = Figure("Enemy", Layers.Enemy, OnRing(Between(0, 360)) * Between(0.96f, 1.04f));
            enemy.Add<NavAgent>().Chase(hero.Transform);
            enemy.Add<Watcher>().Watched = hero.Transform;
        }
    }

    private static void AddWall()
    {
        // Keeps the hero's track open: a centre between 21 and 29 m from the middle is drawn
        // again. At (0, 0, 23) the difference is 2, so it is rejected; at (30, 0, 0) it is 5, so
        // it stays.
        var position = Anywhere();
        while (MathF.Abs(position.Length() - RingRadius) < 4) position = Anywhere();

        var wall = Place("Wall", Layers.Wall, position);
        wall.Transform.Rotation = Quaternion.Euler(0, Between(0, 180), 0);
        wall.Transform.LocalScale = new Vector3(Between(0.6f, 4), 4, Between(0.6f, 2));
        wall.Add<BoxCollider>();
        wall.Add<NavObstacle>();
    }

    private static SceneObject Figure(string name, int layer, Vector3 position)
    {
        var figure = Place(name, layer, position);
        var capsule = figure.Add<CapsuleCollider>();
        (capsule.Center, capsule.Radius) = (Vector3.Up, 0.4f);
        return figure;
    }

    private static SceneObject Place(string name, int layer, Vector3 position)
    {
        var placed = new SceneObject(name) { Layer = layer };
        placed.Transform.Position = position;
        return placed;
    }

    private static Vector3 OnRing(float angle) => Quaternion.Euler(0, angle, 0).Rotate(Vector3.Right * RingRadius);

    private static Vector3 Anywhere() => new(Between(-Edge, Edge), 0, Between(-Edge, Edge));

    private static float Between(float low, float high) => float.Lerp(low, high, Rng.Shared.Float());

    private sealed class Runner : SceneComponent
    {
        /// <summary>
        /// Reused in each update, so that the overlap query needs no new array; it has room for 100
        /// colliders.
        /// </summary>
        private readonly Collider[] _near = new Collider[100];

        protected override void OnUpdate()
        {
            var body = Object.Get<Body>()!;
            var position = Transform.Position;
            // Aims at the point of the ring 5 degrees further on, about 2.2 m away, which also
            // pulls him back after a wall or an enemy has pushed him aside. Only the horizontal
            // velocity is replaced; the vertical part is kept for falling.
            var ahead = Quaternion.Euler(0, 5, 0).Rotate(position.Flat().Normalized() * RingRadius);
            body.Velocity = (ahead - position).Flat().Normalized() * 5 + Vector3.Up * body.Velocity.Y;

            Physics.Overlap(position, 10, _near, Layers.Mask(Layers.Enemy));
            // Sixty casts, 6 degrees apart, cover the full circle in each update.
            for (var shot = 0; shot < 60; shot++)
            {
                var targets = Layers.Mask(Layers.Enemy, Layers.Wall);
                Physics.SphereCast(position + Vector3.Up, 0.25f, OnRing(shot * 6), 15, out _, targets);
            }
        }
    }

    private sealed class Watcher : SceneComponent
    {
        /// <summary>
        /// Must be set before the first update; Build does so right after adding the component.
        /// </summary>
        public Transform Watched = null!;

        protected override void OnUpdate() =>
            Physics.IsBlocked(Transform.Position + Vector3.Up, Watched.Position + Vector3.Up, Layers.Mask(Layers.Wall));
    }
}
