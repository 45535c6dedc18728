namespace Grimhold.Content.Art;

/// <summary>
/// The colours that return all over the game. A toy diorama: cool quiet rooms, a warm hero, bright enemies, golden
/// loot.
/// </summary>
public static class Palette
{
    /// <summary>Every outline, every dark text and every shadow on paper.</summary>
    public static readonly Color Ink = 0x2A2350;

    /// <summary>The cast of soft shadows in the interface.</summary>
    public static readonly Color Dusk = 0x120A30;

    /// <summary>What covers the game behind a popup, and the shade under everything that stands.</summary>
    public static readonly Color Night = 0x1A1240;

    public static readonly Color WallFace = 0x5F6FA8;
    public static readonly Color WallBase = 0x454E86;
    public static readonly Color Trim = 0xF1765A;

    public static readonly Color Wood = 0xC98B52;
    public static readonly Color PaleWood = 0xE0A468;
    public static readonly Color DarkWood = 0x9A6238;
    public static readonly Color Cream = 0xFFF1DA;
    public static readonly Color Coral = 0xF1664F;
    public static readonly Color Orange = 0xFF8A34;
    public static readonly Color Teal = 0x2FB3A6;
    public static readonly Color Mint = 0x58D3BF;
    public static readonly Color Gold = 0xFFC233;
    public static readonly Color Steel = 0xA9B8D4;
    public static readonly Color Leaf = 0x56B85A;
    public static readonly Color Skin = 0xF9C6A0;
    public static readonly Color Navy = 0x39427A;

    public static readonly Color Green = 0x55C93F;
    public static readonly Color Sky = 0x3FA3F2;
    public static readonly Color Red = 0xF1544F;
    public static readonly Color Violet = 0x9A6BF0;
    public static readonly Color Grey = 0x8E8FB8;
}
