using Grimhold.Protocol;
using NakamaHttp;
using Zentar.Network;

namespace Zentar.Utils;

/// <summary>The server's time: asked for at the start, counted on locally, and asked for again when in doubt.</summary>
public sealed class TrustedTime : SceneComponent
{
    public const double ServerRefreshInSec = 14400;

    public static readonly DateTime UnixEpoch = DateTime.UnixEpoch;

    private const double LongestCountedPauseSeconds = 900;
    private const double RetrySeconds = 5;

    private static TrustedTime? _live;
    private static long _epochSecs;
    private static double _localSecs;

    private bool _isSyncing;
    private int _requests;
    private DateTimeOffset _deviceTime;
    private long _countedUntil;

    /// <summary>The pause about which the server has been asked, by the device's clock.</summary>
    private double _doubtfulSecs;

    /// <summary>Null unless the last request has failed.</summary>
    private double? _secsUntilRetry;

    public static string ServerEndpoint => ServerSetup.Origin + Endpoints.ServerTime.Path;

    /// <summary>False until the server has answered; until then the clock follows the device's.</summary>
    public static bool Trusted { get; private set; }

    /// <summary>Whole Unix seconds.</summary>
    public static long Timestamp =>
        _live is null ? DeviceSeconds : GameYears.Clamp(_epochSecs + (long)_localSecs);

    private static long DeviceSeconds => GameYears.Clamp(TimeExtensions.UtcNowUnixSeconds());

    public static DateTime DateTimeFromTimestamp(long timestamp) => UnixEpoch.AddSeconds(timestamp);

    public static long TimestampFromNow(long seconds) => Timestamp + seconds;

    public static long TimestampFromNow(TimeSpan span) => Timestamp + (long)span.TotalSeconds;

    public static string ToString(long timestamp, string format) => DateTimeFromTimestamp(timestamp).ToString(format);

    public static string GetRemainingTimeFormatted(long futureTimestamp, string format) =>
        ToString(Math.Max(0, futureTimestamp - Timestamp), format);

    public static bool IsExpired(long futureTimestamp) => futureTimestamp < Timestamp;

    protected override void OnWake()
    {
        // A reload makes a new clock. Two of them would count every second twice.
        _live?.Object.Destroy();
        _live = this;
        Object.KeepAcrossScenes();
        App.Resumed += OnResumed;
        ResetTime();
    }

    protected override void OnUpdate()
    {
        var now = Time.Real.GetTimestamp();
        var passed = Time.Real.GetElapsedTime(_countedUntil, now).TotalSeconds;
        _countedUntil = now;
        _localSecs += passed;
        _secsUntilRetry -= passed;

        var isDue = _secsUntilRetry is { } wait ? wait <= 0 : _localSecs > ServerRefreshInSec;

        // The server inside the process has the device's clock, which may be put right under the running game.
        var deviceTime = Time.Device.GetUtcNow();
        if (deviceTime < _deviceTime || (isDue && !_isSyncing)) SyncTime();
        _deviceTime = deviceTime;
    }

    protected override void OnGone()
    {
        App.Resumed -= OnResumed;
        if (_live != this) return;

        _live = null;
        Trusted = false;
    }

    private void OnResumed(TimeSpan away)
    {
        if (_live != this) return;

        _deviceTime = default;
        var elapsed = away.TotalSeconds;
        var isCounted = elapsed is >= 0 and <= LongestCountedPauseSeconds;
        if (isCounted) _localSecs += elapsed;
        else _doubtfulSecs += Math.Max(elapsed, 0);

        // A response that is still on its way tells the time from before the pause.
        if (!isCounted || _isSyncing) SyncTime();
    }

    private void ResetTime()
    {
        Trusted = false;
        CountFrom(DeviceSeconds);
        SyncTime();
    }

    private void CountFrom(long epochSecs)
    {
        _epochSecs = epochSecs;
        _localSecs = _doubtfulSecs = 0;
        _countedUntil = Time.Real.GetTimestamp();
    }

    /// <summary>Only the response to the latest request counts.</summary>
    private void SyncTime()
    {
        (_isSyncing, _secsUntilRetry) = (true, null);
        var request = ++_requests;
        WebRequest.Get(ServerEndpoint, answer => Take(answer, OnAnswer), answer => Take(answer, OnError));

        void Take(WebAnswer answer, Action<WebAnswer> handle)
        {
            if (_live == this && request == _requests) handle(answer);
        }
    }

    private void OnError(WebAnswer answer) => OnFailure("ERROR in Trusted Time." + answer);

    private void OnAnswer(WebAnswer answer)
    {
        if (Wire.TryRead<TimeResponse>(answer.Text) is not { EpochSeconds: > 0 } time)
        {
            OnFailure("Error deserializing trusted time");
            return;
        }

        if (!GameYears.Include(time.EpochSeconds))
        {
            // The server inside the process has the device's clock, which is the player's affair.
            AskAgainLater();
            Log.Warning($"The server's clock is out of range: {time.EpochSeconds} s");
            return;
        }

        _isSyncing = false;
        CountFrom(time.EpochSeconds);
        Trusted = true;
    }

    private void OnFailure(string message)
    {
        AskAgainLater();
        Log.Error(message);
    }

    /// <summary>Until there is a better answer, that of the device holds, as at the start.</summary>
    private void AskAgainLater()
    {
        (_isSyncing, _secsUntilRetry) = (false, RetrySeconds);
        _localSecs += _doubtfulSecs;
        _doubtfulSecs = 0;
    }
}
