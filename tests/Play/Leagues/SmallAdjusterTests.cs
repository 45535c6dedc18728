/*
 * Puts three small components on objects in an entered world, lets one frame pass and checks what
 * each did to its object.
 */
namespace Grimhold.Tests;

public sealed class SmallAdjusterTests
{
    [Theory]
    [InlineData(false, -250)]
    [InlineData(true, -375)]
    public void Each_puts_its_object_right_when_it_is_shown(bool hasPerks, float timerY)
    {
        using var stage = WorldPlay.Enter(_ => TestGame.Setting<RogueliteConfig>().IsEnabled = hasPerks);
        var turned = Scenes.Active.Add("Turned");
        // A parent turned by 1 radian would leave the sign a world W of cos(0.5), about 0.88,
        // unless the component cancels the turn.
        turned.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, 1);
        var (sign, timer) = (turned.AddChild("Sign"), turned.AddElement("Timer").At(Anchor.Top, 40, -10));
        var machine = new StateMachine().State("Idle", new TransformClip(100).Scale("", (0, 1), (1, 2)));
        var animator = sign.Add(new Animator { Machine = machine });

        sign.Add(new DisabledGlobalRotation());
        // A single frame is far shorter than half a second, so the 0.5 read below must come from
        // this start offset.
        sign.Add(new AnimStartDelayed { time = 0.5f });
        timer.Add(new AdjustTimerPos { _timer = timer });
        stage.Step();

        Assert.Equal(1, sign.Transform.Rotation.W, 0.001f);
        Assert.Equal(0.5f, animator.Current().Time, 0.01f);
        Assert.Equal(new Vector2(40, timerY), timer.Position);
    }
}
