/*
 * Holds what aiming needs to know of a target: whether it is dead, where to hit it and how
 * strongly it taunts.
 */
namespace Grimhold.Gameplay;

public sealed class EnemyHitable : SceneComponent
{
    public bool isDead;
    public int tauntPriority;
    public float tauntRadius;
    public Transform hitTransform = null!;
    /// <summary>
    /// Priority 0 means no taunt of its own, so the player's aim distance setting applies instead
    /// of tauntRadius.
    /// </summary>
    public float TauntRadius => tauntPriority != 0 ? tauntRadius : PlayerShooter.instance.changeAimDistanceFromCurrentTarget;
}
