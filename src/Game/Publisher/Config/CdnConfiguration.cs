namespace ZentarKitIntegration.Load;

/// <summary>Whether the game talks to the developers' servers or to the live ones.</summary>
public enum ServerEnvironment
{
    Dev,
    Prod,
}

/// <summary>Where the large tables are published, and where they are kept once downloaded.</summary>
public sealed class CdnConfiguration
{
    public const string CacheFolderName = "ConfigCache";

    /// <summary>
    /// The https address of the storage service. The default is a placeholder with no server behind it.
    /// </summary>
    public string BaseUrl = "https://cdn.grimhold.example";

    public string BucketName = "grimhold_config";

    /// <summary>The folder of each environment, in the bucket and in the cache.</summary>
    public string DevelopmentFolder = "dev", ProductionFolder = "prod";

    public static string GetCacheFolderPath() => Files.PathOf(CacheFolderName);

    public string GetFileRelativePath(ServerEnvironment environment, string fileName)
    {
        if (!fileName.EndsWith(".json", StringComparison.Ordinal)) fileName += ".json";
        if (char.IsWhiteSpace(fileName[0]))
        {
            fileName = fileName.TrimStart();
            Log.Error($"CDN file {fileName} has spaces on ZD!'");
        }

        var folder = environment == ServerEnvironment.Prod ? ProductionFolder : DevelopmentFolder;
        return Path.Combine(folder, fileName).Replace('\\', '/');
    }

    public string GetUrlFor(ServerEnvironment environment, string fileName) =>
        Path.Join(BaseUrl, BucketName, GetFileRelativePath(environment, fileName)).Replace('\\', '/');

    /// <exception cref="ArgumentException">The names, which come from outside, would leave the cache.</exception>
    public string GetFileCacheAbsolutePath(ServerEnvironment env, string fileName) =>
        Files.Inside(GetCacheFolderPath(), GetFileRelativePath(env, fileName));
}
