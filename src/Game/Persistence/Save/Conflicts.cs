namespace Grimhold.Persistence;

/// <summary>What a load or save does about a cloud copy that has changed since this device last saw it.</summary>
public enum ConflictResolutionType
{
    None,

    /// <summary>Throws a <see cref="RemoteDataConflictException"/>.</summary>
    Exception,

    Local,
    Remote,
}

/// <summary>Another device has written to the cloud, and the player must say which save counts.</summary>
public sealed class RemoteDataConflictException(string? message = null) : Exception(message);

/// <summary>Shows two saves side by side and lets the player keep one.</summary>
public interface IDataConflictPrompt
{
    Task<ConflictResolutionType> Ask(MetaDataSummary remoteProfile, MetaDataSummary currentProfile);

    void Close();
}
