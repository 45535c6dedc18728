/*
 * Builds the brain in its room and connects it to the MProtectorWorld of the site. AddBrain makes
 * the target with its health and its tube, and AddWaves makes the spawner with one group of spawn
 * points for each path. The amount of health and the data of the waves are not set here: they
 * arrive through the world's events, which are wired to the health and the spawner. Hits, death
 * and revival then pass from the target and the health to the tube.
 */
namespace Grimhold.Content;

/// <summary>The brain that the protector defends, and the paths along which its waves come.</summary>
public sealed class BrainDescription : ObjectDescription
{
    /// <summary>
    /// Serves both as the footprint in the room and as the radius of the target, so the two stay
    /// equal.
    /// </summary>
    private const float Radius = 1;

    /// <summary>The first waves use one path, then two; from this wave on they come from everywhere.</summary>
    private const int FirstFullWave = 4;

    /// <summary>The spawn points of each path, counted from the middle of the room.</summary>
    public Spots[] Paths = [];

    public override Bounds? Footprint => Bounds.Around(default, Radius);

    public override void Build(ObjectSite site)
    {
        // Paths is empty by default, so a description without paths is refused here, before
        // anything is built.
        site.Expect(Paths.Length > 0 && Paths.All(path => path.Count > 0), "paths with at least one spot each");
        site.Room.isSafeRoom = false;

        var yard = site.OnWorld<MProtectorWorld>();
        yard.enemyTarget = AddBrain(site.Root, yard);
        yard.enemiesWavesSpawner = AddWaves(site);
        yard.onWavesDataInit.Wire(yard.enemiesWavesSpawner, (waves, data) => waves.SetEnemiesWavesData(data));
    }

    private static EnemyTarget AddBrain(SceneObject root, MProtectorWorld yard)
    {
        root.Adopt(Models.Create("Socket", BrainTubeDescription.Socket, shade: 1.4f));
        root.AddModel("Shards", BrainTubeDescription.Shards);
        root.AddSolid("Collider", Layers.Prop, Vector3.Up, Bounds.FromCenter(default, new(1.4f, 2, 1.4f)));
        root.Add(new IndicatorActivator { indicatorType = IndicatorType.Generic, targetTransform = root.Transform });

        // The tube is an object of its own below the root. Death hides it alone, while the socket,
        // the shards and the collider stay.
        var tube = BrainTubeDescription.AddTube(root);
        var health = root.Add(new Health { healthBar = root.AddHealthBar(height: 2.9f, width: 1.8f, Palette.Green) });
        var target = root.Add(new EnemyTarget
        {
            importance = 1,
            myRadius = Radius,
            useCustomDamage = true,
            customDamage = 1,
            alwaysActive = true,
            hitTransform = root.AddChild("Top", Vector3.Up * 1.5f).Transform,
        });

        // The health has no points until the world raises this event.
        yard.onBtainHealthInit.Wire(health, (it, points) => it.ResetHealth((BigInteger)points));
        target.onGetDamage.Wire(health, (it, damage) => it.OnGetDamage(damage));
        target.onGetDamage.Wire(tube, _ => Sound.Play(SoundKeys.Knock, 0.7f));
        // Death does two things: the tube shatters and the target stops being active. A revival
        // restores the given share of health and shows the tube again.
        health.onDie.Wire(tube, Shatter);
        health.onDie.Wire(target, it => it.SetActiveTarget(false));
        target.onRevive.Wire(health, (it, share) => it.RestoreHealth(share));
        target.onRevive.Wire(tube, Mend);
        return target;
    }

    private static void Shatter(SceneObject tube)
    {
        // Switched off rather than destroyed, because Mend needs the same object for a revival.
        // The effect comes from the shared effects, so it doesn't depend on the hidden tube.
        tube.SetActive(false);
        SharedEffects.Play(EffectKeys.Explosion, tube.Transform.Position + Vector3.Up, scale: 1.4f);
        Sound.Play(SoundKeys.Explosion);
        Camera.Main?.Shake(0.35f, 0.5f);
    }

    private static void Mend(SceneObject tube)
    {
        tube.SetActive(true);
        SharedEffects.Play(EffectKeys.UpgradeBurst, tube.Transform.Position);
        Sound.Play(SoundKeys.Respawn);
    }

    private EnemiesWavesSpawner AddWaves(ObjectSite site)
    {
        // The spawner and its points get an object of their own, so that the waves can be switched
        // off at the end of a run without hiding the brain.
        var holder = site.Root.AddChild("Waves");
        // Each setting names every path as a candidate, and pathesCount says how many to use. With
        // three paths, waves 1 to 4 get 1, 2, 2 and 3.
        var waves = holder.Add(new EnemiesWavesSpawner
        {
            enemiesWavesPaths = [.. Paths.Select(path => AddPath(site, holder, path))],
            waveSettings =
            [
                .. Enumerable.Range(1, FirstFullWave).Select(wave => new EnemiesWavesSpawner.WaveSettings
                {
                    pathesIds = [.. Enumerable.Range(0, Paths.Length)],
                    pathesCount = wave == FirstFullWave ? Paths.Length : Math.Min(wave, 2),
                }),
            ],
        });

        waves.onWaveStarted.Wire(waves, _ => Sound.Play(SoundKeys.BossWarning, 0.7f));
        return waves;
    }

    private static EnemiesWavesSpawner.EnemiesWavesPath AddPath(ObjectSite site, SceneObject holder, Spots spots)
    {
        foreach (var spot in spots)
        {
            // Each spot must lie in the room with 0.8 to spare. The prop is placed on the root,
            // not on the waves' object, so it remains when the waves are switched off.
            site.ExpectInRoom(spot, clearance: 0.8f);
            site.Root.Place(Props.Create(site.Theme.SpawnProp), site.ToOwn(spot));
        }

        // The query runs when the list below is filled, and just once; running it again would add
        // a second set of spawn points.
        var points = spots.Select(spot => EnemyPieces.AddSpawnPoint(holder, site.ToOwn(spot)));
        return new() { enemieSpawners = [.. points] };
    }
}
