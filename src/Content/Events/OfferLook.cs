namespace Grimhold.Content;

/// <summary>The picture and the colours of one infinite offer. All offers share one layout.</summary>
/// <param name="Id">That of the event in the configuration. Its texts are "infinite_{id}_title" and "…_line".</param>
/// <param name="Sky">The top of its banner, which fades to <paramref name="Glow"/>.</param>
internal sealed record OfferLook(string Id, Sprite Picture, Color Sky, Color Glow, ButtonColor Button)
{
    public static readonly OfferLook Standing = new(
        InfiniteOfferEventConfiguration.DefaultIdentifier, Portraits.Of(() => SeasonMeshes.Presents),
        0x4A58C8, 0x8FD0FF, ButtonColor.Orange);

    public static readonly OfferLook Easter =
        new("easter", Portraits.Of(() => SeasonMeshes.Eggs), 0x3FAE7A, 0xC8F08A, ButtonColor.Green);

    public static readonly OfferLook FourthOfJuly =
        new("fourth_of_july", Portraits.Of(() => SeasonMeshes.Rockets), 0x232C78, 0xD8506A, ButtonColor.Blue);

    public static readonly OfferLook SummerParty =
        new("summer_party", Portraits.Of(() => SeasonMeshes.Parasol), 0x1E9AD6, 0x8FF0E0, ButtonColor.Blue);

    public static readonly OfferLook Halloween =
        new("halloween", Portraits.Of(() => SeasonMeshes.Pumpkins), 0x2E1A5E, 0x9A4AB8, ButtonColor.Violet);

    public static readonly OfferLook Christmas =
        new("christmas", Portraits.Of(() => SeasonMeshes.Tree), 0x9E2440, 0xF08A6A, ButtonColor.Red);

    public string TitleKey => $"infinite_{Id}_title";

    public string LineKey => $"infinite_{Id}_line";
}
