namespace Grimhold.Persistence;

/// <summary>Where the documents of the containers are kept: in local files and, for an account, in the cloud.</summary>
public interface ICloudDataHandler
{
    /// <summary>Fills each container from its document. One without a usable document stays as it is.</summary>
    Task PopulateAsync(IReadOnlyList<DataContainer> containers, ConflictResolutionType resolutionType, bool forceSync);

    /// <summary>
    /// Writes the containers that need it, and returns whether the cloud has them too. The local files are handed to
    /// <see cref="Files"/> before the first wait.
    /// </summary>
    Task<bool> SaveAsync(
        IReadOnlyList<DataContainer> containers, ConflictResolutionType resolutionType, bool forceSync, bool localOnly);

    /// <summary>The cloud's copy of a container; null on any failure.</summary>
    Task<T?> ReadFromCloud<T>() where T : DataContainer;

    /// <summary>
    /// The cloud's save is about to be given up. What the records that <see cref="SaveTable"/> leaves to the device can
    /// use of it goes to them first. Returns false if the cloud can't be asked.
    /// </summary>
    Task<bool> InheritFromCloud() => Task.FromResult(true);

    /// <summary>The worst outcome of the load: everything read, a document restored, or one lost.</summary>
    FileState LoadState => FileState.Read;

    /// <summary>
    /// Replaces the loaded document of a container that cannot work with it. Returns false if there is no other copy.
    /// </summary>
    bool TryReplaceDocument(DataContainer container) => false;

    /// <summary>Lets the next load take the cloud's save unasked, whatever the local one has of its own.</summary>
    void ReleaseLocalSave() { }

    void DeleteLocalData();
}
