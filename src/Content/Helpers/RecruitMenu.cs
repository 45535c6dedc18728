/*
 * Builds the recruit menu and hands the widgets that change later to HelpersCollectUI, whose
 * fields are the state shared by the methods here. AddTo creates the menu with Fill as the
 * callback for its content; Fill lays out the stage and the purchase buttons, with AddResult and
 * AddReel supplying the two larger parts. When the reel reports the end of its scroll, Celebrate
 * plays on it.
 */
namespace Grimhold.Content;

/// <summary>The menu of a recruit: the reel, what the helper does, and the ways to take it along.</summary>
internal static class RecruitMenu
{
    private const float FaceSize = 300;

    public static void AddTo(Scene scene, HelpersCollectUI view)
    {
        view.uIMenu = scene.AddMenu(
            "CanvasHelperCollect", "", (_, popup) => Fill(popup, view), height: 1260, closable: false);
        // The menu must exist before this line, as the new component sits on its object. The scene
        // must already hold the UIManager.
        scene.Find<UI.Legacy.UIManager>()!._helperCollect = view.uIMenu.Object.Add(new CanvasHelperCollect());
    }

    private static void Fill(PopupFrame popup, HelpersCollectUI view)
    {
        var body = popup.Body;
        view.titleText = popup.Title;
        var stage = body.AddImage("Stage", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(720, sides: 4);
        // The title's parent goes into view.result along with the result panel, so what is done to
        // the result takes in the whole ribbon and not just its text.
        var ribbon = popup.Title.Object.Parent!;
        ribbon.Add(new PopIn());
        view.result = [ribbon, AddResult(stage, view)];
        view.suspense = stage.AddLabel("Suspense", "helper_who", TextStyles.Title)
            .AlongTop(100, 500, sides: 30).Object;
        view.reel = AddReel(stage);
        // The wire needs view.reel, which the line above sets; the reel is also the target that
        // Celebrate receives.
        view.onScrollComplete.Wire(view.reel, reel => Celebrate(reel));

        view.PurchaseOptionsHandler = body.AddPurchaseOptions("Full time", new Vector2(400, 150))
            .At(Anchor.Bottom, 0, 160);
        view.PurchaseOptionsHandler.Object.Add<Group>();
        view.FreePurchaseButton = body.AddFreePurchase("Free").Sized(520, 132).At(Anchor.Bottom);
        view.FreePurchaseButton.Require<TextButton>().Face.Sprite = ButtonColor.Blue.Face();
        view.FreePurchaseButton.buttonTmp!.Style = TextStyles.Amount;
        view.FreePurchaseButton.Object.Add(new PopIn { From = 0.4f });
        view.FreePurchaseButton.onPurchaseComplete.Wire(view, v => v.TakeFree());
    }

    /// <summary>
    /// Both texts and the medal amount start empty and are reachable only through the view's
    /// fields. The returned object lets Fill group the panel with the ribbon.
    /// </summary>
    private static SceneObject AddResult(Image stage, HelpersCollectUI view)
    {
        var result = stage.Rect.AddElement("Result").Stretch();
        result.Add(new PopIn());
        result.AddRays(460).On(Anchor.Top, 0, -220);
        view.descriptionText = result.AddLabel("Effect", "", TextStyles.Title).AlongTop(90, 430, sides: 30);
        view.fullTimeText = result.AddLabel("Time", "", TextStyles.Banner).AlongTop(130, 540);

        var medals = result.AddImage("Medals", Skin.Pill).Sized(200, 84).At(Anchor.TopRight, -20, -20);
        view.medalsText = medals.AddLabel("Amount", "", TextStyles.Amount).Stretch(20, 6, 20, 10);
        view.medalsText.Sprites = [Icons.Medal];
        return result.Object;
    }

    private static HelperReel AddReel(Image stage)
    {
        // The frame is 350 wide and the window is inset by 25 on each side, which leaves 300,
        // exactly one FaceSize. A change to one of these numbers would crop the face or let a
        // neighbour show.
        var frame = stage.AddImage("Reel", Skin.Slot).Sized(FaceSize + 50).On(Anchor.Top, 0, -220);
        var strip = frame.Put("Window", new Mask()).Stretch(25).Rect.AddElement("Strip").Sized(FaceSize);
        frame.Rect.AddEffect("Burst", Effects.ScreenBurst);
        // The curve slows towards its end: it is at 0.6 by 0.35 and at 0.93 by 0.7, so the last
        // 0.3 adds only 0.07.
        return frame.Object.Add(new HelperReel
        {
            scrollTransform = strip,
            scrolImage = strip.AddIcon("Face", null, FaceSize),
            scrollCurve = Curve.Smooth((0, 0), (0.35f, 0.6f), (0.7f, 0.93f), (1, 1)),
        });
    }

    private static void Celebrate(HelperReel reel)
    {
        Sound.Play(SoundKeys.Reward);
        // Finds the "Burst" effect that AddReel put below the frame. The reel component sits on
        // that same frame, so the punch on the next line scales frame, window and face together.
        reel.FindBelow<Effect>()!.Play();
        reel.Transform.PunchScale(new Vector3(0.15f), 0.4f, vibrato: 4).InRealTime();
    }
}
