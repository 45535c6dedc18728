using Meta.Leagues.Data;

namespace Grimhold.Meta;

/// <summary>Decides whether the leagues button is on the heads-up display.</summary>
public sealed class LeaguesUIHandler : SceneComponent
{
    [Authored] public LeaguesButton _leaguesButton = null!;

    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly LeagueManager _leagueManager = null!;

    protected override void OnEnabled() =>
        _uiManager.AddEventForScreen<ILeaguesIntroPanel>(OnScreenEvent.Closed, OnIntroClosed);

    protected override void OnDisabled() =>
        _uiManager.RemoveEventForScreen<ILeaguesIntroPanel>(OnScreenEvent.Closed, OnIntroClosed);

    // Without leagues the button leads to the table of the bases.
    protected override void OnStarted() => _leaguesButton.Object.SetActive(_leagueManager.IsEnabled
        ? _leagueManager.Config.IsActive && DataManager.Instance.Get<LeagueDataContainer>().IsLeagueIntroduced
        : ConfigManager.Instance.Get<BaseDefenceConfig>().IsActive);

    private void OnIntroClosed() => _leaguesButton.Object.SetActive(true);
}
