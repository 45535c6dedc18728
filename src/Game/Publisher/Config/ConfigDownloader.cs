using System.Diagnostics;
using Newtonsoft.Json.Linq;

namespace HelperSystems.ZentarKitIntegration.RemoteConfiguration.Management;

/// <summary>Fetches the CDN files that are not in the cache. A cached file is never fetched again.</summary>
public sealed class ConfigDownloader(CdnConfiguration cdnConfig, ServerEnvironment env)
{
    /// <summary>Seconds allowed for one file.</summary>
    public const int Timeout = 5;

    private static readonly AnalyticsProvider[] AnalyticsProviders = [AnalyticsProvider.ZentarAnalytics];

    /// <summary>
    /// Completes when all downloads have ended; one that fails is logged and tried again at the next start.
    /// </summary>
    public Task DownloadConfigs(IEnumerable<string> fileNames) =>
        Task.WhenAll(fileNames.Distinct().Where(name => !FileExists(name)).Select(DownloadFile));

    public bool FileExists(string fileName) => File.Exists(cdnConfig.GetFileCacheAbsolutePath(env, fileName));

    public async Task DownloadFile(string fileName)
    {
        var path = cdnConfig.GetFileCacheAbsolutePath(env, fileName);
        var url = cdnConfig.GetUrlFor(env, fileName);
        var began = Stopwatch.GetTimestamp();
        var answer = url.StartsWith("https://", StringComparison.OrdinalIgnoreCase)
            ? await Web.Send(WebCall.Get(url), Timeout)
            : WebAnswer.None("The address is not https.");

        if ((answer.Error ?? await Store(path, answer.Text)) is { } problem)
            Log.Error($"Error downloading {fileName}. {problem}");

        TrackEvent(fileName, answer.Status, (long)Stopwatch.GetElapsedTime(began).TotalMilliseconds);
    }

    public static void TrackEvent(string fileName, long responseCode, float loadTimeMs) =>
        ZentarKit.TrackCustomEvent("config_download", null, null, AnalyticsProviders, new()
        {
            ["file_name"] = fileName,
            ["response_code"] = responseCode,
            ["load_time_ms"] = loadTimeMs,
        });

    /// <summary>Returns what went wrong, if anything.</summary>
    private static async Task<string?> Store(string path, string text)
    {
        // A truncated download or a network's log-in page would stay in the cache for ever.
        if (!Json.TryRead<JObject>(text, out _)) return "The answer is not a JSON object.";

        try
        {
            await Files.WriteAsync(path, text);
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error.Message;
        }
    }
}
