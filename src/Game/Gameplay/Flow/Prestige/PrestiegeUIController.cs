using Meta.Leagues.Configuration;

namespace Grimhold.Gameplay;

/// <summary>Fills and opens the menu at the end of a round through the worlds.</summary>
public sealed class PrestiegeUIController : SceneService<PrestiegeUIController>
{
    [Authored] public UIMenu menu = null!;
    [Authored] public Image topImage = null!;
    [Authored] public Label completeText = null!;
    [Authored] public Label rewardText = null!;
    [Authored] public Label nextModeUnlockText = null!;

    public void EnableMenu(PrestiegeData currPrestiegeData, PrestiegeData nextPrestiegeData)
    {
        menu.Build();
        topImage.Sprite = Assets.Get<Sprite>(currPrestiegeData.uiTopIcoSprite);
        completeText.Text = Describe(currPrestiegeData, "l_complete");
        rewardText.Text = StringFormats.FormatUlong(currPrestiegeData.crystalsRewardAmount);

        // The last kind of round is repeated without end.
        nextModeUnlockText.Text = nextPrestiegeData == currPrestiegeData
            ? LocaHelper.GetText("round_begins", LocaHelper.GetText(nextPrestiegeData.modeName))
            : Describe(nextPrestiegeData, "l_unlocked");
        menu.Open(over: false);

        if (ConfigManager.Instance.Get<LeagueConfiguration>() is { IsActive: true } leagues)
        {
            menu.FindBelow<PrestigeStarsInfoView>(includeInactive: true)
                ?.SetStarInfo(leagues.GetPrestigeLeagueMultiplier());
        }
    }

    public void DisableMenu() => menu.Close();

    // Some languages put the name after the word "mode".
    private static string Describe(PrestiegeData round, string stateKey) => LocaHelper.GetText(
        "prestige_word_order",
        LocaHelper.GetText(round.modeName), LocaHelper.GetText("l_mode"), LocaHelper.GetText(stateKey));
}
