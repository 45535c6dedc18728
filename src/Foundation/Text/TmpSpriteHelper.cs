namespace Grimhold.Foundation;

/// <summary>The tags that put an icon into a label.</summary>
public static class TmpSpriteHelper
{
    public const string Ads = $"{Open}Ads{Close}";
    public const string KeyNormalSmall = $"{Open}KeyNormalSmall{Close}";
    public const string KeyNormalMedium = $"{Open}KeyNormalMedium{Close}";
    public const string KeyNormalBig = $"{Open}KeyNormalBig{Close}";
    public const string SkipIts = $"{Open}SkipIts{Close}";
    public const string Energy = $"{Open}Energy{Close}";
    public const string BaseComponent = $"{Open}BaseComponent1{Close}";
    public const string Coin = $"{Open}Coin_1{Close}";
    public const string Gem = $"{Open}Gem_1{Close}";
    public const string Shard = $"{Open}Shard{Close}";
    public const string BrainOrb = $"{Open}BrainOrb{Close}";

    private const string Open = "<sprite name=\"";
    private const string Close = "\">";

    public static string GetSprite(string id) => $"{Open}{id}{Close}";

    /// <summary>The icon that has the member's name, as those of loot and currencies do.</summary>
    public static string GetSprite<T>(T id) where T : Enum => GetSprite(id.ToString());
}
