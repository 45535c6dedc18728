/*
 * Puts the controllers for play, levels, prestige and settings into the core scene, with the menus
 * that belong to them. RegisterAssets has to come first, because AddToCoreScene fetches the
 * prestige rows from Assets. Connect comes last and joins two components it finds in the scene.
 */
namespace Grimhold.Content;

/// <summary>What runs the core scene: start and restart, the chain of worlds, prestige, settings.</summary>
public sealed class FlowContent : IFeatureContent
{
    public void RegisterAssets()
    {
        Assets.Register(() => DataFiles.Read<PrestiegeData[]>("prestige.json"));
        // Keys count from 1: a RankCount of 3 would give Prestige_1 to Prestige_3.
        foreach (var level in Enumerable.Range(1, Icons.RankCount))
            Assets.Register($"Prestige_{level}", () => Icons.Rank(level));
    }

    public void AddToCoreScene(Scene scene)
    {
        var game = scene.Add("Game");
        game.Add(new GameController());
        var levels = game.Add(new LevelController());
        var prestige = game.Add(new PrestigeController { prestiegeDatas = Assets.Get<PrestiegeData[]>() });

        levels.onLevelFinished.Wire(WorldCompleteView.AddTo(scene), view => view.Show());
        PrestigeMenu.AddTo(scene, prestige);
        NewLevelPopup.AddTo(scene);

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

    /// <summary>
    /// CanvasPrestige sits on the prestige menu's object, so the search must also reach inactive
    /// objects.
    /// </summary>
    public void Connect(Scene scene) =>
        scene.Find<UI.Legacy.UIManager>()!._prestige = scene.Find<CanvasPrestige>(includeInactive: true);
}
