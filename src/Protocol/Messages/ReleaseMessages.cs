/*
 * Carries two questions a client asks: whether it should update, and which features are on for it.
 * The update check sends the platform and version and gets an action with an address. The feature
 * list sends the facts about the player and gets instances, each with its own state, timing and
 * requirements.
 */
namespace NakamaHttp;

public enum UpdateCheckPlatform
{
    /// <summary>
    /// A request without a platform reads as this one.
    /// </summary>
    ANDROID,
    IOS,
}

/// <summary>A missing value reads as the first member, so a server must always send it.</summary>
public enum UpdateCheckAction
{
    /// <summary>
    /// ServeOptions parses the values of --update into these members by name, ignoring case, so a
    /// rename also breaks the command line.
    /// </summary>
    FORCE,
    RECOMMEND,
    NONE,
}

public enum FeatureState
{
    /// <summary>
    /// An instance without a state reads as this member.
    /// </summary>
    NOT_STARTED,
    ANTICIPATION,
    RUNNING,
    FINISHED,
}

public sealed record UpdateCheckRequest(UpdateCheckPlatform Platform = default, string? CurrentVersion = null);

/// <param name="Action">Null asks for nothing.</param>
public sealed record UpdateCheckResponse(string? UpdateUrl = null, UpdateCheckAction? Action = null);

/// <summary>
/// The key on the wire is zd_params, as Wire derives it from the parameter and not from the type.
/// </summary>
public sealed record FeatureInstanceListReq(ZDParams? ZdParams = null);

/// <summary>The facts by which the remote configuration tells players apart.</summary>
public sealed record ZDParams(
    int AppOpenCount = 0,
    string? AppVersion = null,
    string? BundleId = null,
    string? DeviceManufacturer = null,
    string? DeviceModel = null,
    int GamesCount = 0,
    string? Platform = null,
    int SessionsCount = 0,
    string? UserId = null,
    string? ZkVersion = null,
    string? AdvertisingId = null,
    int BestScore = 0,
    string? DeveloperDeviceId = null,
    string? Level = null,
    string? WinRate = null,
    string? AdjustAdId = null,
    string? Locale = null,
    string? SessionId = null);

public sealed record FeatureInstanceListResp(List<FeatureInstance>? Instances = null);

/// <summary>
/// TimingData is relative to the answer, so an instance that is kept for later needs the time of
/// its arrival beside it.
/// </summary>
public sealed record FeatureInstance(
    TimingData? TimingData = null,
    List<Requirement>? Requirements = null,
    string? FeatureId = null,
    string? InstanceId = null,
    FeatureState State = default,
    int AnticipationSecs = 0,
    string? ConfigVersion = null,
    string? ContainerId = null);

public sealed record Requirement(string? Type = null, string? Value = null);
