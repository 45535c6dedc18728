/*
 * Builds the screen elements of the hazards in code and hands them to the components that drive
 * them. BuildFrost fills a FreezingScreen with its rim, flakes and sound, AddAlert makes a warning
 * that its receiver has to switch on, and AddWaveBar makes the bar of the waves together with its
 * controller. Alerts and the wave bar start hidden.
 */
namespace Grimhold.Content;

/// <summary>What hazards put on the screen: frost, warnings of cold and gas, and the bar of the waves.</summary>
internal static class HazardOverlay
{
    /// <summary>Units from the lower edge to a warning: between the hero and the fever bar.</summary>
    private const float AlertLine = 300;

    private static readonly Color Frost = 0xBFEBFF;

    public static void BuildFrost(FreezingScreen screen)
    {
        screen._canvasGroup = screen.Object.Add(new Group());
        screen.Put("Frost", new RimGlow { Color = Frost }).Stretch();
        screen.Object.Add(new RepeatedSound { Key = SoundKeys.Frost, Seconds = 4, IsEverywhere = true });

        // Flakes creep in from both sides, larger towards the corners.
        var rng = new Rng(11);
        // The generator starts from a fixed number, so the frost looks the same each time; one
        // more draw inside the loop would shift every later flake.
        for (var flake = 0; flake < 18; flake++)
        {
            // Even flakes go to the left edge and odd ones to the right, in nine rows a side.
            // Flake 5 is on the right in row 2, at a height between 2.2 / 9 * 0.86 = 0.21 and 2.8
            // / 9 * 0.86 = 0.27.
            var (side, height) = (flake % 2, (flake / 2 + rng.Float(0.2f, 0.8f)) / 9 * 0.86f);
            // Smallest at height 0.45, with 70 to 100 units; near the lower edge, at 0.02, it is
            // about 165 to 195.
            var size = 70 + 220 * MathF.Abs(height - 0.45f) + rng.Float(0, 30);
            var icon = screen.AddIcon("Flake", HazardIcons.Flake, size).On(new Vector2(side, height), rng.Spread(70));
            icon.Transform.LocalEuler = new Vector3(0, 0, rng.Float(0, 60));
        }

        screen._freezingDamage = screen.Put("Bite", new RimGlow { Color = Color.Of(0x2F7BFF, 0.7f) }).Stretch().Object;
    }

    /// <summary>A hidden line that throbs while it is shown.</summary>
    public static SceneObject AddAlert(Canvas canvas, string textKey, Sprite icon, float raise = 0)
    {
        // The pop-in sits on the holder and the throbbing on the pill, so that each animates an
        // object of its own.
        var holder = canvas.Rect.AddElement(textKey).Sized(0).On(Anchor.Bottom, 0, AlertLine + raise);
        holder.Add(new PopIn { From = 0.4f, Sound = SoundKeys.Denied });
        var pill = holder.AddImage("Pill", Skin.Pill).Sized(720, 104);
        pill.Object.Add(new SinScaler { isActive = true, speed = 7, targetScale = new Vector3(1.04f) });
        pill.Object.Add(new IndicatorObstacle());
        pill.AddIcon("Icon", icon, 112).On(Anchor.Left, 50, 4);
        pill.AddLabel("Text", textKey, TextStyles.Amount).Stretch(116, 10, 36, 14);
        holder.Object.SetActive(false);
        return holder.Object;
    }

    public static CanvasWaveSpawner AddWaveBar(Scene scene)
    {
        var canvas = scene.Add("CanvasWaveSpawner").Add(new Canvas { Order = CanvasOrders.Fight, TakesInput = false });
        var bar = canvas.AddBar("Bar", Palette.Red, fill: 0, height: HudLayout.BarHeight)
            .Sized(HudLayout.BarWidth, HudLayout.BarHeight).On(Anchor.Top, 0, -HudLayout.BarLine).Hidden();
        bar.Object.Add(new PopIn { From = 0.4f });
        bar.AddLabel("Title", "hazard_waves", TextStyles.Amount).Sized(620, 60).On(Anchor.Bottom, 0, -46);

        var strip = bar.Rect.AddElement("Strip").Sized(HudLayout.BarWidth - 12, 0);
        // This component and the spawner sit on the canvas and not on the bar, so they stay active
        // while the bar, their body, is hidden.
        var waves = canvas.Object.Add(new EnemiesWaveSpawnUIBar
        {
            body = bar.Object,
            uIFIllBar = bar.Object.Add(
                new UIFIllBar { fillImage = bar.Filling, fillType = UIFIllBar.FillType.ImageFill }),
            wavePointsRectTransform = strip,
            waveSpawnPoint = strip.AddIcon("Wave", Icons.Skull, 72).On(Anchor.Center, 0, 4).Object,
            lastScale = 1.4f,
        });
        // The wave bar and whatever BossBar names in Replaces take turns: one is hidden while the
        // other shows. Replaces may be null, but BossBar.instance has to exist when the event
        // comes.
        waves.onShown.Wire(waves, (_, isShown) => BossBar.instance.Replaces?.SetActive(!isShown));
        waves.onMilestone.Wire(waves, (_, marker) => marker.Transform.PunchScale(new Vector3(0.6f), 0.5f, vibrato: 4));
        return canvas.Object.Add(new CanvasWaveSpawner { enemiesWaveSpawnUIBar = waves });
    }
}
