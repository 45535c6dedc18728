/*
 * Builds the hat station at a site: a standard upgrade station for hats with two models on show.
 * When RunOnly is set, it also gets the roguelite components and a sign above it that starts
 * inactive and is handed to the arrow component.
 */
namespace Grimhold.Content;

/// <summary>Where coins buy hats.</summary>
public sealed class HatStationDescription : ObjectDescription
{
    /// <summary>It stands only during a run with perks, and calls the player after a death.</summary>
    public bool RunOnly;

    /// <summary>
    /// The area is flat, 2.6 wide and 3.3 deep, and lies mostly on the negative z side of the
    /// origin.
    /// </summary>
    public override Bounds? Footprint => new Bounds(new(-1.3f, 0, -2.8f), new(1.3f, 0, 0.5f));

    public override void Build(ObjectSite site)
    {
        var station = StationPieces.Station("hat-station", UpgradeUIType.Hats, Icons.Hat, 0xF2779F);
        foreach (var (key, x) in new[] { ("jester", -0.74f), ("viking", 0.74f) })
        {
            var hat = station.Place(Models.Create(key, HatMeshes.For(key)), new Vector3(x, 0.76f, -0.2f), yaw: 180);
            hat.Transform.LocalScale = new Vector3(0.85f);
        }

        // Adopting comes before the early return, so a station of either kind ends up in the site.
        site.Root.Adopt(station);
        if (!RunOnly) return;

        var sign = station.AddChild("After death", new Vector3(0, 4.4f, 0), active: false);
        sign.Add(new Billboard { Sprite = Icons.Hat, Size = new(1.2f), OnTop = true });
        station.Add(new RogueliteStation());
        station.Add(new RogueliteHatStationArrow { _helpArrow = sign });
    }
}
