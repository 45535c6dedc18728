/*
 * Follows WorldObjectives as it picks the next zone to pay for, and the camera, arrows and
 * protection that go with it. Tests open rooms directly, let the stage run and read the current
 * target, the zone's own marker and, for goals other than that zone, the separate GoalPointer fed
 * by WorldGuide.
 */
namespace Grimhold.Tests;

public sealed class ObjectiveTests
{
    private static WorldObjectives Objectives => Scenes.Find<WorldObjectives>()!;

    [Fact]
    public void The_camera_shows_the_next_zone_while_the_hero_is_safe_and_the_arrow_stays()
    {
        using var stage = Enter();
        var health = PlayerHealth.instance.totalHealth;
        var marker = ZoneOf(AllRooms[1]).Objective!;

        stage.Run(1);
        // Far more than his health, so unchanged figures prove that he is protected while the
        // camera is away.
        Strike(BigInteger.Pow(10, 12));
        Assert.Same(marker.focuser, CameraFocuser.ActiveFocuser);
        Assert.Equal((health, health), (PlayerHealth.instance.currHealth, PlayerHealth.instance.totalHealth));

        stage.Run(2.2);
        Assert.Null(CameraFocuser.ActiveFocuser);
        Assert.False(PlayerHealth.instance.IsReviveProtectionActive);
        Assert.True(marker.arrow.Object.IsActive);
    }

    [Fact]
    public void The_hero_stays_in_the_picture_while_zones_and_a_new_room_are_shown()
    {
        using var stage = Enter();
        // The middle 90 percent of the screen, with plenty of depth. The closest point of a box to
        // a point inside it is that point itself, so equality below means that the hero is within
        // the margins.
        var picture = Bounds.FromCenter(new(Screen.Size / 2, 0), new(Screen.Size * 0.9f, 1000));

        for (var frame = 0; frame < 600; frame++)
        {
            if (frame == 200) AllRooms[1].OpenRoom();
            stage.Step();
            var hero = Camera.Main!.WorldToScreen(Hero.Position);
            Assert.Equal(picture.ClosestPoint(hero), hero);
        }
    }

    [Fact]
    public void Opening_rooms_moves_the_objective_on_until_none_is_left()
    {
        using var stage = Enter();
        stage.Run(1);

        AllRooms[1].OpenRoom();
        Assert.Same(ZoneOf(AllRooms[2]), Objectives.currentTarget);
        Assert.False(ZoneOf(AllRooms[1]).Objective!.arrow.Object.IsActiveSelf);

        foreach (var room in AllRooms[2..]) room.OpenRoom();
        Assert.Null(Objectives.currentTarget);
        stage.RunUntil(() => !PlayerHealth.instance.IsReviveProtectionActive);
    }

    [Fact]
    public void A_goal_that_is_not_the_next_zone_has_an_arrow_of_its_own()
    {
        using var stage = Enter(level: 8);
        foreach (var room in AllRooms[..RoomNamed("belfry").roomNumber]) room.OpenRoom();
        stage.RestartWorld();
        stage.Run(1);
        var (guide, pointer) = (Scenes.Find<WorldGuide>()!, Scenes.Find<GoalPointer>()!);

        Assert.Equal(WorldGoal.Button, guide.Finder!.Step.Goal);
        Assert.True(pointer.Arrow.IsActive);
        Assert.Equal(guide.Finder.Step.Target!.Position.Flat(), pointer.Transform.Position);

        // With the price in hand and the buttons gone, the zone becomes the next step. It has an
        // arrow of its own, so the pointer must go out.
        foreach (var price in Objectives.currentTarget!.GetReqLootData()) Give(price.lootType, price.reqAmount);
        foreach (var button in Scenes.FindAll<ObjectButton>()) button.Object.SetActive(false);
        stage.Run(0.5);
        Assert.Equal(Objectives.currentTarget.Transform, guide.Finder.Step.Target);
        Assert.False(pointer.Arrow.IsActive);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void Nothing_is_shown_when_switched_off_or_to_a_veteran(bool isEnabled, int prestige)
    {
        using var stage = Enter();
        ConfigManager.Instance.Get<WorldObjectivesConfiguration>().IsEnabled = isEnabled;
        PrestigeController.instance.SetPrestigeLevelCM(prestige);

        stage.RestartWorld();

        Assert.Null(Objectives.currentTarget);
    }
}
