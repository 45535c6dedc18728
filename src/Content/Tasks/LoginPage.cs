/*
 * Lays out the login rewards from top to bottom: a grid of small days, the last day across the
 * full width, the time to the next reward, and a plate with the daily chests. Fill collects the
 * parts in a DailyRewardsCanvasScreen, whose lists are in the order of the days. The texts stay
 * empty and the reward pictures blank here, since this code only builds the widgets.
 */
using DailyRewards;

namespace Grimhold.Content;

/// <summary>The page of the login rewards: six small days, a wide seventh, and the row of daily chests.</summary>
internal static class LoginPage
{
    private const int Chests = 7;
    private const float DayHeight = 300;
    private const float ChestsHeight = 300;

    public static DailyRewardsCanvasScreen Fill(Rect page)
    {
        // Exactly two rows of 300 with the gap of 12 between them, so 612. More than six small
        // days would need another row here.
        var grid = page.AddGrid("Days", columns: 3).AlongTop(2 * DayHeight + 12);
        (grid.CellSize, grid.Spacing) = (new(270, DayHeight), new(12));
        var days = Enumerable.Range(1, DailyRewardsManager.Days - 1)
            .Select(day => AddDay(grid.Rect, day, 110)).ToList();
        // Must come after the small days, so that a slot's index is its day less one and the next
        // line finds the wide card at the end.
        days.Add(AddDay(page, DailyRewardsManager.Days, 150));
        // Starts at 624, which is the grid's 612 and one more gap.
        days[^1].Object.Rect.AlongTop(DayHeight, 2 * DayHeight + 24, sides: 3);

        return page.Add(new DailyRewardsCanvasScreen
        {
            DailyRewardsSlots = days,
            NextRewardTimeText = page.AddLabel("Time", "", TextStyles.Heading with { Size = 36 })
                .AlongBottom(70, ChestsHeight + 12, sides: 10),
            DailyChestsUI = AddChests(page.AddChestPlate(ChestsHeight).AlongBottom(ChestsHeight, sides: 4)),
        });
    }

    private static DailyRewardsSlot AddDay(Rect parent, int day, float pictureSize)
    {
        var card = parent.AddCard($"Day {day}");
        // The spacing grows with the picture: 6 for a small day at 110, 46 for the wide one at
        // 150.
        var row = card.AddRow("Rewards", spacing: pictureSize - 104).Sized(0, pictureSize).On(Anchor.Center, 0, -2);
        row.Object.Add(new FitSize { FitsHeight = false });
        row.Object.Add<ShrinkToParent>();
        var slot = card.Object.Add(new DailyRewardsSlot
        {
            BackgroundColor = card,
            BackgroundColorLocked = day == DailyRewardsManager.Days ? Skin.GoldCard : Skin.Card,
            BackgroundColorCollected = Skin.Slot,
            DayText = card.AddLabel("Day", "", TextStyles.Heading).AlongTop(60, 14, sides: 60),
            Outline = card.AddImage("Today", Skin.Outline, Palette.Green).Stretch(-2).Object,
            UnlockedImage = card.AddIcon("Tick", Icons.Check, 76).On(Anchor.TopRight, -26, -24).Object,
        });
        // Each card has room for three rewards, and a picture and its quantity share an index in
        // the two lists.
        for (var i = 0; i < 3; i++)
        {
            var picture = row.AddIcon("Reward", null, pictureSize);
            slot.RewardImages.Add(picture);
            slot.QuantityTexts.Add(
                picture.AddLabel("Quantity", "", TextStyles.Heading).Sized(pictureSize, 56).On(Anchor.Bottom, 0, -26));
        }

        return slot;
    }

    private static DailyChestsUI AddChests(Image plate)
    {
        plate.AddLabel("Title", "tasks_chests", TextStyles.Amount with { Size = 36 }).AlongTop(60, 14, sides: 24);
        // The bottom inset is the plate's height less 222 above and 36 for the bar, so the bar
        // stays 36 high if the plate grows.
        var bar = plate.Rect.AddElement("Bar").Stretch(96, 222, 62, ChestsHeight - 258);
        var row = plate.Object.Add(new DailyChestsUI
        {
            CurrentDay = bar.AddLabel("Today", "", TextStyles.Caption with { Color = Palette.Gold })
                .Sized(80, 56).On(Anchor.Left, -46),
        });
        for (var i = 0; i < Chests; i++)
        {
            var chest = new DailyChestItem();
            (var filling, chest._dayIndex) = bar.AddStretch(i, Chests, chest, 96);
            row.ChestItems.Add(chest);
            row.Sliders.Add(filling);
        }

        return row;
    }
}
