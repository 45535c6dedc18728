namespace Grimhold.Gameplay;

/// <summary>Pays the tokens of an attempt on the boss, and shows how it ended.</summary>
public sealed class BossAttackResultsController : SceneService<BossAttackResultsController>
{
    /// <summary>Leaves time to see the boss or the hero fall.</summary>
    private const float SecondsBeforeMenu = 1.2f;

    [Authored] public CanvasBossAttackResults canvas = null!;

    public void OnResults(bool isWin, string text)
    {
        var settings = BossAttackSettingsController.instance;
        var tokens = isWin ? settings.tokensFromBoss : 0;
        if (isWin)
        {
            MissionRewards.Wallet.AddLoot(
                LootType.BossAttackToken, tokens, MissionRewards.PlacementOf(MissionMode.BossAttack));
        }

        var left = isWin ? 0 : BossAttackProgressController.SavedHealth.Percent(settings.GetTotalHealth());
        ZKAnalytics.SendMissionFinished(MissionMode.BossAttack, 1 - left, "0");

        canvas.menu.Build();
        canvas.SetRewardResource(tokens);
        canvas.SetStatus(text);
        canvas.SetHealthLeft(left);
        After(SecondsBeforeMenu, canvas.EnableMenu);
    }
}
