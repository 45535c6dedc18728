/*
 * Builds two pieces of the weapon HUD, each on its own canvas: a bar with the held weapon, and a
 * strip of weapon bars that folds open. AddSelector and AddList put their controllers on the owner
 * and not on what starts hidden, and hand them the parts to show and fill. AddFace draws the icon
 * and the power for both, so they look alike. AddStrip holds the scrolling frame without any bars,
 * for use with other cards, and AddBars adds the first weapon bar to it.
 */
namespace Grimhold.Content;

/// <summary>The bar of the held weapon and the list of the open ones, for a game in which the player picks.</summary>
internal static class WeaponChoice
{
    private const float FoldSeconds = 0.15f;
    private const float BarWidth = 190;
    private const float BarHeight = 180;

    /// <summary>Units above the lower edge of the screen: clear of the fever bar.</summary>
    private const float Floor = 170;

    /// <summary>Folds the child "List".</summary>
    public static readonly StateMachine Folding = new StateMachine()
        .State("Closed", new TransformClip(FoldSeconds).Scale("List", (0, 0), (1, 0)))
        .State("Open", new TransformClip(FoldSeconds).Scale("List", (0, 0.5f), (0.7f, 1.05f), (1, 1)))
        .OnTrigger("Open", "Open", fade: 0)
        .OnTrigger("Close", "Closed", fade: 0);

    public static WeaponSelector AddSelector(Scene scene, SceneObject owner)
    {
        // The list stands on Floor and is BarHeight plus one gap high, so the second gap here is
        // the space between it and this bar.
        var bar = scene.AddScreenCanvas("CanvasWeaponBar", CanvasOrders.HudScreens)
            .AddCard("Weapon").Sized(BarWidth, BarHeight)
            .At(Anchor.BottomLeft, 24, Floor + BarHeight + 2 * Widgets.Gap).Hidden();
        var (icon, power) = AddFace(bar);
        var selector = owner.Add(new WeaponSelector
        {
            barObj = bar.Object,
            barWeaponImage = icon,
            dpsText = power,
            arrowObj = bar.AddIcon("Stronger", Icons.Upgrade, 64).On(Anchor.TopRight, -14, -14).Object,
        });
        // The press is wired to the selector made just above, so the bar becomes pressable only
        // after that exists.
        bar.Pressable().OnClick.Wire(selector, it => it.SwitchWeapon());
        bar.Object.Add<UIAdjustByBottomSafeArea>();
        bar.Object.Add<SteersWhenDragged>();
        return selector;
    }

    public static WeaponsSelectorMenuController AddList(Scene scene, SceneObject owner)
    {
        // Hidden from the start, so a search for CanvasWeaponSelect has to include inactive
        // objects.
        var canvas = scene.AddScreenCanvas("CanvasWeaponSelect", CanvasOrders.HudScreens).Hidden();
        var forwarder = canvas.Object.Add(new CanvasWeaponSelect());
        canvas.Object.Add<SteersWhenDragged>();

        // The button ends at 24 + 120 = 144 and the list begins at 160, which keeps them 16 apart.
        var toggle = canvas.AddRoundButton("Toggle", Icons.ArrowRight, size: 120).At(Anchor.BottomLeft, 24, Floor + 40);
        toggle.OnClick.Wire(forwarder, it => it.SwitchOpen());
        toggle.Object.Add<UIAdjustByBottomSafeArea>();

        // The first bar needs no reference here: it stays in the list's content, which goes to the
        // controller as selectorsTransform.
        var (list, _) = AddBars(canvas);
        list.At(Anchor.BottomLeft, 160, Floor);
        list.Object.Add<UIAdjustByBottomSafeArea>();
        // The animator sits on the canvas because the Folding clips look for a child called "List"
        // below it. It runs in real time, so the list also folds while game time stands still.
        return owner.Add(new WeaponsSelectorMenuController
        {
            menuAnims = canvas.Object.Add(new Animator { Machine = Folding, InRealTime = true }),
            scrollRect = list,
            buttonImgTransform = toggle.Icon.Transform,
            selectorsTransform = list.Content.Transform,
        });
    }

    /// <summary>A strip that grows with its bars, and the first of those.</summary>
    public static (ScrollView List, WeaponSelectorBar Bar) AddBars(SceneComponent parent)
    {
        var (list, bars) = AddStrip(parent);
        return (list, AddBar(bars));
    }

    /// <summary>The same for any cards.</summary>
    public static (ScrollView List, Row Bars) AddStrip(SceneComponent parent)
    {
        // The name is not free: the Folding clips scale the child "List", and under another name
        // the strip would no longer fold.
        var frame = parent.Put("List", new Image { Sprite = Skin.Hollow }).Sized(BarWidth, BarHeight + Widgets.Gap);
        var bars = frame.Put("Window", new Mask()).Stretch(8).AddRow("Bars", spacing: 6).AlongLeft(BarWidth);
        // Only the width follows the cards; the height stays that of the row.
        bars.Object.Add(new FitSize { FitsHeight = false });

        var list = frame.Object.Add(new ScrollView { Content = bars.Rect, Horizontal = true, Vertical = false });
        AddFollowers(list);
        return (list, bars);
    }

    /// <summary>
    /// Adds the two helpers that follow the content: one sizes the frame, the other shows arrows at
    /// its ends. Both need the finished list.
    /// </summary>
    private static void AddFollowers(ScrollView list)
    {
        // The width stays between one bar and 820. Four bars with their spacing of 6 take 778, but
        // five take 974, so from there on the player has to scroll.
        list.Object.Add(new WeaponsSelectorMenuSizeController
        {
            targetRect = list.Rect,
            sourceRect = list.Content,
            minSize = BarWidth,
            maxSize = 820,
            additionalSize = Widgets.Gap,
        });
        // The threshold is a third of a bar, about 63 units; BarWidth is a float, so the division
        // keeps its fraction.
        list.Object.Add(new WeaponsSelectorMenuScrollArrowsController
        {
            list = list,
            leftArrow = AddArrow(list, "More left", Icons.ArrowLeft, Anchor.Left),
            rightArrow = AddArrow(list, "More right", Icons.ArrowRight, Anchor.Right),
            distToShow = BarWidth / 3,
        });
    }

    private static SceneObject AddArrow(ScrollView list, string name, Sprite arrow, Vector2 end) =>
        list.AddImage(name, arrow, Palette.Sky).Sized(80).On(end).Object;

    private static WeaponSelectorBar AddBar(Row bars)
    {
        var card = bars.AddCard("Bar").Sized(BarWidth, BarHeight);
        var (icon, power) = AddFace(card);
        var rank = card.AddIcon("Rank", null, 56).On(Anchor.TopLeft, 30, -30);
        // Range takes a start and a count, so Range(2, 4) gives the icons of ranks 2, 3, 4 and 5.
        // The rank icon is its own parent object here, so hiding it leaves the rest of the card
        // alone.
        var bar = card.Object.Add(new WeaponSelectorBar
        {
            weaponImage = icon,
            dpsText = power,
            selectedObj = card.AddImage("Selection", Skin.Outline, Palette.Green).Stretch().Object,
            PrestigeRankIcon = card.Object.Add(new PrestigeRankIcon
            {
                PrestigeRankParent = rank.Object,
                Image = rank,
                PossibleSprites = [.. Enumerable.Range(2, 4).Select(Icons.Rank)],
            }),
        });
        card.Pressable().OnClick.Wire(bar, it => it.OnSelect());
        return bar;
    }

    private static (Image Icon, Label Power) AddFace(Image card)
    {
        var icon = card.AddIcon("Weapon", null, 116).At(Anchor.Top, 0, -6);
        var power = card.AddLabel("Power", "", TextStyles.Amount).AlongBottom(56, 14, sides: 10);
        // Gives the label the sprite that its text can show inline; the text itself comes from the
        // component that owns the label.
        power.Sprites = [Icons.Upgrade];
        return (icon, power);
    }
}
