/*
 * Uploads and fetches batches of documents, together with an upload log that travels as one more
 * object of each batch. A write sends the version last seen of each object, and the acknowledged
 * versions are stored for the next one. When versions differ, the log tells whether this device
 * made the change itself; IsOwnUpload then takes over the cloud's versions, and the caller can go
 * on without a conflict. Cooldown stamps decide whether a request may be sent at all.
 */
using NakamaHttp;
using Zentar.Nakama.Server;
using static Zentar.Nakama.Storage.NakamaStorageResult;

namespace Zentar.Nakama.Storage;

// What travels between this device and the cloud, and what the device remembers of it.
public sealed partial class NakamaStorage
{
    /// <summary>
    /// Null if the list has no log object, as after a failed read.
    /// </summary>
    private static string? UploadsIn(List<NakamaStorageRemoteObject> remote) =>
        remote.Find(stored => stored.DataKey == UploadLog.DataKey)?.Value;

    /// <summary>
    /// Whether the cloud holds an unconfirmed upload of this device. The local save has all of that, and takes over the
    /// versions.
    /// </summary>
    private bool IsOwnUpload(List<NakamaStorageRemoteObject> remote)
    {
        if (!_uploads.IsOwnUpload(UploadsIn(remote))) return false;

        // With the old versions still in place, the next upload would be refused again.
        foreach (var stored in remote) SetLastSeenVersion(stored.DataKey, stored.Version);
        _uploads.Learn(UploadsIn(remote));
        NakamaLog.LogInfo("The changes are this device's own");
        return true;
    }

    /// <summary>A failed read returns no objects.</summary>
    private async Task<List<NakamaStorageRemoteObject>> ReadFromCloudBatched(
        NakamaHttpClient client, IReadOnlyCollection<string> keys, CancellationToken token)
    {
        try
        {
            // The log is read in the same request as the documents, so the result can hold one
            // object more than there are keys.
            var requests = keys.Append(UploadLog.DataKey).Select(key => new NakamaStorageReadRequest(key, true));
            var objects = await ReadFromCloudBatchedDirect(requests, _nakama, client).WithExternalToken(token);
            NakamaLog.LogInfo("Received objects");
            return objects;
        }
        catch (Exception error)
        {
            ReportFailedRead("Failed to read objects.  Reason: ", error);
            return [];
        }
    }

    private async Task<NakamaStorageResult> WriteToCloudBatched(
        NakamaHttpClient client, List<NakamaStorageWriteRequest> requests, CancellationToken token)
    {
        var log = new NakamaStorageWriteRequest(UploadLog.DataKey, SyncWithRemote: true, new(_uploads.Document));
        var objects = requests.Append(log)
            .Select(request => new WriteStorageObject(
                CollectionName, request.DataKey, request.Value, LastSeenVersion(request.DataKey)))
            .ToList();
        // Stamped before the request, so a failed upload starts the cooldown too.
        foreach (var request in requests) _lastCloudWriteTimestamps[request.DataKey] = TrustedTime.Timestamp;
        try
        {
            var response = await client.WriteStorageObjectsAsync(new(objects)).WithExternalToken(token);
            // The account may have changed during the wait. Version keys contain the device but
            // not the account, so these acks must not be stored.
            if (client != _nakama.Client) return new Fail();
            // Checked before any version is stored: a short list of acks counts as a failure as a
            // whole.
            if (response.Acks is not { } acks || acks.Count < objects.Count)
                throw new FormatException("The response does not confirm the upload.");

            foreach (var ack in acks) SetLastSeenVersion(ack.Key!, ack.Version);
            _uploads.Learn(log.Value);
            return new WriteSuccess(true);
        }
        catch (Exception error)
        {
            if (error is ApiResponseException refusal)
            {
                NakamaLog.LogWarning($"Failed to write. ApiEx ({refusal.GrpcStatusCode}): {refusal.Message}");
                _nakama.HandleException(refusal);
                // This status is taken as a refused version. The null says that the cloud's
                // objects are not at hand, so WriteBatched reads them itself.
                if (refusal.GrpcStatusCode == GrpcStatusCode.INVALID_ARGUMENT) return new VersionMismatch(null);
            }

            NakamaLog.LogError("Failed to write. " + error.Message);
            return new Fail();
        }
    }

    private void ReportFailedRead(string prefix, Exception error)
    {
        NakamaLog.LogError(prefix + error.Message);
        if (error is not ApiResponseException refusal) return;

        NakamaLog.LogError("error code: " + refusal.GrpcStatusCode);
        _nakama.HandleException(refusal);
    }

    /// <summary>
    /// With a cooldown of 15 and a stamp of 100, the gate is closed at 110 and open from 115. It is
    /// also open at 84, since that is below 85. Force skips the cooldown, but not the need to be
    /// online.
    /// </summary>
    private bool CanWriteToCloud(string key, bool force) =>
        IsGateOpen(_lastCloudWriteTimestamps, key, force, WriteToCloudCooldownInSeconds);

    private bool CanReadFromCloud(string key, bool force) =>
        IsGateOpen(_lastCloudReadTimestamps, key, force, ReadFromCloudCooldownInSeconds);

    // A stamp in the future comes from a clock that has been corrected since, and does not block the request.
    private bool IsGateOpen(Dictionary<string, long> stamps, string key, bool force, int cooldown) =>
        _nakama.IsOnline && (force || !stamps.TryGetValue(key, out var stamp)
            || TrustedTime.Timestamp - stamp >= cooldown || TrustedTime.Timestamp < stamp - cooldown);

    private string LastSeenVersion(string key) => Prefs.GetString(VersionKey(key));

    private void SetLastSeenVersion(string key, string? version) => Prefs.SetString(VersionKey(key), version);

    private string VersionKey(string key) => $"{LastSeenDataVersionsPrefix}{key}_{_nakama.DeviceId}";
}
