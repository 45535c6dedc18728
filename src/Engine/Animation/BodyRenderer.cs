namespace Grimhold.Engine;

/// <summary>
/// Shows a jointed body in the posture that its animator's clips give it. The joints are not scene objects and are
/// computed only on demand, so a crowd that nobody sees costs next to nothing.
/// </summary>
public sealed class BodyRenderer : Renderer
{
    private const float MaskSharpness = 4;

    /// <summary>How far towards the camera a see-through copy of the body is moved, in metres.</summary>
    private const float ThroughDepth = 6;

    [Authored] public BodyModel Model = null!;

    [Authored] public Animator Animator = null!;

    [Authored] public Outfit Outfit = new(Color.White, Color.White, Color.White);

    /// <summary>Drawn with the head, in the space of that joint.</summary>
    [Authored] public Mesh? Headwear;

    /// <summary>A pattern on its clothes. Drawn with the torso, in the space of that joint.</summary>
    [Authored] public Mesh? Print;

    /// <summary>Radius in metres of the shade at its feet, which dwindles with the body.</summary>
    [Authored] public float FootRadius = 0.5f;

    private float _temper;

    /// <summary>
    /// Which part of the body <see cref="MaskColor"/> covers: x counts for all of it, y towards the feet and z towards
    /// the head; w is the strength, from 0 to 1.
    /// </summary>
    public Vector4 MaskParams { get; set; }

    public Color MaskColor { get; set; } = Color.Black;

    /// <summary>How much of it is seen through whatever stands close in front of it, from 0 to less than 1.</summary>
    public float ShowsThrough { get; set; }

    public override Bounds LocalBounds => Model.Bounds;

    /// <summary>Where a joint is at this moment, in the body's own space.</summary>
    public Matrix4x4 PoseOf(BodyPart part)
    {
        Span<Matrix4x4> poses = stackalloc Matrix4x4[Posture.Parts];
        Model.Pose(MixPosture(), Matrix4x4.Identity, poses);
        return poses[(int)part];
    }

    // Derived from the position, not random: sockets follow it, and visuals must not consume gameplay random numbers.
    protected override void OnStarted() =>
        _temper = Mathf.Repeat(Transform.Position.X * 7.31f + Transform.Position.Z * 3.77f, 1);

    /// <summary>Arms, tools and jumps reach well beyond the body at rest.</summary>
    protected override bool IsInView(in View view) => view.Sees(Bounds.GrownBy(Model.Scale * Transform.WorldScale.Y));

    protected override void Draw(Frame frame)
    {
        var posture = MixPosture();
        if (posture.Size <= 0) return;

        Span<Matrix4x4> poses = stackalloc Matrix4x4[Posture.Parts];
        Model.Pose(posture, Transform.Matrix, poses);

        AddJoints(frame, poses, Coat);
        if (ShowsThrough > 0)
        {
            // Scaled towards the camera, a second body covers the very same pixels from further in front.
            var eye = frame.View.Position;
            var nearer = Matrix4x4.CreateScale(1 - ThroughDepth / Vector3.Distance(eye, Transform.Position), eye);
            foreach (ref var pose in poses) pose *= nearer;
            AddJoints(frame, poses, Coat with { Tint = Tint.Faded(ShowsThrough) });
        }

        Shade.Add(frame, Transform.Position, FootRadius * posture.Size * Transform.WorldScale.X, Tint.A);
    }

    private void AddJoints(Frame frame, ReadOnlySpan<Matrix4x4> poses, Coat coat)
    {
        var paint = Paint;
        foreach (var joint in Model.Joints)
        {
            if (joint.Mesh is null) continue;

            var pose = joint.Stretched(poses[(int)joint.Part]);
            frame.Models.Add(joint.Mesh, pose, Outfit[joint.Wear] * paint, Masked(coat, joint.Part));
        }

        if (Headwear is not null)
            frame.Models.Add(Headwear, poses[(int)BodyPart.Head], paint, Masked(coat, BodyPart.Head));
        if (Print is not null) frame.Models.Add(Print, poses[(int)BodyPart.Torso], paint, Masked(coat, BodyPart.Torso));
    }

    private Posture MixPosture()
    {
        var posture = new Posture();
        foreach (ref readonly var layer in Animator.Layers.AsSpan())
        {
            var isFading = layer.Fade < 1;
            if (layer.Weight == 0 || !isFading && layer.Current.State.Clip is not PostureClip) continue;

            var mixed = Apply(layer.Current, posture);
            if (isFading) mixed.MoveTowards(Apply(layer.Previous, posture), 1 - layer.Fade);
            posture.MoveTowards(mixed, layer.Weight);
        }

        return posture;
    }

    private Posture Apply(in Playhead head, Posture posture)
    {
        if (head.State.Clip is not PostureClip clip) return posture;

        clip.Poser(ref posture, new Moment(clip.PlaceAt(head.Time), _temper, Animator));
        return posture;
    }

    private Coat Masked(Coat coat, BodyPart part)
    {
        if (MaskParams.W <= 0) return coat;

        var height = part switch
        {
            BodyPart.Head => 1,
            BodyPart.LeftLeg or BodyPart.RightLeg => -0.5f,
            BodyPart.LeftFoot or BodyPart.RightFoot => -1,
            _ => 0.4f,
        };
        var cover =
            Mathf.Clamp01((MaskParams.X + (MaskParams.Z - MaskParams.Y) * height) * MaskSharpness) * MaskParams.W;
        PackedColor mask = MaskColor.Faded(cover);
        return mask.Opacity > coat.Flash.Opacity ? coat with { Flash = mask } : coat;
    }
}
