using Zentar.BuiltInTransitions;

namespace Grimhold.Content;

/// <summary>The screens of the grid's editor. They leave the middle of the window to the grid.</summary>
internal static class GridScreens
{
    public static void BuildEditPanel(BaseDefenceGridEditPanel screen)
    {
        // It covers nothing, but whatever opened by itself would land on the player's work.
        screen.Object.Add<ScreenOwner>();

        var energy = screen.AddCounter("Energy", Icons.Bolt).Sized(320, 96).At(Anchor.Top, 0, -40);
        energy.Require<Image>().CatchesInput = true;
        energy.Object.Add(new BaseEnergyBudgetView { energyTmp = energy.Label });

        screen.backButton = screen.AddIconButton("Back", Icons.ArrowLeft).Sized(120, 124).At(Anchor.TopLeft, 24, -26);
        screen.exitButton = screen.AddCloseButton().At(Anchor.TopRight, -24, -26);
        screen.upgradesButton = screen.AddIconButton("Upgrades", Icons.Upgrade, ButtonColor.Orange).Sized(120, 124)
            .At(Anchor.TopRight, -24, -166);
        screen.objectPlacementModeButton = screen.AddOverBanner()
            .AddButton("Build", "grid_build", icon: Icons.Of(LootType.Hammer_1)).Sized(480, 160).At(Anchor.Bottom, 0, 70);

        var warning = screen.Put("Weak base", new Image { Sprite = Skin.Pill }).Sized(740, 120).At(Anchor.Top, 0, -160)
            .Hidden();
        warning.AddIcon("Icon", Icons.Warning, 92).At(Anchor.Left, 20);
        warning.AddLabel("Text", "grid_weak_base", TextStyles.Caption)
            .Stretch(120, 10, 30, 14).Wraps = true;
        screen.Object.Add(new BaseDefenceWarningPanelController { weakBaseView = warning.Object });
    }

    public static void BuildMenu(ObjectMenuScreen screen)
    {
        screen.transition = screen.Object.Add(new ScreenSlideTransition
        {
            openDirection = ScreenSlideTransition.Direction.Bottom,
            closeDirection = ScreenSlideTransition.Direction.Bottom,
            openEase = Ease.OutCubic,
            closeEase = Ease.InCubic,
        });

        // Its lower rim lies beyond the edge of the window, or behind that of the banner.
        var sheet = screen.AddOverBanner().Put("Window", new Mask()).Stretch().AddPanel("Sheet")
            .AlongBottom(620, -60, sides: -10);
        screen.removeButton = sheet.AddRoundButton("Remove", Icons.Bin, ButtonColor.Red).On(Anchor.TopRight, -110, 70);

        var tabs = sheet.AddRow("Categories", spacing: 4, Anchor.Left).AlongTop(112, 44, sides: 46);
        screen.categoryLayout = tabs.Rect;
        screen.categoryPrefab = AddTab(sheet);

        var hollow = sheet.Put("Strip", new Image { Sprite = Skin.Hollow }).Stretch(46, 166, 46, 84);
        var strip = hollow.Put("Window", new Mask()).Stretch(8, 0, 8, 0).AddRow("Cards", 3 * Widgets.Gap, Anchor.Left)
            .AlongLeft(0);
        strip.Padding = Widgets.Gap;
        strip.Object.Add(new FitSize { FitsHeight = false });
        screen.objectLayout = strip.Rect;
        screen.objectLayoutScrollRect = hollow.Object
            .Add(new ScrollView { Content = strip.Rect, Horizontal = true, Vertical = false }).WithArrows();

        var group = sheet.AddRow("Category", spacing: 8).Hidden();
        group.Object.Add(new FitSize());
        screen.categoryContainerPrefab = group.Rect;
        screen.objectPreviewPrefab = sheet.AddUnitCard("Card", withEnergy: true);
        screen.objectPreviewPrefab.Object.SetActive(false);
    }

    public static ObjectInteractionPanel BuildObjectPanel()
    {
        var canvas = SceneObject.Template("Object panel").Add(new Canvas { Mode = CanvasMode.FacingCamera });
        var body = canvas.Rect.AddElement("Body").Sized(0);

        var content = body.Put("Content", new Image { Sprite = Skin.Card }).Sized(340, 330).At(Anchor.Bottom, 0, 30);
        content.Object.Add(new PopIn { Sound = SoundKeys.PopupOpen });
        var picture = content.AddIcon("Picture", null, 130).At(Anchor.TopLeft, 22, -14);
        var cost = content.AddLabel("Energy", "", TextStyles.Title).Sized(160, 100).At(Anchor.TopRight, -20, -28);

        var tag = body.AddRoundPill("Level", 100, 44).At(Anchor.Bottom);

        return canvas.Object.Add(new ObjectInteractionPanel
        {
            _container = body.Transform,
            _canvasGroup = body.Add(new Group()),
            _raycaster = canvas,
            _content = content.Object,
            _unitImage = picture,
            upgradeButton = content.Rect.AddElement("Buy").Sized(290, 130).At(Anchor.Bottom, 0, 24).AsUpgradeButton(),
            levelTmp = tag.AddLabel("Text", "", TextStyles.Caption with { Size = 26, Outline = 3 }).Stretch(8, 0, 8, 2),
            energyCostView =
                cost.Object.Add(new BaseObjectEnergyCostView { energyCostTmp = cost, showBuyCost = false }),
            _updateScaleRelatively = true,
            _visibilityCurve = Curve.Lines((0, 1), (0.5f, 1), (0.8f, 0)),
        });
    }

    /// <summary>The part of a screen that an ad banner leaves free.</summary>
    private static Rect AddOverBanner(this SceneComponent screen)
    {
        var free = screen.Object.AddElement("Over the banner").Stretch();
        screen.Object.Add(new ShopMenuBannerLayoutAdjuster { content = free });
        return free;
    }

    private static ObjectCategoryButton AddTab(SceneComponent parent)
    {
        var tab = parent.AddButton("Tab", "", ButtonColor.Blue).Sized(248, 112).Hidden();
        tab.Label.Style = TextStyles.Amount;
        return tab.Object.Add(new ObjectCategoryButton
        {
            button = tab,
            categoryNameTmp = tab.Label,
            image = tab.Face,
            activeSprite = Skin.OrangeButton,
            inactiveSprite = Skin.BlueButton,
        });
    }
}
