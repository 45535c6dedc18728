/*
 * Runs the first step as one sequence: it waits for a free screen, holds the screen and the player
 * still, shows the panels and the brain, then gives both back before reporting completion.
 */
namespace Grimhold.Base;

/// <summary>Asks for the base's name, and shows its brain.</summary>
public sealed class TutorialStep1 : TutorialStepBase
{
    [Authored] public CameraFocuser _tutorialFocuser = null!;

    /// <summary>Seconds of real time for the camera to reach the brain.</summary>
    [Authored] public float _showBrainPowerDelay = 1.5f;

    protected override async Task ProcessTutorialStepInternal()
    {
        await WhenScreenIsFree();
        await Wait.RealSeconds(1, Token);
        // Something may have opened during the second's pause, so the screen is checked again
        // before it is taken.
        await WhenScreenIsFree();
        var owner = TakeScreen();
        PlayerController.instance.Toggle(false);
        // A name such as "Base12" brings up the naming panel; one without either prefix skips it.
        if (IsGenerated(BaseDefence.Save.BaseName)) await Explain<IT1BaseNamePanel>();

        _tutorialFocuser.BeginFocus();
        await Wait.RealSeconds(_showBrainPowerDelay, Token);
        await Explain<IT1BrainActivationPanel>();
        _tutorialFocuser.StopFocus();
        Object.Remove(owner);
        PlayerController.instance.Toggle(true);
        CompleteTutorial();
    }

    private static bool IsGenerated(string name) => name.StartsWith("base", StringComparison.OrdinalIgnoreCase)
        || name.StartsWith("player", StringComparison.OrdinalIgnoreCase);
}
