namespace Grimhold.Content;

/// <summary>A fight against timed waves of enemies, which a wire starts. It is not saved.</summary>
public sealed class WavesDescription : ObjectDescription
{
    /// <summary>The ways in. Each is the spots, counted from the middle of the room, at which enemies appear.</summary>
    public Spots[] Paths = [];

    /// <summary>How many of the paths one wave uses, drawn anew each time; without it, all.</summary>
    public int? PathsPerWave;

    public WaveRow[] Waves = [];

    public override bool NeedsSpot => false;

    private int PathsInUse => PathsPerWave ?? Paths.Length;

    public override void Build(ObjectSite site)
    {
        Check(site);
        var spawner = site.Root.Add(new EnemiesWavesSpawner
        {
            enemiesWavesData = new() { enemiesWaves = [.. Waves.Select(wave => wave.ToWave())] },
            enemiesWavesPaths = [.. Paths.Select(path => AddPath(site, path))],
            waveSettings = [new() { pathesIds = [.. Enumerable.Range(0, Paths.Length)], pathesCount = PathsInUse }],
        });
        var mark = site.Root.AddChild("Fight", active: false).Add(new GuideMark { IsFight = true });
        var fight = site.Root.Add(new WaveFight { Spawner = spawner, Mark = mark.Object });
        spawner.onWaveStarted.Wire(fight, _ => Sound.Play(SoundKeys.BossWarning, 0.7f));
        spawner.onEnemyPlaced.Wire(fight, (_, enemie) => WaveFight.Enlist(enemie));
        spawner.onFinishSpawnWaves.Wire(fight, _ => WaveFight.HideBar());
        site.Room.isSafeRoom = false;

        site.Takes("start", fight, it => it.Begin());
        site.Raises("sent", spawner.onFinishSpawnWaves);
        site.Raises("cleared", fight.OnCleared);
        site.Role.Awaits("sent cleared", "start");
    }

    private static EnemiesWavesSpawner.EnemiesWavesPath AddPath(ObjectSite site, Spots spots)
    {
        foreach (var spot in spots) site.Root.Place(Props.Create(site.Theme.SpawnProp), spot.Position);
        var points = spots.Select(spot => EnemyPieces.AddSpawnPoint(site.Root, spot.Position));
        return new() { enemieSpawners = [.. points] };
    }

    private void Check(ObjectSite site)
    {
        site.Expect(At.Count == 0, "its spots in \"paths\", not in \"at\"");
        site.Expect(Paths.Length > 0 && Paths.All(path => path.Count > 0), "paths with at least one spot each");
        site.Expect(PathsInUse >= 1 && PathsInUse <= Paths.Length, $"pathsPerWave from 1 to {Paths.Length}");
        site.Expect(Waves.Length > 0 && Waves.All(wave => wave.Delay > 0), "waves, each with a delay above 0");
        foreach (var spot in Paths.SelectMany(path => path)) site.ExpectInRoom(spot, clearance: 0.8f);
        foreach (var (type, count) in Waves.SelectMany(wave => wave.Enemies))
            site.Expect(count > 0 && Assets.Get<EnemyTable>().Knows(type), $"a known enemy, not {count} {type}");
    }

    /// <summary>One wave.</summary>
    public sealed class WaveRow
    {
        /// <summary>Seconds from the start of the fight, or of the wave before.</summary>
        public float Delay;

        /// <summary>Seconds between two of its enemies.</summary>
        public float Interval = 0.25f;

        public Dictionary<EnemieType, int> Enemies = [];

        internal EnemiesWave ToWave() => new()
        {
            startSpawnDelay = Delay,
            spawnDelay = Interval,
            enemiesWaveSpawnDatas = [.. Enemies.Select(line => new EnemiesWaveSpawnData(line.Key, line.Value))],
        };
    }
}
