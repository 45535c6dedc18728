namespace Grimhold.Content;

/// <summary>The heads-up display around the loot bars: the world's progress, arrows to what is next, the settings.</summary>
public sealed class HudContent : IFeatureContent
{
    public void AddToCoreScene(Scene scene)
    {
        var main = scene.Find<CanvasMain>()!;
        EdgeArrows.AddTo(main);

        var settings = main.ButtonsLayout.Rect.AddRoundButton("Settings", Icons.Settings, size: 124)
            .At(Anchor.TopRight, -HudLayout.Margin + 6, -12);
        settings.OnClick.Wire(SettingsMenu.AddTo(scene), menu => menu.Open(true));
        settings.Object.Add<EscapeAnswer>();
    }
}
