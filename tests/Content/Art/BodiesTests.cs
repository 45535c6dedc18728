/*
 * Checks the animated bodies of enemies and hero by what the stage draws and where their parts
 * are. Tests that animate or mask a body copy its template into the stage, set the animator or the
 * mask, and let the stage advance before they look. The stage has a camera from the start, and
 * PiecesDrawn gathers a frame to count the models in it.
 */
using Grimhold.Content;
using Grimhold.Content.Art;

namespace Grimhold.Tests;

public sealed class BodiesTests : IDisposable
{
    private readonly Stage _stage = Stage.Start(scene => Showcases.AddCamera(scene, Vector3.Zero));
    private readonly Frame _frame = new();

    public static TheoryData<string> Enemies => [.. Bodies.EnemyKeys, .. Bodies.BossKeys];

    public void Dispose() => _stage.Dispose();

    [Theory]
    [MemberData(nameof(Enemies))]
    public void An_enemy_arrives_fights_dies_and_comes_back_whole(string key)
    {
        var animator = Bodies.Enemy(key).Copy().Require<Animator>();
        var body = animator.Require<BodyRenderer>();
        var standing = body.PoseOf(BodyPart.Head).Translation.Y;

        animator.Trigger("Arrive");
        Assert.True(body.PoseOf(BodyPart.Head).Translation.Y < 0, "It begins below the floor.");
        _stage.Run(1.5);
        // Counted while the enemy stands, as the reference for the count after Restart.
        var pieces = PiecesDrawn();

        // A hit outside an attack must not cut off the next one.
        animator.Trigger("StopAttack");
        animator.Play("Attack", layer: 1);
        _stage.Run(0.5);
        Assert.Equal("Attack", animator.Current(1).Name);

        animator.Trigger("Die");
        _stage.Run(1.3);
        Assert.Equal(0, PiecesDrawn());

        animator.Object.Restart();
        Assert.InRange(pieces, 1, Posture.Parts);
        Assert.Equal(pieces, PiecesDrawn());
        Assert.Equal(standing, body.PoseOf(BodyPart.Head).Translation.Y, 0.35f);
        Assert.DoesNotContain(_stage.Lines, line => line.Kind == LogKind.Warning);
    }

    [Fact]
    public void No_common_enemy_has_more_triangles_than_a_crowd_can_afford() => Assert.All(Bodies.EnemyKeys, key =>
    {
        var joints = Bodies.Enemy(key).Require<BodyRenderer>().Model.Joints.ToArray();
        // A joint without a mesh adds nothing, and the lower bound of 1 catches a body with no
        // mesh at all. Bosses are not held to this limit.
        Assert.InRange(joints.Sum(joint => joint.Mesh?.Triangles ?? 0), 1, 800);
    });

    [Theory]
    [InlineData(WeaponType.Gun, 3)]
    [InlineData(WeaponType.ARiffle, 2)]
    [InlineData(WeaponType.Minigun, 6)]
    public void An_aiming_hero_points_his_weapon_where_he_faces_while_he_runs_sideways(WeaponType type, int layer)
    {
        var hero = Bodies.Hero().Copy(new Vector3(3, 0, 2), Quaternion.Euler(0, 90, 0));
        var muzzle = WeaponMeshes.Create(type).Copy(hero.FindChild(Bodies.Hand)).FindChild(WeaponMeshes.Muzzle)!;
        hero.Require<Animator>().SetWeight(layer, 1);
        hero.Require<Animator>().Set("SideDir", 1);
        _stage.Run(0.3);

        Assert.InRange(muzzle.Transform.Forward.AngleTo(Vector3.Right), 0, 1);
        // The hero stands at x = 3 and faces along x after his turn by 90 degrees, so the muzzle
        // has to be 0.6 to 1.8 in front of him.
        Assert.InRange(muzzle.Transform.Position.X, 3.6f, 4.8f);
        Assert.InRange(muzzle.Transform.Position.Y, 0.6f, 1.5f);
    }

    [Theory]
    [InlineData(1, 0, 0, 11)]
    [InlineData(-0.17f, 0, 0.39f, 2)]
    [InlineData(0.13f, 0.74f, 0, 4)]
    public void A_mask_covers_its_part_of_the_hero(float all, float feet, float head, int pieces)
    {
        var body = Bodies.Hero().Copy().Require<BodyRenderer>();
        (body.MaskParams, body.MaskColor) = (new Vector4(all, feet, head, 1), Palette.Red);
        _stage.Step();
        _frame.Gather(QualityLevel.High);

        var drawn = _frame.Models.Batches.ToArray().SelectMany(batch => batch.Instances.ToArray());
        // A piece counts as masked when its flash has any opacity, so the expected 11, 2 and 4 are
        // the numbers of pieces that the mask reaches.
        Assert.Equal(pieces, drawn.Count(piece => piece.Coat.Flash.Opacity > 0));
    }

    private int PiecesDrawn()
    {
        // This counts all gathered models, so counts can be compared only while no other body
        // joins the stage.
        _frame.Gather(QualityLevel.High);
        return _frame.Models.Count;
    }
}
