/*
 * Builds the templates of the reward cards from a painted face, a picture, a name, an amount and
 * effects. Template makes one plain card for a colour on first request and keeps it for later
 * callers, while Build makes a new card of any RewardCard type. The shard cards go through Build
 * and add a progress text. A CardColor is also the index into Colors and Faces, so the enum and
 * the colours must keep the same order and length.
 */
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>The first five are the colours of the rarities, from common to legendary.</summary>
public enum CardColor
{
    /// <summary>
    /// The numeric values matter, since they index the arrays and ColorOf casts a rarity to them. A
    /// colour inserted among the first five would shift the rarities; one added at the end needs
    /// its entry in Colors.
    /// </summary>
    Grey,
    Green,
    Blue,
    Violet,
    Gold,
    Teal,
}

/// <summary>The templates of the reward cards.</summary>
public static class RewardCards
{
    private const float Width = 300;
    private const float Height = 410;

    private static readonly Color[] Colors =
        [0x8E9CC8, Palette.Green, Palette.Sky, Palette.Violet, 0xFFA826, Palette.Teal];

    /// <summary>
    /// Static fields are initialised from top to bottom, so Colors has to stay above this line.
    /// </summary>
    private static readonly Sprite[] Faces = Array.ConvertAll(Colors, PaintFace);

    private static readonly Dictionary<CardColor, RewardCard> Templates = [];

    private static readonly Sprite Streak = new(40, 40, canvas =>
        canvas.DrawFlat(RoundBox(0, 8, 40, 16, 0).With(RoundBox(0, 28, 40, 5, 0)), Color.White, 0.45f));

    /// <summary>
    /// Only the card templates are dropped for a new run; the painted faces are kept.
    /// </summary>
    static RewardCards() => Statics.OnNewRun(Templates.Clear);

    /// <summary>
    /// A miss builds, stores and returns the card in one expression. Callers share the result, so a
    /// change to it shows wherever that colour is used.
    /// </summary>
    public static RewardCard Template(CardColor color) =>
        Templates.TryGetValue(color, out var card) ? card : Templates[color] = Build<RewardCard>(color);

    public static Sprite FaceOf(CardColor color) => Faces[(int)color];

    /// <summary>
    /// A plain cast without a range check: a rarity with the value 4 becomes Gold.
    /// </summary>
    public static CardColor ColorOf(ShardRarity rarity) => (CardColor)rarity;

    /// <summary>A template with the usual look, for a kind of card that behaves differently.</summary>
    public static T Build<T>(CardColor color) where T : RewardCard, new()
    {
        var root = SceneObject.Template($"{color} card").Rect.Sized(Width, Height);
        // The inner Add runs first, so the group is on the root before the card that refers to it.
        var card = root.Add(new T { CanvasGroup = root.Add<Group>(), RevealSound = SoundKeys.CardDealt });
        root.AddImage("Face", Faces[(int)color]).Stretch();

        var rays = root.AddRays(270).At(Anchor.Center, 0, 4);
        rays.Color = Color.White.WithAlpha(0.75f);
        card._rewardImage = root.AddIcon("Picture", null, 210).At(Anchor.Center, 0, 4);
        card._nameTxt = root.AddLabel("Name", "", TextStyles.Caption with { Size = 36 }).AlongTop(60, 26, sides: 26);
        card._countTxt = root.AddLabel("Amount", "", TextStyles.Title).AlongBottom(80, 28, sides: 30);

        // A skin's card has words here.
        (card._countTxt.Wraps, card._countTxt.MinSize) = (true, 24);

        // The mask clips the tilted streak to the card. The streak starts fully transparent, so
        // nothing shows until its alpha is raised.
        var flash = root.Put("Gleam", new Mask()).Stretch(20, 22, 20, 28)
            .AddImage("Streak", Streak, Color.White.WithAlpha(0)).Sized(440, 190);
        flash.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(22));
        card._flashTransform = flash.Rect;

        card._particle = root.AddHiddenEffect("Shine", Effects.CardShine);
        card._rewardClaimParticle = root.AddHiddenEffect("Claim", Effects.ScreenBurst);
        return card;
    }

    /// <summary>An effect that plays whenever its object is switched on.</summary>
    public static SceneObject AddHiddenEffect(this Rect parent, string name, Emission[] layers)
    {
        var effect = parent.AddEffect(name, layers).Running().Object;
        effect.SetActive(false);
        return effect;
    }

    /// <summary>
    /// Bypasses the Templates cache and builds new cards at each call. The cast gives the
    /// dictionary the value type RewardCard.
    /// </summary>
    internal static ShardRewardCardContainer BuildShardCards() =>
        new(ShardRarityHelper.Order.ToDictionary(rarity => rarity, rarity => (RewardCard)BuildShardCard(rarity)));

    private static ShardRewardCard BuildShardCard(ShardRarity rarity)
    {
        var card = Build<ShardRewardCard>(ColorOf(rarity));
        card._rewardImage.Object.Add(new PopIn { From = 0.3f });
        // The amount ends 28 + 80 = 108 above the bottom edge, so an offset of 106 puts this line
        // right over it.
        card._progressText = card.AddLabel("Progress", "", TextStyles.Amount, Anchor.Right).AlongBottom(54, 106, 32);
        return card;
    }

    /// <summary>
    /// Painted at half size, 150 by 205, and stretched over the 300 by 410 card, so all measures
    /// below are halves.
    /// </summary>
    private static Sprite PaintFace(Color color) => new(Width / 2, Height / 2, canvas =>
    {
        var (light, dark) = (color.Towards(Color.White, 0.4f), color.Towards(Palette.Ink, 0.45f));

        canvas.DrawBox(1, 1, 148, 203, 22, Brush.Fill(Palette.Ink));
        // Four units taller than the cream box drawn over it, so a darker rim stays visible along
        // the lower edge.
        canvas.DrawBox(5, 5, 140, 195, 18, Brush.Fill(0xE2C79C));
        canvas.DrawBox(5, 5, 140, 191, 18, Brush.Gradient(5, 196, Color.White, Palette.Cream));
        canvas.DrawBox(10, 10, 130, 181, 13, Brush.Gradient(10, 191, color, color.Towards(Palette.Ink, 0.2f)));
        canvas.DrawCircle(75, 100, 40, Brush.Blurred(light, 10));

        // The two strips back the name and the amount. The name spans 26 to 86 from the top, which
        // is 13 to 43 here, and its strip spans 14 to 42. Move a label in Build and its strip must
        // follow.
        canvas.DrawBox(14, 14, 122, 28, 10, Brush.Fill(dark, 0.6f));
        canvas.DrawBox(14, 153, 122, 34, 10, Brush.Fill(dark, 0.75f));
        canvas.DrawBox(10, 10, 130, 181, 13, Brush.Line(dark, 1.5f, 0.7f));
    });
}
