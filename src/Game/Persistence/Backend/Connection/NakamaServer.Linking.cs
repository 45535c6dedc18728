using NakamaHttp;

namespace Zentar.Nakama.Server;

/// <summary>Which of two accounts survives a merge.</summary>
public enum AccountMergeOption
{
    KeepCurrent,
    KeepOther,
    Cancel,
}

/// <summary>Decides between the device's account and the one that already owns a sign-in identity.</summary>
public interface INakamaAccountMergeHandler
{
    Task<AccountMergeOption> MergeAccounts(NakamaHttpClient currentClient, NakamaHttpClient newClient);
}

public sealed partial class NakamaServer
{
    private const int MergeQuestions = 2;

    public event Action<AccountMergeOption>? OnAccountMerged;

    public T? GetAuthProvider<T>() where T : NakamaAuthProvider => _authProviders.OfType<T>().FirstOrDefault();

    /// <summary>Binds a provider's identity to the account, with a merge if another account has it.</summary>
    public async Task<bool> LinkProvider<T>(INakamaAccountMergeHandler mergeHandler) where T : NakamaAuthProvider
    {
        if (FindProviderOrLog<T>() is not { } provider) return false;

        LinkResult result;
        try
        {
            result = await provider.Link();
            if (result == LinkResult.AnotherAccountAlreadyExists) result = await Merge(provider, mergeHandler);
        }
        catch (Exception error)
        {
            NakamaLog.LogError($"Failed to link with {provider.GetType().Name}\n: {error.Message}");
            result = LinkResult.Fail;
        }

        if (result == LinkResult.Fail) await provider.Unlink();
        return result == LinkResult.Success;
    }

    public async Task<bool> UnlinkProvider<T>() where T : NakamaAuthProvider
    {
        try
        {
            return FindProviderOrLog<T>() is { } provider && await provider.Unlink();
        }
        catch (Exception error)
        {
            NakamaLog.LogError($"Failed to unlink with {typeof(T).Name}\n: {error.Message}");
            return false;
        }
    }

    /// <summary>Counts as offline until <see cref="Use"/>: an account that may be gone must not be written to.</summary>
    internal void Hold() => IsUserAuthenticated = false;

    internal void Use(NakamaHttpClient client)
    {
        Client = client;
        SessionCreated(client.Session);
    }

    /// <summary>A merge that the player cancels counts as failed, so that the provider is signed out again.</summary>
    private async Task<LinkResult> Merge(NakamaAuthProvider provider, INakamaAccountMergeHandler mergeHandler)
    {
        var current = Client;
        if (await provider.Authenticate() is not { Session: not null } other) return LinkResult.Cancel;

        var decision = await mergeHandler.MergeAccounts(current, other);
        if (decision == AccountMergeOption.Cancel) return LinkResult.Fail;

        var (kept, dropped) = decision == AccountMergeOption.KeepCurrent ? (current, other) : (other, current);
        Hold();
        var outcome = LinkResult.Success;
        try
        {
            await kept.MergeAccountAsync(new MergeAccountRequest(dropped.Session!.AuthToken));
        }
        catch (Exception error)
        {
            // Only the response may have been lost, and an unlink would then cut the player off from his account.
            NakamaLog.LogError($"Can't merge accounts. Decision was {decision} Error: {error.Message}");
            outcome = await AskForMerge(kept);
        }

        if (outcome == LinkResult.Success) Use(kept);
        else if (outcome == LinkResult.Fail) Use(current);
        else ReAuthenticate();
        if (outcome != LinkResult.Success) return outcome;

        provider.SetLinked();
        OnAccountMerged?.Invoke(decision);
        return LinkResult.Success;
    }

    /// <summary>Cancel if the server does not say. The device's next sign-in then leads to the right account.</summary>
    private async Task<LinkResult> AskForMerge(NakamaHttpClient kept)
    {
        for (var question = 0; question < MergeQuestions; question++)
        {
            try
            {
                var account = await kept.GetAccountAsync();
                if (account.User is not { } user) continue;

                var hasDevice = user.DeviceIds?.Contains(DeviceId) == true;
                var hasIdentity = !string.IsNullOrEmpty(user.GoogleId + user.AppleId + user.FacebookId + account.Email);
                return hasDevice && hasIdentity ? LinkResult.Success : LinkResult.Fail;
            }
            catch (Exception error)
            {
                NakamaLog.LogWarning("The outcome of the merge is unknown: " + error.Message);
                await Wait.RealSeconds(InitialSecondsToWait);
            }
        }

        return LinkResult.Cancel;
    }

    private T? FindProviderOrLog<T>() where T : NakamaAuthProvider
    {
        var provider = GetAuthProvider<T>();
        if (provider is null) NakamaLog.LogError("Auth Provider not found: " + typeof(T).Name);
        return provider;
    }
}
