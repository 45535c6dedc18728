namespace Grimhold.Gameplay;

/// <summary>Shows its object only while the protector is switched on, or only while it is off.</summary>
public sealed class ProtectorABBarEnabler : SceneComponent
{
    [Authored] public bool activeWhenABEnabled;

    public void Init() =>
        Object.SetActive(activeWhenABEnabled == RemoteConfigLoader.MissionLadderConfig.protectorEnabled);
}
