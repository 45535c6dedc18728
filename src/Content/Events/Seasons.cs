using static Grimhold.Meta.GlobalEventReference;

namespace Grimhold.Content;

/// <summary>A season of the calendar, and the model that stands for it.</summary>
internal sealed record Season(string Id, Func<Mesh> Model)
{
    public Sprite Picture { get; } = Portraits.Of(Model);

    public string PictureKey => $"Seasons/{Id}";
}

/// <summary>What the seasons change: the logo of the loading screen, the way home, and the hub.</summary>
internal static class Seasons
{
    public static readonly Season[] All =
    [
        new(Halloween, () => SeasonMeshes.Pumpkins),
        new(Christmas, () => SeasonMeshes.Tree),
        new(Easter, () => SeasonMeshes.Eggs),
        new(Summer, () => SeasonMeshes.Parasol),
    ];

    private static readonly Sprite Nothing = new(4, 4, _ => { });

    public static void Register()
    {
        foreach (var season in All)
        {
            Assets.Register(season.PictureKey, () => season.Picture);
            Assets.Register(LogoKeyOf(season), () => LogoOf(season));
        }

        Assets.Register(() =>
        {
            var pictures = new SeasonalSpriteContainer();
            foreach (var season in All) pictures.Add(season.Id, season.PictureKey);
            return pictures;
        });
    }

    public static void AddLogosTo(SplashScreenEventConfiguration artwork)
    {
        foreach (var season in All) artwork.LogoProvider.Add(season.Id, LogoKeyOf(season));
        artwork.EventReferences = [.. All.Select(season => new SplashScreenEventReference(season.Id, "", season.Id))];
    }

    /// <summary>The picture of the season that runs; outside the seasons there is nothing to see.</summary>
    public static Image AddSeasonOrnament(this SceneComponent parent, float size)
    {
        var ornament = parent.AddIcon("Season", Nothing, size);
        ornament.Object.Add(new ImageEventCustomizer
        {
            _eventReferences =
                [.. All.Select(season => new ImageEventCustomizer.SpriteAssetEventReference(season.Id, season.Id))],
            _assetReferenceContainer = Assets.Get<SeasonalSpriteContainer>(),
        });
        return ornament;
    }

    private static string LogoKeyOf(Season season) => $"Splash/{season.Id}";

    /// <summary>The usual logo, with the season's picture on both sides of the arms.</summary>
    private static Sprite LogoOf(Season season) => new(SplashArt.Logo.Width, SplashArt.Logo.Height, canvas =>
    {
        foreach (var x in new[] { 105, 335 })
        {
            canvas.Save();
            canvas.Translate(x, 24);
            season.Picture.Paint(canvas);
            canvas.Restore();
        }

        SplashArt.Logo.Paint(canvas);
    });
}
