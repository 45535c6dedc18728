namespace Grimhold.Content;

/// <summary>Something that the hero shoots to pieces like an enemy. It is whole again at each load.</summary>
public abstract class BreakableDescription : ObjectDescription
{
    public int Health;

    /// <summary>Adds the part that is aimed at and hit. It is solid until it breaks.</summary>
    protected DestructibleProp AddTarget(ObjectSite site, float barHeight)
    {
        site.Expect(Health > 0, "health above 0");

        var prop = site.Root.AddBreakable(Footprint!.Value.Size, Health, barHeight);
        site.Raises("destroyed", prop._onDestruction);
        return prop;
    }
}
