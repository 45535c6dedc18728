namespace Grimhold.Content;

/// <summary>The card of a unit, for the grid's menu and the base's other screens.</summary>
public static class UnitCard
{
    public const float Width = 234;
    public const float Height = 320;

    /// <param name="withEnergy">Shows what it costs to build, which only the base's own container can tell.</param>
    public static BaseObjectCardView AddUnitCard(this SceneComponent parent, string name, bool withEnergy)
    {
        var face = parent.Put(name, new Image()).Sized(Width, Height);
        var button = face.Pressable();
        var stage = face.Rect.AddElement("Stage").Sized(160).At(Anchor.Center, 0, 2);
        var glow = stage.AddImage("Glow", Specks.Dot).Sized(220);
        var rays = stage.AddRays(210);

        var card = face.Object.Add(new BaseObjectCardView
        {
            button = button,
            _cardFace = face,
            _surfaceImage = glow,
            _vfxList = [rays.Object],
            illustration = stage.AddIcon("Picture", null, 160),
            titleTmp = face.AddLabel("Name", "", TextStyles.Caption).AlongTop(48, 20, sides: 20),
            _selectedView = face.AddImage("Selection", Skin.Outline, Palette.Green).Stretch(-4).Object,
        });

        var medal = face.AddIcon("Level", Skin.RoundButton(Palette.Navy), 76).At(Anchor.BottomLeft, 14, 18);
        card._lvlTxt = medal.AddLabel("Number", "", TextStyles.Caption).Stretch(10, 6, 10, 14);
        if (withEnergy)
        {
            var cost = face.AddLabel("Energy", "", TextStyles.Amount, Anchor.Right).Sized(116, 60)
                .At(Anchor.BottomRight, -22, 26);
            card._energyCostView =
                cost.Object.Add(new BaseObjectEnergyCostView { energyCostTmp = cost, showIfOutOfBudget = true });
        }

        return card;
    }

    /// <summary>The faces are those of a unit's shard cards. Rare ones glow, the rarest shine.</summary>
    internal static Dictionary<CardRarity, CardRarityEffectData> Looks() => Enum.GetValues<CardRarity>().ToDictionary(
        rarity => rarity,
        rarity => new CardRarityEffectData(
            RewardCards.FaceOf((CardColor)rarity),
            VfxIndex: rarity >= CardRarity.Epic ? 0 : -1,
            new CardSurfaceDetail(Palette.Cream.Faded(0.7f), rarity >= CardRarity.Rare, ParallaxIllustration: false)));
}
