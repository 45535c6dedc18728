/*
 * Keeps a temporary user folder across several stages, so that a test can save in one run and load
 * or inspect the files in the next.
 */
using System.Text;
using Zentar.Nakama.Server;

namespace Grimhold.Tests;

/// <summary>A user folder that outlives a run, for one device.</summary>
internal sealed class SaveFolder(string deviceId = "D") : IDisposable
{
    public string Root { get; } = Directory.CreateTempSubdirectory("grimhold-saves").FullName;

    public string Saves => Path.Combine(Root, "NakamaLocal_" + deviceId);

    public Stage Start()
    {
        var stage = Stage.Start(userFolder: Root);
        // The same device ID is written at each start, which leads the runs to the same Saves
        // folder. The caller disposes the stage, and must do so before the folder is deleted.
        Prefs.SetString(NakamaLoginState.PrefsKey, $$"""{"_deviceID":"{{deviceId}}"}""");
        return stage;
    }

    public string FileOf<T>() => Path.Combine(Saves, typeof(T).Name + ".data");

    public string DocumentOf<T>() => Encoding.UTF8.GetString(Convert.FromBase64String(File.ReadAllText(FileOf<T>())));

    public void Dispose() => Directory.Delete(Root, recursive: true);
}
