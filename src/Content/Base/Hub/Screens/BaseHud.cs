/*
 * Builds the base's controls on the heads-up display and hands their parts to the components that
 * run them. AddHomeButton and AddBrainButton create both the widgets and the component, while
 * BuildWeaponPanel fills in the fields of a panel that it is given. The home button also registers
 * itself with the scene's UIManager, which therefore has to exist before that call.
 */
namespace Grimhold.Content;

/// <summary>The base on the heads-up display: the way home, the choice of weapons, and the editor's brain.</summary>
internal static class BaseHud
{
    private const float CardSide = 150;

    public static void AddHomeButton(Scene scene)
    {
        var entry = scene.AddHudButton(HudSlot.Base, HubIcons.Station, ButtonColor.Green);
        // Both icons share one button. This one starts hidden, and BaseButton gets the two as its
        // visuals for either direction.
        var away = entry.Button.AddIcon("To the story", Icons.Flag, 72).On(Anchor.Center, 2, 6).Hidden();
        var button = entry.Object.Add(new BaseButton
        {
            GoToBaseVisual = entry.Button.Icon.Object,
            GoToStoryVisual = away.Object,
            Notif = entry.Badge.notificObj,
        });
        entry.Button.OnClick.Wire(button, it => it.OnButtonClicked());
        entry.Button.AddSeasonOrnament(56).On(Anchor.BottomRight, -8, 18);

        var canvases = scene.Find<UI.Legacy.UIManager>()!;
        // There is one button for both layouts, so the normal and the alternate field get the same
        // rectangle, and below the same group. Leaving one unset would leave that variant without
        // a button.
        canvases._baseButtonRect = canvases._baseButtonAlternateRect = entry.Rect;
        var main = canvases._canvasMain;
        main._baseButtonGroup = main._baseButtonGroupAlternate = entry.Object.GetOrAdd<Group>();
        entry.Rect.AddRevengeDot(onlyOutsideOfBase: true).On(Anchor.TopLeft, 14, -14);
    }

    public static void AddBrainButton(Scene scene)
    {
        var canvas = scene.AddScreenCanvas("Brain button", CanvasOrders.HudScreens);
        canvas.Object.Add(new BaseUIElement { _isBaseElement = true });

        var button = canvas.AddRoundButton("Brain", Icons.Of(LootType.Brain_1), ButtonColor.Violet, size: 150)
            .At(Anchor.TopRight, -34, -300).Hidden();
        button.Object.Add(
            new BaseUpgradeNotification { _isAnyDefenceUpgrade = true, _view = BaseWidgets.SmallBadge(button) });
        var pill = button.AddRoundPill("Power", 210, 52).On(Anchor.Bottom, 0, -18);

        // The button starts hidden, so its component sits on the canvas, where it stays active and
        // can still bring the button up.
        canvas.Object.Add(new BaseBrainUIButton
        {
            _button = button,
            _canvas = button.Object,
            _tutorialHand = button.AddPointingHand(TutorialHandButton.FromLeft),
            _balanceItem = pill.Object,
            _balanceTxt = pill.AddLabel("Amount", "", TextStyles.Caption).Stretch(12, 0, 12, 2),
        });
    }

    /// <summary>Below the two buttons that the right column can have in the base. The list unfolds to the left.</summary>
    public static void BuildWeaponPanel(BaseWeaponSelectPanel screen)
    {
        // Distance from the top of the screen: the start of the column, two buttons with their
        // gaps, and 40 more. It is negated below because offsets from the top anchor go down with
        // negative values.
        const float top = HudLayout.ColumnTop + 2 * (HudLayout.ButtonSize + HudSlots.ButtonGap) + 40;

        var content = screen.Object.AddElement("Content").Stretch();
        var held = content.AddCard("Held").Sized(CardSide, CardSide + 10).At(Anchor.TopRight, -HudLayout.Edge, -top);
        held.Pressable().OnClick.Wire(screen, it => it.SwitchOpen());
        screen._currentWeaponImage = held.AddIcon("Weapon", null, 100).At(Anchor.Top, 0, -4);
        screen._currentWeaponDpsLabel = held.AddLabel("Power", "", TextStyles.Amount).AlongBottom(52, 12, sides: 8);
        screen.buttonImgTransform = held.AddIcon("Arrow", Icons.ArrowLeft, 48).On(Anchor.Left, -4).Transform;

        var (list, bar) = WeaponChoice.AddBars(content);
        // Shifted 150 + 50 = 200 to the left of the screen's right edge to clear the card, and 14
        // higher than the card's top.
        list.At(Anchor.TopRight, -CardSide - 50, -top + 14);
        bar._isBase = true;
        (screen.content, screen.scrollRect, screen.weaponSelectorBars) = (content.Object, list, [bar]);
        // The animator goes on the content, which holds the card and the list, so names that the
        // folding machine looks up must be found below it.
        screen.menuAnims = content.Add(new Animator { Machine = WeaponChoice.Folding, InRealTime = true });
    }
}
