using System.Diagnostics;
using Grimhold.Content;

namespace Grimhold.Bench;

/// <summary>
/// Saving and loading every container of a player who is far into the game. The game is started as the window starts
/// it, for a new player, so that the first save measured is the first to meet so much.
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
        var folder = Directory.CreateTempSubdirectory("grimhold-bench");
        Loop.Begin(seed: 1, new UnseenDesktop(), folder.FullName);
        try
        {
            var warmUp = GrimholdGame.WarmUp();
            GrimholdGame.Start();
            while (GameController.isOnLoading) Loop.Step(Time.FrameLength);

            // In the window it has long ended when the first fifteen seconds of play are over.
            warmUp.Wait();
            var handler = Project.Container.Resolve<CloudSaveManager>().DataHandler;
            var containers = LateGame();

            var saves = Enumerable.Range(0, Rounds).Select(_ => TimeOfSave(handler, containers)).ToList();
            var loads = Enumerable.Range(0, Rounds).Select(_ => TimeOfLoad(handler)).ToList();
            return
            [
                new("a save of all containers, on the main thread", Meter.Median(saves), "ms", 5),
                new("the first such save after the loading screen", saves[0], "ms", 5),
                new("a load of all containers", Meter.Median(loads), "ms", 50),
                new("the first such load", loads[0], "ms", 50),
            ];
        }
        finally
        {
            Loop.End();
            folder.Delete(recursive: true);
        }
    }

    private static DataContainer[] LateGame()
    {
        var containers = DataInstaller.CreateContainers();
        var rooms = containers.OfType<RoomProgressDataContainer>().Single();
        var wallets = containers.OfType<LootDataContainer>().Single();
        var objects = containers.OfType<CoreGameplayDataContainer>().Single();
        for (var room = 0; room < Worlds * RoomsPerWorld; room++)
        {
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

    private static double TimeOfSave(ICloudDataHandler handler, DataContainer[] containers)
    {
        foreach (var container in containers) container.SetDirty();
        var began = Stopwatch.GetTimestamp();
        var save = handler.SaveAsync(containers, ConflictResolutionType.Local, forceSync: false, localOnly: false);
        var elapsed = Stopwatch.GetElapsedTime(began);

        while (!save.IsCompleted) Loop.Step(Time.FrameLength);
        save.GetAwaiter().GetResult();
        return elapsed.TotalMilliseconds;
    }

    private static double TimeOfLoad(ICloudDataHandler handler)
    {
        var began = Stopwatch.GetTimestamp();
        handler.PopulateAsync(DataInstaller.CreateContainers(), ConflictResolutionType.Local, forceSync: true).Wait();
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
