/*
 * Drives the hero through simulated fingers and keys and checks how far he gets, how fast he is
 * and what stops or slows him. Input goes in through the stage, which must then step or run before
 * the hero's position can change. Distances are read from one fixed point of the field, while the
 * joystick, speed and slow values are read from the live singletons. Some tests restart the world,
 * to see what outlives a hero and what does not.
 */
namespace Grimhold.Tests;

public sealed class SteeringTests : HeroTest
{
    private static Vector2 Middle => Screen.Size / 2;

    /// <summary>
    /// The hero stands at Field when a test begins, so this offset is the way he has gone since.
    /// </summary>
    private static Vector3 Way => Hero.Position - Field;

    [Fact]
    public void He_runs_while_the_finger_drags_and_stops_within_a_step()
    {
        Stage.Hold(Middle);
        Stage.Step(5);
        // A press without a drag must not move him.
        Assert.InRange(Way.Flat().Length(), 0, 0.001f);

        Stage.MoveTo(Middle + new Vector2(200, 0));
        Stage.Run(1);
        // One second at full drag covers 5 units, the plain speed that the other tests here build
        // on.
        Assert.Equal(5, Way.X, 0.1f);
        Assert.InRange(Player.rotateTransform.Forward.AngleTo(Vector3.Right), 0, 1);

        Stage.Release();
        // The input is zero at once, before another step. Only the hero may still roll on, by half
        // a unit at most.
        Assert.Equal(Vector3.Zero, VJHandler.instance.InputDistance);
        Stage.Run(1);
        Assert.InRange(Way.X, 5, 5.5f);
    }

    [Fact]
    public void Near_an_edge_the_joystick_stays_whole_on_the_screen()
    {
        Stage.Hold(new Vector2(2, Middle.Y));
        Stage.Step();

        // The finger is 2 pixels from the edge, so the joystick is pushed inwards until its box
        // begins at 0. Its centre then lies right of the finger, which reads as a full push to the
        // left.
        Assert.Equal(0, VJHandler.instance.Object.Rect.ScreenBox.Min.X, 0.5f);
        Assert.Equal(-1, VJHandler.instance.InputDirection.X, 0.01f);
    }

    [Fact]
    public void Beside_the_picture_of_a_wide_window_he_is_steered_as_in_it()
    {
        // A negative X lies left of the picture. The press there is taken as the start of a drag,
        // and moving 100 pixels to the right gives a full push.
        Stage.Hold(new Vector2(-300, Middle.Y));
        Stage.Step();
        Assert.Equal(Vector3.Zero, VJHandler.instance.InputDistance);

        Stage.MoveTo(new Vector2(-200, Middle.Y));
        Stage.Step();
        Assert.Equal(1, VJHandler.instance.InputDirection.X, 0.01f);
    }

    [Fact]
    public void A_finger_that_comes_down_while_a_screen_closes_steers_from_there_once_it_has_gone()
    {
        Input.Block(this);
        Stage.Hold(Middle);
        Stage.MoveTo(Middle + new Vector2(200, 0));
        Stage.Run(0.5);
        Assert.Equal(0, Way.X, 0.001f);

        Input.Unblock(this);
        // The finger has not moved since the block ended, so the drag made during the block must
        // count from where the finger came down.
        Stage.Run(1);
        Assert.Equal(5, Way.X, 0.2f);

        Stage.Release();
        Assert.False(Player.isInput);
    }

    [Fact]
    public void A_finger_that_stays_down_while_a_world_loads_steers_in_it()
    {
        Stage.Hold(Middle);
        GameController.instance.Restart();
        Stage.RunUntilPlayable();
        // No new press is made in the new world; the old one has to carry over.
        Stage.Step(2);
        Assert.True(Player.isInput);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_button_that_was_touched_while_a_screen_closed_is_not_pressed_but_steers_if_it_stands_in_the_field(
        bool standsInField)
    {
        var (button, clicks) = (
            new SceneObject("Over").Add(new Canvas()).Rect.AddElement("Button").Sized(100).Add<Button>(), 0);
        button.OnClick.Add(() => clicks++);
        if (standsInField) button.Object.Add<SteersWhenDragged>();

        // The finger comes down during the block and the block ends with it still down. Such a
        // press must not click on release in either case, and it steers only if the button has
        // SteersWhenDragged.
        Input.Block(this);
        Stage.Hold(Middle);
        Input.Unblock(this);
        Stage.Step(5);
        Assert.Equal(standsInField, Player.isInput);

        Stage.Release();
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void Keys_steer_him_unless_control_is_off_and_the_hint_goes_for_good_when_he_has_walked()
    {
        Player.SetActiveControll(false);
        // The key is never let go, so one press serves both halves: it does nothing while control
        // is off and moves him as soon as control is back.
        Input.Inject(InputEvent.KeyDown(Key.W));
        Stage.Run(1);
        Assert.Equal(0, Way.Z, 0.001f);
        Assert.NotNull(Scenes.Find<SteeringHint>());

        Player.SetActiveControll(true);
        Stage.Run(1);
        Assert.Equal(5, Way.Z, 0.1f);
        Assert.Null(Scenes.Find<SteeringHint>());

        GameController.instance.Restart();
        Stage.RunIntoNextWorld();
        // The hint was dismissed in the world before, so this shows that the dismissal outlasts a
        // restart.
        Assert.Null(Scenes.Find<SteeringHint>());
    }

    [Fact]
    public void Of_his_speed_bonuses_the_best_counts_and_not_their_product()
    {
        HelpersController.instance.isSpeedActive = true;
        HelpersController.instance.GetHelperDataOfType(HelperType.Speed).bonusMul = 1.3f;
        PlayerFeverController.instance.speedMul = 1.5f;
        PlayerFeverController.instance.Activate();
        Stage.Hold(Middle);

        // The base speed of 5 times the better bonus of 1.5 gives 7.5. Multiplying both bonuses
        // would give 5 * 1.3 * 1.5 = 9.75.
        Assert.Equal(7.5f, Player.currMoveSpeed, 0.001f);
    }

    [Fact]
    public void Slows_add_up_to_a_standstill_and_end_one_by_one()
    {
        Player.ApplySlowFactor(0.7f, 1).Forget();
        Player.ApplySlowFactor(0.7f, 2).Forget();
        // Checked without a step in between, so a slow has to take effect within the call. Two
        // slows of 0.7 together leave 0, and not their product of 0.49.
        Assert.Equal((0, 0), (Player.SpeedFactor, PlayerAnimsController.instance.anims.Speed));

        Stage.Run(1.1);
        // After 1.1 seconds the first slow has run out and the second still holds, so the factor
        // is that of a single slow. It is back at 1 after 2.1 seconds.
        Assert.Equal(0.7f, Player.SpeedFactor, 0.001f);
        Assert.True(Player.slowEffectObject!.IsActive);

        Stage.Run(1);
        Assert.Equal((1, false), (Player.SpeedFactor, Player.slowEffectObject.IsActive));
    }

    [Fact]
    public void Nothing_slows_the_dead()
    {
        Strike(1_000_000);
        Player.ApplySlowFactor(0.5f, 60).Forget();

        // Neither the speed nor the visible effect may react once the strike has killed him.
        Assert.Equal((1, false), (Player.SpeedFactor, Player.slowEffectObject!.IsActive));
    }

    [Fact]
    public void A_slow_ends_with_the_hero_and_does_not_touch_the_next_one()
    {
        // The task is kept, unlike in the tests above, because its cancellation is what shows that
        // the slow ended with its hero and not by its 60 seconds.
        var slow = Player.ApplySlowFactor(0.5f, 60);
        Stage.RestartWorld();

        Assert.True(slow.IsCanceled);
        Assert.Equal(1, PlayerAnimsController.instance.anims.Speed);
    }
}
