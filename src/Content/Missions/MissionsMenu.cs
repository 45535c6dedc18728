/*
 * Builds the popup that lists the side missions and gives each card's component to CanvasMissions,
 * which is stored in the UIManager. AddCard makes the common frame with a playable and a locked
 * face, and each mission's method then fills the foot and wires the buttons. When Fill runs, the
 * scene needs a UIManager, a Mission below the holder and a MissionBossAttack instance, since the
 * code uses them without a null check.
 */
namespace Grimhold.Content;

/// <summary>The list of side missions, with a card for each.</summary>
internal static class MissionsMenu
{
    private const float CardHeight = 350;
    private const float TextLeft = 220;

    /// <summary>
    /// The height also sets the height of each card's foot, so a change here moves more than the
    /// buttons.
    /// </summary>
    private static readonly Vector2 ButtonSize = new(260, 116);

    public static UIMenu AddTo(Scene scene, SceneObject holder) => scene.AddMenu(
        "Missions menu", "hud_missions", (menu, popup) => Fill(menu, popup, holder));

    private static void Fill(UIMenu menu, PopupFrame popup, SceneObject holder)
    {
        popup.Close.OnClick.Wire(menu, it => it.Close());
        var list = popup.Stacked().Body;
        menu.Object.Scene!.Find<UI.Legacy.UIManager>()!._missions = list.Object.Add(new CanvasMissions
        {
            menusParent = list.Object,
            uiMissionDM = AddSurvival(list, holder.FindBelow<Mission>()!),
            uiMissionProtector = AddProtector(list),
            uiMissionBossAttack = AddBossAttack(list, menu),
        });
    }

    /// <summary>
    /// Shares the card between two components: the bar handles the offers and the way into the
    /// mission, while the mission gets the objects that stand for its states.
    /// </summary>
    private static UIMissionDM AddSurvival(Rect list, Mission mission)
    {
        var (card, foot, locked) = AddCard(list, "survival", Icons.Of(WeaponType.Minigun));
        var bar = card.Add(new UIMissionDM { lockedLabelText = locked });

        var play = AddGo(foot, "mission_play");
        play.OnClick.Wire(mission, it => it.OnMissionStarted());
        play.OnClick.Wire(bar, it => it.GoToDM());

        // Two buttons and their gap are 2 * 260 + 8 = 528 wide. The foot is 840 - 2 * 24 = 792
        // wide, so the row starts at 264, just right of the cooldown pill, which ends at 240. It
        // would cover the prizes, which reach to 450.
        var payments = foot.AddRow("Reset", spacing: 8, Anchor.Right).AlongRight(2 * ButtonSize.X + 8);
        payments.AddPayments(bar, AdsPlacementType.ResetMissionDM, ButtonSize);
        bar.rewardedPurchaseButton.onPurchaseComplete.Wire(bar, it => it.AdsReset());

        // Free and the completed video both end in the bar's AdsReset.
        var free = foot.AddButton("Free", "l_free", ButtonColor.Orange).Sized(320, ButtonSize.Y).At(Anchor.Right);
        free.OnClick.Wire(bar, it => it.AdsReset());

        mission.playButtonObj = play.Object;
        (mission.resetAdsObj, mission.resetFreeObj) = (payments.Object, free.Object);
        mission.rewardBarObj = AddPrizes(foot, Icons.Gem);
        mission.timerBarObj = foot.AddCooldownPill(mission.timer).At(Anchor.Left, 10).Object;
        // Comes last, so that the mission's first update finds the button, prizes and timer
        // already in its fields.
        mission.UpdateUI();
        return bar;
    }

    private static UIMissionProtector AddProtector(Rect list)
    {
        var (card, foot, locked) = AddCard(list, "protector", LootType.Brain_1.Icon());
        var bar = card.Add(new UIMissionProtector { lockedLabelText = locked });
        AddPrizes(foot, Icons.Gem, Icons.Coin);
        AddGo(foot, "mission_open").OnClick.Wire(bar, it => it.ActivateMissionLadderUI());
        card.Add(new ProtectorABBarEnabler { activeWhenABEnabled = true }).Init();
        return bar;
    }

    /// <summary>
    /// Writes the locked text itself, with the unlock level, because this bar is given no label to
    /// fill. Availability is read once, when the card is built.
    /// </summary>
    private static UIMissionBossAttack AddBossAttack(Rect list, UIMenu menu)
    {
        var (card, foot, locked) = AddCard(list, "boss", Icons.Boss);
        var bar = card.Add(new UIMissionBossAttack());
        locked.Text = LocaHelper.GetText("mission_boss_locked", MissionBossAttack.instance.unlockLvl);
        bar.SetActiveMissionUI(MissionBossAttack.instance.IsAvailable);
        AddPrizes(foot, Icons.Gem, Icons.Outfit);

        var open = AddGo(foot, "mission_open");
        // The list is told to close before the boss attack's own menu is told to open.
        open.OnClick.Wire(menu, it => it.Close());
        open.OnClick.Wire(MissionBossAttack.instance, it => it.OpenMenu());
        card.Add(new BossAttackSetActiveActiveOnAB { isActive = true });
        return bar;
    }

    /// <summary>Returns the card, the foot of its playable face, and the text of its locked face.</summary>
    private static (SceneObject Card, Rect Foot, Label Locked) AddCard(Rect list, string name, Sprite icon)
    {
        // The name also makes the text keys: "boss" gives mission_boss and mission_boss_note, so a
        // new card needs both texts.
        var card = list.AddCard(name).Sized(840, CardHeight);
        card.AddSlot("Picture", icon).Sized(176).At(Anchor.TopLeft, 24, -22);
        // The bottom margin is 350 - 88 = 262, which leaves the title 350 - 20 - 262 = 68 high,
        // ending just above the note at 90.
        card.AddLabel("Title", $"mission_{name}", TextStyles.Heading with { Size = 48 }, Anchor.Left)
            .Stretch(TextLeft, 20, 24, CardHeight - 88);

        card.AddParagraph("Note", $"mission_{name}_note", Anchor.TopLeft).Stretch(TextLeft, 90, 24, 150);

        var foot = card.Rect.AddElement("Playable").AlongBottom(ButtonSize.Y, 26, sides: 24);
        var locked = card.AddImage("Locked", Skin.Pill).AlongBottom(88, 40, sides: 60);
        locked.AddIcon("Lock", Icons.Lock, 96).On(Anchor.Left, 36, 4);
        // The two faces overlap at the bottom of the card, so MissionUI gets both in order to show
        // one in place of the other.
        card.Object.Add(new MissionUI { activeMenuBar = foot.Object, dActiveeMenuBar = locked.Object });
        return (card.Object, foot, locked.AddLabel("Level", "", TextStyles.Amount).Stretch(100, 8, 30, 12));
    }

    private static TextButton AddGo(Rect foot, string textKey) =>
        foot.AddButton("Go", textKey).Sized(320, ButtonSize.Y).At(Anchor.Right);

    /// <summary>
    /// The caption and two icons take 170 + 2 * (8 + 84) = 354 of the row's 440; a third icon would
    /// need 446. The row is returned so that a mission can show or hide it.
    /// </summary>
    private static SceneObject AddPrizes(Rect foot, params Sprite[] icons)
    {
        var row = foot.AddRow("Prizes", spacing: 8, Anchor.Left).AlongLeft(440, 10);
        row.AddLabel("Caption", "mission_prizes", TextStyles.Note).Sized(170, 60);
        foreach (var icon in icons) row.AddIcon("Prize", icon, 84);

        return row.Object;
    }
}
