namespace Grimhold.Content;

/// <summary>A spot on which each season puts up its decoration, and which is empty for the rest of the year.</summary>
public sealed class DecorationDescription : ObjectDescription
{
    /// <summary>At 1 it is about 1.4 m wide.</summary>
    public float Scale = 1;

    public override Bounds? Footprint => Solid;

    private Bounds Solid => Bounds.Around(new Vector3(0, 0.5f * Scale, 0), 0.5f * Scale);

    public override void Build(ObjectSite site)
    {
        site.Expect(Scale > 0, "a scale above 0");

        var switcher = site.Root.Add<GameObjectEventSwitcher>();
        foreach (var season in Seasons.All)
        {
            var decoration = site.Root.AddChild(season.Id);
            decoration.Place(Models.Create("Model", season.Model()), Vector3.Zero, yaw: 180)
                .Transform.LocalScale = new(Scale);
            decoration.Adopt(site.AddObstacle(Solid));
            decoration.SetActive(false);
            switcher._eventReferences.Add(new(season.Id, [decoration]));
        }
    }
}
