namespace Grimhold.Gameplay;

/// <summary>
/// Turns the collider on its object into a trigger, and raises events for whatever passes its filter.
/// </summary>
public sealed class TriggerEventRelay : SceneComponent
{
    [Authored] public uint layers = Layers.All;

    /// <summary>Empty lets every tag pass.</summary>
    [Authored] public string requiredTag = "";

    /// <summary>After its first event it switches its collider off.</summary>
    [Authored] public bool oneShot;

    /// <summary>Seconds after an exit in which an entry raises nothing.</summary>
    [Authored] public float reenterCooldown;

    /// <summary>One stay raises at most <see cref="maxStayEvents"/>.</summary>
    [Authored] public bool limitStayEvents;

    [Authored] public int maxStayEvents = 1;

    /// <summary>The minimum seconds between two stay events.</summary>
    [Authored] public float stayEventInterval;

    [Authored] public readonly WiredEvent onEnter = new();
    [Authored] public readonly WiredEvent onExit = new();
    [Authored] public readonly WiredEvent onStay = new();
    [Authored] public readonly WiredEvent<Collider> onEnterWithCollider = new();
    [Authored] public readonly WiredEvent<Collider> onExitWithCollider = new();
    [Authored] public readonly WiredEvent<Collider> onStayWithCollider = new();

    private bool _hasFired;
    private int _stayCount;
    private double _lastExit = double.NegativeInfinity;
    private double _lastStay = double.NegativeInfinity;

    /// <summary>The hero's collider, if he has come in as a spirit. He enters when he is alive again.</summary>
    private Collider? _spirit;

    protected override void OnWake() => Require<Collider>().IsTrigger = true;

    protected override void OnTriggerEnter(Collider other)
    {
        if (!Passes(other) || _hasFired || Time.Now - _lastExit < reenterCooldown) return;

        if (IsSpirit(other))
        {
            _spirit = other;
            return;
        }

        _stayCount = 0;
        onEnter.Invoke();
        onEnterWithCollider.Invoke(other);
        SpendOneShot();
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (!Passes(other) || _hasFired || IsSpirit(other)) return;
        if (other == _spirit)
        {
            _spirit = null;
            OnTriggerEnter(other);
        }

        if (_hasFired || Time.Now - _lastStay < stayEventInterval) return;
        if (limitStayEvents && _stayCount >= maxStayEvents) return;

        (_stayCount, _lastStay) = (_stayCount + 1, Time.Now);
        onStay.Invoke();
        onStayWithCollider.Invoke(other);
        SpendOneShot();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (!Passes(other)) return;
        if (other == _spirit)
        {
            _spirit = null;
            return;
        }

        (_stayCount, _lastExit) = (0, Time.Now);
        onExit.Invoke();
        onExitWithCollider.Invoke(other);
    }

    private static bool IsSpirit(Collider other) => other.Object.Tag == Tags.Player && HeroExposure.IsSpirit;

    private bool Passes(Collider other) =>
        Layers.IsIn(other.Object.Layer, layers) && (requiredTag == "" || other.Object.Tag == requiredTag);

    private void SpendOneShot()
    {
        if (!oneShot) return;

        _hasFired = true;
        Require<Collider>().Enabled = false;
    }
}
