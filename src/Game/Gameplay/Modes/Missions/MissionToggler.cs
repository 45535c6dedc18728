namespace Grimhold.Gameplay;

/// <summary>Shows its targets only in side missions, or only outside them.</summary>
public sealed class MissionToggler : SceneComponent
{
    [Authored] public bool _isActiveAtMissions;
    [Authored] public SceneObject[] _targets = [];

    protected override void OnStarted()
    {
        var isInMission = MissionsController.instance is { IsMissionScene: true };
        foreach (var target in _targets) target.SetActive(isInMission == _isActiveAtMissions);
    }
}
