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

    /// <summary>A merge that the player cancels counts as failed, so that the provider is signed out again.</summary>
    private async Task<LinkResult> Merge(NakamaAuthProvider provider, INakamaAccountMergeHandler mergeHandler)
    {
        var current = Client;
        if (await provider.Authenticate() is not { Session: not null } other) return LinkResult.Cancel;

        var decision = await mergeHandler.MergeAccounts(current, other);
        if (decision == AccountMergeOption.Cancel) return LinkResult.Fail;

        var (kept, dropped) = decision == AccountMergeOption.KeepCurrent ? (current, other) : (other, current);
        try
        {
            await kept.MergeAccountAsync(new MergeAccountRequest(dropped.Session!.AuthToken));
        }
        catch (Exception error)
        {
            NakamaLog.LogError($"Can't merge accounts. Decision was {decision} Error: {error.Message}");
            return LinkResult.Fail;
        }

        if (kept == other)
        {
            Client = other;
            SessionCreated(other.Session);
        }

        provider.SetLinked();
        OnAccountMerged?.Invoke(decision);
        return LinkResult.Success;
    }

    private T? FindProviderOrLog<T>() where T : NakamaAuthProvider
    {
        var provider = GetAuthProvider<T>();
        if (provider is null) NakamaLog.LogError("Auth Provider not found: " + typeof(T).Name);
        return provider;
    }
}
