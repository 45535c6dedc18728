using System.Reflection;

namespace Grimhold.Content;

/// <summary>Gives icons, effects and sounds their keys. Nothing is painted or recorded before it is wanted.</summary>
public static class LooksAndSounds
{
    public static void Register()
    {
        foreach (var (key, icon) in AllIcons())
        {
            Assets.Register(key, () => icon);
            TextSprites.Register(key, icon);
        }

        foreach (var (key, layers) in Effects.All())
        {
            Assets.Register(key, () => SceneObject.Template(nameof(Effects)).AddEffect(key, layers));
        }

        foreach (var clip in Sounds.All().Concat(Tunes.All())) Assets.Register(clip.Name, () => clip);
    }

    /// <summary>A symbol is known by the name of its field in <see cref="Icons"/>.</summary>
    public static IEnumerable<(string Key, Sprite Icon)> AllIcons() =>
    [
        .. typeof(Icons).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(symbol => (symbol.Name, (Sprite)symbol.GetValue(null)!)),
        .. Enum.GetValues<LootType>().Select(loot => (IconKeys.Of(loot), Icons.Of(loot))),
        .. Enum.GetValues<WeaponType>().Select(weapon => (IconKeys.Of(weapon), Icons.Of(weapon))),
        .. Enum.GetValues<NewUpgradeEnum>().Select(stat => (IconKeys.Of(stat), Icons.Of(stat))),
    ];
}
