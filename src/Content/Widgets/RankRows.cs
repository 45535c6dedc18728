namespace Grimhold.Content;

/// <summary>What the rows of all rank lists share. The place and the portrait stand on a card's left.</summary>
public static class RankRows
{
    public const float Height = 124;

    /// <summary>Units from the card's left edge to the free space behind the portrait.</summary>
    public const float NameLeft = 226;

    private const float PlaceX = 60;

    /// <summary>The colours of the first three places.</summary>
    public static readonly Color[] Medals = [Palette.Gold, 0xB9C4DE, 0xE0935C];

    extension(Image card)
    {
        /// <summary>Marks a card as the player's own. It is hidden at first.</summary>
        public SceneObject AddOwnHighlight()
        {
            var tint = card.AddImage("Highlight", Skin.Plate, Palette.Green.WithAlpha(0.22f)).Stretch(4).Hidden();
            tint.AddImage("Outline", Skin.Outline, Palette.Green).Stretch(-4);
            return tint.Object;
        }

        /// <summary>The disc behind the place, so add it first.</summary>
        public Image AddRankMedal(Color? metal = null) =>
            card.AddImage("Medal", Skin.Disc, metal).Sized(76).On(Anchor.Left, PlaceX, 3);

        public Label AddRankPlace() =>
            card.AddLabel("Place", "", TextStyles.Heading).Sized(100, 70).On(Anchor.Left, PlaceX, 4);

        public AvatarPanel AddRankAvatar() => card.AddAvatar("Avatar", 100).At(Anchor.Left, 112, 3);

        public CounterPill AddRankScore(string name, Sprite icon) =>
            card.AddSmallCounter(name, icon, 190).At(Anchor.Right, -18, 3);
    }
}
