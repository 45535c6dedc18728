/*
 * Puts the race's button on the heads-up display. AddTo lays three faces over one round button,
 * for waiting, ready and running; they start inactive, and PiggyRaceMenuWidget receives the state
 * component of each. AddGain ties the button to the animation of won points, which uses the
 * template from RaceGain.
 */
namespace Grimhold.Content;

/// <summary>The piggy's button on the heads-up display, with its three faces.</summary>
public static class RaceWidget
{
    public static void AddTo(Scene scene)
    {
        var entry = scene.AddToHud(HudSlot.PiggyRace);
        var button = entry.AddRoundButton("Race", RaceLooks.Piggy, ButtonColor.Violet, HudLayout.ButtonSize);
        // Fractions of the button, counted from the bottom left. The gap of 0.18 below, against
        // 0.02 above, lifts the piggy off the timer on the lower edge.
        button.Icon.Rect.Between(new Vector2(0.1f, 0.18f), new Vector2(0.9f, 0.98f));
        button.Object.Add<OpenPiggyWidgetButton>();

        var waiting = AddFace(button, "Waiting");
        AddTimer(waiting, out var timer);
        var ready = AddFace(button, "Ready");
        AddMark(ready);

        // The states need their timers and marks when they are created, so the waiting and ready
        // faces are built before this.
        entry.Add(new PiggyRaceMenuWidget
        {
            anticipationState = waiting.Add(new PiggyRaceAnticipationState { _timer = timer }),
            raceStartedState = ready.Add<RaceStartedState>(),
            raceRunningState = AddRunningFace(button),
            scoreAnim = AddGain(entry, button),
            intro = button.AddWidgetIntro(),
        });
    }

    private static RaceRunningState AddRunningFace(IconButton button)
    {
        var face = AddFace(button, "Running");
        AddTimer(face, out var timer);
        var score = face.AddCounter("Score", RaceLooks.Point).Sized(124, 46).On(Anchor.Left, -58, 8);
        // The counter is squeezed to 46 units, and its border shrinks in the same ratio, or the
        // pill's round ends would not fit.
        score.Require<Image>().BorderScale = 46 / Skin.Pill.Height;
        score.Icon.Sized(48).On(Anchor.Left, 22, 2);
        score.Label.Stretch(44, 0, 14, 2).Style = TextStyles.Caption with { Outline = 3 };

        // The tier badge is the ladder's view in its lone form, so its colours and number are made
        // the same way as on the race screen.
        return face.Add(new RaceRunningState
        {
            _timer = timer,
            _scoreCountLabel = score.Label,
            _race = face.AddElement("Own tier").Sized(44).On(Anchor.TopLeft, 10, -12).AddOwnTier(),
            _prizeBadge = AddMark(face),
        });
    }

    private static GetPadlockAnimation AddGain(Rect entry, IconButton button)
    {
        // The gains have a point of their own, 330 units left of the entry's centre and 260 below
        // it. The attractor's parent is the button, and the icon and burst that answer are the
        // button's too.
        return entry.Add(new GetPadlockAnimation
        {
            parentTransform = entry.AddElement("Gains").Sized(0).On(Anchor.Center, -330, -260),
            _padLockObject = RaceGain.BuildTemplate(),
            _psAttractor = SceneObject.Template("Attractor").Rect.Sized(0).Add<Attractor>(),
            _psAttractorParent = button.Rect,
            _widgetLock = button.Icon.Transform,
            _widgetVfx = button.Rect.AddEffect("Feedback", Effects.ScreenBurst),
            playDelay = 1,
        });
    }

    /// <summary>
    /// Stretched inside the button, so a face moves and scales with it. It stays inactive until its
    /// state is shown.
    /// </summary>
    private static Rect AddFace(IconButton button, string name)
    {
        var face = button.Rect.AddElement(name).Stretch();
        face.Object.SetActive(false);
        return face;
    }

    private static void AddTimer(Rect face, out ProgressTimerView timer) =>
        face.AddTimerPill("Timer", 124, 38, out timer).On(Anchor.Bottom, 0, 6);

    private static SceneObject AddMark(Rect face) => face.AddBadge().Sized(46).On(Anchor.TopRight, -14, -14).Object;
}
