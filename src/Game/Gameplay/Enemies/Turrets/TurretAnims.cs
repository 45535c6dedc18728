/*
 * Starts a turret's shot animation, with a speed parameter and a blend that both come from the
 * turret's settings.
 */
namespace Grimhold.Gameplay;

/// <summary>Plays the recoil of a turret's shot.</summary>
public sealed class TurretAnims : SceneComponent
{
    private const float ShotFade = 0.1f;

    private Animator anims => field ??= FindBelow<Animator>(includeInactive: true)!;

    public void OnBeginAtack()
    {
        var attackSpeed = Require<TurretSettings>().attackSpeed;
        anims.Set("AttackSpeed", attackSpeed);
        // A longer attackSpeed shortens the blend: 2 gives 0.05, 0.5 gives 0.2. Zero skips the
        // division and blends over 0.
        CrossFadeAnimation("TurretShot", attackSpeed > 0 ? ShotFade / attackSpeed : 0, layer: 0, timeOffset: 0);
    }

    public void CrossFadeAnimation(string name, float transitionDuration, int layer, float timeOffset) =>
        anims.Play(name, layer, transitionDuration, timeOffset);
}
