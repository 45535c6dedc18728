/*
 * Fills a way with rocks, either as one solid heap behind a wall collider or as loose rocks that
 * break one by one. Build lets AddBlock check the width and move the root into its doorway, then
 * sets the rocks in the root's local space. The "clear" wire goes to RockBlast, which removes the
 * wall at once and the rocks as soon as the room is active.
 */
namespace Grimhold.Content;

/// <summary>
/// A heap of rocks across a way, which a wire blasts away. It is back at each load unless told again.
/// </summary>
public sealed class RocksDescription : BlockDescription
{
    /// <summary>Each rock breaks when the hero walks into it.</summary>
    public bool Loose;

    protected override float Depth => 1.4f;

    public override void Build(ObjectSite site)
    {
        var heap =
            site.Root.Add(new World_10_Rocks { rockParticleSystem = site.Root.AddEffect("Rubble", Effects.Rubble) });
        // A loose heap gets its wall switched off, since its rocks have colliders of their own.
        var blast = site.Root.Add(new RockBlast { Heap = heap, Block = AddBlock(site, "clear", isShut: !Loose) });
        site.Takes("clear", blast, it => it.Clear());

        // A width of 3 gives 3 / 0.85 = 3.5, so 4 rocks, centred at -1.125, -0.375, 0.375 and
        // 1.125.
        var count = Math.Max(1, Mathf.RoundToInt(Width / 0.85f));
        for (var i = 0; i < count; i++)
        {
            var x = (i + 0.5f) * Width / count - Width / 2;
            AddRock(heap, new Vector3(x, 0, i % 2 == 0 ? -0.25f : 0.25f), i, Loose ? 0.75f : 1.15f);
            // The upper rocks lie over the gaps, so there is one fewer: -0.75, 0 and 0.75 for a
            // width of 3. A loose heap has none, as they would hang in the air once a rock below
            // broke.
            if (!Loose && i > 0) AddRock(heap, new Vector3(x - Width / count / 2, 0.6f, 0), i + 1, 0.85f);
        }
    }

    private void AddRock(World_10_Rocks heap, Vector3 place, int variant, float size)
    {
        var model = heap.Object.Place(
            Models.Create("Rock", Loose ? WayMeshes.CrackedRock : WayMeshes.Rock), place, variant * 77);
        model.Transform.LocalScale = new Vector3(size * (1 + variant % 3 * 0.08f));
        var rock = model.Add(new World_10_Rock { world_10_Rocks = heap });
        if (!Loose) return;

        model.Layer = Layers.Prop;
        model.Add(new SphereCollider { Center = Vector3.Up * 0.6f, Radius = 0.6f });
        var touch = model.Add(new CollisionEnterAgent { tags = [Tags.Player], isOneTime = true });
        touch.onEnterAction.Wire(rock, it =>
        {
            it.BrakeRock();
            Sound.Play(SoundKeys.Rubble);
        });
    }
}

/// <summary>Blows a heap of rocks away. It may be told so while its room is still closed.</summary>
internal sealed class RockBlast : SceneComponent
{
    [Authored] public World_10_Rocks Heap = null!;
    [Authored] public SceneObject Block = null!;

    private bool _isCleared;

    public void Clear()
    {
        if (_isCleared) return;

        _isCleared = true;
        Block.SetActive(false);
        // In a closed room the flag and the wall change now, and OnEnabled hides the rocks later,
        // without noise or dust.
        if (!Object.IsActive) return;

        Heap.DisableAllRocks();
        // A heap cleared during loading vanishes silently, so that old blasts are not replayed.
        if (GameController.isOnLoading) return;

        foreach (var rock in Heap.rocksObjests) Heap.PlayRockParticle(rock.Transform.Position);
        SharedEffects.Play(EffectKeys.Explosion, Transform.Position + Vector3.Up, scale: 1.5f);
        Sound.Play(SoundKeys.Explosion);
        Sound.Play(SoundKeys.Rubble);
        Camera.Main?.Shake(0.35f, 0.5f);
    }

    protected override void OnEnabled()
    {
        if (_isCleared) Heap.DisableAllRocks();
    }
}
