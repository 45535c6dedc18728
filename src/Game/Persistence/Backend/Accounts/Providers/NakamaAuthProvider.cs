using NakamaHttp;

namespace Zentar.Nakama.Server;

public enum LinkResult
{
    Success,
    Fail,
    Cancel,
    AnotherAccountAlreadyExists,
}

/// <summary>Turns an outside identity into calls of the game server. Failures are logged, and never thrown.</summary>
/// <param name="logName">What the log calls the provider.</param>
public abstract class NakamaAuthProvider(NakamaServer nakama, string logName)
{
    protected NakamaServer Nakama => nakama;

    protected virtual string LinkLogName => logName;

    public void SetLinked() => Prefs.SetBool(GetType().Name, true);

    public void SetUnlinked() => Prefs.SetInt(GetType().Name, -1);

    public bool IsLinked() => Prefs.GetBool(GetType().Name);

    /// <summary>Called once when the connection starts, before the device signs in.</summary>
    public virtual void Init() { }

    /// <summary>Binds the identity to the current account.</summary>
    public abstract Task<LinkResult> Link();

    public abstract Task<bool> Unlink();

    /// <summary>A second client, signed in to the account that owns the identity; null on any failure.</summary>
    public abstract Task<NakamaHttpClient?> Authenticate();

    protected async Task<LinkResult> SendLink(Func<NakamaHttpClient, Task> call, string successText)
    {
        try
        {
            await call(nakama.Client);
            NakamaLog.LogInfo(successText);
            SetLinked();
            return LinkResult.Success;
        }
        catch (ApiResponseException refusal) when (refusal.GrpcStatusCode == GrpcStatusCode.ALREADY_EXISTS)
        {
            NakamaLog.LogWarning("MERGE Accounts!");
            return LinkResult.AnotherAccountAlreadyExists;
        }
        catch (Exception error)
        {
            NakamaLog.LogError($"Failed To link {LinkLogName}. -> {error.Message}");
            return LinkResult.Fail;
        }
    }

    protected async Task<bool> SendUnlink(Func<NakamaHttpClient, Task> call, string successText)
    {
        try
        {
            await call(nakama.Client);
            SetUnlinked();
            NakamaLog.LogInfo(successText);
            return true;
        }
        catch (Exception error)
        {
            NakamaLog.LogError($"Failed to unlink {logName}.\n{error.Message}");
            return false;
        }
    }

    protected async Task<NakamaHttpClient?> SendAuthenticate(Func<NakamaHttpClient, Task> call)
    {
        try
        {
            var client = nakama.NewClient();
            await call(client);
            return client;
        }
        catch (Exception error)
        {
            NakamaLog.LogError($"Failed to create session with {logName}.\n{error.Message}");
            return null;
        }
    }
}
