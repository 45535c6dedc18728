namespace Grimhold.Engine;

/// <summary>The pictures that any text can show by name, as in <c>&lt;sprite name="Coin_1"&gt;</c>.</summary>
public static class TextSprites
{
    private static readonly Dictionary<string, Sprite> ByName = [];

    public static void Register(string name, Sprite sprite) => ByName[name] = sprite;

    internal static Sprite? Find(ReadOnlySpan<char> name) =>
        ByName.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out var sprite) ? sprite : null;
}
