/*
 * Builds the protector's level menu and result menu and connects their widgets to the components
 * that drive them. AddLadder and AddResults each add a component and register a menu, and a
 * callback, FillLadder or FillResults, makes the content once it is given the popup. The callbacks
 * write the widgets into the component's fields and put a canvas on the scene's UIManager. AddRung
 * makes the card of one level, with two bars from AddRungReward.
 */
namespace Grimhold.Content;

/// <summary>The protector's ladder and its results.</summary>
internal static class ProtectorScreens
{
    private const float RungHeight = 200;

    /// <summary>
    /// Puts the view on the run's own object. The number of levels is only captured here, and
    /// FillLadder turns it into rungs later.
    /// </summary>
    public static MissionLadderUIMenu AddLadder(Scene scene, MProtectorController run, UIMenu missionsMenu, int levels)
    {
        var view = run.Object.Add(
            new MissionLadderUIMenu { titleKey = "mission_protector", mainMissionsMenu = missionsMenu });

        // The callback captures the view, so the view has to exist before the menu, and the menu
        // is stored in it afterwards.
        view.laderMenu = scene.AddMenu(
            "Protector ladder", "", (_, popup) => FillLadder(popup, view, run, levels), height: 1400);

        return view;
    }

    public static MprotectorResultsController AddResults(Scene scene, SceneObject owner)
    {
        // Made before the menu, because the callback fills the fields of this same component.
        var results = owner.Add(new MprotectorResultsController());
        results.menu = scene.AddMenu(
            "Protector results", "", (_, popup) => FillResults(popup.Stacked(), results), closable: false);

        return results;
    }

    private static void FillLadder(PopupFrame popup, MissionLadderUIMenu view, MProtectorController run, int levels)
    {
        var canvas = popup.Object.Add(new CanvasMissionProtector());
        // The scene and its UIManager must exist by the time the popup is filled; a missing one
        // ends in a null reference here.
        run.Object.Scene!.Find<UI.Legacy.UIManager>()!._missionProtector = canvas;
        popup.Close.OnClick.Wire(canvas, it => it.DeactivateMissionLadderUI());

        var ladder = run.missionLadder;
        // The last inset of 100 keeps the list clear of the timer strip, which takes 80 along the
        // bottom, so 20 stay free between them.
        var list = popup.Body.AddList("Levels").Stretch(0, 0, 0, 100).WithArrows();
        popup.Body.AddElement("Reset").AlongBottom(80).AddDailyTime("mission_starts_over").Follow(ladder.mainTimer);

        view.titleText = popup.Title;
        // Levels count from 1 but the array from 0: with 3 levels the rungs are 1, 2 and 3, at
        // indices 0, 1 and 2.
        view.missionLadderUIParts =
            [.. Enumerable.Range(1, levels).Select(level => AddRung(list.Content, level, ladder))];

        // Comes last, when the title and the rungs are already in the view for the refresh to
        // reach.
        run.UpdateUILadder();
    }

    /// <summary>
    /// Creates the widgets for all states of a rung together and hands them to its part. The level
    /// goes only into the card's name; the label on the medal starts empty.
    /// </summary>
    private static MissionLadderUIPart AddRung(Rect list, int level, MissionLadder ladder)
    {
        var card = list.AddCard($"Level {level}").Sized(800, RungHeight);
        var buttons = card.Object.Add(new UIMissionPartProtector());
        var medal = card.AddImage("Number", Skin.Disc, Palette.Teal).Sized(116).At(Anchor.Left, 22, 4);

        var play = card.AddButton("Go", "mission_play").Sized(260, 124).At(Anchor.Right, -20, 4);
        play.OnClick.Wire(buttons, it => it.GoToMission());

        var video = card.AddMissionVideo("Video", AdsPlacementType.ResetMissionProtector).Sized(260, 104)
            .At(Anchor.BottomRight, -20, 18);

        // The tick and the lock share one place, the middle of the play button: its right edge is
        // at -20 and its width is 260, so -20 - 130 = -150. Shown together they would overlap.
        var part = card.Object.Add(new MissionLadderUIPart
        {
            lvlText = medal.AddLabel("Level", "", TextStyles.Title).Stretch(0, 0, 0, 6),
            playButtonObj = play.Object,
            completeButtonObj = card.AddIcon("Done", Icons.Check, 120).On(Anchor.Right, -150, 4).Object,
            lockObj = card.AddIcon("Lock", Icons.Lock, 110).On(Anchor.Right, -150, 4).Object,
            adsResetButtonObj = video.Object,
            freeInBarObj = card.AddCooldownPill(ladder.freeResetTimer).At(Anchor.TopRight, -34, -12).Object,
            bgImage = card,
            notCompleteBGSprite = Skin.Card,
            completeBGSprite = Skin.GoldCard,
            uIEffect = card.Object.Add(new Group()),
            uIResourcesRewardBars = [AddRungReward(card, line: 0), AddRungReward(card, line: 1)],
        });

        // The reset takes two steps: the finished purchase calls the part, and the part's own
        // event then calls the mission buttons.
        video.onPurchaseComplete.Wire(part, it => it.AdsReset());
        part.onAdsResetButtonPressed.Wire(buttons, it => it.AdReset());
        return part;
    }

    private static UIResourcesRewardBar AddRungReward(Image card, int line)
    {
        var bar = card.Rect.AddElement("Reward").Sized(360, 76).At(Anchor.Left, 156, 44 - line * 80);
        return bar.Add(new UIResourcesRewardBar
        {
            icoImage = bar.AddIcon("Icon", null, 72).At(Anchor.Left),
            descriptionText = bar.AddLabel("Amount", "", TextStyles.Heading with { Size = 36 }, Anchor.Left)
                .Stretch(84, 0, 0, 0),
        });
    }

    private static void FillResults(PopupFrame popup, MprotectorResultsController results)
    {
        var body = popup.Body;
        results.statusText = popup.Title;
        // Takes the parent of what AddEmblem returns, so that switching the object reaches
        // everything under that parent and not the icon alone.
        results.victoryObj = body.AddEmblem(Icons.Trophy).Object.Parent!;
        results.defeatObj = body.AddEmblem(Icons.Skull, shines: false).Object.Parent!;

        var rewards = body.AddImage("Rewards", Skin.Hollow).Sized(720, 240)
            .AddColumn("Bars").Stretch(20);

        // Gems come before coins, as in the loot that ProtectorTable.LevelOf lists for a level.
        results.uIResourcesRewardBars = [rewards.AddResourcesBar("Gems"), rewards.AddResourcesBar("Coins")];
        results.gearShardItemView = body.AddShardStrip();

        var video = body.AddDouble(AdsPlacementType.X2RewardProtector);
        var leave = body.AddLeavePlace();
        var decline = leave.AddLeave("No thanks", "mission_no_thanks", ButtonColor.Blue);
        var next = leave.AddLeave("Next", "mission_continue", ButtonColor.Green);
        var canvas = popup.Object.Add(new CanvasProtectorResults
        {
            adsButtonObj = video.Object,
            noThanksObj = decline.Object,
            nextButtonObj = next.Object,
        });

        video.onPurchaseComplete.Wire(canvas, it => it.OnAdsButtonPressed());
        decline.OnClick.Wire(canvas, it => it.OnNoThanks());
        next.OnClick.Wire(canvas, it => it.OnNextButtonPressed());
        results.Object.Scene!.Find<UI.Legacy.UIManager>()!._protectorResults = canvas;
    }
}
