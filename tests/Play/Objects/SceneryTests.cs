/*
 * Plays the lawn's moving and decorative objects: camera shows, a fading ghost, the torch, the
 * train, the loot dropper and the skittle lane. Each test enters its own lawn, sets an object off
 * through a button or the hero's position, and runs the stage until the effect can be measured.
 * Two questions return in several tests: whether an effect tidies up after itself, and whether a
 * load wrongly plays it again.
 */
using Grimhold.Content;
using static Grimhold.Tests.Lawn;

namespace Grimhold.Tests;

public sealed class SceneryTests
{
    [Fact]
    public void A_show_holds_the_hero_for_its_flight_and_then_cleans_up_after_itself()
    {
        using var stage = EnterLawn();
        var fountain = Thing<DelayDisable>("sparks").Object;
        // Removes the hero's protection first, so that the protection seen below must come from
        // the show.
        PlayerHealth.instance.Unprotect(WorldPlay.Current);

        stage.StandAt(Thing<ObjectButton>("show"), seconds: 1);
        Assert.True(TrackCamera.isTracking && PlayerHealth.instance.IsReviveProtectionActive && fountain.IsActive);
        Assert.Single(Things<DelayDestroy>("sparks"), soot => soot.Object.IsActive);

        // Switches the flight's own object off halfway. The camera and the hero's protection must
        // still be released, or he would stay held for good.
        Thing<SceneComponent>("swoop").Object.SetActive(false);
        stage.Run(11);
        Assert.False(TrackCamera.isTracking || PlayerHealth.instance.IsReviveProtectionActive || fountain.IsActive);
        Assert.DoesNotContain(Things<DelayDestroy>("sparks"), soot => soot.Object.IsActive);
    }

    [Fact]
    public void A_show_that_is_wired_to_a_state_is_not_repeated_at_a_load()
    {
        // Adds two more targets to the wire that is already there. The leading space keeps them
        // apart from the last existing one.
        using var stage = EnterLawn(world => world.Entry<ButtonDescription>("switch").On["done"] +=
            " sparks.light swoop.fly");
        stage.StandAt(Thing<ObjectButton>("switch"), seconds: 1);
        Assert.True(TrackCamera.isTracking);

        stage.Reload();

        // The finished switch restores its state at the load, but the passing effects on the same
        // wire must stay quiet.
        Assert.False(TrackCamera.isTracking || Thing<DelayDisable>("sparks").Object.IsActive);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(3.5f, 0.5f)]
    [InlineData(6, 1)]
    public void A_ghost_and_its_glow_fade_as_the_hero_comes_near(float distance, float opacity)
    {
        using var stage = EnterLawn();
        var glow = Thing<GroundDecal>("ghost");

        // A first stop at distance 3 makes the ghost change its opacity in every case, so the
        // value it had at the start cannot pass the test.
        stage.StandAt(glow.Transform.Position - Vector3.Forward * 3);
        stage.StandAt(glow.Transform.Position - Vector3.Forward * distance);

        Assert.Equal(opacity, Thing<MeshRenderer>("ghost").OwnMaterial.Opacity, 0.02);
        Assert.Equal(opacity, glow.Color.A, 0.02);
    }

    [Fact]
    public void The_torch_points_where_the_hero_faces_and_stays_on_the_floor_when_he_is_lifted()
    {
        using var stage = EnterLawn(world => world.Entry<TorchDescription>("torch").Hidden = false);
        var (beam, body) = (Thing<GroundSector>("torch").Transform, PlayerController.instance.rotateTransform);
        // A quarter turn about the vertical makes the body face along X, which is why the beam's
        // forward X must be 1.
        body.Rotation = Quaternion.Euler(0, 90, 0);

        stage.StandAt(Thing<AutoFerryPlatform>("lift").Transform.Position + Vector3.Up * 0.5f);
        stage.RunUntil(() => Hero.Position.Y > 1.5f);

        // Above 1.5 the hero's height would show up in the distance, so a beam that rose with him
        // would miss the tolerance of 0.1.
        Assert.Equal(0, Vector3.Distance(beam.Position, Hero.Position.Flat()), 0.1);
        Assert.Equal(1, beam.Forward.X, 0.01);
    }

    [Fact]
    public void The_train_keeps_to_its_track_and_sets_off_the_signal_only_while_it_passes()
    {
        using var stage = EnterLawn();
        var (engine, bell) = (Thing<MoveByBezierLoop>("train").Transform, Thing<SinMover>("train"));
        var centre = Thing<PathCurve>("train").Transform.Position;

        // Waits for silence first, so that the next wait catches the moment the signal starts and
        // not some point during it.
        stage.RunUntil(() => !bell.isActive);
        stage.RunUntil(() => bell.isActive);
        Assert.InRange(engine.Position.Distance(bell.Transform.Position.Flat()), 0.6, 1.6);
        stage.RunUntil(() => !bell.isActive);

        // The track is a circle of radius 2. A forward direction at right angles to the radius
        // gives a dot product of 0, so the engine faces along its track.
        Assert.Equal(2, engine.Position.Distance(centre), 0.01);
        Assert.Equal(0, Vector3.Dot(engine.Forward, engine.Position - centre), 0.1);
        AssertNear(Vector3.Forward, Thing<ResetRotationLateUpdate>("train").Transform.Forward);
        stage.RunUntil(() => Thing<ParticleDelayedPlay>("train").particleSystem!.Count > 0);
    }

    [Fact]
    public void The_dropper_drops_its_loot_at_each_press_and_not_again_with_a_load()
    {
        using var stage = EnterLawn();
        var (button, spot) = (Thing<ObjectButton>("spill"), Thing<SceneComponent>("dropper"));
        var before = Owned(LootType.Coin_1);

        for (var presses = 1; presses <= 2; presses++)
        {
            // Each press is followed by 3 seconds at the dropper, time for the loot to fall and be
            // collected: 20 coins after the first round, 40 after the second.
            stage.StandAt(button, seconds: 1);
            stage.StandAt(spot, seconds: 3);
            Assert.Equal(before + 20 * presses, Owned(LootType.Coin_1));
        }

        stage.Reload();
        // The dropper is looked up again because the earlier reference belongs to the world before
        // the load.
        stage.StandAt(Thing<SceneComponent>("dropper"), seconds: 3);
        Assert.Equal(before + 40, Owned(LootType.Coin_1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_ball_topples_the_skittle_and_the_lane_is_set_up_again_even_if_it_was_hidden(bool hidden)
    {
        using var stage = EnterLawn();
        var (ball, fallen) = (Thing<MoveByBazier>("skittle"), Thing<TriggerAnimationOnStart>("skittle"));
        var start = ball.Transform.Position;

        stage.StandAt(Thing<ObjectButton>("throw"));
        // An up vector with X above 0.9 lies within about 26 degrees of the X axis, so the skittle
        // has really toppled and is not just shown.
        stage.RunUntil(() => fallen.Object.IsActive && fallen.Transform.Up.X > 0.9f);
        // Restarts the lane's parent in the middle of the run, which must not leave the ball half
        // faded or away from its start.
        if (hidden) ball.Object.Parent!.Restart();
        stage.RunUntil(() => !fallen.Object.IsActive);
        stage.Run(2);

        AssertNear(start, ball.Transform.Position);
        Assert.Equal((1f, false), (ball.Require<Renderer>().OwnMaterial.Opacity, fallen.Object.IsActive));
    }
}
