namespace Grimhold.Foundation;

/// <summary>The tags for coloured words and icons in a label.</summary>
public static class TextHelper
{
    public static string GetSprite<T>(T type) where T : Enum => TmpSpriteHelper.GetSprite(type);

    public static string ColorString(this string origin, Color color) =>
        $"<color=#{Byte(color.R):X2}{Byte(color.G):X2}{Byte(color.B):X2}{Byte(color.A):X2}>{origin}</color>";

    private static int Byte(float channel) => Mathf.RoundToInt(Mathf.Clamp01(channel) * 255);
}
