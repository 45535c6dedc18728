/*
 * Builds the page for one period of missions and the layer for flying points. Fill makes the plate
 * with the points and the chest bar, then the list with its hidden row template. A click on a
 * row's button goes to FlyPoints, which sends the points to the sum on the row's own page, and to
 * OnCollect. AddFlights must have run before that, because FlyPoints needs the animator's
 * instance.
 */
using static Grimhold.Meta.MissionDaylyWeeklyMenu;

namespace Grimhold.Content;

/// <summary>The page of a period: its bar with four chests, the time left, and the missions.</summary>
internal static class MissionPage
{
    private const float PlateHeight = 280;

    public static MissionDaylyWeeklyMenu Fill(Rect page, DailyType type)
    {
        var plate = page.AddChestPlate(PlateHeight);
        // Leaves 280 - 168 - 76 = 36 for the bar, whatever the plate's height, because the bottom
        // inset is derived from it.
        var bar = plate.Rect.AddElement("Bar").Stretch(112, 168, 82, PlateHeight - 204);
        var menu = page.Add(new MissionDaylyWeeklyMenu
        {
            type = type,
            pointsText = plate.AddIcon("Points", Icons.Bolt, 120).On(Anchor.TopLeft, 78, -96)
                .AddLabel("Sum", "", TextStyles.Amount).Sized(90, 60).On(Anchor.Center, -10, -88),
            timeCounter = plate.AddLabel("Time", "", TextStyles.Caption).AlongBottom(50, 10, sides: 20),
            Scroll = page.AddElement("Missions").Stretch(0, PlateHeight + Widgets.Gap, 0, 0).AddList("List"),
            missionItemTemplate = AddRow(page),
        });

        var thresholds = type == DailyType.Daily
            ? MissionAchievementController.DailyThresholds
            : MissionAchievementController.WeeklyThresholds;
        // Stretches are equally wide however far apart the thresholds lie: with four, the second
        // runs from 0.25 to 0.5 of the bar. Chests and fillings are added in the order of the
        // thresholds, so index i means the same step in both lists.
        foreach (var (index, points) in thresholds.Index())
        {
            menu.rewardItems.Add(new RewardItem());
            // Later chests are larger: 108, 118, 128 and so on.
            var (filling, number) = bar.AddStretch(index, thresholds.Count, menu.rewardItems[index], 108 + 10 * index);
            menu._advancementSliders.Add(filling);
            number.Text = $"{points}";
        }

        return menu;
    }

    /// <summary>The layer on which collected points fly to their sum. It serves both periods.</summary>
    public static void AddFlights(Rect body)
    {
        var flights = body.Put("Flights", new GenericRewardAnimator()).Stretch();
        // Hidden because it is only the base item for the flying pictures.
        var bolt = flights.AddIcon("Point", Icons.Bolt).Hidden();
        flights.references =
            new() { BaseItem = bolt.Object.Add(new ImageAnimationItem { Img = bolt }), DefaultLayer = flights.Rect };
    }

    private static MissionItem AddRow(Rect page)
    {
        var (card, icon, text, bar) = page.AddGoalRow();
        var points = card.Rect.AddElement("Points").Sized(190, 90).At(Anchor.Right, -24, 4);
        points.AddIcon("Icon", Icons.Bolt, 80).At(Anchor.Left);
        var reward = points.AddLabel("Amount", "", TextStyles.Heading, Anchor.Left).Stretch(80, 0, 0, 0);

        // Shares the strip on the right with the points, which the text and bar of the row leave
        // free.
        var collect = card.AddButton("Collect", "reward_claim").Sized(222, 128).At(Anchor.Right, -10, 2);
        collect.Label.Stretch(18, 16, 18, 32).Style = TextStyles.Amount with { Size = 36 };
        collect.Require<PressAnswer>().Click = SoundKeys.QuestStep;

        // Added last so that it covers the row, which still shows faintly through the cream.
        var done = card.AddImage("Collected", Skin.Plate, Palette.Cream.Faded(0.6f)).Stretch(4, 4, 4, 8);
        done.AddIcon("Tick", Icons.Check, 120).At(Anchor.Left, 22);

        var row = card.Object.Add(new MissionItem
        {
            icon = icon,
            descriptionText = text,
            advancementText = bar.Label,
            advancementSlider = bar.Filling,
            rewardText = reward,
            completeButton = collect,
            collectedView = done.Object,
        });
        // Wired ahead of OnCollect, since the flight reads the row's mission and starts at its
        // button.
        collect.OnClick.Wire(row, FlyPoints);
        collect.OnClick.Wire(row, it => it.OnCollect());
        return row;
    }

    private static void FlyPoints(MissionItem row)
    {
        // The row must sit below its menu, which is how one handler serves both the daily and the
        // weekly page.
        var (flights, page) = (GenericRewardAnimator.Instance!, row.FindAbove<MissionDaylyWeeklyMenu>()!);
        flights.AnimateCurrency(
            row.Mission!.missionPoints, steps: 5, row.completeButton.Rect, page.pointsText.Rect.ParentRect, new(80),
            useText: false, useCurrency: true, parent: flights.Transform, circleSize: 90, waitTime: 0.06f);
    }
}
