/*
 * Builds a screen's entrance and exit as lists of tween items and stores the result in the
 * screen's transition field. The entrance runs through the screen's root, the given parts in
 * argument order, and last an empty element whose own action list plays the confetti.
 */
namespace Grimhold.Content;

/// <summary>The entrance of a sheet that congratulates.</summary>
internal static class Celebration
{
    /// <summary>Gives a screen its transition: the sheet springs up, then its parts in turn, then confetti.</summary>
    public static void Celebrates(this UIScreenBase screen, PopupFrame popup, params Element[] parts)
    {
        var cannon = popup.Rect.AddElement("Cannon");
        // The confetti does not start here: it is the intro step of this element, which the last
        // transition item, of type callback, targets.
        cannon.Add(new GenericUIActions
        {
            introSteps =
            [
                new()
                {
                    type = GenericUIActions.ActionStep.ActionType.PlayParticles,
                    particleSystem = cannon.AddEffect("Confetti", Effects.ScreenConfetti),
                },
            ],
        });

        var transition = screen.Object.Add(new GenericUITransitionsBase
        {
            _introTransitions =
            [
                new() { TargetUIItem = screen.Object.Rect },
                .. parts.Select(part => new TransitionItem { TargetUIItem = part.Rect }),
                new() { TargetUIItem = cannon, TransitionType = UITransitionType.callback },
            ],
            _outroTransitions = [new() { TargetUIItem = screen.Object.Rect, EaseType = Ease.InBack }],
            _sequenceInitDelay = 0,
            _sequenceFinalDelay = 0,
            _tweenInterval = 0.07f,
            _tweenGlobalDuration = 0.25f,
            _globalEaseType = Ease.OutBack,
        });
        // These calls follow the initialiser, since the items and the global interval, duration
        // and ease have to be set by then.
        transition.UpdateIntroIntervals();
        transition.UpdateIntroDurations();
        transition.UpdateIntroEaseTypes();
        screen.transition = transition;
    }
}
