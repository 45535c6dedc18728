namespace Grimhold.Content;

/// <summary>The controllers that run the core scene: start and restart, the chain of worlds, prestige, settings.</summary>
public sealed class FlowContent : IFeatureContent
{
    /// <summary>Over the heads-up display, under the screens of the frame.</summary>
    private const int FinishCanvasOrder = 600;

    public void RegisterAssets()
    {
        foreach (var level in Enumerable.Range(1, Icons.RankCount))
            Assets.Register($"Prestige_{level}", () => Icons.Rank(level));
    }

    public void AddToCoreScene(Scene scene)
    {
        var game = scene.Add("Game");
        game.Add(new GameController());
        var levels = game.Add(new LevelController());
        var rounds = DataFiles.Read<PrestiegeData[]>("prestige.json");
        var prestige = game.Add(new PrestigeController { prestiegeDatas = rounds });

        var canvas = game.AddCanvas("Finish", FinishCanvasOrder).Require<Canvas>();
        levels.onLevelFinished.Wire(WorldCompleteView.AddTo(canvas), view => view.Show());
        PrestigeMenu.AddTo(canvas, prestige);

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
