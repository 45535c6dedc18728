/*
 * Supplies the counter of lives, the screen for running out of them and the health pickup.
 * RegisterAssets only hands over the builders; Connect puts a counter on the heads-up display.
 * AddCounter is shared by the display and by BuildOutOfLives, and it adds the heart's shake
 * itself, whereas the large floating hearts are added in Connect alone. AddOffer lays out a card
 * for each of the screen's two offers and returns the parts that BuildOutOfLives fills or passes
 * to the screen.
 */
using UI;

namespace Grimhold.Content;

/// <summary>Limited lives: their counter, the screen of a player who has none, and the hearts of enemies.</summary>
public sealed class LivesContent : IFeatureContent
{
    private static readonly Vector2 ButtonSize = new(270, 124);

    public void RegisterAssets()
    {
        Assets.Register(BuildHeart);
        ScreenCatalog.AddToWorld<OutOfLivesScreen>(BuildOutOfLives, pauses: false);
    }

    public void Connect(Scene scene) => AddCounter(scene.AddToHud(HudSlot.Lives).Sized(230, 72)).AddHearts();

    private static HealthDrop BuildHeart()
    {
        var drop = SceneObject.Template("Health drop");
        drop.Add(new GroundDecal { Sprite = Marks.Ring, Size = new(1.3f), Color = Palette.Green });
        drop.AddEffect("Twinkle", Effects.Twinkle).Running();

        // The heart is a child so that SinMovement bobs it alone and leaves the ring on the
        // ground.
        var heart = drop.AddChild("Heart", new Vector3(0, 0.8f, 0));
        heart.Add(new Billboard { Sprite = Icons.Heart, Size = new(1) });
        heart.Add(new SinMovement { amplitude = new Vector3(0, 0.15f, 0), speed = 4 });
        return drop.Add(new HealthDrop());
    }

    private static PlayerLifeWidget AddCounter(Rect root)
    {
        // The inset of 20 on the left lets the heart stick out beyond the pill.
        var pill = root.AddImage("Pill", Skin.Pill).Stretch(20, 0, 0, 0);
        var heart = root.AddIcon("Heart", Icons.Heart, 88).On(Anchor.Left, 38);
        // The countdown and the "Full" label below take up the same rectangle, so they are
        // readable only while one of them is hidden.
        var time = pill.AddCountdown("Next", TextStyles.Caption).Stretch(64, 4, 18, 8);
        var widget = new PlayerLifeWidget
        {
            countTmp = heart.AddLabel("Count", "", TextStyles.Amount).Stretch(14, 10, 14, 20),
            timerTmp = pill.AddLabel("Full", "general_full", TextStyles.Caption).Stretch(64, 4, 18, 8),
            countDownView = time.Require<CountdownView>(),
        };
        widget.countDownView.ShowsUnits = true;

        // The widget has to be added first, since AddShake puts its animation on widget.Object.
        root.Add(widget).AddShake(heart);
        return widget;
    }

    private static void BuildOutOfLives(OutOfLivesScreen screen)
    {
        var body = screen.AsPopup("lives_none_title", closable: false).Stacked().Body;
        body.AddParagraph("Note", "lives_none_note").Sized(800, 150).Fitting().Style = TextStyles.Heading;

        // The counter is doubled by its scale, from 230 by 72 to 460 by 144. The outer element
        // reserves that room in the stack, so a change of scale needs a change here too.
        var counter = body.AddElement("Lives").Sized(460, 180).AddElement("Counter").Sized(230, 72).On(Anchor.Center);
        counter.Transform.LocalScale = new Vector3(2);
        AddCounter(counter);
        body.AddLabel("Or", "lives_or_now", TextStyles.Note).Sized(840, 70);

        (var one, screen.oneAmountText) = AddOffer(body, "One");
        screen.lootPurchaseOneButton = one.AddLootPurchase("Gems").Sized(ButtonSize.X, ButtonSize.Y).Silent();
        var video = one.AddVideoPurchase("Video", AdsPlacementType.OutOfLivesScreenExtraLife);
        screen.rewardedPurchaseOneButton = video.Sized(ButtonSize.X, ButtonSize.Y).Silent();
        screen.rewardedOptionCooldownView = video.AddCountdownPill(170, 52).On(Anchor.Bottom).Require<CountdownView>();
        screen.rewardedOptionCooldownView.ShowsUnits = true;

        (var all, screen.fullAmountText) = AddOffer(body, "All");
        screen.lootPurchaseButton = all.AddLootPurchase("Refill").Sized(ButtonSize.X, ButtonSize.Y).Silent();
        // AddLootBar has already set the bar's usual width of 172; this replaces it with 220.
        body.AddLootBar(LootType.Gem_1).Sized(220, 72);
    }

    /// <summary>
    /// The heart ends at 30 + 180 = 210 and the buttons begin at 220. That leaves them 840 - 220 -
    /// 30 = 590, enough for two of 270 with up to 50 between them.
    /// </summary>
    private static (Row Buttons, Label Amount) AddOffer(Rect body, string name)
    {
        var card = body.AddCard(name).Sized(840, 220);
        var heart = card.AddIcon("Heart", Icons.Heart, 180).At(Anchor.Left, 30);
        var amount = heart.AddLabel("Amount", "", TextStyles.Title).Stretch(30, 30, 30, 50);
        return (card.AddRow("Buttons", align: Anchor.Right).Stretch(220, 0, 30, 0), amount);
    }
}
