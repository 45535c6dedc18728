using Meta.Leagues.Configuration;

namespace Grimhold.Meta;

/// <summary>Fills the star rules with the configured amounts. What the configuration lacks shows as 0.</summary>
public sealed class LeagueStarInfoView : SceneComponent
{
    /// <summary>The dearest hat. Those after it are prizes, which earn no stars.</summary>
    private const string LastHatOnSale = "30";

    private const int BestInvasionRating = 3;

    /// <summary>Holds a format string for the number of kills.</summary>
    [Authored] public Label _killMobCountText = null!;

    [Authored] public Label _killMobStarText = null!, _finishLevelsText = null!, _upgradeText = null!, _hatText = null!;
    [Authored] public Label _baseText = null!, _bossText = null!, _helpersText = null!, _upgradeBaseText = null!;
    [Authored] public Label _piggyText = null!;

    protected override void OnStarted()
    {
        var stars = ConfigManager.Instance.Get<LeagueConfiguration>().Stars;
        _killMobCountText.Format(stars.KillCount);
        _killMobStarText.SetNumber(stars.KillStars);

        ShowUpTo(_finishLevelsText, stars.LevelStars?.LastOrDefault());
        ShowUpTo(_upgradeText, stars.WeaponUpgradeStars?.LastOrDefault()?.LastOrDefault());
        ShowUpTo(_hatText, stars.HatStars?.GetValueOrDefault(LastHatOnSale));
        ShowUpTo(_baseText, BestInvasionRating);
        ShowUpTo(_bossText, stars.BossDefeatStars?.LastOrDefault());
        ShowUpTo(_helpersText, stars.HelperDurationStars?.LastOrDefault());
        ShowUpTo(_upgradeBaseText, stars.BasePlayerUpgrades?.LastOrDefault());
        ShowUpTo(_piggyText, stars.PiggyRankRewards?.FirstOrDefault());
    }

    private static void ShowUpTo(Label label, int? stars) =>
        label.Text = $"{LocaHelper.GetText("l_up_to")} {stars ?? 0}";
}
