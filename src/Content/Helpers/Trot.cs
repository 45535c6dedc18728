/*
 * Animates a figure by computing its pose each frame instead of playing clips; the Animator serves
 * to hold the walking parameter. Figure builds the parts and connects them, OnWake picks a
 * starting phase, and OnLateUpdate turns parameter and phase into a pose. Only body and feet are
 * written, in local space, so other code can move the root freely.
 */
namespace Grimhold.Content;

/// <summary>Lets a figure of one body and two feet hop along as briskly as its animator says.</summary>
public sealed class Trot : SceneComponent
{
    /// <summary>Radians a second at full stride.</summary>
    private const float Pace = 15;

    private const float Stance = 0.14f;

    private static readonly StateMachine Machine =
        new StateMachine().Parameter(WalkingGuyAnims.Parameter).State("Walk");

    [Authored] public Animator Animator = null!;
    [Authored] public Transform Body = null!;
    [Authored] public Transform LeftFoot = null!;
    [Authored] public Transform RightFoot = null!;

    private float _phase;

    /// <param name="feet">The colour of its feet.</param>
    public static SceneObject Figure(Mesh body, Color feet, float scale)
    {
        var figure = SceneObject.Template("Figure");
        figure.Transform.LocalScale = new Vector3(scale);
        figure.Add(new Trot
        {
            Animator = figure.Add(new Animator { Machine = Machine }),
            Body = figure.Adopt(Models.Create("Body", body, shade: 0.45f)).Transform,
            LeftFoot = AddFoot(),
            RightFoot = AddFoot(),
        });
        return figure;

        // Each call makes a separate foot from the same mesh. Its position is left to
        // OnLateUpdate, which sets it every frame.
        Transform AddFoot()
        {
            var foot = figure.AddModel("Foot", HelperMeshes.Foot);
            foot.Require<Renderer>().Values.Paint = feet;
            return foot.Transform;
        }
    }

    /// <summary>
    /// A random start keeps several figures from bobbing in step.
    /// </summary>
    protected override void OnWake() => _phase = Rng.Looks.Float(0, MathF.Tau);

    protected override void OnLateUpdate()
    {
        var stride = Mathf.Clamp01(Animator.ValueOf(WalkingGuyAnims.Parameter) / WalkingGuyAnims.FullStride);
        // The phase runs at 3 radians a second at rest and 15 at full stride, so a cycle takes
        // about 2.1 or 0.42 seconds. The remainder keeps the number small, and with it the float's
        // precision.
        _phase = (_phase + Time.Delta * float.Lerp(Pace / 5, Pace, stride)) % MathF.Tau;
        // Swing is the sine and lift the cosine. A foot is thus off the ground just while its
        // swing moves forward, and slides back while it is down.
        var (swing, lift) = MathF.SinCos(_phase);

        Body.LocalPosition = Vector3.Up * (MathF.Abs(lift) * 0.14f * stride);
        Body.LocalEuler = new Vector3(12 * stride, 0, swing * float.Lerp(2, 7, stride));
        // This breathing belongs to standing: it is 3 per cent either way at stride 0 and gone at
        // stride 1.
        Body.LocalScale = new Vector3(1, 1 + 0.03f * swing * (1 - stride), 1);
        LeftFoot.LocalPosition = new Vector3(-Stance, MathF.Max(lift, 0) * 0.16f * stride, swing * 0.24f * stride);
        RightFoot.LocalPosition = new Vector3(Stance, MathF.Max(-lift, 0) * 0.16f * stride, -swing * 0.24f * stride);
    }
}
