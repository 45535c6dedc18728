/*
 * Holds the signed-in identity in IdToken alone: closing the dialog with a name sets it, while
 * Initialize, SignOut or closing without a name clears it.
 */
using Zentar.Nakama.Server;

namespace Grimhold.Persistence;

/// <summary>The desktop's sign-in service: a dialog in which a test account's name is the identity.</summary>
public sealed class TestAccountSignIn(UIManager uiManager) : IPlayGames
{
    public string? IdToken { get; private set; }

    public bool IsAuthenticated => IdToken is not null;

    /// <summary>
    /// Lower case makes the spelling irrelevant: "Bob" and "BOB" both give "test:bob".
    /// </summary>
    public static string TokenOf(string accountName) => "test:" + accountName.ToLowerInvariant();

    public void Initialize(PlayGamesConfiguration configuration) => IdToken = null;

    public void Authenticate(Action<SignInStatus> callback)
    {
        var dialog = new TestAccountScreenProperties();
        dialog.OnClosed += () =>
        {
            // Set before the callback, because the reported status is computed from it.
            IdToken = dialog.AccountName is { } name ? TokenOf(name) : null;
            callback(IsAuthenticated ? SignInStatus.Success : SignInStatus.Canceled);
        };
        uiManager.Open<ITestAccountScreen>(dialog);
    }

    public void SignOut() => IdToken = null;
}
