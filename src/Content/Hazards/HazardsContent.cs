/*
 * Plugs the hazards into the game: it names the object kinds that a world may use, registers the
 * hazard table and the frost screen, and equips a scene. RegisterAssets has to come before
 * Connect, which reads the freezing damage from the table. Connect then adds the wave bar, gives
 * the hero the components for cold and oxygen with their alerts, and sets up the numbers for
 * oxygen.
 */
namespace Grimhold.Content;

/// <summary>The hazards that worlds can hold, and what the hero needs to feel them.</summary>
public sealed class HazardsContent : IFeatureContent
{
    /// <summary>
    /// Each read builds a new array, so a change to a returned one has no effect on the next.
    /// </summary>
    public ObjectKind[] ObjectKinds =>
    [
        ObjectKind.Of<TurretDescription>("turret"),
        ObjectKind.Of<WavesDescription>("waves"),
        ObjectKind.Of<ColdDescription>("cold"),
        ObjectKind.Of<GasDescription>("gas"),
        ObjectKind.Of<FireDescription>("fire"),
        ObjectKind.Of<VentDescription>("vent"),
        ObjectKind.Of<BoulderDescription>("boulder"),
        ObjectKind.Of<CountdownDescription>("countdown"),
        ObjectKind.Of<AlarmDescription>("alarm"),
        ObjectKind.Of<TriggerDescription>("trigger"),
        ObjectKind.Of<BrainTubeDescription>("brainTube"),
    ];

    public void RegisterAssets()
    {
        Assets.Register(HazardTable.Read);
        ScreenCatalog.Add<FreezingScreen>(UiLayers.Hud, HazardOverlay.BuildFrost);
    }

    public void Connect(Scene scene)
    {
        // The scene must already hold the UIManager, the PlayerController and the Camera; the
        // lookups in this method do not handle a missing one.
        scene.Find<UI.Legacy.UIManager>()!._waveSpawner = HazardOverlay.AddWaveBar(scene);

        var alerts = scene.Add("Hazard alerts").Add(new Canvas { Order = CanvasOrders.Fight, TakesInput = false });
        var hero = scene.Find<PlayerController>()!.Object;
        hero.Add(new PlayerFreezing
        {
            _freezingDamage = Assets.Get<HazardTable>().freezingDamage,
            _alertBarObj = HazardOverlay.AddAlert(alerts, "hazard_freezing", HazardIcons.Cold),
        });
        // Raised by 120 above the warning of cold, whose pill is 104 high, so that both can be
        // seen at once.
        var lungs = hero.Add(new PlayerOxygen
        {
            alertBarObj = HazardOverlay.AddAlert(alerts, "hazard_no_air", LootType.Oxygen_1.Icon(), raise: 120),
        });
        lungs.onBreath.Wire(lungs, _ => Sound.Play(SoundKeys.Breath));

        scene.Add("Oxygen numbers").Add(new OxygenDropController
        {
            oxygenDropObj = OxygenNumber(),
            dropTime = 0.9f,
            dropDistance = -1,
            dropHeight = 1.4f,
            yDropCurve = Curve.Smooth((0, 0.3f), (0.4f, 0.85f), (1, 1)),
            camTransform = scene.Find<Camera>()!.Transform,
        });
    }

    private static OxygenDrop OxygenNumber()
    {
        // Built under a template and not in the scene, as a pattern for the controller that
        // receives it.
        var sign = SceneObject.Template("Templates").AddWorldCanvas("Oxygen number", Vector3.Zero).Sized(240, 80);
        var style = TextStyles.Button with { LowerColor = 0x8FDCFF };
        var label = new Label { Style = style, Sprites = [LootType.Oxygen_1.Icon()] };
        return sign.Add(new OxygenDrop { textMesh = sign.Add(label) });
    }
}
