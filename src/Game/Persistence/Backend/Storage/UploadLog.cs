using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;

namespace Zentar.Nakama.Storage;

/// <summary>
/// Tells this device's uploads from those of other devices, also when the response to one was lost. Every upload brings
/// a document along that names the latest upload of each device, and this device notes its own on disk before it sends.
/// </summary>
internal sealed class UploadLog
{
    /// <summary>The document's key, beside those of the containers.</summary>
    public const string DataKey = nameof(UploadLog);

    private const string NotesKey = "NakamaUploads_";

    private readonly string _prefsKey;
    private readonly string _device;
    private Notes _notes;

    /// <param name="hasSave">
    /// There is a local save. Without notes on it, it may hold anything, such as what older versions did not upload.
    /// </param>
    public UploadLog(string deviceId, bool hasSave)
    {
        _prefsKey = NotesKey + deviceId;

        // The id itself would let every reader of the document into the device's account.
        _device = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(deviceId)), 0, 8);
        _notes = Json.TryRead<Notes>(Prefs.GetString(_prefsKey), out var notes) ? notes : new([], 0, hasSave);
    }

    /// <summary>The server may hold an upload of this device without the device knowing.</summary>
    public bool AwaitsResponse => _notes.Seen is { } seen && _notes.Sent > LatestIn(seen);

    /// <summary>The document that goes along with the upload.</summary>
    public string Document => Json.Write(new Dictionary<string, long>(_notes.Seen ?? []) { [_device] = _notes.Sent });

    /// <summary>The local files are about to get changes that are not uploaded with them.</summary>
    public void NoteChanges()
    {
        if (!_notes.HasChanges) Note(_notes with { HasChanges = true });
    }

    /// <summary>
    /// All that the cloud lacks is about to be sent. The upload's number is a time, so that a device that has lost its
    /// notes does not begin again below those in the cloud.
    /// </summary>
    public void NoteUpload()
    {
        var latest = Math.Max(_notes.Sent, LatestIn(_notes.Seen ?? []));
        Note(_notes with { Sent = Math.Max(latest + 1, TrustedTime.Timestamp), HasChanges = false });
    }

    /// <summary>What the cloud holds now is known to this device, and part of its local save.</summary>
    public void Learn(string? document) => Note(_notes with { Seen = Read(document) });

    /// <summary>One of the two saves has taken the other's place on this device.</summary>
    public void Settle(string? document, bool keepsLocal)
    {
        var seen = Read(document);
        Note(new Notes(seen, LatestIn(seen), HasChanges: keepsLocal));
    }

    /// <summary>Nothing but an unanswered upload of this device has changed the cloud since it was last seen.</summary>
    public bool IsOwnUpload(string? document)
    {
        if (_notes.Seen is not { } seen) return false;

        var stored = Read(document);
        var latest = LatestIn(stored);
        return latest > LatestIn(seen) && latest <= _notes.Sent && OthersIn(stored).SetEquals(OthersIn(seen));
    }

    /// <summary>The local save has something that was never part of the cloud's.</summary>
    public bool IsLocalAhead(string? document) => _notes.HasChanges || _notes.Sent > LatestIn(Read(document));

    /// <summary>From now on any change of the cloud is another's, and the local save holds nothing to keep.</summary>
    public void Forget() => Note(new Notes(null, 0, false));

    private static Dictionary<string, long> Read(string? document) =>
        Json.TryRead<Dictionary<string, long>>(document ?? "", out var log) ? log : [];

    private long LatestIn(Dictionary<string, long> log) => log.GetValueOrDefault(_device);

    private HashSet<KeyValuePair<string, long>> OthersIn(Dictionary<string, long> log) =>
        [.. log.Where(entry => entry.Key != _device)];

    private void Note(Notes notes) => Prefs.SetString(_prefsKey, Json.Write(_notes = notes));

    /// <param name="Seen">The cloud's document as this device knows it; null if that can't be trusted.</param>
    /// <param name="Sent">The latest upload of this device, answered or not.</param>
    /// <param name="HasChanges">The local files hold more than that upload.</param>
    [JsonObject]
    private sealed record Notes(Dictionary<string, long>? Seen, long Sent, bool HasChanges);
}
