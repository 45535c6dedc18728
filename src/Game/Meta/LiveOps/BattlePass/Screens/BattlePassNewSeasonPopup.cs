namespace Grimhold.Meta;

/// <summary>Greets a new season, and leads to the missions that give its experience.</summary>
public sealed class BattlePassNewSeasonPopup : SceneComponent
{
    [Inject] private readonly UIManager _uiManager = null!;

    public void GoToMissionMenu()
    {
        _uiManager.TryClose<IBattlePassMenu>();
        if (RemoteConfigLoader.MissionsAchivementsConfig.enabled) _uiManager.TryOpen<IMissionAchievementMenu>();
    }
}
