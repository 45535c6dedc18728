/*
 * Plays frames in a world with a floor, a walking body, a loose body and a hundred enemies, and
 * checks that they allocate no managed memory. The identifiers and the search buffer are arrays
 * made beforehand, so the test adds no garbage of its own to the count.
 */
using Grimhold.Engine.Collision;
using static Grimhold.Tests.Place;

namespace Grimhold.Tests;

public sealed class AllocationTests
{
    private readonly CollisionWorld _world = new();
    private readonly ColliderId[] _enemies = new ColliderId[100];
    private readonly ColliderId[] _found = new ColliderId[32];

    [Fact]
    public void A_frame_of_play_allocates_nothing()
    {
        _world.Add(Shape.Box(new(60, 1, 60)), At(0, -0.5f));
        _world.AddWalkingBody(_world.Add(Shape.Capsule(0.4f, 1.8f), At(0, 1)));
        _world.AddLooseBody(_world.Add(Shape.Box(new(1)), At(5, 3)));
        for (var i = 0; i < _enemies.Length; i++)
        {
            _enemies[i] = _world.Add(Shape.Sphere(0.4f), At(i, 1), isTrigger: i % 9 == 0);
        }

        // Lists grow until they have seen the worst frame.
        for (var frame = 0; frame < 1000; frame++) Play(frame);
        var before = GC.GetAllocatedBytesForCurrentThread();
        // These frames repeat the enemy moves of the first 500 above, so they ask for no larger
        // lists.
        for (var frame = 0; frame < 500; frame++) Play(frame);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private void Play(int frame)
    {
        for (var i = 0; i < _enemies.Length; i++)
        {
            // Integer division lays out a grid of ten by ten: enemy 37 sways around x = 7 at z =
            // 3.
            var place = new Vector3(i % 10 + MathF.Sin(frame * 0.05f + i), 1, i / 10);
            _world.Move(_enemies[i], new Pose(place));
            _world.SetShape(_enemies[i], Shape.Sphere(0.4f + frame % 2 * 0.1f));
            _world.SetActive(_enemies[i], (frame + i) % 7 != 0);
            _world.Ray(place, Vector3.UnitX, 20, out _);
            _world.SphereCast(place, 0.3f, Vector3.UnitZ, 20, out _);
            _world.OverlapSphere(place, 3, _found);
        }

        _world.Remove(_world.Add(Shape.Sphere(0.1f), At(0, 1), isTrigger: true));
        _world.Step(StepClock.StepTime);
    }
}
