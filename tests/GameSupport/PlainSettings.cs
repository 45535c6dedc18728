namespace Grimhold.Tests;

/// <summary>
/// What ordinary tests run with instead of the shipped settings, so that switching a feature on for players disturbs
/// none of them. A feature is off here until its own test switches it on.
/// </summary>
public static class PlainSettings
{
    private const string Text = """
        {
          "AdsConfig": { "MinLevelForFs": 1000000 },
          "BattlePassConfig": { "enabled": false },
          "CustomKillSwitches": { "ForcedUpdateCheck": false, "LoginActive": false },
          "GameAdsConfiguration": { "ShowInters": false },
          "InfiniteOfferConfiguration": { "IsEnabled": false },
          "Level11AnnouncementConfig": { "IsEnabled": false },
          "MissionLadderConfig": { "protectorEnabled": false },
          "MissionsAchivementsConfig": { "enabled": false },
          "MusicSettingsConfig": { "enabled": true },
          "NewRoomEnemyConfig": { "IsNewUIEnabled": true },
          "PiggyRaceConfig": { "IsEnabled": false },
          "SkipItsConfiguration": { "IsEnabled": true },
          "SpecialOfferConfig": { "OpensByItself": false },
          "WorldObjectivesConfiguration": { "IsEnabled": true },
        }
        """;

    public static void Use() => ZentarDialManager.UseSettings(nameof(PlainSettings), Text);
}
