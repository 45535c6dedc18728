namespace Util;

/// <summary>
/// Searches the registered assets, for tools and checks: whatever is loaded is also built. A key is read as a path,
/// such as "Enemies/Spider", and results come in the order of their keys.
/// </summary>
public static class AssetDatabaseUtil
{
    /// <param name="folderPath">Empty for all folders.</param>
    public static List<T> LoadAssetsByType<T>(string folderPath = "", bool includeSubDirectories = true)
    {
        var prefix = folderPath == "" ? "" : folderPath.TrimEnd('/') + "/";
        return
        [
            .. from key in Assets.Keys<T>()
            where key.StartsWith(prefix, StringComparison.Ordinal)
            where includeSubDirectories || key.IndexOf('/', prefix.Length) < 0
            select Assets.Get<T>(key),
        ];
    }

    public static List<SceneObject> LoadPrefabsAtPath(string path, bool includeSubDirectories = true) =>
        LoadAssetsByType<SceneObject>(path, includeSubDirectories);

    public static List<T> LoadAssetsByName<T>(string name) => GetGuidsByName<T>(name).ConvertAll(Assets.Get<T>);

    /// <summary>The keys whose last part contains the name, ignoring case.</summary>
    public static List<string> GetGuidsByName<T>(string name) =>
        [.. Assets.Keys<T>().Where(key => key.Split('/')[^1].Contains(name, StringComparison.OrdinalIgnoreCase))];

    /// <summary>The files in and below a folder beside the program, level by level.</summary>
    public static List<string> GetSearchPaths(string searchPath)
    {
        List<string> folders = [Path.Combine(AppContext.BaseDirectory, searchPath)];
        for (var i = 0; i < folders.Count; i++) folders.AddRange(Directory.GetDirectories(folders[i]).Order());

        return [.. folders.SelectMany(folder => Directory.GetFiles(folder).Order())];
    }
}
