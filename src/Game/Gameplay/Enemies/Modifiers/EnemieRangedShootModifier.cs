/*
 * Turns the enemy's attack events into a stance that is either on or off, sets the matching
 * animation flag and tells subclasses through OnStanceChanged.
 */
namespace Grimhold.Gameplay;

/// <summary>Keeps an enemy in its firing stance from its first attack until its target is out of reach.</summary>
public class EnemieRangedShootModifier : SceneComponent
{
    private EnemieAnims _enemieAnims = null!;
    private bool _isInStance;

    protected Enemie _enemie => field ??= Require<Enemie>();

    protected override void OnWake()
    {
        _enemieAnims = Require<EnemieAnims>();
        _enemie.onBeginAtack.Add(() => SetStance(true));
        foreach (var end in new[] { _enemie.onNotCanAtack, _enemie.onStopRaged, _enemie.onStartGetHit, _enemie.onDie })
            end.Add(() => SetStance(false));
    }

    protected override void OnDisabled() => SetStance(false);

    protected virtual void OnStanceChanged(bool isInStance) { }

    private void SetStance(bool isInStance)
    {
        // Attacks in a row ask for the same stance again. Without this check EnemieFlameBoss would
        // save its speeds a second time while they are 0 and could not restore them.
        if (isInStance == _isInStance) return;

        _isInStance = isInStance;
        _enemieAnims.SetBool(EnemieAnims.UltimateFlag, isInStance);
        if (!isInStance) _enemieAnims.CancelAttackAnim();
        OnStanceChanged(isInStance);
    }
}
