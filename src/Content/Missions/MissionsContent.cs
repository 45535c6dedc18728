/*
 * Registers the tables, worlds and screens of the side missions, then builds their controllers,
 * menu and HUD button in a scene. RegisterAssets has to run before Connect, because
 * ProtectorMission.AddTo gets its table from Assets while connecting. Connect puts the controllers
 * on one Missions object, through which the menu later finds the survival mission.
 */
namespace Grimhold.Content;

/// <summary>The side missions: their menu, and the timed survival, the protector and the boss attack.</summary>
public sealed class MissionsContent : IFeatureContent
{
    public ObjectKind[] ObjectKinds =>
    [
        ObjectKind.Of<SurvivalDescription>("survival"),
        ObjectKind.Of<BrainDescription>("brain"),
        ObjectKind.Of<TurretSpotDescription>("turretSpot"),
    ];

    public void RegisterAssets()
    {
        Assets.Register(SurvivalTable.Read);
        Assets.Register(ProtectorTable.Read);
        Assets.Register(BossAttackTable.Read);
        WorldsContent.Register(SurvivalMission.WorldKey, "worlds/other/survival.json");
        WorldsContent.Register(ProtectorMission.WorldKey, "worlds/other/protector.json");
        ScreenCatalog.Add<CanvasOnMission>(UiLayers.Hud, MissionWidgets.BuildExit);
        ScreenCatalog.AddToWorld<CanvasDMResult>(SurvivalScreens.BuildResults, pauses: true);
        ScreenCatalog.AddToWorld<BossAttackMenu>(BossAttackScreens.BuildMenu, pauses: true);
    }

    public void Connect(Scene scene)
    {
        var holder = scene.Add("Missions");
        var entry = scene.AddHudButton(HudSlot.Missions, Icons.Target, ButtonColor.Red);
        entry.Button.OnClick.Wire(entry.Object.Add<UIMenuButtonsLayout>(), menus => menus.OpenSpecialLevel());

        // The controller comes first because survival and the protector take it as an argument.
        // The HUD button has a single badge, so both notification fields share it.
        var missions = holder.Add(new MissionsController { uINotific = entry.Badge, uINotificAlternate = entry.Badge });
        var menu = MissionsMenu.AddTo(scene, holder);
        holder.Add(
            new UIMissionsController { menu = menu, buttonObj = entry.Object, buttonObjAlternate = entry.Object });

        ReviveMenu.AddTo(scene, holder);
        SurvivalMission.AddTo(scene, missions);
        ProtectorMission.AddTo(scene, missions, menu);
        BossAttackMission.AddTo(scene);
    }
}
