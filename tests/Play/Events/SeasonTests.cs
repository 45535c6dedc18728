/*
 * Places a decoration that carries both seasonal components and checks which picture and which
 * child objects it shows on a given day. Date and switches come from each case, while the calendar
 * with its two events is the same for all. The template is fully set up before it is copied, and
 * one step lets the copy react.
 */
using HelperSystems.TimedEvents.Data.Configuration.Global;

namespace Grimhold.Tests;

public sealed class SeasonTests
{
    /// <summary>Summer and Halloween both run in November here. Without a season the objects stay as placed.</summary>
    [Theory]
    [InlineData("2026-11-01", true, true, "Summer", "Halloween")]
    [InlineData("2026-11-01", false, true, null, "Halloween")]
    [InlineData("2026-11-01", true, false, "Summer", "Easter")]
    [InlineData("2026-12-01", true, true, null, "")]
    public void Pictures_and_objects_follow_the_season_while_their_switch_is_on(
        string day, bool swapsImages, bool switchesObjects, string? picture, string shownObjects)
    {
        using var stage = Enter(booting => booting.Clock.UtcNow = DateTimeOffset.Parse($"{day} 12:00Z"));
        var calendar = Setting<GlobalTimedEventsConfiguration>();
        (calendar.CustomizableImagesEnabled, calendar.CustomizableGameObjectsEnabled) = (swapsImages, switchesObjects);
        // Halloween comes first here and Summer first in the image references below. Summer is the
        // picture expected, so the order of the references decides.
        calendar.GetDeserialized().Events =
            new([new GlobalTimedEventConfig { EventId = "Halloween" }, new() { EventId = "Summer" }]);

        var template = SceneObject.Template("Decoration");
        var (easter, halloween) = (template.AddChild("Easter"), template.AddChild("Halloween"));
        // Easter starts shown and Halloween hidden, so "Easter" in a case means that nothing was
        // switched. In December, with the switch on, both are expected to be off.
        halloween.SetActive(false);
        template.Add<Image>();
        template.Add(new ImageEventCustomizer
        {
            _eventReferences = [new("Easter", "Easter"), new("Summer", "Summer"), new("Halloween", "Halloween")],
            _assetReferenceContainer = Assets.Get<SeasonalSpriteContainer>(),
        });
        template.Add(new GameObjectEventSwitcher
        {
            _eventReferences = [new("Easter", [easter]), new("Halloween", [halloween])],
        });

        var placed = template.Copy(Scenes.Active.Add("Place"));
        stage.Step();

        Assert.Equal("Summer", placed.Require<ImageEventCustomizer>().GetAsset("Summer")?.EventID);
        Assert.Same(picture is null ? null : Assets.Get<Sprite>($"Seasons/{picture}"), placed.Require<Image>().Sprite);
        // The names of all active children are joined, so two shown at once would read
        // "EasterHalloween" and fail.
        Assert.Equal(shownObjects, string.Concat(placed.Children.Where(it => it.IsActive).Select(it => it.Name)));
    }
}
