namespace Grimhold.Content.Art;

/// <summary>The pictures of the loading screen.</summary>
public static class SplashArt
{
    public static readonly Sprite Emblem = Icons.Lock;

    public static readonly Sprite Keep = new(4, 4, canvas => canvas.Clear(Palette.Night.ToSkia()));
}
