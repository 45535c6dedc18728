namespace Grimhold.Base;

public enum CardRarity : byte
{
    Common = 0,
    Uncommon = 1,
    Rare = 2,
    Epic = 3,
    Legendary = 4,
}

/// <summary>The finish of a card.</summary>
/// <param name="SurfaceDetail">Shows the overlay, in the edge's colour.</param>
/// <param name="ParallaxIllustration">Lifts the picture off the card.</param>
public readonly record struct CardSurfaceDetail(Color EdgeColor, bool SurfaceDetail, bool ParallaxIllustration);

/// <summary>How the cards of one rarity look.</summary>
/// <param name="VfxIndex">Which of the card's effects shows; any other number shows none.</param>
public sealed record CardRarityEffectData(Sprite CardFace, int VfxIndex, CardSurfaceDetail SurfaceDetails);
