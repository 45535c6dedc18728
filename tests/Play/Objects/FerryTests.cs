/*
 * Plays ferries, floating platforms and lifts in a running lawn world and checks who travels with
 * them, when they move and what a reload or restart leaves. Each test puts the hero or another
 * rider in place, advances game time through the shared stage, and then compares positions,
 * movement flags and parents. The stage is entered before a test begins and disposed after it.
 * Waits have to come before the asserts, because nothing moves unless the stage runs.
 */
using static Grimhold.Tests.Lawn;

namespace Grimhold.Tests;

public sealed class FerryTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so each case, theory rows
    /// included, gets its own world.
    /// </summary>
    private readonly Stage _stage = EnterLawn();

    /// <summary>
    /// Looked up at each use, so that a test which reloads the stage reads the ferry of the new
    /// world and not the old one.
    /// </summary>
    private static FerryMover Ferry => Thing<FerryMover>("ferry");

    private static int SavedPier => GameModeController.SaveData.GetPierce("ferry_pierceWorld_Green");

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void It_carries_the_hero_his_helper_and_loot_across_and_keeps_them_dry()
    {
        var fox = HelpersController.instance.GetHelperDataOfType(HelperType.Damage).helper;
        fox.OnTake(isFull: true);
        _stage.StandAt(Ferry, seconds: 0);
        _stage.RunUntil(() => Ferry.isOnMove);
        // The offset of 1.4 on both axes puts the key about 1.98 from the ferry's middle, just
        // inside the 2.1 allowed to riders below.
        LootYard.Drop(LootType.Key_1, Ferry.Transform.Position + new Vector3(1.4f, 0, 1.4f));

        // The key is held for the whole crossing, so the hero keeps pushing against the ferry's
        // edge and must still be aboard at the end.
        Input.Inject(InputEvent.KeyDown(Key.Down));
        Assert.Equal(4, _stage.RunUntil(() => !Ferry.isOnMove), 0.05);
        Input.Inject(InputEvent.KeyUp(Key.Down));
        Assert.All([Hero, fox.Transform, LootYard.Lying[^1].Transform], rider =>
            Assert.InRange(rider.Position.Distance(Ferry.Transform.Position), 0, 2.1));
        // Arrival alone does not save the new pier: the value is still 0 here and becomes 1 once
        // the hero has walked onto the island.
        Assert.Equal(0, SavedPier);

        Walk(Key.Up, seconds: 1.5);
        Assert.Equal((RoomNamed("island"), 1), (PlayerController.instance.roomChecker.currentRoom, SavedPier));
        // Having no parent shows that the hero no longer hangs on the ferry, which would otherwise
        // carry him along on its next trip.
        Assert.True(Hero.Object.Parent is null && fox.navMeshAgent.IsOnSurface);
    }

    [Theory]
    [InlineData(1.1f, 1)]
    [InlineData(-1.1f, -1)]
    public void It_sets_off_with_a_hero_who_stands_in_a_corner(float x, float z)
    {
        _stage.StandAt(Ferry.Transform.Position + new Vector3(x, 0, z), seconds: 1);

        Assert.True(Ferry is { isOnMove: true, hasPlayer: true });
    }

    [Fact]
    public void It_rests_where_it_was_left_and_a_boom_holds_the_hero_until_it_has_come_at_his_call()
    {
        Ferry.MoveAB(imidiate: false);
        // Sent off without a rider, the ferry crosses in 2 seconds, half of the 4 it needs with
        // the hero aboard.
        Assert.Equal(2, _stage.RunUntil(() => !Ferry.isOnMove), 0.05);
        var pierB = Ferry.Transform.Position;
        _stage.Reload();
        Assert.Equal(pierB, Ferry.Transform.Position);

        _stage.StandAt(new Vector3(0, 0, 4));
        Walk(Key.Up, seconds: 1.5);
        // The hero has pushed forward for 1.5 seconds, yet must be short of Z 7 and not have sunk,
        // while the ferry is already on its way back to him.
        Assert.True(Ferry is { isOnMove: true, movingBA: true } && Hero.Position is { Z: < 7, Y: > -0.1f });
    }

    [Fact]
    public void A_call_turns_it_round_where_it_is()
    {
        Ferry.MoveAB(imidiate: false);
        _stage.Run(0.6);
        var place = Ferry.Transform.Position;

        // Without the immediate flag, a call against the current direction leaves the ferry on its
        // way from A to B.
        Ferry.MoveBA(imidiate: false);
        Assert.True(Ferry.movingAB);
        Ferry.MoveBA(imidiate: true);
        // After 0.6 of 2 seconds the ferry has done 0.3 of the way, so the way back starts at 1 -
        // 0.3 = 0.7 and the ferry does not jump.
        Assert.Equal(0.7f, Ferry.travelT, 0.001f);
        _stage.Step();
        Assert.InRange(place.Z - Ferry.Transform.Position.Z, 0, 0.2);
        // The reported delta must match the real displacement of this one step.
        AssertNear(Ferry.Transform.Position - place, Ferry.deltaPos);
    }

    [Fact]
    public void One_that_was_hidden_on_its_way_is_back_at_its_last_pier()
    {
        var pier = Ferry.Transform.Position;
        Ferry.MoveAB(imidiate: false);
        _stage.Run(0.6);

        Ferry.SetActive(false);
        Ferry.SetActive(true);

        Assert.Equal((pier, false), (Ferry.Transform.Position, Ferry.isOnMove));
    }

    [Fact]
    public void A_restart_in_mid_water_does_not_take_the_hero_down_with_the_world()
    {
        // Two seconds fall within the 4 second crossing, so the restart comes while the hero is
        // still being carried.
        _stage.StandAt(Ferry, seconds: 2);
        // Kept from before the restart, so that the assert asks about this very object and not
        // about whatever the lookup finds afterwards.
        var hero = Hero.Object;

        GameController.instance.Restart();

        Assert.False(hero.IsGone);
        _stage.RunUntilPlayable();
    }

    [Fact]
    public void A_gunner_rides_his_platform_shoots_from_it_and_leaves_it_with_his_death()
    {
        var platform = Thing<AutoFerryPlatform>("float");
        PlayerHealth.instance.Unprotect(Current);
        EnemyArena.HardenHero();
        _stage.StandAt(RoomNamed("island").Transform.Position + Vector3.Forward * 5, seconds: 0);
        // The gunner is found below the platform in the object tree, which is how he comes to ride
        // it.
        _stage.RunUntil(() => platform.FindBelow<Enemie>() is not null);
        var gunner = platform.FindBelow<Enemie>()!;

        _stage.RunUntil(() => gunner.IsAttacking, limit: 20);
        _stage.Run(4);
        Assert.InRange(gunner.Transform.Position.Distance(platform.Transform.Position), 0, 1.6);

        EnemyArena.Kill(gunner);
        _stage.RunUntil(() => !gunner.Object.IsActive);
        // The arena hands the dead gunner's instance out again, so a parent left over from his
        // last life would tie the new enemy to the platform.
        Assert.Same(gunner, EnemyArena.Add(gunner.enemieData.enemieType, Vector3.Zero));
        Assert.Null(gunner.FindAbove<AutoFerryPlatform>());
    }

    [Fact]
    public void The_lift_takes_the_hero_up_and_down()
    {
        var lift = Thing<AutoFerryPlatform>("lift");
        // Waiting for the lift to be up first makes the next wait end on a fresh arrival at the
        // bottom, not at some unknown point of its rest there.
        _stage.RunUntil(() => lift.Transform.Position.Y > 1);
        _stage.RunUntil(() => lift.Transform.Position.Y < 0.001f);
        _stage.StandAt(lift);

        _stage.RunUntil(() => lift.deltaPos.Y > 0);
        _stage.RunUntil(() => Hero.Position.Y > 1.95f);
        _stage.RunUntil(() => lift.deltaPos.Y < 0);
        _stage.RunUntil(() => Hero.Position.Y < 0.05f);
        Assert.True(lift.hasPlayer);
    }

    [Fact]
    public void The_lift_takes_a_helper_and_an_enemy_along()
    {
        var lift = Thing<AutoFerryPlatform>("lift").Transform;
        var fox = HelpersController.instance.GetHelperDataOfType(HelperType.Damage).helper;
        fox.OnTake(isFull: true);
        _stage.RunUntil(() => lift.Position.Y > 1);
        _stage.RunUntil(() => lift.Position.Y < 0.001f);
        _stage.StandAt(lift.Position, seconds: 0);
        var enemy = EnemyArena.Add(EnemieType.Enemie_L1_Green_Large, lift.Position + Vector3.Right * 0.7f);
        Transform[] riders = [fox.Transform, enemy.Transform];

        _stage.RunUntil(() => lift.Position.Y > 1.999f);
        // One more second at the top shows that the riders stay at height 2 and do not sink
        // through the lift.
        _stage.Run(1);
        Assert.All(riders, rider => Assert.Equal(2, rider.Position.Y, 0.1));

        _stage.RunUntil(() => lift.Position.Y < 0.001f);
        Assert.All(riders, rider => Assert.Equal(0, rider.Position.Y, 0.1));
        // The hero moves 6 away to draw the helper off the lift, who must then be back on the
        // walkable surface and without the lift as a parent.
        _stage.StandAt(lift.Position + Vector3.Right * 6, seconds: 3);
        Assert.True(fox.navMeshAgent.IsOnSurface && fox.FindAbove<AutoFerryPlatform>() is null);
    }

    private void Walk(Key key, double seconds)
    {
        Input.Inject(InputEvent.KeyDown(key));
        _stage.Run(seconds);
        Input.Inject(InputEvent.KeyUp(key));
        // The extra 0.3 seconds let the hero come to rest after the key is up, before a test reads
        // his position.
        _stage.Run(0.3);
    }
}
