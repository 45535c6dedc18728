/*
 * Builds the whole tasks sheet under one menu controller. Build lays a strip of tabs, then adds
 * four pages in turn and hands the content area of each to MissionPage, LoginPage or
 * AchievementPage to fill. AddPage ties a page to its tab: the two go as a pair into
 * screen.maDatas, and the tab keeps their index for EnableMenu. The chest preview and the reward
 * popup are made last, both with slots from AddRewardIcon. BubblePlace then moves the preview's
 * bubble again in every late update.
 */
using static Grimhold.Meta.MissionDaylyWeeklyMenu;

namespace Grimhold.Content;

/// <summary>The sheet of the tasks with its four tabs, and the reward popup and the preview that lie over it.</summary>
internal static class TasksScreen
{
    /// <summary>
    /// Serves twice, as the height of the tab strip and as the top inset of the pages, so the two
    /// stay flush when it changes.
    /// </summary>
    private const float TabsHeight = 124;

    public static void Build(MissionAchievementMenuController screen)
    {
        var body = screen.AsScenePopup("hud_tasks", 1700).Body;
        var tabs = body.AddRow("Tabs", spacing: 0).AlongTop(TabsHeight);
        (tabs.FillsAlong, tabs.FillsAcross) = (true, true);

        // The order of these four calls is the order of the tabs and of maDatas, so moving one
        // changes the index by which EnableMenu finds its page.
        screen.DailyMissionScreen = MissionPage.Fill(AddPage("daily", new() { showDaily = true }), DailyType.Daily);
        screen.WeeklyMissionScreen = MissionPage.Fill(AddPage("weekly", new() { showWeekly = true }), DailyType.Weekly);
        screen.DailyRewardsScreen = LoginPage.Fill(AddPage("login", new() { showDailyReward = true }));
        screen.AchievementScreen = AchievementPage.Fill(AddPage("achievements", new() { showAchievement = true }));
        MissionPage.AddFlights(body);
        screen.ChestPreview = AddPreview(screen, body);
        screen.RewardPopup = AddRewardPopup(screen);

        // Returns the space below the page's line of explanation.
        Rect AddPage(string name, MissionAchievementNotificationButton badge)
        {
            var page = body.AddElement($"{name} page").Stretch(0, TabsHeight, 0, 0);
            // Pages start switched off; a click on a tab reaches them through EnableMenu.
            page.Object.SetActive(false);
            page.AddLabel("Hint", $"tasks_hint_{name}", TextStyles.Note).AlongTop(64, sides: 10);

            // The index is the length of maDatas before this page joins it. The first page added
            // to an empty array gets 0, the next one 1.
            var tab = AddTab(tabs, name, badge).Object
                .Add(new TasksTab { Menu = screen, Page = screen.maDatas.Length });
            // The handler captures no local. It gets menu and index from the TasksTab it is wired
            // to, so a copied tab can answer with its own fields.
            tab.Require<Button>().OnClick.Wire(tab, it => it.Menu.EnableMenu(it.Page));
            // Runs after the index was read above, and needs the switch button that AddTab has put
            // on the tab.
            screen.maDatas = [.. screen.maDatas, new(page.Object, tab.Require<MissionAchievementMenuSwitchButton>())];
            // Starts 70 down, 6 below the end of the hint, which is 64 high.
            return page.AddElement("Contents").Stretch(0, 70, 0, 0);
        }
    }

    private static TextButton AddTab(Row tabs, string name, MissionAchievementNotificationButton badge)
    {
        var tab = tabs.AddButton($"{name} tab", $"tasks_tab_{name}", ButtonColor.Blue);
        tab.Label.Style = TextStyles.Amount with { Size = 36 };
        var lit = tab.AddImage("Lit", ButtonColor.Orange.Face()).Stretch().Object;
        // The lit face stretches over the whole tab, so it goes first among the children, ahead of
        // the label.
        lit.SiblingIndex = 0;
        tab.Object.Add(new MissionAchievementMenuSwitchButton { aBGObject = lit, dBGObject = tab.Face.Object });
        // The badge comes from Build with one show flag set. It gets its image here, hidden at
        // first.
        badge.notificationImage = tab.AddBadge().Sized(50).On(Anchor.TopRight, -28, -16).Hidden().Object;
        tab.Object.Add(badge);
        return tab;
    }

    private static MissionAchievementChestPreview AddPreview(UIScreenBase screen, Rect sheet)
    {
        // A clear image over the full screen, so that a click anywhere on it reaches the preview's
        // OnClick.
        var cover = screen.Put("Chest preview", new Image { Color = Color.Clear }).Stretch().Hidden();
        // Has no size and so acts as a point: BubblePlace takes its centre as the target for
        // pointer and bubble.
        var chest = cover.Rect.AddElement("Chest").Sized(0);
        var pointer = chest.AddImage("Pointer", null, Palette.Navy).Sized(40).On(Anchor.Center);
        // The turned square reaches about 28 from its centre. Placed at 66, it begins near 38, and
        // the bubble, which is added later and starts at 62, leaves just the tip in view.
        pointer.Transform.Rotate(new Vector3(0, 0, 45));
        var bubble = chest.AddImage("Bubble", Skin.Plate, Palette.Navy).On(Anchor.Center);
        bubble.Object.Add(new BubblePlace { Pointer = pointer.Rect, Sheet = sheet });
        var row = bubble.Object.Add(new Row { Spacing = 8, Padding = 12, Align = Anchor.Center });
        bubble.Object.Add<FitSize>();
        bubble.Object.Add(new PopIn());

        var preview = cover.Object.Add(
            new MissionAchievementChestPreview { VisualRoot = chest, slots = [AddRewardIcon(row, 136)] });
        cover.Object.Add(new Button { PressedScale = 1 }).OnClick.Wire(preview, it => it.OnClick());
        cover.Object.Add<EscapeAnswer>();
        return preview;
    }

    private static MissionAchievementRewardPopup AddRewardPopup(UIScreenBase screen)
    {
        var frame = screen.AddInnerPopup("Reward popup", "reward_title", closable: false).Stacked();
        var stage = frame.Body.AddStage(410, raysSize: 480);

        var row = stage.AddRow("Rewards").Stretch();
        var popup = frame.Object.Add(
            new MissionAchievementRewardPopup { rewardPopupIcons = [AddRewardIcon(row, Widgets.SlotSize)] });
        // The popup is built with closable: false, so this button carries both the collecting and
        // the EscapeAnswer.
        var claim = frame.Body.AddButton("Claim", "reward_claim");
        claim.Require<PressAnswer>().Click = SoundKeys.Reward;
        claim.Object.Add<EscapeAnswer>();
        claim.OnClick.Wire(popup, it => it.Collect());
        return popup;
    }

    private static MissionAchievementRewardPopupIcon AddRewardIcon(Row row, float size)
    {
        var slot = row.AddSlot("Reward", null).Sized(size);
        return slot.Object.Add(new MissionAchievementRewardPopupIcon { icon = slot.Icon, quantityText = slot.Amount });
    }

    /// <summary>Keeps a bubble on its sheet: below what lies high up, above the rest, and inside both edges.</summary>
    private sealed class BubblePlace : Element
    {
        /// <summary>
        /// From the chest's centre to the near edge of the bubble, in canvas units.
        /// </summary>
        private const float Distance = 62;

        [Authored] public Rect Pointer = null!;
        [Authored] public Rect Sheet = null!;

        protected override void OnLateUpdate()
        {
            var (sheet, target) = (Sheet.ScreenBox, Rect.ParentRect!.ScreenBox.Center);
            // Y grows upwards: a target above the sheet's middle gives -1 and puts the bubble
            // below it.
            var (half, side) = (Rect.Size / 2, target.Y > sheet.Center.Y ? -1 : 1);
            // The box is in screen units, hence the division by the canvas scale. With the target
            // 40 from the left edge and a half width of 100, left is 60, and the bubble moves 60
            // to the right.
            var left = (sheet.Min.X - target.X) / Canvas.Scale + half.X;
            var right = (sheet.Max.X - target.X) / Canvas.Scale - half.X;

            Pointer.Position = new Vector2(0, (Distance + 4) * side);
            // Zero, centred on the chest, is kept while it lies between the limits. For a bubble
            // wider than the sheet left exceeds right, and left wins.
            Rect.Position = new Vector2(MathF.Max(left, MathF.Min(0, right)), (Distance + half.Y) * side);
        }
    }

    /// <summary>Tells a copy of the screen which page its tab shows.</summary>
    private sealed class TasksTab : SceneComponent
    {
        [Authored] public MissionAchievementMenuController Menu = null!;
        [Authored] public int Page;
    }
}
