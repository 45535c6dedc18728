/*
 * Turns contact with gas triggers into oxygen use or damage. The trigger callbacks maintain the
 * contact list; OnUpdate validates it, settles whose settings apply, and calls Breathe or Choke
 * depending on whether the wallet holds oxygen. Each of the two has its own timer, so one frame
 * costs oxygen or health, not both.
 */
namespace Grimhold.Gameplay;

/// <summary>In gas the hero breathes the oxygen that he carries. Without any he chokes.</summary>
public sealed class PlayerOxygen : SceneComponent
{
    private static readonly DamageDefinition Reason = new("player_oxygen", IsRanged: false);

    /// <summary>Shown while he is in gas without oxygen.</summary>
    [Authored] public SceneObject alertBarObj = null!;

    [Authored] public readonly WiredEvent onBreath = new();

    private readonly ZoneContacts _triggers = new(Tags.OxygedDrainZone);
    private float currTimer;
    private float _damageTimer;

    /// <summary>The zone through which he came in. Its settings hold until he is out of all gas.</summary>
    public OxygenDrainZone? currOxygedDrainZone { get; private set; }

    public bool isInZone => currOxygedDrainZone is not null;

    public int triggersCount => _triggers.Count;

    private static LootContainer Wallet => PlayerLootCollector.instance.lootContainer;

    private static BigInteger Oxygen => Wallet.GetContainerLootData(LootType.Oxygen_1).amount;

    public void OnZoneEnter(OxygenDrainZone zone) => (currOxygedDrainZone, currTimer) = (zone, 0);

    public void OnZoneExit() => (currOxygedDrainZone, _damageTimer) = (null, 0);

    protected override void OnTriggerStay(Collider other)
    {
        // OnUpdate requires this component on whichever contact it picks, so a collider without it
        // must not get into the list.
        if (other.TryGet<OxygenDrainZone>(out _)) _triggers.Touch(other);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (_triggers.Leave(other)) _damageTimer = 0;
    }

    protected override void OnUpdate()
    {
        _triggers.Validate();
        // If the current zone is switched off while other contacts remain, the oldest of them
        // takes over and the breath timer restarts.
        if (_triggers.Count == 0) OnZoneExit();
        else if (currOxygedDrainZone is not { IsActiveAndEnabled: true })
            OnZoneEnter(_triggers[0].Require<OxygenDrainZone>());

        if (currOxygedDrainZone is { } zone)
        {
            if (Oxygen > 0) Breathe(zone);
            else Choke(zone);
        }

        alertBarObj.SetActive(isInZone && Oxygen <= 0 && HeroExposure.CanBeHurt);
    }

    private void Breathe(OxygenDrainZone zone)
    {
        currTimer += Time.Delta;
        if (currTimer < zone.drainTimeDelay) return;

        currTimer -= zone.drainTimeDelay;
        // The last breath takes only what is left: with a drain of 5 and 3 in the wallet, 3 are
        // withdrawn and shown.
        var amount = (int)BigInteger.Min(zone.drainAmount, Oxygen);
        Wallet.WithdrawLoot(LootType.Oxygen_1, amount, LootContainer.WorldPlacement);
        OxygenDropController.instance.DropNew(PlayerHealth.instance.hitTransform.Position, amount);
        onBreath.Invoke();
    }

    private void Choke(OxygenDrainZone zone)
    {
        var switches = HeroStats.Switches;
        if (switches.IsPoisonGasDamageActive || switches.ShouldPoisonGasStopRegen) PlayerHealth.instance.HoldRegen();

        var ratio = switches.IsPoisonGasDamageActive ? switches.PoisonGasDamageRatio : 0;
        var perSecond = ratio * zone.healthLosePercPerSec;
        // A rate of zero clears the timer, so the next line returns before the division by
        // perSecond.
        _damageTimer = perSecond > 0 ? _damageTimer + Time.Delta : 0;
        // Waits for a full second and a whole point. At 0.4 a second, one point falls due after
        // 2.5 seconds; at 2.5 a second, two points are taken after one second and 0.2 seconds
        // carry over.
        if (_damageTimer < 1 || _damageTimer * perSecond < 1) return;

        // Only whole points are taken. The time that they stand for is used up, and the rest carries over.
        var points = MathF.Max(MathF.Floor(perSecond), 1);
        _damageTimer -= points / perSecond;
        HeroExposure.Hurt((BigInteger)points, Reason);
    }
}
