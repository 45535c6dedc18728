/*
 * Covers the building animation of a room: the order in which its parts appear, and the movement
 * of those parts over time. RoomDropOrder.Of turns a hierarchy into a sorted list, and
 * RoomDropController.DropRoom plays a list and calls back at the end. The animation is checked by
 * running the stage to chosen moments and reading the transforms there.
 */
namespace Grimhold.Tests;

public sealed class BuildUpTests
{
    [Fact]
    public void Parts_come_by_priority_then_from_low_to_high_then_away_from_the_entrance()
    {
        using var stage = Stage.Start();
        var statics = new SceneObject("Static", active: false);
        (string Name, Vector3 Place, int? Priority)[] parts =
        [
            ("high", new(0, 2, 0), null), ("far", new(0, 0, 9), null), ("second", new(0, 3, 5), 2),
            ("near", new(0, 0.5f, 1), null), ("first", new(0, 3, 5), 1),
        ];
        // "near" stands 0.5 higher than "far" and still comes first, so heights this close count
        // as one level and the distance from the entrance decides. "high", at 2, is a level of its
        // own.
        foreach (var (name, place, priority) in parts)
        {
            var part = statics.AddChild(name, place);
            part.Add(new MeshRenderer());
            if (priority is { } value) part.Add(new RoomDropPartPriority { priority = value });
        }

        // The parent is inactive too, and its parts are listed all the same; a part is left out
        // for its own inactive flag.
        statics.AddChild("hidden by design", active: false).Add(new MeshRenderer());

        var order = RoomDropOrder.Of(statics, entrance: Vector3.Zero);

        Assert.Equal(["first", "second", "near", "far", "high"], order.Select(part => part.Object.Name));
    }

    [Fact]
    public void The_first_part_rises_and_the_next_falls_and_stretches()
    {
        using var stage = Stage.Start();
        var builder = new SceneObject("Builder").Add(new RoomDropController
        {
            dropStartHeight = 4,
            dropTime = 0.5f,
            dropItemsAddDelay = 0.1f,
            scalePower = 1,
            scaleTime = 0.5f,
            scaleCurve = Curve.Arc(),
        });
        var (floor, wall) = (new SceneObject("Floor").Transform, new SceneObject("Wall").Transform);
        var finished = 0;

        builder.DropRoom([floor, wall], new Room(), () => finished++);

        // The readings fit starts near 0.1 s for the floor and 0.2 s for the wall, each covering 4
        // units in 0.5 s. At 0.4 s that puts the floor at about -1.6 and the wall at about 2.4.
        stage.Run(0.15);
        Assert.Equal((true, false), (floor.Object.IsActive, wall.Object.IsActive));
        stage.Run(0.25);
        Assert.InRange(floor.Position.Y, -1.7f, -1.2f);
        Assert.InRange(wall.Position.Y, 2f, 2.5f);
        stage.Run(0.5);
        // The wall has landed but is still stretching, close to the peak of the arc, so the
        // callback must not have come yet.
        Assert.Equal((0, 1, 0), (wall.Position.Y, floor.LocalScale.Z, finished));
        Assert.InRange(wall.LocalScale.Z, 1.9f, 2);
        stage.Run(0.4);
        Assert.Equal((1, 1), (wall.LocalScale.Z, finished));
    }

    [Fact]
    public void A_room_without_parts_is_finished_inside_the_call()
    {
        using var stage = Stage.Start();
        var isFinished = false;

        // The stage is not run afterwards, so a callback put off to the next frame would fail.
        new SceneObject("Builder").Add<RoomDropController>().DropRoom([], new Room(), () => isFinished = true);

        Assert.True(isFinished);
    }
}
