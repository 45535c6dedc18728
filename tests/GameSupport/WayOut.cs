using Corvane.Utility.UICrawler;
using Grimhold.Content;
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>Gets from any screen back to play, by pointer and keys.</summary>
public static class WayOut
{
    /// <summary>The world runs, and no screen covers it. A button that lies in the world is no screen.</summary>
    public static bool IsPlaying =>
        !ApplicationState.IsReloading && !GameController.isOnLoading && !Time.IsPaused && Time.Scale > 0.99f
        && !Input.IsBlocked && (!ScriptedPlayer.IsScreenInTheWay || OnTop?.FindAbove<World>() is not null);

    private static SceneObject? OnTop => Pointers.HitsAt(Thumb.Home) is [var hit, ..] ? hit.Object : null;

    /// <summary>Closes whatever is open or opens by itself, until play has gone on for some seconds.</summary>
    /// <exception cref="TimeoutException">There is no way back to play.</exception>
    public static void ReturnToPlay(this Stage stage, double undisturbedSeconds = 2.5, double limit = 90)
    {
        var (end, playingSince) = (Time.Real.Seconds + limit, Time.Real.Seconds);
        for (var attempt = 0; Time.Real.Seconds < playingSince + undisturbedSeconds; stage.Run(0.25))
        {
            if (IsPlaying) continue;
            if (Time.Real.Seconds > end) throw new TimeoutException($"There is no way back to play: {Obstacles()}");

            stage.Run(0.5);
            if (!IsPlaying) TryToLeave(stage, attempt++);
            playingSince = Time.Real.Seconds;
        }
    }

    /// <summary>By Escape where a screen takes it, otherwise by one button after the other, or by a tap.</summary>
    private static void TryToLeave(Stage stage, int attempt)
    {
        // A video ends by itself, and a life that it pays can be the only way on.
        if (OnTop?.FindAbove<AdOverlay>() is not null) return;

        var buttons = ScriptedPlayer.ButtonsInReach.FindAll(button => button.FindAbove<CanvasMain>() is null);
        var plain = buttons.FindAll(button => button.FindAbove<PurchaseButton>() is null);
        if (plain.Count > 0) buttons = plain;

        // Screens that lead to each other in a circle must not get the same answers for ever.
        var next = attempt + attempt / 16;
        if (buttons.Exists(button => button.Get<EscapeAnswer>() is not null)) stage.Press(Key.Escape);
        else if (buttons.Count == 0 || attempt % 4 == 3) stage.Press(Thumb.Home);
        else stage.Press(ButtonReach.PointOn(buttons[next % buttons.Count])!.Value);
    }

    private static string Obstacles()
    {
        var buttons = string.Join(", ", ScriptedPlayer.ButtonsInReach.Select(button => button.Object.Path));
        return $"loading: {GameController.isOnLoading}; time scale: {Time.Scale}; "
            + $"paused by: [{string.Join(", ", Time.PausedBy)}]; blocked by: [{string.Join(", ", Input.BlockedBy)}]; "
            + $"on top: {OnTop?.Path}; in reach: [{buttons}]";
    }
}
