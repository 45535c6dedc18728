/*
 * Builds the scrolling list of achievements and the one hidden row that serves as its template.
 * AddRow lays out the widgets and hands them to an AchievementItem, which receives both card
 * sprites and the click.
 */
namespace Grimhold.Content;

/// <summary>The page of the achievements. A row turns golden when its step can be collected.</summary>
internal static class AchievementPage
{
    public static AchievementMenu Fill(Rect page) => page.Add(
        new AchievementMenu { Scroll = page.AddList("List").WithArrows(), achievementItemTemplate = AddRow(page) });

    /// <summary>
    /// The template hangs on the page itself, beside the list and not in it.
    /// </summary>
    private static AchievementItem AddRow(Rect page)
    {
        var (card, icon, text, bar) = page.AddGoalRow();
        var gems = card.AddSlot("Gems", Icons.Gem).Sized(132).At(Anchor.Right, -50, 3);
        var row = card.Object.Add(new AchievementItem
        {
            icon = icon,
            descriptionText = text,
            notificationImage = gems.AddBadge().Object,
            backgroundImage = card,
            notCompletedBackgroundSprite = Skin.Card,
            completedBackgroundSprite = Skin.GoldCard,
            backgroundShine = gems.Rect.AddHiddenEffect("Shine", Effects.ScreenTwinkle),
            rewardItem = card.Object.Add(
                new AchievementRewardItem { gemQuantity = gems.Amount, targetText = bar.Label, slider = bar.Filling }),
        });
        bar.Label.Align = Anchor.Right;
        // The whole card is the button, unlike a mission's row, which has a separate one for
        // collecting.
        card.Pressable().OnClick.Wire(row, it => it.OnRewardClicked());
        return row;
    }
}
