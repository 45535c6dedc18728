/*
 * Pays out the raid's orbs in step with the damage taken by the prop on this object. OnStarted
 * resets the visuals and, in a raid, takes the capacity from the scoring and listens for hits.
 * Each hit raises the total that is due, and DropUpTo drops only the difference to what is already
 * out. OnDeath starts the break, and Break then drops what is left of the capacity.
 */
namespace Grimhold.Base;

/// <summary>The prize of an invaded base. It sheds orbs as it is shot, and the rest when it breaks.</summary>
public sealed class BrainTubeView : SceneComponent
{
    private const float BreakDelay = 0.5f;
    private const float FlashSeconds = 0.8f;

    [Authored] public DropLootSettings _hitDropSetting = new();
    [Authored] public DropLootSettings _deathDropSetting = new();
    [Authored] public Animator _animator = null!;
    [Authored] public SceneObject _regularState = null!;
    [Authored] public SceneObject _deadState = null!;
    [Authored] public Effect? _hitParticle;
    [Authored] public SceneObject _destructionParticle = null!;

    /// <summary>What shakes at a hit.</summary>
    [Authored] public Transform _brainTube = null!;

    [Inject] private readonly SignalBus _signalBus = null!;

    private Tween? _bounce;
    private long _damageTaken;
    private int _capacity;
    /// <summary>
    /// Orbs dropped so far. Hits and the break share it, so neither pays what the other has paid.
    /// </summary>
    private int _spawned;

    public void OnDeath()
    {
        if (!BaseAttackController.IsInvasionState) return;

        _destructionParticle.SetActive(true);
        _animator.Set("Death", true);
        _hitParticle?.Object.SetActive(false);
        FindBelow<CapsuleCollider>()?.Enabled = false;
        _signalBus.Fire(new RequestScreenFlashSignal(FlashSeconds));
        After(BreakDelay, Break);
    }

    protected override void OnStarted()
    {
        _animator.Set("Death", false);
        _regularState.SetActive(true);
        _destructionParticle.SetActive(false);
        _deadState.SetActive(false);
        if (!BaseAttackController.IsInvasionState) return;

        // The last milestone is also the count at which the controller ends the run, so collecting
        // the full capacity completes the raid.
        _capacity = BaseInvasionHandler.instance.Scoring.Milestones[^1];
        Require<DestructibleProp>()._onHit.Add(OnHit);
    }

    // Counted from the whole damage so far, so that no orb is lost to rounding.
    private void OnHit(int damage)
    {
        Bounce();
        _damageTaken += damage;
        // With a capacity of 30 and 100 hit points, three hits of 5 give totals of 1, 3 and 4,
        // where rounding each hit alone would give only 3.
        DropUpTo((int)(_damageTaken * _capacity / Require<DestructibleProp>().MaxHP), _hitDropSetting);
    }

    private void Break()
    {
        _regularState.SetActive(false);
        _deadState.SetActive(true);
        DropUpTo(_capacity, _deathDropSetting);
    }

    private void DropUpTo(int total, in DropLootSettings spread)
    {
        // A hit too small to reach the next whole orb ends here, and its damage still counts
        // towards the next one.
        if (total <= _spawned) return;

        GeneralLootDropController.instance.DropExactLoot(
            saveDropped: false, spread, LootType.BrainOrb, count: 1, amount: total - _spawned,
            Require<GenericLootDropper>().lootDropTransform.Position, new(Placement.player_steal), hasTimer: false,
            userBonuses: false, useWorldMul: false);
        _spawned = total;
    }

    private void Bounce()
    {
        _bounce?.Finish();
        var tilt = Rng.Looks.OnSphere() * Rng.Looks.Float(0, 1.5f) + new Vector3(0.25f);
        _bounce = new Sequence()
            .Append(_brainTube.PunchRotation(tilt, 0.25f, vibrato: 2))
            .Join(_brainTube.ShakePosition(new Vector3(0.015f), 0.2f, vibrato: 1, randomness: 50))
            .EndWith(this);
        _hitParticle?.Play();
    }
}
