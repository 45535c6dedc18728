namespace Grimhold.Content.Art;

/// <summary>The looks of the worlds. Each is a folder with its palette, its masonry and its own props.</summary>
public static partial class Themes
{
    public static IReadOnlyList<Theme> All => field ??=
    [
        School, Scrapyard, Laboratory, ToyWorks, Glasshouse, Marsh, Museum, Crypt, Metro, Quarry, Fortress,
    ];
}
