using Newtonsoft.Json;

namespace Grimhold.Engine;

/// <summary>A reminder for the player, to be shown at a time of the device's clock.</summary>
[JsonObject]
public sealed record Notice(int Id, string Channel, string Title, string Body, DateTimeOffset Due);

/// <summary>
/// The desktop's notification centre. The schedule is kept in a file, so what falls due while the game is closed is
/// shown at the next start.
/// </summary>
public static class Notices
{
    private const string FileName = "notices.json";

    /// <summary>The game's clock and the device's need not agree to the second.</summary>
    private static readonly TimeSpan DueSoon = TimeSpan.FromSeconds(2);

    private static readonly List<Notice> ShownNotices = [];
    private static List<Notice>? _planned;
    private static bool _isChanged;

    public static IReadOnlyList<Notice> Planned => Schedule;

    /// <summary>What has fallen due and is not dismissed yet, oldest first.</summary>
    public static IReadOnlyList<Notice> Shown => ShownNotices;

    private static List<Notice> Schedule => _planned ??= Files.Read(FileName, Parse).Value ?? [];

    /// <summary>Takes the place of any notice with the same id.</summary>
    public static void Plan(Notice notice)
    {
        Withdraw(notice.Id);
        Schedule.Insert(Schedule.FindLastIndex(other => other.Due <= notice.Due) + 1, notice);
        _isChanged = true;
    }

    /// <summary>Shows a notice without planning it, so nothing is written.</summary>
    public static void Show(Notice notice) => ShownNotices.Add(notice);

    /// <summary>Removes a notice, whether planned or shown.</summary>
    public static void Withdraw(int id)
    {
        ShownNotices.RemoveAll(notice => notice.Id == id);
        _isChanged |= Schedule.RemoveAll(notice => notice.Id == id) > 0;
    }

    /// <summary>Removes a notice that is still to come. One that has just fallen due stays to be read.</summary>
    public static void WithdrawPlanned(int id)
    {
        var now = Time.Device.GetUtcNow();
        _isChanged |= Schedule.RemoveAll(notice => notice.Id == id && notice.Due > now + DueSoon) > 0;
    }

    public static void WithdrawAllPlanned()
    {
        _isChanged |= Schedule.Count > 0;
        Schedule.Clear();
    }

    public static bool IsShown(Notice notice) => ShownNotices.Contains(notice);

    public static void Dismiss(Notice notice) => ShownNotices.Remove(notice);

    public static void DismissAll() => ShownNotices.Clear();

    /// <summary>Of those that have piled up since the last call, only the newest with each title is worth reading.</summary>
    internal static void ShowWhatIsDue()
    {
        var before = ShownNotices.Count;
        while (Schedule.Count > 0 && Schedule[0].Due <= Time.Device.GetUtcNow())
        {
            var notice = Schedule[0];
            var older = ShownNotices.FindIndex(before, other => other.Title == notice.Title);
            if (older >= 0) ShownNotices.RemoveAt(older);
            ShownNotices.Add(notice);
            Schedule.RemoveAt(0);
            _isChanged = true;
        }
    }

    internal static void Flush()
    {
        if (_isChanged) _isChanged = !Files.TryWrite(FileName, Json.Write(Schedule));
    }

    internal static void Forget()
    {
        ShownNotices.Clear();
        (_planned, _isChanged) = (null, false);
    }

    private static List<Notice> Parse(string text) =>
        Json.Read<List<Notice>>(text).FindAll(notice => notice is { Title: not null, Body: not null });
}
