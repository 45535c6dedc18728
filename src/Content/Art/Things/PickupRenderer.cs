namespace Grimhold.Content.Art;

/// <summary>
/// Shows loot. It bounces when it lands, then floats, glints and turns from side to side, always showing its face.
/// All of that follows from the time alone, so a pickup that lies out of sight costs nothing.
/// </summary>
public sealed class PickupRenderer : Renderer
{
    private const float TiltToViewer = 0.7f;
    private const float TumbleRadius = 0.7f;
    private const float BounceTime = 0.5f;
    private const float BounceHeight = 0.55f;
    private const float GlintInterval = 2.8f;
    private const float GlintTime = 0.4f;
    private const float GlintSize = 0.26f;

    [Authored] public Mesh Mesh = null!;

    /// <summary>Metres from the object's place up to the middle of the mesh.</summary>
    [Authored] public float Height = 0.32f;

    /// <summary>The pickup whose state it shows. Without one it only floats.</summary>
    [Authored] public LootView? Loot;

    /// <summary>Seconds by which it is ahead, so that a heap does not sway as one.</summary>
    private float _lead;

    public override Bounds LocalBounds => Bounds.Around(new Vector3(0, Height, 0), 0.35f);

    protected override void OnWake() => _lead = Rng.Looks.Float(0, 20);

    protected override void Draw(Frame frame)
    {
        var sways = Loot?.rotatorEnemyDrop.Enabled ?? true;
        var seconds = sways ? Time.Game.Seconds + _lead : _lead;
        var phase = (float)(seconds * 2.4 % (20 * Math.PI));
        var scale = Transform.WorldScale;

        var turn = Loot is { rotatorDropArea.Enabled: true }
            ? Tumble(Loot)
            : Matrix4x4.CreateRotationY(MathF.Sin(phase) * 0.8f) * Matrix4x4.CreateRotationX(TiltToViewer);
        var pose = Matrix4x4.CreateScale(scale) * turn;
        var lift = Height + MathF.Sin(phase * 1.3f) * 0.05f + Bounce();
        pose.Translation += Transform.Position + Vector3.Up * (lift * scale.Y);

        frame.Models.Add(Mesh, pose, Paint, Coat);
        if (sways) AddGlint(frame, pose.Translation, (float)(seconds % GlintInterval) / GlintTime);
    }

    /// <summary>Pieces tumble off centre, so that their stream fans out around the hero who would hide it.</summary>
    private Matrix4x4 Tumble(LootView loot) =>
        Matrix4x4.CreateTranslation(loot.lootSettings.isQuestLoot ? 0 : TumbleRadius * Transform.WorldScale.X, 0, 0)
        * Matrix4x4.CreateFromQuaternion(Transform.Rotation);

    /// <summary>Two hops, the second much lower.</summary>
    private float Bounce()
    {
        var share = (float)(Time.Game.Seconds - Loot?.LandedAt ?? BounceTime) / BounceTime;
        return share < 1 ? MathF.Abs(MathF.Sin(share * MathF.Tau)) * (1 - share) * BounceHeight : 0;
    }

    private static void AddGlint(Frame frame, Vector3 middle, float share)
    {
        if (share >= 1) return;

        var view = frame.View;
        var size = GlintSize * MathF.Sin(share * MathF.PI);
        var place = middle + view.Right * 0.14f + Vector3.Up * 0.3f;
        var picture = frame.Atlas.GetAbout(Specks.Glint, 2 * GlintSize * view.PixelsPerMetre(place));
        frame.WorldQuads.Add(place, view.Right * size, view.Up * size, picture, Color.White);
    }
}
