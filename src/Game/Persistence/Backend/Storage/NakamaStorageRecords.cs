using NakamaHttp;

namespace Zentar.Nakama.Storage;

/// <summary>Which copy is kept when the cloud's has changed; with none, the caller is told of the mismatch.</summary>
public enum NakamaStorageMergeType
{
    None,
    Local,
    Remote,
}

/// <summary>Makes one document of the local one and another.</summary>
public interface INakamaStorageMergeHandler
{
    string Merge(Type dataType, string dataA, string dataB);
}

/// <param name="SyncWithRemote">The document has a cloud copy at all.</param>
/// <param name="UserId">The owner of the cloud copy; null for the player.</param>
public record NakamaStorageReadRequest(string DataKey, bool SyncWithRemote, string? UserId = null)
{
    /// <summary>The document starts anew if a cloud save that lacks it takes the local one's place.</summary>
    public bool GoesWithSave { get; init; }

    /// <summary>Of a document that does not go with the save: what is left of the local one and the cloud's.</summary>
    public Func<string, string, string> GiveWay { get; init; } = static (_, other) => other;
}

/// <param name="Document">Its text may still have to be made, which a frame should leave to the writing thread.</param>
/// <param name="IsOnDisk">The local file holds this value already, and only the cloud lacks it.</param>
public sealed record NakamaStorageWriteRequest(
    string DataKey, bool SyncWithRemote, Lazy<string> Document, bool IsPublicRead = false, bool IsOnDisk = false)
    : NakamaStorageReadRequest(DataKey, SyncWithRemote)
{
    public string Value => Document.Value;

    /// <summary>What the save before has written, if there was one.</summary>
    public Lazy<string>? Before { get; init; }

    public bool IsUnchanged => Value == Before?.Value;
}

/// <summary>A document. Its value is null if there is no usable one.</summary>
public record NakamaStorageObject(string DataKey, string? Value)
{
    public FileState LocalState { get; init; }

    /// <summary>What the cloud holds, if it could be asked and has a copy.</summary>
    public string? CloudValue { get; init; }
}

/// <summary>A document as the server returned it.</summary>
public sealed record NakamaStorageRemoteObject(StorageObject Stored)
    : NakamaStorageObject(Stored.Key ?? "", Stored.Value)
{
    public string Version => Stored.Version ?? "";
}

/// <summary>How a read or write has ended.</summary>
public abstract record NakamaStorageResult
{
    public sealed record ReadSuccess(IReadOnlyList<NakamaStorageObject> Objects) : NakamaStorageResult;

    /// <summary>The local files are written; the cloud only if it says so.</summary>
    public sealed record WriteSuccess(bool RemoteWriteSuccess) : NakamaStorageResult;

    /// <summary>The server holds other versions than this device saw last. Only a read returns its objects.</summary>
    public sealed record VersionMismatch(IReadOnlyList<NakamaStorageRemoteObject>? Objects) : NakamaStorageResult;

    public sealed record Fail : NakamaStorageResult;
}
