namespace Grimhold.Gameplay;

/// <summary>Freezes a hero who stays in the cold and away from a fire: first his view, then his health.</summary>
public sealed class PlayerFreezing : SceneComponent
{
    /// <summary>Metres within which a burning fire warms him.</summary>
    public const float WarmRadius = 7.5f;

    private static readonly DamageDefinition Reason = new("player_freezing", IsRanged: false);

    /// <summary>Shown while the cold hurts.</summary>
    [Authored] public SceneObject? _alertBarObj;

    /// <summary>Seconds in the cold before the first hit.</summary>
    [Authored] public float _startFreezingTime = 5;

    /// <summary>Seconds between two hits.</summary>
    [Authored] public float _freezingDamageInterval = 1;

    [Authored] public int _freezingDamage = 50;

    [Inject] private readonly UIManager _uiManager = null!;

    private readonly ZoneContacts _triggers = new(Tags.FreezingZone);
    private float _currentFreezingTime;
    private float _nextFreezingDamageTime;
    private bool _isInZone;

    /// <summary>How much of his grace time is used up, from 0 to 1.</summary>
    public float FreezingRatio => _startFreezingTime > 0 ? Mathf.Clamp01(_currentFreezingTime / _startFreezingTime) : 1;

    public bool IsNearFireplace()
    {
        var fires = FirePlace.FirePlacesInLevel;
        for (var i = 0; i < fires.Count; i++)
        {
            if (fires[i].IsActive && HeroExposure.IsWithin(WarmRadius, fires[i].Transform.Position)) return true;
        }

        return false;
    }

    public void ValidateTriggers() => _triggers.Validate();

    public void OnZoneEnter()
    {
        _isInZone = true;
        _nextFreezingDamageTime = _startFreezingTime;
        _uiManager.TryOpen<IFreezingScreen>(new FreezingScreenProperties { Target = this });
    }

    public void OnZoneExit()
    {
        if (!_isInZone) return;

        (_isInZone, _currentFreezingTime) = (false, 0);
        _alertBarObj?.SetActive(false);
        _uiManager.TryClose<IFreezingScreen>();
    }

    protected override void OnWake() => _alertBarObj?.SetActive(false);

    protected override void OnTriggerStay(Collider other) => _triggers.Touch(other);

    protected override void OnTriggerExit(Collider other) => _triggers.Leave(other);

    protected override void OnUpdate()
    {
        ValidateTriggers();
        if (_triggers.Count == 0 || IsNearFireplace())
        {
            OnZoneExit();
            return;
        }

        if (!_isInZone) OnZoneEnter();
        _currentFreezingTime += Time.Delta;
        if (_currentFreezingTime < _nextFreezingDamageTime || Time.Delta == 0) return;

        _nextFreezingDamageTime += _freezingDamageInterval;
        _alertBarObj?.SetActive(true);
        HeroExposure.Hurt(_freezingDamage, Reason);
        Haptics.Light();
    }

    protected override void OnDisabled() => OnZoneExit();
}
