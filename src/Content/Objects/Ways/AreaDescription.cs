namespace Grimhold.Content;

/// <summary>A marked square that notices the hero, and fills while he stays.</summary>
public sealed class AreaDescription : ObjectDescription
{
    /// <summary>Its side in metres.</summary>
    public float Size = 2;

    /// <summary>How long he must stay until it is full.</summary>
    public float Seconds = 1;

    /// <summary>It stays after it has filled.</summary>
    public bool Reusable;

    public override Bounds? Footprint => Bounds.Around(default, Size / 2);

    public override void Build(ObjectSite site)
    {
        site.Expect(Size >= 1 && Seconds > 0, "a size of 1 or more and seconds above 0");

        var area = site.Root.AddActionArea(Vector3.Zero, Size, Seconds);
        (area.hideOnComplete, area.hideFillOnComplete) = (!Reusable, true);

        site.Raises("entered", area.onEnter);
        site.Raises("left", area.onExit);
        site.Raises("filled", area.onFillComplete);
    }
}
