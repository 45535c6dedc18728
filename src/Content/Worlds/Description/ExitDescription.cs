namespace Grimhold.Content;

/// <summary>The portal out of a world, for where a quest has to show it.</summary>
public sealed class ExitDescription : ObjectDescription
{
    internal static readonly Bounds Space = Bounds.Around(default, 1.5f);

    public override Bounds? Footprint => Space;

    public override void Build(ObjectSite site) => site.Root.Adopt(FlowPieces.Exit(site.Plan.Description.Exit));
}
