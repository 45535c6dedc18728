/*
 * Switches a breakable object from a whole state to a wrecked one and drops its loot. OnStarted
 * has to run first: it shows the whole state and records the rotation to which OnHit returns.
 * OnHit and OnDeath are told what has happened; no health is counted here. Both get their coins
 * through Roll and DropCoins, but a death during an invasion drops the loot of that mode instead.
 */
namespace Grimhold.Gameplay;

/// <summary>
/// Wobbles and spills coins when it is hit. When destroyed, it leaves a wreck and disables a spawn point.
/// </summary>
public sealed class Barricade : SceneComponent
{
    private const float DeathDropDelay = 0.5f;

    [Authored] internal DropLootSettings _hitDropSetting = new(), _deathDropSetting = new();

    /// <summary>
    /// Their amount range, without its upper end, gives both the number of coins and the worth of each.
    /// </summary>
    [Authored] internal DropLootData _hitDropLootData = new(), _deathDropLootData = new();

    [Authored] internal SceneObject _regularState = null!, _deadState = null!;
    [Authored] internal Collider? _hitCollider;
    [Authored] internal Effect? _destructionParticle;
    [Authored] internal EnemieSpawner? _enemySpawner;
    [Authored] internal Vector3 _punchScaleVector = new(0.1f, -0.05f, 0.1f);

    private Tween? _hitSeq;
    private Vector3 _rotInit;

    private Vector3 DropPlace => Require<GenericLootDropper>().lootDropTransform.Position;

    public void OnHit()
    {
        Log.Info("is getting hit");
        // Ends a wobble that is still running, so that two do not work on the same body.
        _hitSeq?.Finish();
        Transform.Euler = _rotInit;

        var body = _regularState.Transform;
        // The cube root spreads the tilts evenly through a ball of radius 1.5: a draw of 0.125
        // gives 0.5, so a length of 0.75, before the shift.
        var tilt = Rng.Looks.OnSphere() * MathF.Cbrt(Rng.Looks.Float()) * 1.5f + new Vector3(0.25f);
        _hitSeq = new Sequence()
            .Append(body.PunchRotation(tilt, 0.25f, vibrato: 2))
            .Join(body.PunchScale(_punchScaleVector, 0.2f, vibrato: 1))
            .OnComplete(() => body.LocalScale = Vector3.One)
            .EndWith(this);
        DropCoins(Roll(_hitDropLootData), _hitDropSetting);
    }

    public void OnDeath()
    {
        _destructionParticle?.Object.SetActive(true);
        _regularState.SetActive(false);
        _deadState.SetActive(true);
        _deadState.Transform.LocalEuler = new Vector3(0, Rng.Looks.Int(0, 360), 0);
        _deadState.Transform.PunchScale(new Vector3(0.2f, -0.2f, 0.2f), 0.5f, vibrato: 1);
        _hitCollider?.Enabled = false;
        _enemySpawner?.isActive = false;

        if (BaseAttackController.IsInvasionState)
        {
            GeneralLootDropController.instance.DropLoot(
                LootDropController.instance.BaseInvasionLoots, new(Placement.enemy_drop), hasTimer: true,
                userBonuses: true, useWorldMul: false, bisSize: false, DropPlace,
                BaseMultiplierUtil.GetBaseCurrentMultiplier());
            return;
        }

        var coins = Roll(_deathDropLootData);
        // The amount is settled by now, but DropPlace is read only when the delay is over.
        After(DeathDropDelay, () => DropCoins(coins, _deathDropSetting));
    }

    protected override void OnStarted()
    {
        _regularState.SetActive(true);
        _deadState.SetActive(false);
        _rotInit = Transform.Euler;
    }

    private static int Roll(in DropLootData row) => Rng.Shared.Int(row.amountRange.minVal, row.amountRange.maxVal);

    /// <summary>
    /// The one roll is passed both as count and as worth, so the total is its square: a roll of 4
    /// drops 4 coins of 4, 16 in all.
    /// </summary>
    private void DropCoins(int count, in DropLootSettings spread) => GeneralLootDropController.instance.DropExactLoot(
        saveDropped: false, spread, LootType.Coin_1, count, count, DropPlace, new(Placement.enemy_drop),
        hasTimer: false, userBonuses: false, useWorldMul: false);
}
