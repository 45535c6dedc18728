using Meta.Leagues.Data;

namespace Grimhold.Meta;

public interface ILeagueButtonIntro : IScreen;

public interface ILeaguesIntroPanel : IScreen;

public interface ILeagueInfoPanel : IScreen;

public interface IPlayerRankUpPanel : IScreen;

/// <summary>The first step of the introduction: the leagues button arrives, and waits to be pressed.</summary>
public sealed class LeagueButtonIntro : UIScreen, ILeagueButtonIntro
{
    /// <summary>Its <see cref="ButtonIntro"/> keeps it locked until it has landed.</summary>
    [Authored] public Button _introButton = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    protected override void OnCreated() => _introButton.OnClick.Add(Continue);

    protected override void OnEnabled() => TimeManager.Pause(this);

    protected override void OnDisabled() => TimeManager.Unpause(this);

    private void Continue()
    {
        _uiManager.TryOpen<ILeaguesIntroPanel>();
        UI_Close();
    }
}

/// <summary>The second step: what leagues are. Completing it makes them introduced.</summary>
public sealed class LeaguesIntroPanel : UIScreen, ILeaguesIntroPanel
{
    [Authored] public Button _completeButton = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnOpening() => _completeButton.OnClick.Add(Complete);

    protected override void OnClosing() => _completeButton.OnClick.Remove(Complete);

    protected override void OnEnabled() => TimeManager.Pause(this);

    protected override void OnDisabled() => TimeManager.Unpause(this);

    private void Complete()
    {
        DataManager.Instance.Get<LeagueDataContainer>().OnLeagueIntroduced();
        UI_Close();
    }
}

/// <summary>Lists what earns stars; see <see cref="LeagueStarInfoView"/>.</summary>
public sealed class LeagueInfoPanel : UIScreen, ILeagueInfoPanel
{
    public override ScreenType ScreenType => ScreenType.Popup;
}

/// <summary>Celebrates a promotion. Closing it grants the league's rewards.</summary>
public sealed class PlayerRankUpPanel : UIScreen, IPlayerRankUpPanel
{
    [Authored] public Image _rankImage = null!;

    /// <summary>Both hold a format string with one value.</summary>
    [Authored] public Label _rankUpText = null!, _leagueText = null!;

    [Inject] private readonly LeagueManager _leagueManager = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnOpening()
    {
        Sound.Play(SoundKeys.WorldWon);
        if (_leagueManager.CurrentSkin is not { } skin) return;

        _rankImage.Sprite = skin.Sprite;
        _rankUpText.Format(skin.TopPercentage);
        _leagueText.Format(LocaHelper.GetText(skin.LocaKey));
    }
}
