/*
 * Wipes or saves the player's data and chooses the server environment. ClearAllData chains the
 * narrower wipes: preferences, then the database, then the user folder. ForceSave and the running
 * server are reached through Service, which gives null until the saved game has loaded, while the
 * wipes do not wait for that.
 */
using Zentar.Nakama.Server;

namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string DataCategory = "Data";

    [Option(DataCategory, 40)]
    public void ClearAllData()
    {
        ClearPlayerData();
        ClearPersistentDataPath();
    }

    [Option(DataCategory)]
    public void ClearPlayerData()
    {
        ClearPrefs();
        ClearDB();
    }

    [Option(DataCategory)]
    public void ClearPrefs() => Prefs.DeleteAll();

    /// <summary>Nothing is saved afterwards, or the next start would find parts of the old game.</summary>
    [Option(DataCategory)]
    public void ClearDB() => DataManager.Instance?.ClearAllData();

    [Option(DataCategory)]
    public void ClearPersistentDataPath()
    {
        // Saving stops and pending writes end before the folder is emptied, or a late write could
        // put a file back.
        DataManager.Instance?.StopSaving();
        Files.FinishWrites();
        UserFolderWipe.Empty(Files.UserFolder);
    }

    [Option(DataCategory)]
    public void ClearCdnCache() => ConfigSystemDebugSettings.ClearConfigCache();

    [Option(DataCategory)]
    public void ForceSave() => Service<DataManager>()?.SaveNow();

    /// <summary>Takes effect at the next start.</summary>
    [Option(DataCategory)]
    public ServerEnvironment ServerEnvironment
    {
        // Once a choice is stored, or while no server is resolved, CloudSaveManager answers.
        // Otherwise the running server does, and a missing environment counts as Dev.
        get => Prefs.Has(NakamaServer.PlayerPrefsEnvironmentKey) || Service<NakamaServer>() is not { } server
            ? CloudSaveManager.GetServerEnvironment()
            : server.GetCurrentEnvironment()?.type == NakamaEnvironmentType.Prod
                ? ServerEnvironment.Prod
                : ServerEnvironment.Dev;
        set => Prefs.SetInt(
            NakamaServer.PlayerPrefsEnvironmentKey,
            (int)(value == ServerEnvironment.Prod ? NakamaEnvironmentType.Prod : NakamaEnvironmentType.Dev));
    }
}
