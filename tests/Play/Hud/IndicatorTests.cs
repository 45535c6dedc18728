/*
 * Checks the icons that point to things in the world from within the screen. The ring creates an
 * icon for a target transform, and places, turns and fades it while the stage steps, so the tests
 * move a target or the hero's surroundings, step, and read the icon. Arrows can also be registered
 * under a key with a check, which the ring asks again at each refresh. Those tests depend on the
 * order of refreshes, since an icon trails its arrow.
 */
using Grimhold.Content;
using Grimhold.Content.Art;

namespace Grimhold.Tests;

public sealed class IndicatorTests : IDisposable
{
    private readonly EnemyArena _arena = new();

    private static UIIndicatorsController Ring => UIIndicatorsController.instance;

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData(20, 1, 0)]
    [InlineData(45, 1, 0.5f)]
    [InlineData(20, 0, 1)]
    [InlineData(5, 0, 0)]
    [InlineData(150, 0, 0)]
    public void An_icon_fades_in_with_distance_and_later_above_and_below(float distance, float vertical, float opacity)
    {
        var icon = new UIIndicator { fadeDistanceRange = new(5, 15) };

        Assert.Equal(opacity, icon.OpacityAt(distance, aspect: 2, vertical));
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(400, 1000)]
    [InlineData(1280, 720)]
    public void An_icon_points_the_right_way_from_inside_the_free_screen_also_behind_the_camera(int width, int height)
    {
        var target = Scenes.Active.Add("Target").Transform;
        var icon = Ring.CreateNewIndicator(IndicatorType.DeathLootDrop, target);
        // The screen changes after the icon was made, so its place must not rest on the size at
        // creation.
        Screen.Resize(width, height);

        // The ways back at -20 and -120 test targets near to and far behind the camera, where a
        // plain projection would come out mirrored.
        Vector2[] ways = [new(30, 0), new(-30, 0), new(0, 30), new(0, -20), new(0, -120), new(25, 25)];
        foreach (var way in ways)
        {
            target.Position = Hero.Position + new Vector3(way.X, 0, way.Y);
            _arena.Stage.Step(2);

            var tip = new Vector2(icon.Transform.Up.X, icon.Transform.Up.Y);
            var middle = icon.Rect.ScreenBox.Center;
            // A product above 0.9 allows about 25 degrees, room for the slant of the camera.
            Assert.True(Vector2.Dot(tip, way.Normalized()) > 0.9f, $"{way} is shown as {tip}");
            // This bound is far tighter, under 3 degrees: the tip has to point straight away from
            // the middle of the screen.
            Assert.True(Vector2.Dot(tip, (middle - Screen.Size / 2).Normalized()) > 0.999f);
            Assert.InRange(middle.X, 1, width - 1);
            Assert.InRange(middle.Y, 1, height - HudLayout.RowsTop * Canvas.Scale);
            // The picture inside stays upright however far the icon around it is turned.
            Assert.Equal((1, 1), (icon.alpha, MathF.Round(icon.Icon.Transform.Up.Y, 3)));
        }
    }

    [Fact]
    public void An_icon_steps_aside_for_a_sign_and_fades_as_the_hero_comes_near()
    {
        var target = Scenes.Active.Add("Target").Transform;
        target.Position = Hero.Position + new Vector3(30, 0, 0);
        var icon = Ring.CreateNewIndicator(IndicatorType.DeathLootDrop, target);
        _arena.Stage.Run(2);
        var usual = icon.Rect.ScreenBox.Center;

        var sign = Scenes.Active.Add("Sign");
        // The sign is set on the ground that lies behind the icon's pixel, so the two would
        // overlap.
        sign.Transform.Position = Camera.Main!.View.GroundBehind(usual);
        sign.Add(new IndicatorObstacle { Size = 3 });
        _arena.Stage.Step(2);
        // The shift is measured in pixels, so it is divided by the scale at the sign to compare it
        // with the sign's size in metres.
        var metre = Camera.Main.View.PixelsPerMetre(sign.Transform.Position);
        Assert.InRange(Vector2.Distance(usual, icon.Rect.ScreenBox.Center) / metre, 2, 3);
        Assert.Equal(1, icon.alpha);

        sign.SetActive(false);
        _arena.Stage.Step(2);
        Assert.InRange(Vector2.Distance(usual, icon.Rect.ScreenBox.Center), 0, 2);

        target.Position = Hero.Position + Vector3.UnitX * icon.fadeDistanceRange.minVal;
        _arena.Stage.Step(2);
        Assert.Equal(0, icon.alpha);
    }

    [Fact]
    public void Each_chest_within_reach_has_an_icon_of_its_own_also_during_a_boss_fight()
    {
        EnemiesController.instance.IsBossFightOn = true;
        var reach = Ring.GetIndicatorByType(IndicatorType.Chest)!.maxShowDistance;
        // Two chests stand on opposite sides and one just inside the reach; the fourth is a unit
        // too far, and its icon exists but stays invisible.
        var icons = Array.ConvertAll([reach - 1, 12, -12, reach + 1], x =>
        {
            var chest = Scenes.Active.Add("Chest").Transform;
            chest.Position = Hero.Position + Vector3.UnitX * x;
            return Ring.CreateNewIndicator(IndicatorType.Chest, chest);
        });
        _arena.Stage.Step(2);

        Assert.Equal([1, 1, 1, 0], icons.Select(icon => icon.alpha));
    }

    [Fact]
    public void A_registered_arrow_follows_its_check_and_its_icon_follows_the_arrow()
    {
        _arena.Stage.Run(1.5); // The world's own first refresh is out of the way.
        var arrow = Scenes.Active.Add("Arrow").Add<HelpArrow>();
        arrow.SetActive(false);
        Ring.ReplaceIndicator("bench", arrow, () => true);
        // The icon is found by its target, and inactive ones are included because the arrow is
        // still off.
        var icon = Ring.FindAllBelow<UIIndicator>(includeInactive: true)
            .Single(i => i.targetTransform == arrow.Transform);

        Ring.AskForRefresh(instant: true);
        // The first refresh turns on only the arrow. The icon looks at the arrow's state and so
        // needs a second refresh.
        Assert.Equal((true, false), Shown());
        Ring.AskForRefresh(instant: true);
        Assert.Equal((true, true), Shown());

        var isWanted = false;
        // Without a new arrow the registered one stays; only the check and the picture are
        // replaced.
        Ring.ReplaceIndicator("bench", null, () => isWanted, Icons.Hat);
        Ring.AskForRefresh(instant: false);
        _arena.Stage.Run(1.5);
        // A refresh that is not instant leaves both up for now, although the check already says
        // no. They are gone a second later.
        Assert.Equal(((true, true), Icons.Hat), (Shown(), icon.Icon.Sprite));
        _arena.Stage.Run(1);
        Assert.Equal((false, false), Shown());

        isWanted = true;
        _arena.Stage.Run(1);
        Assert.Equal((true, true), Shown());
        // The check still says yes, so it is the removal alone that takes both away.
        Ring.UnregisterIndicator("bench", arrow);
        _arena.Stage.Run(1);
        Assert.Equal((false, false), Shown());

        (bool, bool) Shown() => (arrow.Object.IsActive, icon.Object.IsActive);
    }

    [Fact]
    public void An_activators_icon_lives_and_goes_with_it()
    {
        var chest = Scenes.Active.Add("Chest");
        chest.Add(new IndicatorActivator { targetTransform = chest.Transform });
        var icon = Ring.FindAllBelow<UIIndicator>().Single(i => i.targetTransform == chest.Transform);

        chest.SetActive(false);
        // Switching the chest off and on reaches the icon at once, while its destruction is given
        // two steps.
        Assert.False(icon.Object.IsActive);
        chest.SetActive(true);
        Assert.True(icon.Object.IsActive);
        chest.Destroy();
        _arena.Stage.Step(2);
        Assert.False(icon.IsAlive());
    }
}
