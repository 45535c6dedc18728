/*
 * Draws the pass from BattlePassManager and its saved data, and keeps no progress of its own.
 * Opening sets up the season, draws everything and scrolls to the level that matters; after that
 * the manager calls UpdateVisual when experience, claims or purchases change. Only the remaining
 * time is refreshed by the screen itself, once a second in OnUpdate.
 */
namespace Grimhold.Meta;

/// <summary>The screen of the battle pass.</summary>
public interface IBattlePassMenu : IScreen
{
    void UpdateVisual();
}

/// <summary>
/// The season, the progress to the next level, the two lines for sale, and the rewards of each level.
/// </summary>
public sealed class BattlePassMenuController : PausingScreen, IBattlePassMenu
{
    private const float TimeRefreshSeconds = 1;

    [Authored] public SceneObject _seasonRewardsPopup = null!;
    [Authored] public Label _seasonRewardsTitlePopup = null!, _seasonText = null!, _remainingTimeText = null!;
    [Authored] public Image _backgroundImage = null!;

    /// <summary>The seasons take them in turn.</summary>
    [Authored] public List<Sprite> _backgroundImages = [];

    [Authored] public SceneObject _xpRewardStart = null!, _xpRewardEnd = null!, _xpRewardEndReached = null!;
    [Authored] public Label _xpLevelEndText = null!, _xpText = null!;
    [Authored] public Image _xpSlider = null!;
    [Authored] public UIBattlePassIAPButton _iapPremiumButton = null!, _iapPremiumVIPButton = null!;

    /// <summary>Each of its rows is a <see cref="UIBattlePassRewardLine"/>.</summary>
    [Authored] public RowList _rewardLines = null!;

    [Authored] public Label _boosterDamageValue = null!, _boosterLifeValue = null!, _boosterResourceValue = null!;

    /// <summary>
    /// Seconds until the remaining time is written again; zero or less means that it is due.
    /// </summary>
    private float _timeBeforeUpdate;

    private static BattlePassManager Pass => BattlePassManager.instance;

    /// <summary>
    /// Redraws from the current state alone, so it can be called repeatedly. The season's texts and
    /// picture are not included, as they are set on opening.
    /// </summary>
    public void UpdateVisual()
    {
        UpdateExperienceBarVisual();
        _iapPremiumButton.UpdateVisual();
        _iapPremiumVIPButton.UpdateVisual();
        // Rows count from 0 and levels from 1.
        _rewardLines.Show(Pass.MaxLevel, (row, index) => row.Require<UIBattlePassRewardLine>().Init(index + 1));

        var saved = BattlePassManager.Saved;
        _boosterDamageValue.Text = $"+{saved.BoosterDamagePercent.Percent()}";
        _boosterLifeValue.Text = $"+{saved.BoosterLifePercent.Percent()}";
        _boosterResourceValue.Text = $"+{saved.BoosterResourcePercent.Percent()}";
    }

    public void OpenSeasonRewardsPopup() => _seasonRewardsPopup.SetActive(true);

    public void CloseSeasonRewardsPopup() => _seasonRewardsPopup.SetActive(false);

    protected override void OnOpening()
    {
        base.OnOpening();
        CloseSeasonRewardsPopup();
        // Has to follow the closing of the popup above, since it may open it for a new season.
        ShowSeason();
        UpdateVisual();
        // An empty track has no row to scroll to. Otherwise the first unclaimed level is shown, or
        // the current one if nothing is waiting.
        if (Pass.MaxLevel > 0)
            _rewardLines.ScrollTo((Pass.FirstUnclaimedLevel() ?? Pass.GetCurrentLevel()) - 1, place: 0.2f);
        // Makes the time due at the next update instead of a second later.
        _timeBeforeUpdate = 0;
    }

    protected override void OnClosing() => CloseSeasonRewardsPopup();

    protected override void OnUpdate()
    {
        // Measured in real time, since game time may stand still while this screen is open.
        _timeBeforeUpdate -= Time.RealDelta;
        // Until the screen is staying, the countdown simply runs on below zero, so the text is
        // written at the first chance.
        if (_timeBeforeUpdate > 0 || !IsStaying) return;

        _timeBeforeUpdate = TimeRefreshSeconds;
        _remainingTimeText.Text = $"{LocaHelper.GetText("remainingTime")}\n{Pass.GetSeasonRemainingTimeText()}";
    }

    private void ShowSeason()
    {
        var saved = BattlePassManager.Saved;
        var season = saved.CurrentSeason;
        _seasonText.Text = _seasonRewardsTitlePopup.Text = $"{LocaHelper.GetText("l_season")} {season}";
        // With 3 pictures, seasons 1 to 4 take indexes 0, 1, 2 and 0.
        if (_backgroundImages.Count > 0)
            _backgroundImage.Sprite = _backgroundImages[(season - 1) % _backgroundImages.Count];

        if (season == saved.LastSeenSeason) return;

        // Recorded even if the popup is then held back, so each season is considered only once.
        saved.LastSeenSeason = season;

        // The rewards do not come back, so a player who has had them all is promised none.
        if (Pass.GetCurrentLevel() < Pass.MaxLevel || Pass.IsRewardAvailable) OpenSeasonRewardsPopup();
    }

    private void UpdateExperienceBarVisual()
    {
        var level = Pass.GetCurrentLevel();
        // Also true for an empty track, where both are 0, so the bar then shows the maximum.
        var isLast = level == Pass.MaxLevel;
        _xpSlider.Fill = Pass.GetNextLevelAdvancement();
        _xpRewardStart.SetActive(!isLast);
        _xpRewardEnd.SetActive(!isLast);
        _xpRewardEndReached.SetActive(isLast);
        _xpLevelEndText.SetNumber(isLast ? level : level + 1);
        // The text counts total experience while the bar shows only the current level's share: 25
        // points at 10 a level read 25/30 beside a half-full bar.
        _xpText.Text = isLast
            ? LocaHelper.GetText("l_max")
            : $"{BattlePassManager.Saved.CurrentExperience}/{Pass.GetTotalExperienceForLevel(level + 1)}";
    }
}
