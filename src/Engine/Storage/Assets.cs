using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Engine;

/// <summary>
/// Templates, sprites, sounds and data assets by key, each made when it is first asked for and then kept for the
/// run. One key may serve several types: the sprite "Coin" and the template "Coin" are two assets.
/// </summary>
public static class Assets
{
    private static readonly Dictionary<string, List<Entry>> Entries = [];

    /// <summary>Throws if the key is taken for that type, so that no feature displaces another's asset.</summary>
    public static void Register<T>(string key, Func<T> make) where T : class
    {
        if (!Entries.TryGetValue(key, out var entries)) Entries[key] = entries = [];
        if (entries.Exists(entry => entry.Type == typeof(T)))
        {
            throw new InvalidOperationException($"The {typeof(T).Name} '{key}' is registered twice.");
        }

        entries.Add(new Entry(typeof(T), make));
    }

    /// <summary>
    /// Registers an asset that is too large to keep for the run, such as a world. When one of these is made, the
    /// others that nobody has requested are forgotten, and made anew when they are next asked for.
    /// </summary>
    public static void RegisterLarge<T>(string key, Func<T> make) where T : class
    {
        Register(key, () =>
        {
            foreach (var entry in Entries.Values.SelectMany(entries => entries)) entry.ForgetIfLargeAndIdle();
            return make();
        });
        Entries[key][^1].IsLarge = true;
    }

    /// <summary>Registers the one asset of a type, under the type's name.</summary>
    public static void Register<T>(Func<T> make) where T : class => Register(typeof(T).Name, make);

    /// <summary>Registers an asset in place of any that has the same key and type.</summary>
    public static void Replace<T>(string key, Func<T> make) where T : class
    {
        Entries.GetValueOrDefault(key)?.RemoveAll(entry => entry.Type == typeof(T));
        Register(key, make);
    }

    public static void Replace<T>(Func<T> make) where T : class => Replace(typeof(T).Name, make);

    public static bool Has<T>(string key) => Find<T>(key) is not null;

    /// <summary>The keys of all assets of a type, in alphabetical order.</summary>
    public static string[] Keys<T>() => [.. Entries.Keys.Where(Has<T>).Order(StringComparer.Ordinal)];

    /// <summary>The one asset of a type.</summary>
    public static T Get<T>() => Get<T>(typeof(T).Name);

    /// <summary>An asset that must exist; an unknown key throws.</summary>
    public static T Get<T>(string key) =>
        TryGet<T>(key, out var asset)
            ? asset
            : throw new KeyNotFoundException($"No {typeof(T).Name} '{key}' is registered.");

    public static bool TryGet<T>(string key, [NotNullWhen(true)] out T? asset)
    {
        var entry = Find<T>(key);
        asset = entry is null ? default : (T)entry.Get(key);
        return entry is not null;
    }

    /// <summary>An asset whose key may be wrong: a failure is logged and the fallback returned.</summary>
    public static T? Load<T>(string key, object? requester = null, T? fallback = null) where T : class
    {
        try
        {
            var asset = Get<T>(key);
            if (requester is not null) Find<T>(key)!.Requesters.Add(requester);
            return asset;
        }
        catch (Exception error)
        {
            Log.Exception(error, $"Loading the asset '{key}'");
            return fallback;
        }
    }

    /// <summary>Drops the requester. The asset itself stays whole, since copies of it may still be in use.</summary>
    public static void Release<T>(string key, object requester) => Find<T>(key)?.Requesters.Remove(requester);

    public static bool IsRequested<T>(string key) => Find<T>(key)?.Requesters.Count > 0;

    internal static void Clear() => Entries.Clear();

    private static Entry? Find<T>(string key)
    {
        if (!Entries.TryGetValue(key, out var entries)) return null;

        foreach (var entry in entries)
        {
            if (typeof(T).IsAssignableFrom(entry.Type)) return entry;
        }

        return null;
    }

    private sealed class Entry(Type type, Func<object> make)
    {
        private object? _asset;
        private bool _isBeingMade;

        public Type Type => type;

        public bool IsLarge { get; set; }

        public HashSet<object> Requesters { get; } = [];

        public void ForgetIfLargeAndIdle()
        {
            if (IsLarge && Requesters.Count == 0) _asset = null;
        }

        public object Get(string key)
        {
            if (_asset is not null) return _asset;
            if (_isBeingMade) throw new InvalidOperationException($"The asset '{key}' needs itself to be made.");

            _isBeingMade = true;
            try
            {
                return _asset = make();
            }
            finally
            {
                _isBeingMade = false;
            }
        }
    }
}
