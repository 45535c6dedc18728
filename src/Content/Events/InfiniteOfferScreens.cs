/*
 * Builds the infinite offers' screens and the templates from which their widgets, queues and steps
 * are made. Register adds the standing offer's screen and, through AddSeason, an offer screen and
 * an intro for each season, then registers a container that bundles the templates. Build lays out
 * every offer screen alike and takes its texts, picture and colours from an OfferLook. Parts that
 * change later are handed over through the fields of the screens and views, so a field left out
 * here stays unset.
 */
using UI;

namespace Grimhold.Content;

/// <summary>The screens of the infinite offers, and the templates of their widgets, queues and steps.</summary>
internal static class InfiniteOfferScreens
{
    private const float BannerHeight = 320;
    private const float StepHeight = 236;

    public static void Register()
    {
        ScreenCatalog.AddToWorld<DefaultInfiniteOfferScreen>(
            screen => Build(screen, OfferLook.Standing), pauses: false);
        // Each AddSeason call registers its two screens at once. The function that it returns
        // makes the bundle, and runs only when the container below is created.
        Func<InfiniteOfferAssetBundle>[] seasons =
        [
            AddSeason<EasterInfiniteOfferScreen, EasterInfiniteOfferIntroScreen>(OfferLook.Easter),
            AddSeason<FourthOfJulyInfiniteOfferScreen, FourthOfJulyInfiniteOfferIntroScreen>(OfferLook.FourthOfJuly),
            AddSeason<SummerPartyInfiniteOfferScreen, SummerPartyInfiniteInfiniteOfferIntroScreen>(
                OfferLook.SummerParty),
            AddSeason<HalloweenInfiniteOfferScreen, HalloweenInfiniteOfferIntroScreen>(OfferLook.Halloween),
            AddSeason<ChristmasInfiniteOfferScreen, ChristmasInfiniteOfferIntroScreen>(OfferLook.Christmas),
        ];

        // Season bundles set a widget template alone; the queue and step templates are set only on
        // the default asset.
        Assets.Register(() => new InfiniteOfferAssetContainer(new()
        {
            assets = [.. seasons.Select(bundle => bundle())],
            defaultAsset = new(OfferLook.Standing.Id)
            {
                WidgetPrefab = WidgetTemplate(OfferLook.Standing),
                QueueViewPrefab = QueueTemplate(),
                StepViewPrefab = StepTemplate(),
            },
        }));
    }

    /// <summary>Registers both screens of a season, and returns what makes its bundle.</summary>
    private static Func<InfiniteOfferAssetBundle> AddSeason<TScreen, TIntro>(OfferLook look)
        where TScreen : InfiniteOfferScreen, new()
        where TIntro : UIScreen, new()
    {
        ScreenCatalog.AddToWorld<TScreen>(screen => Build(screen, look), pauses: false);
        ScreenCatalog.AddToWorld<TIntro>(
            screen => screen.AsIntro(look.TitleKey, look.Picture, look.LineKey, "infinite_look"), pauses: false);
        return () =>
            new(look.Id, InterfaceOf<TScreen>(), InterfaceOf<TIntro>()) { WidgetPrefab = WidgetTemplate(look) };

        // Finds the one interface that a screen adds to those of its base class, and returns its
        // full name. Single throws if a screen adds none or more than one, so every season's
        // screen and intro must declare exactly one of its own.
        static string InterfaceOf<T>() =>
            typeof(T).GetInterfaces().Except(typeof(T).BaseType!.GetInterfaces()).Single().FullName!;
    }

    private static void Build(InfiniteOfferScreen screen, OfferLook look)
    {
        var popup = screen.AsPopup(look.TitleKey, height: 1560);
        screen.closeButton = popup.Close;
        AddBanner(screen, popup.Body, look);

        var list = popup.Body.AddList("Queues").Stretch(0, BannerHeight + Widgets.Gap, 0, 0);
        screen.queueParent = list.Content.Object;

        // The message takes the same area as the list, from below the banner down to the bottom.
        var message = popup.Body.AddElement("All claimed").Stretch(0, BannerHeight + Widgets.Gap, 0, 0);
        message.AddIcon("Tick", Icons.Check, 280).At(Anchor.Top, 0, -150).Object.Add(new PopIn { From = 0.3f });
        message.AddParagraph("Text", "infinite_all_claimed").Sized(720, 220).At(Anchor.Bottom, 0, 320).Style =
            TextStyles.Heading;
        screen.claimPopupContinueButton = message.AddButton("Continue", "ui_okay").At(Anchor.Bottom, 0, 120);
        screen.allClaimedMessagePopup = message.Object;
    }

    private static void AddBanner(InfiniteOfferScreen screen, Rect body, OfferLook look)
    {
        // The picture is 270 wide around 165, so it ends at 300 and leaves 40 before the text.
        const float textLeft = 340;

        var banner = body.AddImage("Banner", Skin.Plate, look.Sky).AlongTop(BannerHeight);
        banner.LowerColor = look.Glow;
        var stage = banner.Put("Stage", new Mask()).Stretch(2);
        stage.AddRays(520).On(Anchor.Left, 165);
        stage.AddIcon("Picture", look.Picture, 270).On(Anchor.Left, 165).Object.Add(new PopIn { From = 0.4f });

        var line = banner.AddParagraph("Line", "infinite_rule").Stretch(textLeft, 24, 28, 130);
        line.Style = TextStyles.Caption with { Size = 38 };

        // The pill starts at 208 of the banner's 320. The line above it ends at 190, so a change
        // to either inset must keep that gap of 18.
        var clock = banner.AddImage("Clock", Skin.Pill).Stretch(textLeft, BannerHeight - 112, 28, 32);
        screen.timerPreText = clock.AddLabel("Caption", "", TextStyles.Caption, Anchor.Left).Stretch(30, 4, 200, 8);
        screen.countdownView = clock.AddCountdown("Time", TextStyles.Amount).AlongRight(170, 24, ends: 4)
            .Require<CountdownView>();
    }

    private static InfiniteOfferQueueView QueueTemplate()
    {
        var queue = SceneObject.Template("Queue");
        queue.Add(new Column { Spacing = 10, FillsAcross = true, Align = Anchor.Top });
        queue.Add(new FitSize { FitsWidth = false });
        // The queue is its own step parent: steps placed in it are stacked by its Column, and
        // FitSize, with its width switched off, fits the height to them.
        return queue.Add(new InfiniteOfferQueueView { stepParent = queue });
    }

    private static InfiniteOfferStepView StepTemplate()
    {
        const float priceWidth = 270;

        var step = SceneObject.Template("Step").Rect.Sized(800, StepHeight);
        var card = step.AddCard("Card").AlongTop(StepHeight);
        var glow = card.AddImage("Its turn", Skin.GoldCard).Stretch().Hidden();
        // The right inset of 310 keeps the rewards clear of the prices, which take 270 plus a
        // margin of 22.
        var shelf = card.AddRewardShelf(slotSize: 156).Stretch(24, 34, priceWidth + 40, 46);
        AddSparkles(shelf.rewardWidgetViewPrefab.Object.Rect);

        // A step may have two ways to pay, which stand one above the other.
        var options = card.AddPurchaseOptions("Prices", new(priceWidth, 110)).AlongRight(priceWidth, 22, ends: 6);
        // The options come with a Row, which has to go before the Column takes over their layout.
        // Two prices of 110 need 220, and the card's 236 less 6 at both ends leaves 224.
        options.Object.Remove(options.Require<Row>());
        options.Object.Add(new Column { Align = Anchor.Center });

        var padlock = card.AddIcon("Lock", Icons.Lock, 72).On(Anchor.Right, -36, 48);
        // Centred 22 + 135 = 157 from the right edge, the tick lies over the middle of the prices.
        var tick = card.AddIcon("Tick", Icons.Check, 140).On(Anchor.Right, -22 - priceWidth / 2).Hidden();
        return step.Add(new InfiniteOfferStepView
        {
            purchaseOptionsHandler = options,
            rewardsShelfView = shelf,
            panelAnimation = card.Object.Add(new RewardPanelAnimation
            {
                _claimButton = options.Object,
                _checkMark = tick.Object,
                _parentRTrans = step,
                _parentCG = step.Add(new Group()),
                _activePlateCG = glow.Object.Add<Group>(),
                _lock = padlock.Object,
                _rewardsParent = shelf.rewardShelf.Object.Rect,
                _shakeobject = options.Transform,
            }),
        });
    }

    /// <summary>A reward twinkles while its step can be bought, and bursts when it is claimed.</summary>
    private static void AddSparkles(Rect slot)
    {
        // The copy made by "with" leaves the shared emission's own rate and radius alone. Only the
        // first twinkle layer is used, whereas the burst passes on all of its layers.
        var twinkle = Effects.ScreenTwinkle[0] with { Rate = 3, Radius = 70 };
        slot.Add(new RewardVfx { activeVfx = Add("Twinkle", twinkle), claimVfx = Add("Burst", Effects.ScreenBurst) });

        SceneObject Add(string name, params Emission[] layers)
        {
            var effect = slot.AddEffect(name, layers).Running().Object;
            // The effect is set running but its object is inactive, so nothing shows until
            // RewardVfx's side activates it.
            effect.SetActive(false);
            return effect;
        }
    }

    private static InfiniteOfferScreenWidget WidgetTemplate(OfferLook look)
    {
        const float captionHeight = 32;

        // The height beyond the button's square makes room for the caption.
        var entry = SceneObject.Template("Offer").Rect.Sized(HudLayout.ButtonSize, HudLayout.ButtonSize + captionHeight)
            .AddHudButton(look.Picture, look.Button);
        entry.Countdown.Object.Rect.On(Anchor.Bottom, 0, -16);
        return entry.Object.Add(new InfiniteOfferScreenWidget
        {
            button = entry.Button,
            countdownView = entry.Countdown,
            badge = entry.Badge,
            timerPreText = entry.Button.AddLabel("Caption", "", TextStyles.Caption with { Size = 29 })
                .Sized(124, captionHeight + 6).On(Anchor.Bottom, 0, 16),
        });
    }
}
