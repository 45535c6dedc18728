namespace Grimhold.Content;

/// <summary>Something that the hero shoots to pieces like an enemy. It is whole again at each load.</summary>
public abstract class BreakableDescription : ObjectDescription
{
    public int Health;

    /// <summary>Adds the part that is aimed at and hit. It is solid until it breaks.</summary>
    protected DestructibleProp AddTarget(ObjectSite site, float barHeight)
    {
        site.Expect(Health > 0, "health above 0");

        // Bullets fly level at chest height, whatever the height of the model.
        var size = Footprint!.Value.Size;
        var box = Bounds.FromCenter(default, size with { Y = 2 });
        var target = site.Root.AddSolid("Target", Layers.Turret, Vector3.Up, box);
        target.Add(new NavMeshObstacleGenerateByCollider());
        target.Add(new EnemyHitable { hitTransform = target.Transform });
        var prop =
            target.Add(new DestructibleProp { _totalHp = Health, _healthBar = site.Root.AddHealthBar(barHeight) });

        prop._onHit.Wire(prop, _ => Sound.Play(SoundKeys.Knock));
        prop._onDestruction.Wire(target, it =>
        {
            it.SetActive(false);
            Sound.Play(SoundKeys.Splinter);
        });
        site.Raises("destroyed", prop._onDestruction);
        return prop;
    }
}
