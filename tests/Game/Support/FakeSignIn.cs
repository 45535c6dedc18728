using Zentar.Nakama.Server;

namespace Grimhold.Tests;

/// <summary>A sign-in service and a player in one, whose answers a test sets.</summary>
public sealed class FakeSignIn : IPlayGames, IAccountMergeHandler
{
    public SignInStatus Status { get; set; } = SignInStatus.Success;

    public string? IdToken { get; set; } = "G";

    public bool IsAuthenticated { get; private set; }

    /// <summary>Null fails the test if the player is asked.</summary>
    public ConflictResolutionType? Choice { get; set; }

    public ConflictResolutionType? Merged { get; private set; }

    public void Initialize(PlayGamesConfiguration configuration) { }

    public void Authenticate(Action<SignInStatus> callback)
    {
        IsAuthenticated = Status == SignInStatus.Success;
        callback(Status);
    }

    public void SignOut() => IsAuthenticated = false;

    public Task<ConflictResolutionType> GetAccountMergeType(MetaData currentProfile, MetaData otherProfile) =>
        Task.FromResult(Choice ?? throw new InvalidOperationException("The player was asked."));

    public void OnAccountMerged(ConflictResolutionType resolutionType) => Merged = resolutionType;
}
