/*
 * Drives the application's life cycle through a Stage: loss of focus, a closing window, a sleeping
 * machine, opened addresses and planned notices. A test starts a stage, attaches handlers to App's
 * events, causes one happening and compares what the handlers noted down. App, Time, Files and
 * Notices are reached as static members, so a using ends one stage before another starts.
 */
using R3;

namespace Grimhold.Tests;

public sealed class AppTests
{
    [Fact]
    public void A_suspension_is_told_in_order_saves_at_once_and_counts_no_time()
    {
        using var stage = Stage.Start();
        var told = new List<string>();
        // A subscription first gets the present value; Skip(1) drops it, so the list begins with a
        // change.
        App.HasFocus.Skip(1).Subscribe(hasFocus => told.Add($"focus {hasFocus}"));
        App.Suspending += () => Prefs.SetInt("saved", told.Count);
        App.Resumed += away => told.Add($"away {away.TotalMinutes}");

        stage.Suspend(TimeSpan.FromMinutes(10));

        Assert.Equal(["focus False", "focus True", "away 10"], told);
        // The handler stores how much had been told when it ran: 1 means after the loss of focus
        // and before its return. Reading the file shows that the value was written out without a
        // call to save.
        Assert.Contains("\"saved\":1", Files.Read("preferences.json").Value);
        Assert.Equal(0, Time.Real.Seconds);
    }

    [Theory]
    [InlineData(0.5, 0.5)]
    [InlineData(60, 2)]
    public void A_closing_window_waits_for_a_held_exit_but_two_seconds_at_most_and_the_game_stands_still(
        double held, double waited)
    {
        using var stage = Stage.Start();
        // The value -1 cannot be a time, so an event that is not raised fails the test.
        var (savedAt, quitAt, played) = (-1.0, -1.0, -1.0);
        App.Suspending += async () =>
        {
            savedAt = Time.Real.Seconds;
            // Taken before the first await, so the hold exists when the event call returns and the
            // app can see that it must wait.
            using var hold = App.HoldExit();
            await Wait.RealSeconds(held);
        };
        App.Quitting += () => (quitAt, played) = (Time.Real.Seconds, Time.Game.Seconds);

        stage.CloseWindow();

        // savedAt keeps the time of the handler's last run. That it equals the time of quitting
        // means Suspending is raised again at the end of the wait, so what changed meanwhile is
        // saved too.
        Assert.Equal((waited, waited), (Math.Round(savedAt, 2), Math.Round(quitAt, 2)));
        Assert.Equal(0, played);
    }

    /// <summary>
    /// 0.01 hours are 36 seconds, too short to count as sleep; -8 stands for a clock that was set
    /// back.
    /// </summary>
    [Theory]
    [InlineData(8, true)]
    [InlineData(0.01, false)]
    [InlineData(-8, false)]
    public void A_machine_that_has_slept_under_a_focused_window_was_suspended(double hours, bool hasSlept)
    {
        using var stage = Stage.Start();
        stage.Step();
        var told = new List<string>();
        App.Suspending += () => told.Add("suspending");
        App.Resumed += away => told.Add($"away for {away.TotalHours} h");

        stage.Clock.Advance(TimeSpan.FromHours(hours));
        App.NoticeSleep();
        // The second call must add nothing, as the gap was already accounted for by the first.
        App.NoticeSleep();

        Assert.Equal(hasSlept ? ["suspending", $"away for {hours} h"] : [], told);
    }

    [Theory]
    [InlineData("https://example.org/help", true)]
    [InlineData("http://example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("example.org", false)]
    public void Only_web_addresses_are_opened(string url, bool isOpened)
    {
        using var stage = Stage.Start();

        App.OpenUrl(url);

        Assert.Equal(isOpened, ((HeadlessDesktop)App.Desktop).OpenedAddresses.Count == 1);
    }

    [Fact]
    public void Notices_are_replaced_and_withdrawn_by_id_and_fall_due_after_a_restart()
    {
        var folder = Directory.CreateTempSubdirectory();
        using (var stage = Stage.Start(userFolder: folder.FullName))
        {
            void Plan(int id, string title, int hours) =>
                Notices.Plan(new Notice(id, "main", title, "", stage.Clock.UtcNow.AddHours(hours)));

            // After three hours, 2 and 4 are due under one title, and 2 wins with the later time.
            // 1 is still ahead, 3 is gone, and the first plan for 2 has been overwritten.
            Plan(1, "much later", 9);
            Plan(2, "replaced", 1);
            Plan(2, "due", 2);
            Plan(4, "due", 1);
            Plan(3, "withdrawn", 1);
            Notices.Withdraw(3);
        }

        // The same user folder is all that links the two stages, so the plans must have been
        // stored there.
        using (var next = Stage.Start(userFolder: folder.FullName))
        {
            next.Clock.Advance(TimeSpan.FromHours(3));
            next.Step();

            // An older one with the same title has nothing to add.
            Assert.Equal(("due", 2), (Assert.Single(Notices.Shown).Title, Notices.Shown[0].Id));
            Assert.Equal("much later", Assert.Single(Notices.Planned).Title);
        }

        folder.Delete(recursive: true);
    }
}
