/*
 * Checks what guides the player through a world: the goal line, the arrows at targets and the boss
 * bar. The tests open rooms, hand out loot or move the hero, let game time pass so that the
 * display can follow, and then read GoalLine and Arrows, which search the live scene at each
 * access. The constructor first switches off the hero's shooter and protects his health, so that
 * fighting does not interfere with the state a test sets up.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class WorldGuideTests : IDisposable
{
    private readonly Stage _stage = TestGame.Boot();

    public WorldGuideTests()
    {
        _stage.RunUntil(() => GameController.instance.loaded);
        PlayerShooter.instance.Enabled = false;
        PlayerHealth.instance.Protect(this);
        _stage.Run(0.5);
    }

    /// <summary>
    /// The texts of all labels below the view are joined with blanks, so a goal that is spread over
    /// several labels still reads as one line.
    /// </summary>
    private static string GoalLine =>
        string.Join(" ", Scenes.Find<WorldGoalView>()!.FindAllBelow<Label>().Select(label => label.Text));

    /// <summary>
    /// Chest arrows are left out, so the tests can count the rest. Faded arrows are included; a
    /// test that wants only visible ones has to check alpha itself.
    /// </summary>
    private static UIIndicator[] Arrows =>
    [
        .. UIIndicatorsController.instance.FindAllBelow<UIIndicator>()
            .Where(arrow => arrow.indicatorType != IndicatorType.Chest),
    ];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_goal_counts_down_what_is_lacking_and_points_to_the_zone_once_it_can_be_paid()
    {
        var zone = ZoneOf(AllRooms[1]);
        var wanted = zone.GetReqLootData().Single();
        Assert.Equal($"Collect {wanted.reqAmount}", GoalLine);

        // Paid and carried loot both count: with a price of 10, 2 in the zone and 7 in hand leave
        // 1 to collect.
        zone.AddLoot(wanted.lootType, 2);
        Carry(wanted.lootType, wanted.reqAmount - 3);
        Assert.Equal("Collect 1", GoalLine);
        Assert.Empty(Arrows);

        Carry(wanted.lootType, 1);
        Assert.Equal("Open the next room", GoalLine);
        Assert.Same(zone.Transform, Assert.Single(Arrows).targetTransform);
    }

    [Fact]
    public void While_he_pays_a_part_of_the_price_the_goal_stays_what_is_lacking()
    {
        var zone = ZoneOf(AllRooms[1]);
        var wanted = zone.GetReqLootData().Single();
        Carry(wanted.lootType, wanted.reqAmount - 5);

        Hero.Position = zone.Transform.Position;
        // The assertion sits inside the condition, so it is checked at each look while loot moves
        // from the hero to the zone, not just at the end. What he pays he no longer carries, so 5
        // stay lacking throughout.
        _stage.RunUntil(() =>
        {
            Assert.Equal("Collect 5", GoalLine);
            return wanted.currAmount == wanted.reqAmount - 5;
        });
    }

    [Fact]
    public void An_arrow_leads_to_the_room_that_drops_a_lacking_material_until_he_is_in_it()
    {
        var classroom = RoomNamed("classroom");
        // The end of the range is exclusive: this opens rooms 1 and 2.
        foreach (var room in AllRooms[1..3]) room.OpenRoom();
        _stage.Run(5);
        // Plenty of bricks leaves the plank as the lacking material, which the icon below
        // confirms.
        Carry(LootType.Brick_1, 500);

        var arrow = Assert.Single(Arrows);
        Assert.Same(classroom, arrow.targetTransform!.Object.FindAbove<Room>());
        Assert.Same(LootType.Plank_1.Icon(), arrow.Icon.Sprite);

        Hero.Position = classroom.Transform.Position;
        _stage.Run(0.5);
        Assert.DoesNotContain(Arrows, each => each.indicatorType == IndicatorType.Generic);
    }

    /// <summary>
    /// The last two values bound how far an arrow leans west, as the negated X of its unit up
    /// vector. From 4.5 units east of the door it must lean at least 0.4, about 24 degrees; from
    /// 1.5 units it must stay within 0.5, about 30 degrees, to either side.
    /// </summary>
    [Theory]
    [InlineData(4.5f, 0.4f, 1)]
    [InlineData(1.5f, -0.5f, 0.5f)]
    public void Arrows_point_to_the_door_on_the_way_and_through_it_and_make_room_for_each_other(
        float eastOfDoor, float leastWestward, float mostWestward)
    {
        foreach (var room in AllRooms.Where(room => room.openerDatas.Length > 0)) room.OpenRoom();
        _stage.Run(5);
        Carry(LootType.Coin_1, 5000);

        // The boss and the benches lie to the north, and so does the porch's only door, unless he stands beside it.
        var porch = AllRooms[0];
        Hero.Position = porch.passages[0].Door + new Vector3(eastOfDoor, 0, -1);
        _stage.Run(3);

        var seen = Arrows.Where(arrow => arrow.alpha > 0).ToArray();
        Assert.Equal(2, seen.Length);
        Assert.All(seen, arrow => Assert.InRange(-arrow.Transform.Up.X, leastWestward, mostWestward));
        // The arrows must keep the spacing that the first one asks for, yet stay within 350 of
        // each other.
        Assert.InRange(Vector2.Distance(seen[0].Rect.Position, seen[1].Rect.Position), seen[0].spacing, 350);
    }

    [Fact]
    public void A_doorway_below_the_middle_of_the_screen_still_leads_north()
    {
        foreach (var room in AllRooms.Where(room => room.openerDatas.Length > 0)) room.OpenRoom();
        _stage.Run(5);
        var door = AllRooms[0].passages[0].Door;
        Hero.Position = door - Vector3.Forward;
        // The camera follows an object five units beyond the door instead of the hero, which
        // pushes the door into the lower half of the screen. The first assertion below makes sure
        // of that, since the test would prove nothing otherwise.
        var view = Scenes.Active.Add("View");
        view.Transform.Position = door + Vector3.Forward * 5;
        view.Add(new ViewPoint { Follow = view.Transform });
        _stage.Run(3);

        Assert.True(Camera.Main!.WorldToScreen(door).Y < Screen.Height / 2f);
        // An up vector with Y above 0.8 is less than 37 degrees from straight up.
        Assert.True(Arrows.Single(arrow => arrow.indicatorType == IndicatorType.BossAttack).Transform.Up.Y > 0.8f);
    }

    [Fact]
    public void The_last_rooms_lead_to_the_boss_whose_bar_takes_the_headers_place_and_then_to_the_exit()
    {
        var progress = Scenes.Find<WorldProgressView>()!;
        foreach (var room in AllRooms.Where(room => room.openerDatas.Length > 0)) room.OpenRoom();
        _stage.Run(5);
        var lair = Scenes.Find<BossRoomSpawner>()!;
        Assert.Equal("Defeat the boss", GoalLine);
        Assert.Equal($"{AllRooms.Length - 1}/{AllRooms.Length}", progress.OpenRooms.progressText.Text);
        Assert.Equal(IndicatorType.BossAttack, Assert.Single(Arrows).indicatorType);

        Hero.Position = lair.FindAbove<Room>()!.Transform.Position;
        _stage.RunUntil(() => BossBar.instance.IsShown);
        _stage.Run(4);
        Assert.False(progress.Object.IsActive);

        // Leaving the lair does not hide the bar at once: it is still there after half a second,
        // and the header is back within one more.
        Hero.Position = AllRooms[0].Transform.Position;
        _stage.Run(0.5);
        Assert.True(BossBar.instance.IsShown);
        _stage.RunUntil(() => progress.Object.IsActive, limit: 1);

        Hero.Position = lair.FindAbove<Room>()!.Transform.Position - new Vector3(0, 0, 6);
        _stage.RunUntil(() => BossBar.instance.IsShown, limit: 1);
        EnemyArena.Kill(lair.enemie!);
        _stage.Run(8);
        Assert.False(BossBar.instance.IsShown);
        Assert.Equal("Enter the portal", GoalLine);
        // Other arrows may be present too, so this only asks that one of them leads to the exit.
        Assert.Contains(Arrows, arrow => arrow.targetTransform == Scenes.Find<ExitPad>()!.Transform);
    }

    [Fact]
    public void Coins_bring_one_arrow_to_the_nearest_bench_and_none_while_he_stands_at_one()
    {
        foreach (var room in AllRooms.Where(room => room.openerDatas.Length > 0)) room.OpenRoom();
        _stage.Run(5);
        Assert.Empty(SeenBenchArrows());

        Carry(LootType.Coin_1, 5000);
        _stage.Run(3);
        var bench = Assert.Single(SeenBenchArrows()).targetTransform!;
        Assert.Same(AllRooms[1], bench.Object.FindAbove<Room>());

        // A spot 4.5 units in front of the bench already counts as standing at it.
        Hero.Position = bench.Position - new Vector3(0, 0, 4.5f);
        _stage.Run(3);
        Assert.Empty(SeenBenchArrows());

        static IEnumerable<UIIndicator> SeenBenchArrows() =>
            Arrows.Where(arrow => arrow is { indicatorType: IndicatorType.WeaponUpgrade, alpha: > 0 });
    }

    [Fact]
    public void A_look_that_finds_nothing_new_makes_no_garbage()
    {
        Time.Pause(this);

        Assert.Equal(0, Garbage.Of(() => _stage.Run(0.5)));
    }

    [Fact]
    public void Every_world_has_a_name() =>
        Assert.All(WorldPlan.Files.Index(), file => Assert.True(LocaHelper.HasKey($"world_name_{file.Index + 1}")));

    [Fact]
    public void The_display_lets_every_press_but_its_buttons_through_to_the_joystick()
    {
        // Inactive graphics are searched as well, so a panel that is hidden now is also checked. A
        // graphic is excused if it lies within a button or if its nearest group lets input
        // through; one without a group stays in the list, because null does not match the last
        // pattern.
        var catching = UI.Legacy.UIManager.canvasMain.FindAllBelow<Graphic>(includeInactive: true)
            .Where(graphic => graphic.CatchesInput && graphic.FindAbove<Button>(includeInactive: true) is null)
            .Where(graphic => graphic.FindAbove<Group>() is not { CatchesInput: false });

        Assert.Empty(catching);
    }

    private void Carry(LootType type, int amount)
    {
        // The short run gives the goal line and the arrows time to take in the new amount.
        Give(type, amount);
        _stage.Run(0.3);
    }
}
