/*
 * Drives a save into a conflict with the cloud and lets the player choose the cloud's version.
 * CloudAhead makes each save that is not local fail with a conflict, the DataManager asks
 * RemoteChooser, and its answer must lead to a reload without a forced upload.
 */
namespace Grimhold.Tests;

public sealed class ConflictTests
{
    [Fact]
    public void Choosing_the_save_of_the_cloud_reloads_the_game_and_forces_nothing_over_it()
    {
        var prompt = new RemoteChooser();
        // Added to Install before the project container is built, so the game resolves this prompt
        // instead of showing a screen.
        using var stage = Enter(_ =>
            Project.Install += container => container.Bind<IDataConflictPrompt>().FromInstance(prompt));
        var (old, cloud) = (DataManager.Instance, new CloudAhead());
        TestGame.Service<CloudSaveManager>().DataHandler = cloud;
        stage.ExpectError("[DataSave] Saving received an exception!");

        old.SaveNextFrame();
        stage.RunUntil(() => ApplicationState.IsReloading);
        stage.RunUntilInCoreScene();
        stage.RunUntilPlayable();

        // A new DataManager proves that the services were really rebuilt and the old one, with its
        // outdated save, is no longer in use.
        Assert.NotSame(old, DataManager.Instance);
        Assert.Equal((1, false, false), (prompt.TimesAsked, prompt.IsClosed, cloud.WasOverwritten));
    }

    private sealed class CloudAhead : ICloudDataHandler
    {
        public bool WasOverwritten { get; private set; }

        public Task PopulateAsync(IReadOnlyList<DataContainer> all, ConflictResolutionType type, bool forceSync) =>
            Task.CompletedTask;

        public Task<bool> SaveAsync(
            IReadOnlyList<DataContainer> all, ConflictResolutionType type, bool forceSync, bool localOnly)
        {
            // Remembers a forced save even when it then fails, since the attempt alone would have
            // overwritten the cloud.
            WasOverwritten |= forceSync;
            // Local saves report false without an error; only those meant for the cloud meet the
            // conflict.
            return localOnly ? Task.FromResult(false) : throw new RemoteDataConflictException();
        }

        public Task<T?> ReadFromCloud<T>() where T : DataContainer => Task.FromResult<T?>(Json.Read<T>("{}"));

        public void DeleteLocalData() { }
    }

    private sealed class RemoteChooser : IDataConflictPrompt
    {
        public int TimesAsked { get; private set; }

        public bool IsClosed { get; private set; }

        public Task<ConflictResolutionType> Ask(MetaDataSummary remoteProfile, MetaDataSummary currentProfile)
        {
            TimesAsked++;
            return Task.FromResult(ConflictResolutionType.Remote);
        }

        public void Close() => IsClosed = true;
    }
}
