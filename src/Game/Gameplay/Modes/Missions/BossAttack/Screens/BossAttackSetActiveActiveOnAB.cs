namespace Grimhold.Gameplay;

/// <summary>Shows its object only while the boss attack is switched on, or only while it is off.</summary>
public sealed class BossAttackSetActiveActiveOnAB : SceneComponent
{
    [Authored] public bool isActive;

    protected override void OnEnabled() =>
        Object.SetActive(isActive == RemoteConfigLoader.MissionBossAttackConfig.isEnabled);
}
