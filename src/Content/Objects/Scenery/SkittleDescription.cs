/*
 * Builds the lane, the ball and two skittles, one upright and one for the fall, and gives them to
 * a SkittleLane. The wire "roll" starts a throw. From there events carry it on: the end of the
 * movement starts the fade, and the end of the fade calls SetUp, which readies the lane for the
 * next throw.
 */
using Util.Helpers.PhysicsUtil;

namespace Grimhold.Content;

/// <summary>A toy lane along x, on which a wire rolls a ball into a skittle. It blocks nothing.</summary>
public sealed class SkittleDescription : ObjectDescription
{
    private const float RollSeconds = 1.6f;
    private const string Topple = nameof(Topple);

    /// <summary>
    /// A turn of -85 degrees about z tips the skittle towards +x, the way the ball is rolling.
    /// </summary>
    private static readonly StateMachine Falling = new StateMachine()
        .State("Standing")
        .State("Down", new TransformClip(0.3f).Turn("", (0, Vector3.Zero), (1, new Vector3(0, 0, -85))))
        .OnTrigger(Topple, "Down", fade: 0);

    public override void Build(ObjectSite site)
    {
        var end = Vector3.Right * (ToyMeshes.LaneLength / 2 - 0.5f);
        var height = Vector3.Up * ToyMeshes.BallRadius;
        // Both anchors lie one ball radius up, so that the ball rests on the lane. The first is
        // also where the ball is placed below, and where SetUp returns it.
        var lane = site.Root.AddModel("Lane", ToyMeshes.Lane)
            .Add(new PathCurve { Anchors = [new(height - end), new(height + end)] });

        var standing = site.Root.AddModel("Skittle", ToyMeshes.Skittle, end).AddSensor(radius: 0.25f);
        // As it begins on enable, the skittle hops each time SetUp shows it again.
        standing.Add(new TransformChangeWithTimeAction
        {
            beginOnEnable = true,
            updatePosition = true,
            additivePositionValue = Vector3.Up * 0.4f,
            posChangeTime = 0.3f,
            posChangeCurve = Curve.Arc(),
        });

        var fallen = site.Root.AddModel("Fallen skittle", ToyMeshes.Skittle, end);
        fallen.SetActive(false);
        fallen.Add(new Animator { Machine = Falling });
        fallen.Add(new TriggerAnimationOnStart { triggerKey = Topple });

        var ball = site.Root.AddModel("Ball", ToyMeshes.Ball, height - end).AddSensor(ToyMeshes.BallRadius);
        // A ball that rolls without slipping turns 1 / radius radians for each metre, and Rad2Deg
        // makes that degrees: a radius of 0.5 would give about 115.
        ball.Add(new RotateByAxisMovement
        {
            movementSpace = Space.Self,
            rotationValue = -Vector3.Forward * Mathf.Rad2Deg / ToyMeshes.BallRadius,
            rotationSpace = Space.Self,
        });
        // It must start inactive, because SkittleLane takes an active streak to mean that a throw
        // is under way.
        var streak = ball.AddChild("Streak", active: false);
        streak.Add(new Trail { Seconds = 0.4f, Width = 0.4f, Color = Palette.Gold });
        streak.Add(new ResetTrailRendererOnDisable());

        // Mover and Cooling share RollSeconds, so the colour change lasts just as long as the
        // roll.
        var game = site.Root.Add(new SkittleLane
        {
            Standing = standing,
            Fallen = fallen,
            Streak = streak,
            Touch = ball.Add(new CollisionDetector3D()),
            Mover = ball.Add(new MoveByBazier { bezierCurve = lane, time = RollSeconds }),
            Cooling = ball.Add(new MaterialColorChangeWithTime { startColor = Palette.Orange, time = RollSeconds }),
            Fading = ball.Add(new MaterialPropertyChangeWithTime
            {
                materialPropertyFloatDatas = [new() { name = nameof(MaterialValues.Opacity), startValue = 1 }],
            }),
        });
        game.Mover.onComplete.Wire(game.Fading, it => it.BeginPropertiesChange());
        // SetUp has to come last, since it clears the material values that the fade works on.
        game.Fading.onComplete.Wire(game, it => it.SetUp());
        site.Takes("roll", game, it => it.Roll());
    }
}
