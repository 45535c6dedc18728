/*
 * Checks the spawner that sends enemies in waves and the bar that shows when they are due. Waves
 * turns pairs of delay and count into the data that both use. One test puts it into a spawner made
 * by AddSpawner and follows its events; the others feed the bar directly through SetNewData, with
 * BeginFill where time has to pass.
 */
using Grimhold.Content;
using static Grimhold.Tests.EnemyArena;

namespace Grimhold.Tests;

public sealed class WaveTests : IDisposable
{
    private readonly EnemyArena _arena = new();

    private static EnemiesWaveSpawnUIBar Bar => UI.Legacy.UIManager.waveSpawner!.enemiesWaveSpawnUIBar;

    private Stage Stage => _arena.Stage;

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// The starting delay of 1 and the waves' delays of 2, 2 and 1 add up to starts at 3, 5 and 6.
    /// The middle wave is empty but still takes its turn.
    /// </summary>
    [Fact]
    public void Waves_come_on_time_by_some_of_their_paths_and_end_once_when_all_are_placed()
    {
        var spawner = AddSpawner(Waves((2, 5), (2, 0), (1, 1)));
        var (start, ends) = (Time.Now, 0);
        List<double> starts = [];
        List<Enemie> enemies = [];
        spawner.onWaveStarted.Add(() => starts.Add(Math.Round(Time.Now - start, 1)));
        spawner.onEnemyPlaced.Add(enemies.Add);
        spawner.onFinishSpawnWaves.Add(() => ends++);

        spawner.StartSpawn();
        Stage.RunUntil(() => spawner.finishded);
        // The extra second would let a repeated finish event show up in the count.
        Stage.Run(1);
        Kill(enemies[0]);

        Assert.Equal([3, 5, 6], starts);
        // The first five enemies are the first wave; they must use exactly two of the four paths,
        // as pathesCount asks.
        Assert.Equal(
            2, enemies.Take(5).Select(enemie => enemie.Require<EnemySpawn>().enemieSpawner).Distinct().Count());
        Assert.Equal(
            (1, 6, 5, 1), (ends, spawner.totalEnemiesCount, spawner.currEnemiesCount, spawner.totalEnemiesKilledCount));
    }

    [Fact]
    public void A_second_start_replaces_the_markers_and_counts_its_milestones_from_zero()
    {
        Bar.SetNewData(Waves((0.2f, 1), (0.2f, 1), (0.2f, 1)));
        Bar.BeginFill();
        Stage.Run(1);
        Assert.Equal(3, Bar.MileStone);

        // New data must clear the three old markers and the milestone count. After 1.5 seconds one
        // wave of the new run is due, so the count is 1 and not 4, and two markers remain, half a
        // strip apart.
        Bar.SetNewData(Waves((1, 1), (1, 1)));
        Bar.BeginFill();
        Stage.Run(1.5);

        var strip = Bar.wavePointsRectTransform;
        Assert.Equal(1, Bar.MileStone);
        Assert.Equal([0, strip.Width / 2], strip.FindAllBelow<Image>().Select(marker => marker.Rect.Position.X));
    }

    [Fact]
    public void Waves_without_any_delay_stand_at_the_start_of_the_bar()
    {
        // The delays add up to 0, so a share of the total would be 0 / 0, which is NaN for floats;
        // the markers must stand at 0 nevertheless.
        Bar.SetNewData(Waves((0, 1), (0, 1)));

        Assert.Equal([0, 0], Bar.enemiesWaveSpawnUIBarDatas.Select(marker => marker.targetFillTime));
    }

    private static EnemiesWavesData Waves(params (float Delay, int Count)[] waves) => new()
    {
        enemiesWaves =
        [
            .. waves.Select(wave =>
                new EnemiesWave { startSpawnDelay = wave.Delay, enemiesWaveSpawnDatas = [new(Walker, wave.Count)] }),
        ],
    };

    /// <summary>
    /// The spawn points are added to the template before it is copied, so the copy carries them
    /// along. The caller gets the spawner of the copy, not that of the template.
    /// </summary>
    private static EnemiesWavesSpawner AddSpawner(EnemiesWavesData waves)
    {
        var piece = SceneObject.Template("Waves");
        return piece.Add(new EnemiesWavesSpawner
        {
            enemiesWavesData = waves,
            startCD = 1,
            waveSettings = [new() { pathesIds = [0, 1, 2, 3], pathesCount = 2 }],
            enemiesWavesPaths =
            [
                .. Enumerable.Range(0, 4).Select(path => new EnemiesWavesSpawner.EnemiesWavesPath
                {
                    enemieSpawners = [EnemyPieces.AddSpawnPoint(piece, new Vector3(path * 3, 0, 15))],
                }),
            ],
        }).Copy();
    }
}
