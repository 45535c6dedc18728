namespace Grimhold.Content;

/// <summary>One of the <see cref="Props"/> that wires can show and hide.</summary>
public sealed class PropDescription : ObjectDescription
{
    public string Prop = "";

    public override Bounds? Footprint =>
        Props.Keys.Contains(Prop) && Props.Blocks(Prop) ? Props.FootprintOf(Prop) : null;

    public override void Build(ObjectSite site)
    {
        site.Expect(Props.Keys.Contains(Prop), $"a known prop, not \"{Prop}\"");
        site.Root.Adopt(Props.Create(Prop));
        if (Footprint is { } box && Rides == "") site.AddObstacle(box);
    }
}
