namespace Grimhold.Content;

/// <summary>The small screens of the piggy race: its rules, and the queue between two races.</summary>
public static class RacePopups
{
    public static void BuildIntro(PiggyRaceIntroScreen screen)
    {
        var body = screen.AsPopup("piggy_race_title", height: 1420).Body;
        AddPiggy(body, 380);

        var steps = body.AddColumn("Steps", spacing: 8).Stretch(0, 390, 0, 170);
        steps.Align = Anchor.Center;
        AddStep(steps, RaceLooks.Point, "piggy_race_step_score");
        AddStep(steps, Icons.Gem, "piggy_race_step_bank");
        AddStep(steps, Icons.Trophy, "piggy_race_step_share");
        screen.mainPrize = AddStep(steps, null, "piggy_race_step_hat");
        screen.mainPrizeStep = screen.mainPrize.Object.Parent!;

        body.AddButton("Continue", "piggy_race_go").Sized(480, 150).At(Anchor.Bottom)
            .OnClick.Wire(screen, s => s.UI_Close());
    }

    public static void BuildQueue(PiggyRaceQueueScreen screen)
    {
        var body = screen.AsPopup("piggy_race_title", height: 1220).Body;
        AddPiggy(body, 400);
        body.AddLabel("Queue", "piggy_queue_position", TextStyles.Heading).AlongTop(64, 410);
        screen._positionLabel = body.AddLabel("Position", "", TextStyles.Banner with { Size = 84 }).AlongTop(124, 474);
        body.AddTimerPill("Timer", 760, 88, out screen._anticipationTimer, usesFormat: true).At(Anchor.Top, 0, -630);
        body.AddLabel("Offer", "piggy_queue_skip", TextStyles.Note).AlongBottom(60, 166);

        var skip = body.AddButton("Skip", "", ButtonColor.Orange).Sized(420, 150).At(Anchor.Bottom);
        skip.Label.Style = TextStyles.Button with { LowerColor = null };
        (screen._startButton, screen._priceLabel) = (skip, skip.Label);
    }

    private static void AddPiggy(Rect body, float height)
    {
        var stage = body.AddStage(height, raysSize: height + 40);
        stage.AddIcon("Piggy", RaceLooks.Piggy, height - 50).Object.Add(new PopIn { From = 0.3f });
    }

    private static Image AddStep(Column steps, Sprite? icon, string textKey)
    {
        var card = steps.AddCard(textKey).Sized(800, 156);
        card.AddParagraph("Text", textKey, Anchor.Left).Stretch(160, 14, 24, 22).Style =
            TextStyles.Heading with { Size = 36 };
        return card.AddIcon("Icon", icon, 116).At(Anchor.Left, 24, 3);
    }
}
