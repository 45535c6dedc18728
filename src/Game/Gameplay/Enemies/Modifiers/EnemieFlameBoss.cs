namespace Grimhold.Gameplay;

/// <summary>An enemy that stands still and breathes fire for as long as it attacks.</summary>
public sealed class EnemieFlameBoss : EnemieRangedShootModifier
{
    [Authored] public Effect[] _attackEffects = [];

    private float _followSpeed;
    private float _walkSpeed;

    protected override void OnStanceChanged(bool isInStance)
    {
        foreach (var effect in _attackEffects)
        {
            if (isInStance) effect.Play();
            else effect.Stop();
        }

        var data = _enemie.enemieData;
        if (isInStance) (_followSpeed, _walkSpeed) = (data.followSpeed, data.walkSpeed);
        (data.followSpeed, data.walkSpeed) = isInStance ? (0, 0) : (_followSpeed, _walkSpeed);
    }
}
