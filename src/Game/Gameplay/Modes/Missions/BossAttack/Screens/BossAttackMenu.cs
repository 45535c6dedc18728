/*
 * Displays the state of the boss attack without keeping any of it. MissionBossAttack opens the
 * menu through the interface and fills it with the setters, while the menu's presses go back to
 * that service, which decides whether they count. The two timer labels are the exception: they
 * follow their timers directly from the moment the menu opens.
 */
namespace Grimhold.Gameplay;

public interface IBossAttackMenu : IScreen
{
    /// <summary>
    /// Exposed so that MissionBossAttack can hand the ranking straight to the bars.
    /// </summary>
    BossAttackRankBars BossAttackRankBars { get; }

    void SetLvlText(int lvl);

    void SetTokensBar(int tokensAmount);

    /// <summary>
    /// Takes the attempts that are left, not those used.
    /// </summary>
    void SetAttemptsText(int attemptNumber);

    /// <summary>
    /// The full health comes first here, although the text shows the current health first.
    /// </summary>
    void SetHealthBar(BigInteger totalHP, BigInteger currHP);

    void SetBossSprite(Sprite sprite);

    void UpdatePlayButton(bool active);

    void SetActiveAdsButton(bool state);
}

/// <summary>The menu of the boss attack: one tab for the fight, and one for the ranking and its rewards.</summary>
public sealed class BossAttackMenu : UIScreen, IBossAttackMenu
{
    [Authored] public Label levelText = null!;
    [Authored] public Label tokensAmountText = null!;
    [Authored] public Label attemptsText = null!;
    [Authored] public Label hpProgressText = null!;
    [Authored] public Image hpFill = null!;
    [Authored] public Image bossImage = null!;
    [Authored] public Button playButton = null!;
    [Authored] public SceneObject adsResetButton = null!;
    [Authored] public BossAttackRankBars bossAttackRankBars = null!;
    [Authored] public DailyTimerLabel playTime = null!, seasonTime = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    public BossAttackRankBars BossAttackRankBars => bossAttackRankBars;

    public void OnPlay() => MissionBossAttack.instance.OnPlay();

    public void AdsReset() => MissionBossAttack.instance.AdsReset();

    public void SetLvlText(int lvl) => levelText.Text = $"{LocaHelper.GetText("Generic.Level")} {lvl}";

    public void SetTokensBar(int tokensAmount) => tokensAmountText.Text = $"{tokensAmount}";

    public void SetAttemptsText(int attemptNumber) =>
        attemptsText.Text = LocaHelper.GetText("l_attempts", attemptNumber);

    public void SetHealthBar(BigInteger totalHP, BigInteger currHP)
    {
        hpProgressText.Text = $"{StringFormats.FormatBigInt(currHP)}/{StringFormats.FormatBigInt(totalHP)}";
        hpFill.Fill = currHP.Percent(totalHP);
    }

    public void SetBossSprite(Sprite sprite) => bossImage.Sprite = sprite;

    /// <summary>
    /// The button stays visible when inactive, unlike the video button, which is hidden.
    /// </summary>
    public void UpdatePlayButton(bool active) => playButton.Interactable = active;

    public void SetActiveAdsButton(bool state) => adsResetButton.SetActive(state);

    protected override void OnOpening()
    {
        // Follow lets go of the earlier timer first, so opening the menu again does not attach the
        // label twice.
        playTime.Follow(MissionBossAttack.instance.playTimer);
        seasonTime.Follow(MissionBossAttack.instance.seasonTimer);
    }
}
