/*
 * Builds the pieces that several screens of the base have in common. Each method creates elements
 * under a parent, adds a component that holds references to them, and returns that component for
 * the caller to place or store. The two methods named As fill a rectangle that the caller has
 * already sized, because they derive margins and text sizes from its height. The larger pieces are
 * made of the smaller ones: the top panel uses the timer and both buttons, and the base's plate
 * uses the multipliers.
 */
namespace Grimhold.Content;

/// <summary>What the screens of the base share: upgrade buttons, timers, multipliers and the queue panel.</summary>
public static class BaseWidgets
{
    /// <summary>
    /// Holds the wallet of 76 and the queue card of 176, with 10 left between them. Screens place
    /// their content below it by this number.
    /// </summary>
    public const float TopPanelHeight = 262;
    public const float BaseInfoHeight = 400;

    /// <summary>
    /// The stops run from 0 to 1 and must stay in rising order.
    /// </summary>
    private static readonly Gradient MultiplierColors =
        new((0, Palette.Cream), (0.3f, 0xB6FF8A), (0.7f, Palette.Gold), (1, 0xFF8A6E));

    /// <summary>The screens switch off the tab that is chosen, so it is lit while it cannot be pressed.</summary>
    public static TextButton AddTab(this Row tabs, string name, string? text = null)
    {
        // Only null falls back to the name. An empty text stays empty, which is how a tab with
        // just an icon is made.
        var tab = tabs.AddButton(name, text ?? name, ButtonColor.Blue);
        tab.Label.Style = TextStyles.Amount;
        (tab.Face.DisabledSprite, tab.DisabledTint) = (Skin.OrangeButton, Color.White);
        return tab;
    }

    /// <summary>A bar that fills, with the time left on it. Give it a countdown.</summary>
    public static ProgressTimerView AddProgressTimer(this SceneComponent parent, string name, float height = 44)
    {
        // The size is a default that callers may override by placing the bar again. The label
        // follows the height, so a bar of 38 gets text of about 23.6.
        var bar = parent.AddBar(name, Palette.Sky, fill: 0, height: height).Sized(240, height);
        bar.Label.Size = height * 0.62f;
        return bar.Object.Add(new ProgressTimerView { _timerLabel = bar.Label, _fillBar = bar.Filling });
    }

    /// <summary>A label such as "x1.4". Place its <c>_label</c>.</summary>
    public static MultiplierUI AddMultiplier(this SceneComponent parent, string name, float size = 40)
    {
        // The box grows with the text: size 40 gives 120 x 60 and size 56 gives 168 x 84.
        // AddBaseInfo relies on these sizes to line things up.
        var label = parent.AddLabel(name, "", TextStyles.Amount with { Size = size }).Sized(size * 3, size * 1.5f);
        return label.Object.Add(new MultiplierUI { _label = label, _colors = MultiplierColors });
    }

    /// <summary>The button for a target's next level. It fills a rectangle, which should be about 250 x 130.</summary>
    /// <param name="withTimer">Shows the running upgrade's countdown on its upper edge.</param>
    /// <param name="obeysTutorial">For the one button of a target that the tutorial presses.</param>
    public static BaseUpgradeButton AsUpgradeButton(this Rect place, bool withTimer = true, bool obeysTutorial = false)
    {
        // The button is only one child of the rectangle. The highest level plate, the timer, the
        // burst and the shards are its siblings, so they can show while the button itself is
        // switched off.
        var button = place.AddButton("Upgrade", "").Stretch();
        (button.Label.Style, button.Label.MinSize) = (TextStyles.Caption with { Size = 28 }, 18);
        // The margins are shares of the height, so the rectangle must be sized before this runs.
        // At 130 the label keeps the part from 12 to about 57, and the price starts at about 49
        // with text of size 39.
        button.Label.Stretch(20, 12, 20, place.Size.Y * 0.56f);
        var price = button.AddLabel("Price", "", TextStyles.Amount with { Size = place.Size.Y * 0.3f })
            .Stretch(20, place.Size.Y * 0.38f, 20, 24);

        var top = place.AddImage("Highest level", Skin.Plate, Palette.Gold).Stretch(10, 26, 10, 26).Hidden();
        top.AddLabel("Text", "base_max_level", TextStyles.Amount).Stretch(12, 4, 12, 8);

        // Null when no timer is wanted, as in the queue panel, which has its own bar beside the
        // button. The component then holds null in its timer field.
        var timer = withTimer ? place.AddProgressTimer("Timer", height: 38) : null;
        // The offset of -32 lifts the bar above the button, so only 6 of its 38 overlap it.
        // Callers need free space there. It starts switched off.
        timer?.Object.Rect.AlongTop(38, -32, sides: 24).Object.SetActive(false);

        // Set to run but switched off at once, so it waits for the component to switch it on.
        var burst = place.AddEffect("Done", Effects.ScreenBurst).Running().Object;
        burst.SetActive(false);

        // Goes on the rectangle and not on the button, so switching the button off does not switch
        // this component off. The four sprites are the faces it can give to the button through its
        // colour target.
        return place.Add(new BaseUpgradeButton
        {
            _button = button.Object.Add<ClickableButton>(),
            _colorTarget = button.Face,
            _label = button.Label,
            _priceLabel = price.Object.Add(new LootLabel { _label = price, _formatPrice = true }),
            _notification = button.Object.Add(new BaseUpgradeNotification { _view = SmallBadge(button) }),
            _timer = timer,
            _shardsView = AddShardsView(place),
            _maxView = top.Object,
            _completionVfx = burst,
            _obeysTutorial = obeysTutorial,
            _unlockState = Skin.OrangeButton,
            _upgradeState = Skin.GreenButton,
            _upgradeNotEnoughState = Skin.GreyButton,
            _upgradeInstantCurrentState = Skin.VioletButton,
        });
    }

    /// <summary>The video that takes an hour off a running upgrade. It fills a rectangle.</summary>
    public static BaseSkipUpgradeTimeButton AsSkipButton(this Rect place)
    {
        var video = place.AddVideoPurchase("Skip", AdsPlacementType.SkipBaseUpgradeTime).Stretch();
        // Every skip button reports this same placement, whichever screen it is on.
        video.analyticsPlacement = new(Placement.base_defense_upgrade);
        // The video button brings its own label, which is moved to the lower part to make room for
        // the saving above it. It must exist, or this line throws. At a height of 130 its text is
        // 33.8.
        video.buttonTmp!.Stretch(16, place.Size.Y * 0.38f, 16, 26).Size = place.Size.Y * 0.26f;
        video.buttonTmp!.MinSize = 16;
        video.AddLabel("Saving", "base_skip_hour", TextStyles.Caption with { Size = 28 })
            .Stretch(16, 12, 16, place.Size.Y * 0.56f);
        return place.Add(new BaseSkipUpgradeTimeButton { _button = video });
    }

    /// <summary>The two currencies, and below them a queue. It lies along the top of its parent.</summary>
    public static BaseUpgradeTopPanel AddUpgradeTopPanel(this SceneComponent parent)
    {
        // Named, sized and anchored here, so callers add nothing but the space below it.
        var panel = parent.Object.AddElement("Top panel").AlongTop(TopPanelHeight);
        var bars = panel.AddRow("Wallet").AlongTop(76);
        var card = panel.AddCard("Queue").AlongBottom(176);

        // Idle and Running fill the same card and both are left switched on here. UpgradeQueueUI
        // receives them as its empty view and its progress view.
        var idle = card.Rect.AddElement("Idle").Stretch();
        idle.AddIcon("Icon", Icons.Clock, 96).At(Anchor.Left, 36, 4);
        idle.AddLabel("Text", "base_queue_empty", TextStyles.Note, Anchor.Left).Stretch(160, 20, 30, 28);

        var busy = card.Rect.AddElement("Running").Stretch();
        var slot = busy.AddSlot("Slot", null).Sized(132).At(Anchor.Left, 20, 3);
        slot.Amount.Style = TextStyles.Caption with { Size = 26 };
        slot.Amount.AlongBottom(40, 2, sides: 8);
        // The right margin clears both buttons. Finish reaches 16 + 216 = 232 from the right edge
        // and Hour 234 + 180 = 414, so the name stops at 420 and the timer at 424.
        var name = busy.AddLabel("Name", "", TextStyles.Heading with { Size = 34 }, Anchor.Left)
            .Stretch(164, 26, 420, 92);
        var timer = busy.AddProgressTimer("Timer");
        timer.Object.Rect.Stretch(new Padding(162, 92, 424, 40));

        // The component sits on the card, which stays on while its two views change places. The
        // info on the running target uses only a picture, a level and a title.
        var queue = card.Object.Add(new UpgradeQueueUI
        {
            _emptyView = idle.Object,
            _progressView = busy.Object,
            _info = busy.Add(
                new UnitInfoUI { _illustration = slot.Icon, _levelLabel = slot.Amount, _titleLabel = name }),
            _timer = timer,
            _skipTimeButton = busy.AddElement("Hour").Sized(180, 130).At(Anchor.Right, -234, 2).AsSkipButton(),
            _upgradeButton =
                busy.AddElement("Finish").Sized(216, 130).At(Anchor.Right, -16, 2).AsUpgradeButton(withTimer: false),
        });
        return panel.Add(new BaseUpgradeTopPanel
        {
            _upgradeQueue = queue,
            _priceLoot = bars.AddLootBar(LootType.BaseComponent1).Sized(230, 72),
            _priceInstantLoot = bars.AddLootBar(LootType.Gem_1).Sized(230, 72),
        });
    }

    /// <summary>The base's level, brain power and multiplier on a plate along the top of its parent.</summary>
    public static BaseInfoUI AddBaseInfo(this SceneComponent parent)
    {
        // The facts leave 84 free at the top, where the base page puts a name, and 130 at the
        // bottom for the bar and its two multipliers.
        var plate = parent.AddImage("Base info", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(BaseInfoHeight, sides: 4);
        var stage = plate.Rect.AddElement("Station").Sized(260).At(Anchor.TopLeft, 20, -14);
        stage.AddRays(280);
        stage.AddIcon("Icon", HubIcons.Station, 210);

        var facts = plate.Rect.AddElement("Facts").Stretch(new Padding(300, 84, 30, 130));
        AddCaption(facts, "base_brain_power", y: 0);
        AddCaption(facts, "base_multiplier", y: 90);
        var power = facts.AddLabel("Power", "", TextStyles.Amount, Anchor.Right).Sized(280, 80).At(Anchor.TopRight);
        var current = facts.AddMultiplier("Multiplier", size: 56);
        // The label is 84 high at this size, so its centre lies 88 + 42 = 130 below the top. The
        // caption beside it lies at 90 + 40 = 130, and both share one line.
        current._label.At(Anchor.TopRight, 0, -88).Align = Anchor.Right;

        // The sides of 150 leave room for the multipliers: each is 120 wide and 24 from the edge,
        // so it ends at 144. Their centres also match the bar's, 38 + 30 and 40 + 28 both being
        // 68.
        var bar = plate.AddBar("Way", Palette.Gold, height: 56).AlongBottom(56, 40, sides: 150);
        var (from, next) = (plate.AddMultiplier("From"), plate.AddMultiplier("Next"));
        from._label.At(Anchor.BottomLeft, 24, 38);
        next._label.At(Anchor.BottomRight, -24, 38);

        // The current multiplier goes into two labels, the large one and the one at the start of
        // the bar. The bar's own label takes the highest power.
        return plate.Object.Add(new BaseInfoUI
        {
            _baseLevelLabel = stage.AddLabel("Level", "", TextStyles.Button).AlongBottom(70, -14),
            _efficentPowerLabel = power,
            _multiplierCurrent = [current, from],
            _multiplierNext = next,
            _multiplierFillBar = bar.Filling,
            _maxEfficentPowerLabel = bar.Label,
        });

        // The key is both the element's name and its text. A larger y means further down, hence
        // the minus sign.
        static void AddCaption(Rect facts, string key, float y) =>
            facts.AddLabel(key, key, TextStyles.Note with { Color = Palette.Cream }, Anchor.Left).Sized(240, 80)
                .At(Anchor.TopLeft, 0, -y);
    }

    /// <summary>The raider's weapons in a strip, and his stats in a list below it. It fills its parent.</summary>
    public static UpgradePlayerUI AddPlayerUpgrades(this SceneComponent parent) => RaiderPage.AddTo(parent);

    /// <summary>A stat's picture, name and value on a strip of paper.</summary>
    internal static UpgradeStatUI AddStatRow(this Column list, string name, float height)
    {
        // The margins assume a width of 800: the title ends at 550 and the value begins at 590.
        var card = list.AddCard(name).Sized(800, height);
        return card.Object.Add(new UpgradeStatUI
        {
            _icon = card.AddIcon("Icon", null, 76).On(Anchor.Left, 66, 4),
            _titleLabel = card.AddLabel("Title", "", TextStyles.Note, Anchor.Left).Stretch(122, 6, 250, 14),
            _valueLabel = card.AddLabel("Value", "", TextStyles.Heading, Anchor.Right).Stretch(590, 6, 36, 14),
            _diffColor = 0x2E9E2A,
        });
    }

    /// <summary>
    /// Starts hidden, and the bare object is returned because the components that hold it only need
    /// to switch it on and off.
    /// </summary>
    internal static SceneObject SmallBadge(SceneComponent parent) => parent.AddBadge().Sized(46).Hidden().Object;

    private static UnitShardsProgressUI AddShardsView(Rect place)
    {
        // The clear image draws nothing. It gives the whole rectangle a surface that Pressable can
        // turn into a button.
        var view = place.Put("Shards", new Image { Color = Color.Clear }).Stretch().Hidden();
        // The equal margins centre a bar of 52 at any height. With 130 they are 39 above and
        // below; under 52 they turn negative and the bar sticks out.
        var bar = view.AddBar("Bar", Palette.Sky, height: 52)
            .Stretch(44, place.Size.Y / 2 - 26, 8, place.Size.Y / 2 - 26);
        var icon = view.AddIcon("Shard", Icons.Shard, 80).At(Anchor.Left);
        var art = new UnitArtwork { _artProvider = Assets.Get<ShardArtItemContainer>(), _cardThumbnail = icon };
        return view.Object.Add(new UnitShardsProgressUI
        {
            _fillBar = bar.Filling,
            _countLabel = bar.Label,
            _icon = view.Object.Add(art),
            _button = view.Pressable(),
        });
    }
}
