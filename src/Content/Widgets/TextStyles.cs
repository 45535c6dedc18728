namespace Grimhold.Content;

/// <summary>
/// The few styles of the interface: light letters with ink around them over the game, dark ones on paper.
/// </summary>
public static class TextStyles
{
    /// <summary>A word that fills the screen for a moment, such as the name of a world.</summary>
    public static readonly TextStyle Banner = Inked(96, outline: 12, drop: 7) with { LowerColor = 0xFFD75A };

    public static readonly TextStyle Title = Inked(62, outline: 9, drop: 5) with { LowerColor = 0xFFE9C2 };

    public static readonly TextStyle Button = Inked(50, outline: 8, drop: 4) with { LowerColor = 0xFFF3D0 };

    /// <summary>Amounts are read in passing, so their shadow is as dark as the ink.</summary>
    public static readonly TextStyle Amount = Inked(40, outline: 6, drop: 3) with { DropOpacity = 1 };

    public static readonly TextStyle Caption = Inked(30, outline: 5, drop: 0);

    public static readonly TextStyle Heading = new() { Size = 42, Color = Palette.Ink };

    public static readonly TextStyle Note = new() { Size = 34, Color = 0x5A4A7A };

    /// <summary>A note that leads to a web page.</summary>
    public static readonly TextStyle Link = Note with { Color = 0x2A6FD0 };

    private static TextStyle Inked(float size, float outline, float drop) =>
        new() { Size = size, Ink = Palette.Ink, Outline = outline, Drop = drop };
}
