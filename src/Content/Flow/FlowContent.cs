namespace Grimhold.Content;

/// <summary>The controllers that run the core scene: start and restart, the chain of worlds, prestige, settings.</summary>
public sealed class FlowContent : IFeatureContent
{
    public void AddToCoreScene(Scene scene)
    {
        var game = scene.Add("Game");
        game.Add(new GameController());
        game.Add(new LevelController());
        game.Add(new PrestigeController { prestiegeDatas = DataFiles.Read<PrestiegeData[]>("prestige.json") });

        var settings = scene.Add("Settings");
        settings.Add(new SettingsController());
        settings.Add(new SettingsQualityController());
        settings.Add(new AudioSettingsController
        {
            level1MusicRef = SoundKeys.MusicLaboratory,
            level2MusicRef = SoundKeys.MusicSchool,
            level3MusicRef = SoundKeys.MusicScrapYard,
            missionsMusicRef = SoundKeys.MusicBoss,
        });
    }
}
