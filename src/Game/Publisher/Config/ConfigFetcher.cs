namespace Util.Helpers;

/// <summary>Asks for one record of the configuration when it is first needed, and keeps it.</summary>
public sealed class ConfigFetcher<T> where T : class, new()
{
    /// <summary>Fails while the configuration is not ready, and asks again the next time.</summary>
    public T Configuration => field ??= ConfigManager.Instance.Get<T>();
}
