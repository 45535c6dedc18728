namespace Grimhold.Content;

/// <summary>A place at which a helper can be recruited. The world puts out one at a time, the nearest.</summary>
public sealed class RecruitSpotDescription : ObjectDescription
{
    public override Bounds? Footprint => Bounds.Around(default, HelperPieces.PadSide / 2);

    public override void Build(ObjectSite site)
    {
        site.OnWorld<WorldHelpers>().respawnTime = Assets.Get<HelperTable>().spotDelay;
        site.Root.Adopt(HelperPieces.Spot(site.Room));
    }
}

/// <summary>Where medals buy the helpers more time and strength.</summary>
public sealed class HelperStationDescription : ObjectDescription
{
    public override Bounds? Footprint => new Bounds(new(-1.3f, 0, -2.8f), new(1.3f, 0, 0.5f));

    public override void Build(ObjectSite site) => site.Root.Adopt(HelperPieces.Station());
}
