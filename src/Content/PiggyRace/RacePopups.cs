/*
 * Fills two popups of the race, handing the screens the labels and buttons that change later. Both
 * start from a stacked body, where the order of the calls is the order from top to bottom, and
 * both open with the picture from AddPiggy.
 */
namespace Grimhold.Content;

/// <summary>The small screens of the piggy race: its rules, and the queue between two races.</summary>
public static class RacePopups
{
    public static void BuildIntro(PiggyRaceIntroScreen screen)
    {
        var body = screen.AsPopup("piggy_race_title").Stacked(spacing: 10).Body;
        AddPiggy(body, 380);

        AddStep(body, RaceLooks.Point, "piggy_race_step_score");
        AddStep(body, Icons.Gem, "piggy_race_step_bank");
        AddStep(body, Icons.Trophy, "piggy_race_step_share");
        // Has no picture yet. The screen gets the image and, through its parent, the whole card,
        // so it can fill the one or switch the other.
        screen.mainPrize = AddStep(body, null, "piggy_race_step_hat");
        screen.mainPrizeStep = screen.mainPrize.Object.Parent!;

        body.AddButton("Continue", "piggy_race_go").Sized(480, 150)
            .OnClick.Wire(screen, s => s.UI_Close());
    }

    public static void BuildQueue(PiggyRaceQueueScreen screen)
    {
        var body = screen.AsPopup("piggy_race_title").Stacked().Body;
        AddPiggy(body, 400);
        body.AddLabel("Queue", "piggy_queue_position", TextStyles.Heading).Sized(800, 64);
        screen._positionLabel = body.AddLabel("Position", "", TextStyles.Banner with { Size = 84 }).Sized(800, 124);
        body.AddTimerPill("Timer", 760, 88, out screen._anticipationTimer, usesFormat: true);
        body.AddLabel("Offer", "piggy_queue_skip", TextStyles.Note).Sized(800, 60);

        // The button's own label serves as the price, so it starts empty. The style is a copy,
        // which leaves the shared button style as it was.
        var skip = body.AddButton("Skip", "", ButtonColor.Orange).Sized(420, 150);
        skip.Label.Style = TextStyles.Button with { LowerColor = null };
        (screen._startButton, screen._priceLabel) = (skip, skip.Label);
    }

    private static void AddPiggy(Rect body, float height)
    {
        // Both sizes follow the height: 380 gives rays of 420 and a piggy of 330.
        var stage = body.AddStage(height, raysSize: height + 40);
        stage.AddIcon("Piggy", RaceLooks.Piggy, height - 50).Object.Add(new PopIn { From = 0.3f });
    }

    /// <summary>
    /// The key names the card and picks its text. The result is the icon, not the card. The text
    /// starts at 160, past the icon's right edge at 24 + 116 = 140.
    /// </summary>
    private static Image AddStep(Rect body, Sprite? icon, string textKey)
    {
        var card = body.AddCard(textKey).Sized(840, 156);
        card.AddParagraph("Text", textKey, Anchor.Left).Stretch(160, 14, 24, 22).Style =
            TextStyles.Heading with { Size = 36 };
        return card.AddIcon("Icon", icon, 116).At(Anchor.Left, 24, 3);
    }
}
