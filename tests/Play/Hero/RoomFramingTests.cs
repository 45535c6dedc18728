/*
 * Checks that the camera keeps what matters in view, by projecting world points to pixels and
 * comparing them with the part of the screen the heads-up display leaves free. The constructor
 * runs the stage until the game has loaded, then switches the hero's shooter off and protects his
 * health. The tests place the hero or leave him at the start, and let the stage run before they
 * measure.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class RoomFramingTests : IDisposable
{
    private readonly Stage _stage = TestGame.Boot();

    public RoomFramingTests()
    {
        _stage.RunUntil(() => GameController.instance.loaded);
        PlayerShooter.instance.Enabled = false;
        PlayerHealth.instance.Protect(this);
    }

    /// <summary>The pixels below the rows of the heads-up display.</summary>
    private static Box2 Free => new Box2(Vector2.Zero, Screen.Size)
        .Inset(new(Top: (HudLayout.RowsTop + HudLayout.StatusHeight) * Canvas.Scale));

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_first_seconds_show_the_gate_the_zone_and_its_arrow_below_the_display()
    {
        var zone = ZoneOf(AllRooms[1]);
        // Ten looks half a second apart cover the first five seconds, so a camera that shows the
        // zone only for a moment fails.
        for (var look = 0; look < 10; look++)
        {
            _stage.Run(0.5);
            AssertSeen(zone);
            AssertSeen(AllRooms[0].passages[0].Door + Vector3.Up * 1.5f);
            AssertSeen(zone.Transform.Position + Vector3.Up * 4);
        }
    }

    [Fact]
    public void A_wide_room_shows_both_its_zones_and_little_of_the_outside_while_he_walks_about()
    {
        var hall = AllRooms[1];
        hall.OpenRoom();
        _stage.Run(6);

        Vector3[] places = [new(0, 0, 0), new(-6, 0, 2), new(6, 0, -5), new(0, 0, 5.6f)];
        foreach (var place in places)
        {
            Hero.Position = hall.area.Center + place;
            _stage.Run(3);

            AssertSeen(Hero.Position);
            AssertSeen(ZoneOf(RoomNamed("classroom")));
            AssertSeen(ZoneOf(RoomNamed("canteen")));
            var northWall = Camera.Main!.WorldToScreen(hall.area.Max);
            // The far corner must lie at 66 to 80 percent of the screen's height, which leaves 20
            // to 34 percent above it for the outside.
            Assert.InRange(northWall.Y / Screen.Height, 0.66f, 0.8f);
        }
    }

    [Fact]
    public void In_a_corner_he_keeps_clear_of_the_columns_of_buttons()
    {
        AllRooms[1].OpenRoom();
        _stage.Run(6);
        Hero.Position = AllRooms[1].area.Max - new Vector3(0.8f, 0, 3);
        _stage.Run(3);

        // Dividing by the canvas scale turns pixels into the units in which button sizes are
        // given, so the bounds hold at any resolution.
        var toEdge = (Screen.Width - Camera.Main!.WorldToScreen(Hero.Position).X) / Canvas.Scale;
        Assert.InRange(toEdge, 2 * HudLayout.ButtonSize, Canvas.ReferenceSize.X / 2);
    }

    private static void AssertSeen(LootDropArea zone)
    {
        // Both ends along X are checked, as the centre alone could be in view with the zone cut
        // off.
        AssertSeen(zone.Transform.Position - Vector3.UnitX * LootPieces.ZoneSize / 2);
        AssertSeen(zone.Transform.Position + Vector3.UnitX * LootPieces.ZoneSize / 2);
    }

    private static void AssertSeen(Vector3 place)
    {
        var pixel = Camera.Main!.WorldToScreen(place).AsVector2();
        Assert.True(Free.Contains(pixel), $"{place} is at {pixel}, with the hero at {Hero.Position}");
    }
}
