using Grimhold.Protocol;

namespace Grimhold.Meta;

/// <summary>The built-in portraits, which all players but the local one use. An id is the name of a sprite.</summary>
public static class BotAvatarsUtil
{
    public const int AvatarsAmount = 128;
    public const string AtlasKey = "Avatars_Atlas";
    public const string DefaultIconKey = "Avatar_Default_Icon";

    private static readonly Dictionary<string, Sprite> AvatarDictionary = new(256);
    private static readonly List<string> AvailableAvatars = new(256);
    private static bool _isInitialized;

    static BotAvatarsUtil() => Statics.OnReset(ResetStaticVariables);

    public static IReadOnlyList<string> AvailableAvatarIds
    {
        get
        {
            Initialize();
            return AvailableAvatars;
        }
    }

    public static string GetBotAvatarId(int botIndex) => LeagueLadder.AvatarId(botIndex % AvatarsAmount);

    /// <summary>The default icon for an empty id, and null for an unknown one.</summary>
    public static Sprite? GetAvatarSpriteById(string? id)
    {
        Initialize();
        return string.IsNullOrEmpty(id) ? Assets.Get<Sprite>(DefaultIconKey) : AvatarDictionary.GetValueOrDefault(id);
    }

    public static void ResetStaticVariables()
    {
        AvatarDictionary.Clear();
        AvailableAvatars.Clear();
        _isInitialized = false;
    }

    private static void Initialize()
    {
        if (_isInitialized) return;

        _isInitialized = true;
        foreach (var sprite in Assets.Get<Sprite[]>(AtlasKey))
        {
            if (AvatarDictionary.TryAdd(sprite.Name, sprite)) AvailableAvatars.Add(sprite.Name);
        }
    }
}
