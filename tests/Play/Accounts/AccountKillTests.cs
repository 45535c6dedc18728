/*
 * Cuts the game off during a sign-out or a conflict choice, then starts it again from each folder
 * that leaves behind. The theory drives the account screens through AccountPlay and hands the
 * running stage to KilledGame. Each folder is then entered in turn, and the levels stored on the
 * server are compared with the one in play.
 */
using System.Text.RegularExpressions;
using Grimhold.Content;
using static Grimhold.Tests.AccountPlay;

namespace Grimhold.Tests;

public sealed class AccountKillTests : IDisposable
{
    private readonly KilledGame _killed = new();
    private readonly ScratchFolder _folder = new();

    /// <summary>
    /// Reads the server's table directly, so it works signed out too. A document holding "Story":9
    /// gives 9; one without that number makes int.Parse throw.
    /// </summary>
    private static IEnumerable<int> LevelsInCloud => LocalServer.Current.Server
        .Transact(call => call.Db.Rows(
            $"SELECT value FROM storage WHERE key = {nameof(ProgressData)}", row => row.GetString(0)))
        .Select(document => int.Parse(Regex.Match(document, @"""Story"":(\d+)").Groups[1].Value));

    public void Dispose()
    {
        _killed.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData("Keep Cloud", 9, 9)]
    [InlineData("Keep This device", 4, 4)]
    [InlineData("Sign out", 9, 1)]
    public void A_kill_while_one_save_takes_anothers_place_loses_neither_unasked(string button, int kept, int played)
    {
        using (var stage = Start(_folder.Path))
        {
            stage.SignInAtLevel(9);
            stage.Run(2);
            stage.ConfirmInSettings("Sign out");
            // Signing in again at level 4 meets the cloud's 9 and raises the conflict.
            if (button != "Sign out")
            {
                stage.RunThroughReload();
                SetLevel(4);
                stage.EnterAccountName("G");
                stage.ReadConflict();
                stage.PressWhenShown(button);
            }

            _killed.KillDuring(stage, seconds: 4);
        }

        foreach (var folder in _killed.Folders)
        {
            using var stage = Start(folder);
            // Two save intervals give a wrong save time to reach the cloud before the check.
            stage.Run(2 * DataManager.RegularSaveSeconds);
            var level = DataManager.Instance.CurrentLevel;
            Assert.Contains(kept, LevelsInCloud);
            if (IsLoggedIn && !Screens.IsOpen<IDataConflictScreen>()) Assert.Equal(kept, level);
            // Only the last folder must show the finished choice; earlier ones may still be signed
            // out or asking.
            if (folder == _killed.Folders[^1]) Assert.Equal(played, level);
        }
    }

    private static Stage Start(string folder) => Enter(userFolder: folder, arrange: stage =>
    {
        TestGame.Setting<CustomKillSwitches>().LoginActive = true;

        // The stored session may be one of the account that was given up.
        stage.StopsAtErrors = false;
    });
}
