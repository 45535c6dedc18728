/*
 * Starts the game on a late save in a scratch folder, enlarges its containers and times saves and
 * loads through the game's own data handler. Saves alternate between local only and local with
 * upload, so that the upload's share can be taken pair by pair. Time is counted only while the
 * main thread works, not while it waits for other threads. The loop is ended even if a measurement
 * throws.
 */
using Grimhold.Content;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>
/// Saving and loading every container of a late game, with the rooms of all worlds and a floor full of loot added. The
/// game is started as the window starts it.
/// </summary>
public sealed class SaveBenchmark : IBenchmark
{
    private const int Worlds = 11;
    private const int RoomsPerWorld = 12;
    private const int LootOnTheFloor = 500;
    private const int Rounds = 21;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var folder = new ScratchFolder();
        LateSave.Write(folder.Path, now: DateTimeOffset.UtcNow);
        Loop.Begin(seed: 1, new UnseenDesktop(), folder.Path);
        try
        {
            // The warm-up runs beside the start and is awaited before anything is measured, so it
            // cannot compete with the timed work.
            var warmUp = GrimholdGame.WarmUp();
            GrimholdGame.Start();
            while (GameController.isOnLoading) Loop.Step(Time.FrameLength);

            // In the real program the warm-up has long ended when the first fifteen seconds of play are over.
            warmUp.Wait();
            var handler = Project.Container.Resolve<CloudSaveManager>().DataHandler;
            var containers = LateGame(handler);

            // As the window does at the end of its loading.
            GC.Collect();

            // ToList runs the pairs now and in order, which makes rounds[0].Local the first save
            // after loading. The upload is the median of the differences within pairs, so a slow
            // spell that hits both saves of a pair largely cancels out.
            var rounds = Enumerable.Range(0, Rounds).Select(_ => (
                Local: TimeOfSave(handler, containers, localOnly: true),
                Both: TimeOfSave(handler, containers, localOnly: false))).ToList();
            var local = Meter.Median(rounds.Select(round => round.Local));
            var upload = Meter.Median(rounds.Select(round => round.Both - round.Local));
            // Every load fills fresh containers, so none finds data left by the one before.
            var loads = Enumerable.Range(0, Rounds).Select(_ => Load(handler, DataInstaller.CreateContainers()))
                .ToList();
            // The upload's budget is the local median itself, rounded to three digits: uploading
            // may at most double the time of a save.
            return
            [
                new("a save of all containers, on the main thread", local, "ms", 5),
                new("the first such save after the loading screen", rounds[0].Local, "ms", 5),
                new("what uploading them adds, against the local save", upload, "ms", Math.Round(local, 3)),
                new("a load of all containers", Meter.Median(loads), "ms", 50),
                new("the first load of so much", loads[0], "ms", 50),
            ];
        }
        finally
        {
            Loop.End();
        }
    }

    /// <summary>
    /// The saved game is loaded first and the extra rooms and loot are added on top, since loading
    /// afterwards could replace them.
    /// </summary>
    private static DataContainer[] LateGame(ICloudDataHandler handler)
    {
        var containers = DataInstaller.CreateContainers();
        Load(handler, containers);
        var rooms = containers.OfType<RoomProgressDataContainer>().Single();
        var wallets = containers.OfType<LootDataContainer>().Single();
        var objects = containers.OfType<CoreGameplayDataContainer>().Single();
        for (var room = 0; room < Worlds * RoomsPerWorld; room++)
        {
            // Room 25 becomes World_2_Room_1: 25 / 12 is 2, and the remainder is 1.
            var name = $"World_{room / RoomsPerWorld}_Room_{room % RoomsPerWorld}";
            RoomProgressMigrationHelper.TryMigrate(rooms, name, isOpenAtStart: true);
            wallets.AddLootTo(name, LootType.Brick_1, 1000 + room, default);
            wallets.AddLootTo(name, LootType.Tube_1, 500 + room, default);
        }

        for (var piece = 0; piece < LootOnTheFloor; piece++)
        {
            var position = new Vector3(Rng.Shared.Float(), 0, Rng.Shared.Float()) * 60;
            objects.AddLootSaveData("SavedLootData World_10", LootType.Brick_1, position, out _);
        }

        return containers;
    }

    private static double TimeOfSave(ICloudDataHandler handler, DataContainer[] containers, bool localOnly)
    {
        // Marks everything as changed again before each save, since the previous one may have
        // cleared the marks and would leave little to write.
        foreach (var container in containers) container.SetDirty();
        Task<bool> save = null!;
        var milliseconds = MainThreadTime(() =>
            save = handler.SaveAsync(containers, ConflictResolutionType.Local, forceSync: true, localOnly));
        // The task is complete by now, so Result does not block. A result of false is accepted for
        // a local save but ends the benchmark when an upload was wanted, because its time would
        // mean nothing.
        return save.Result || localOnly ? milliseconds : throw new InvalidOperationException("Not uploaded.");
    }

    /// <returns>Its milliseconds.</returns>
    private static double Load(ICloudDataHandler handler, DataContainer[] containers) => MainThreadTime(() =>
        handler.PopulateAsync(containers, ConflictResolutionType.Local, forceSync: true));

    /// <summary>The call and all its continuations. Only task continuations run, not the world's frames.</summary>
    private static double MainThreadTime(Func<Task> begin)
    {
        Task work = null!;
        var milliseconds = Meter.MillisecondsOf(() => work = begin());
        // The 5 ms of sleep give other threads time to finish and are not counted. A frame of
        // length zero then begins without moving the game's clock, and only the running of the
        // continuations is added.
        while (!work.IsCompleted)
        {
            Thread.Sleep(5);
            Time.BeginFrame(0);
            milliseconds += Meter.MillisecondsOf(TaskSlot.Run);
        }

        // Rethrows the error of a failed save or load, which the loop alone would pass over.
        work.GetAwaiter().GetResult();
        return milliseconds;
    }
}
