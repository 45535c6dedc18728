/*
 * Checks that a game which loses the focus leaves its progress to other devices and later gives
 * way to theirs. Device A plays and loses the focus, then another save is made, either by a real
 * stage B or by AccountDevices.SaveElsewhere, which leaves level 5. ExpectUnasked then starts A
 * again and wants the newer level without a conflict screen, while the last test wants that screen
 * as soon as the player returns.
 */
using Grimhold.Content;
using static Grimhold.Tests.AccountPlay;

namespace Grimhold.Tests;

/// <summary>What a game that has lost the focus leaves to the player's other devices.</summary>
public sealed class RestingGameTests : IDisposable
{
    private readonly AccountDevices _devices = new();

    public void Dispose() => _devices.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_leaves_a_game_open_goes_on_at_another_device_and_back_again_without_a_question(bool isSaving)
    {
        using (var a = _devices.Start("A"))
        {
            a.SignInAtLevel(3);
            // This save starts with level 3. Losing the focus right after the change to 6 must
            // still bring level 6 to the server, even with a save under way.
            if (isSaving) DataManager.Instance.SaveNow();
            SetLevel(6);
            App.SetFocus(false);
        }

        using (var b = _devices.Start("B"))
        {
            b.EnterAccountName("G");
            Assert.Equal("Level 6", b.ReadConflict().There);
            b.PressWhenShown("Keep Cloud");
            b.RunThroughReload();
            SetLevel(7);
            b.CloseWindow();
        }

        ExpectUnasked(level: 7);
    }

    [Fact]
    public void A_game_that_gets_the_focus_for_a_moment_still_gives_way_to_another_devices_save()
    {
        using (var a = _devices.Start("A"))
        {
            a.SignInAtLevel(3);
            a.Run(2);
            App.SetFocus(false);
            a.Clock.Advance(TimeSpan.FromMinutes(10));
            LocalServer.Current.Latency = 0.2;
            App.SetFocus(true);
            // The focus lasts just as long as one answer of the server takes, so it is lost again
            // while the game is barely through with its first request.
            a.Run(0.2);
            App.SetFocus(false);
            AccountDevices.SaveElsewhere();
            a.CloseWindow();
        }

        ExpectUnasked(level: 5);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void A_game_that_is_closed_without_coming_back_first_gives_way_to_another_devices_save(int hoursAway)
    {
        using (var a = _devices.Start("A"))
        {
            a.SignInAtLevel(3);
            a.Run(2);
            App.SetFocus(false);
            AccountDevices.SaveElsewhere();
            a.Clock.Advance(TimeSpan.FromHours(hoursAway));
            a.CloseWindow();
        }

        ExpectUnasked(level: 5);
    }

    /// <summary>
    /// The session lives one day: after 0.1 hours, or six minutes, it is still valid, after 30
    /// hours it has expired. The question must come within two seconds in both cases.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(30)]
    public void Who_comes_back_is_asked_before_he_has_played_on(double hoursAway)
    {
        using var a = _devices.Start("A");
        LocalServer.Current.Server.Settings.SessionLifetime = TimeSpan.FromDays(1);
        // Gets a session after the lifetime was changed, so that the new lifetime applies to it.
        Server.ReAuthenticate();
        a.SignInAtLevel(3);
        a.Run(2);
        App.SetFocus(false);
        AccountDevices.SaveElsewhere();
        a.Clock.Advance(TimeSpan.FromHours(hoursAway));
        LocalServer.Current.Latency = 0.3;
        App.SetFocus(true);
        a.RunUntil(Screens.IsOpen<IDataConflictScreen>, limit: 2);
    }

    private void ExpectUnasked(int level)
    {
        using var next = _devices.Start("A");
        // Gives a conflict screen two seconds to appear before its absence is checked.
        next.Run(2);
        Assert.Equal((level, false), (DataManager.Instance.CurrentLevel, Screens.IsOpen<IDataConflictScreen>()));
    }
}
