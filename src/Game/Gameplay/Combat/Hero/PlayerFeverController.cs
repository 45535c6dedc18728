namespace Grimhold.Gameplay;

/// <summary>Kills charge a gauge; when it is full the hero is stronger and faster for a while.</summary>
public sealed class PlayerFeverController : SceneService<PlayerFeverController>
{
    private const float FullEnough = 0.95f;
    private const float DisplayPerSecond = 1.5f;

    /// <summary>Factor on his damage in a fever.</summary>
    [Authored] public float damageMul;

    /// <summary>Factor on how fast he aims and fires in a fever.</summary>
    [Authored] public float shotSpeedMul;

    /// <summary>Factor on his running speed in a fever.</summary>
    [Authored] public float speedMul;

    /// <summary>Per cent of the gauge for each kill.</summary>
    [Authored] public float percFromMob;

    /// <summary>Seconds that a fever lasts.</summary>
    [Authored] public float feverTime;

    /// <summary>Per cent that the gauge loses in a second while it charges.</summary>
    [Authored] public float degreesePercPerSec;

    /// <summary>Per cent that it loses in a second after a fever. It charges again only when it is empty.</summary>
    [Authored] public float degreesePercPerSecAfterActive;

    [Authored] public Image[] fillImages = [];
    [Authored] public Animator[] feverAnims = [];
    [Authored] public Effect[] feverParticleSystems = [];
    [Authored] public Trail walkTrail = null!;

    /// <summary>Raised with true when a fever starts and with false when it ends.</summary>
    [Authored] public readonly WiredEvent<bool> onFeverSwitched = new();

    /// <summary>The gauge, from 0 to 1.</summary>
    public float currPerc;

    private Delay _end;

    public bool isActive { get; private set; }

    /// <summary>A fever is over, and the gauge still drains.</summary>
    public bool isAfterActive { get; private set; }

    private static bool UsesUpgrades => RemoteConfigLoader.BaseSystemConfig.IsEnable;

    private static float RunFactor => HeroStats.Run?.FeverStatsPercentage ?? 1;

    private bool IsCharging => !isActive && !isAfterActive;

    public float DamageMul() =>
        damageMul * (UsesUpgrades ? (float)HeroStats.Upgrade(NewUpgradeEnum.FeverPower) : RunFactor);

    public float GetShotSpeedMul() => shotSpeedMul * RunFactor;

    public float GetSpeedMul() => speedMul * RunFactor;

    public void OnEnemieKilled()
    {
        if (IsCharging) currPerc += percFromMob * (HeroStats.Run?.FeverFillPercentage ?? 1) / 100;
    }

    public void CheckActive()
    {
        if (IsCharging && currPerc >= FullEnough) Activate();
    }

    public void Activate()
    {
        Switch(true);
        var extension = UsesUpgrades ? (float)HeroStats.Upgrade(NewUpgradeEnum.FeverDuration) : 0;
        _end = After(feverTime * (1 + extension), this, static fever => fever.Deactivate());
    }

    /// <summary>A fever that lasts until the scene ends.</summary>
    public void ActivateEndless()
    {
        currPerc = 1;
        UpdateUI();
        Switch(true);
    }

    public void Deactivate() => Switch(false);

    protected override void OnStarted()
    {
        foreach (var image in fillImages) image.Fill = 0;
        walkTrail.IsEmitting = isActive;
    }

    protected override void OnUpdate()
    {
        CheckActive();
        UpdateDegreese();
        UpdateUI();
    }

    private void Switch(bool isOn)
    {
        _end.Cancel();
        (isActive, isAfterActive) = (isOn, !isOn);
        onFeverSwitched.Invoke(isOn);
        walkTrail.IsEmitting = isOn;

        foreach (var effect in feverParticleSystems)
        {
            if (isOn) effect.Play();
            else effect.Stop();
        }

        if (!isOn) return;
        foreach (var animator in feverAnims) animator.Trigger("Activate");
    }

    private void UpdateDegreese()
    {
        var percentPerSecond = isActive ? 0 : isAfterActive ? degreesePercPerSecAfterActive : degreesePercPerSec;
        currPerc = Mathf.Clamp01(currPerc - percentPerSecond / 100 * Time.Delta);
        if (currPerc == 0) isAfterActive = false;
    }

    private void UpdateUI()
    {
        foreach (var image in fillImages)
            image.Fill = Mathf.MoveTowards(image.Fill, currPerc, DisplayPerSecond * Time.Delta);
    }
}
