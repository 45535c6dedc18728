/*
 * Fills a finished canvas with the edge arrows, the world guide with its pointer and header, and
 * the settings button. The canvas and the boss bar must already be in the scene, as both are
 * looked up without a check for null.
 */
namespace Grimhold.Content;

/// <summary>The display around the loot bars: the world's progress, arrows to what is next, the settings.</summary>
public sealed class HudContent : IFeatureContent
{
    public void Connect(Scene scene)
    {
        var main = scene.Find<CanvasMain>()!;
        EdgeArrows.AddTo(main);

        var guide = scene.Add("Guide").Add(new WorldGuide
        {
            ZoneIcon = Icons.Door,
            ExitIcon = Icons.Flag,
            ButtonIcon = Icons.Hand,
            FightIcon = Icons.Target,
        });
        guide.OnLooked.Wire(scene.AddGoalPointer(), (pointer, looked) => pointer.Show(looked));
        // The header needs the guide, so it comes after it.
        scene.Find<BossBar>()!.Replaces = WorldHeader.AddTo(scene, guide);

        var settings = main.ButtonsLayout.Rect.AddRoundButton("Settings", Icons.Settings, size: 124)
            .At(Anchor.TopRight, -18, -10);
        settings.OnClick.Wire(SettingsMenu.AddTo(scene), menu => menu.Open(true));
        settings.Object.Add<EscapeAnswer>();
    }
}
