/*
 * Carries reads and writes of stored documents, several in one call. The version ties them
 * together: a read or an acknowledgement returns it, and the next write of that document sends it
 * back. The value is text inside the JSON, so it is parsed separately from the message.
 */
namespace NakamaHttp;

/// <summary>
/// A read names the owner, whereas a write has no field for one.
/// </summary>
public sealed record ReadStorageObjectId(string? Collection = null, string? Key = null, string? UserId = null);

public sealed record ReadStorageObjectsRequest(List<ReadStorageObjectId>? ObjectIds = null);

/// <summary>A stored document. Its value is JSON carried as text.</summary>
public sealed record StorageObject(
    string? Collection = null,
    string? Key = null,
    string? UserId = null,
    string? Value = null,
    string? Version = null,
    string? UpdateTime = null);

public sealed record StorageObjects(List<StorageObject>? Objects = null);

/// <summary>The version is the one that the writer saw last.</summary>
public sealed record WriteStorageObject(
    string? Collection = null,
    string? Key = null,
    string? Value = null,
    string? Version = null);

public sealed record WriteStorageObjectsRequest(List<WriteStorageObject>? Objects = null);

/// <summary>
/// Returns the version but not the value, so the writer has to keep its own copy of what it sent.
/// </summary>
public sealed record StorageObjectAck(
    string? Collection = null,
    string? Key = null,
    string? Version = null,
    string? UserId = null);

public sealed record StorageObjectAcks(List<StorageObjectAck>? Acks = null);
