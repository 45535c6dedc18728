using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>A player's devices and the server that they share. A process runs one game at a time.</summary>
internal sealed class AccountDevices : IDisposable
{
    private readonly string _root = Directory.CreateTempSubdirectory("grimhold-accounts").FullName;
    private ServeProcess? _socket;

    public string ServerFolder => Path.Combine(_root, "server");

    /// <summary>From now on the server is a program of its own.</summary>
    public void ShareSocket() => _socket = new ServeProcess(ServerFolder);

    /// <param name="error">An error that the player's case brings with it.</param>
    public Stage Start(string name, bool isOnline = true, string? error = null) => WorldPlay.Enter(
        userFolder: Path.Combine(_root, name),
        arrange: stage =>
        {
            if (_socket is null) LocalServer.Start(ServerFolder);
            else ServerSetup.Use(_socket.Address);

            TestGame.Setting<CustomKillSwitches>().LoginActive = true;
            App.IsOnline = isOnline;
            if (error is not null) stage.ExpectError(error);
            if (isOnline) return;

            foreach (var text in (string[])["server_time", "Trusted Time"]) stage.ExpectError(text);
        });

    /// <summary>Another device brings an account from level 3 to level 5.</summary>
    public static void SaveElsewhere() => LocalServer.Current.Server.Transact(call => call.Db.Execute($"""
        UPDATE storage SET version = 'newer',
            value = replace(replace(value, '"level":3', '"level":5'), '"Story":3', '"Story":5')
        """));

    /// <summary>A device at level 3, while another has brought the same account to level 5.</summary>
    public Stage StartInConflict()
    {
        var stage = Start("A");
        stage.SignInAtLevel(3);
        SaveElsewhere();
        DataManager.Instance.SaveToCloudAsync().Forget();
        return stage;
    }

    public void Dispose()
    {
        _socket?.Dispose();
        Directory.Delete(_root, recursive: true);
    }
}
