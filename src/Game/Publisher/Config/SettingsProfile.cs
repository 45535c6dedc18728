namespace Grimhold.Publisher;

/// <summary>
/// Another set of remote settings, for features that exclude the shipped ones. A profile is a folder under
/// <c>data/profiles</c>: its settings are laid over the shipped ones, and the files of its <c>ConfigCache</c> count as
/// downloaded.
/// </summary>
public static class SettingsProfile
{
    public const string Classic = "classic";

    public static bool Exists(string name) =>
        name.All(char.IsAsciiLetterOrDigit) && DataFiles.Exists(SettingsFileOf(name));

    public static string SettingsFileOf(string name) => FolderOf(name) + ZentarDialManager.SettingsFile;

    /// <summary>Call before the game reads its first setting.</summary>
    public static void Use(string name)
    {
        ZentarDialManager.UseShippedSettings(SettingsFileOf(name));

        var folder = FolderOf(name);
        var cache = $"{folder}{CdnConfiguration.CacheFolderName}/{new CdnConfiguration().ProductionFolder}";
        foreach (var file in DataFiles.List(cache)) Files.TryWrite(file[folder.Length..], DataFiles.ReadText(file));
    }

    private static string FolderOf(string name) => $"profiles/{name}/";
}
