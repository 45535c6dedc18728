/*
 * Brings the grave into the game: registers its two world screens, then adds the grave to a scene
 * and ties it to the hero. A touch of the grave goes to a spawner placed on the hero, and the
 * hero's respawn arms the grave. Connect therefore needs the hero, with its PlayerRespawner, to be
 * in the scene already.
 */
namespace Grimhold.Content;

/// <summary>The grave that keeps lost loot.</summary>
public sealed class GraveContent : IFeatureContent
{
    public void RegisterAssets()
    {
        ScreenCatalog.AddToWorld<PlayerGravePanel>(GraveScreens.BuildRecovery, pauses: false);
        ScreenCatalog.AddToWorld<PlayerGraveTooltipPanel>(GraveScreens.BuildTooltip, pauses: false);
    }

    public void Connect(Scene scene)
    {
        var grave = scene.Add(GraveTemplate.Build()).Require<PlayerGrave>();
        var hero = scene.Find<PlayerController>()!.Object;
        grave.OnTouched.Wire(hero.Add(new PlayerGraveSpawner { _playerGrave = grave }), s => s.OnGraveTouched());
        hero.Require<PlayerRespawner>().onRespawn.Wire(grave, g => g.Arm());
    }

    /// <summary>Adds the word that says that the first recovery is free.</summary>
    internal static UIIndicator WithFreeMark(UIIndicator pin)
    {
        // The marker has no size and serves as a point at the pin's centre, from which the label
        // hangs 58 units lower.
        var marker = pin.Put("Free", new PlayerGraveTutorialIndicator()).Sized(0).On(Anchor.Center);
        marker.AddLabel("Label", "l_free", TextStyles.Caption).Sized(170, 48).On(Anchor.Center, 0, -58);
        return pin;
    }
}
