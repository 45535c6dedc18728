/*
 * Tests the order in which popups and screen tasks open when several are waiting. Requests carry a
 * priority, and the lowest number goes first. Each test fills a queue, lets the stage run where a
 * wait is needed, and then closes the visible screens in turn to read the order.
 */
using Corvane.UIFramework.ScreenQueueManager;
using UI.Management;

namespace Grimhold.Tests;

public sealed class PopupQueueTests : IDisposable
{
    private readonly ScreenBench _bench = new(moving: false);

    private PopupQueueHandler Queue => _bench.Ui.PopupQueue;

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void Popups_asked_for_together_open_by_priority_after_a_short_wait_without_input()
    {
        // The short wait before the first popup has to pass even while the game is paused.
        Time.Pause(this);
        Queue.Add(typeof(First), new(true, 0));
        // Without this removal the old priority 0 would still count; the new request puts First
        // last with 5.
        Queue.Remove(typeof(First));
        Queue.Add(typeof(First), new(true, 5));
        Queue.Add(typeof(Second), new(true, 1));
        Queue.Add(typeof(Third), new(true, 3));
        _bench.Stage.Run(0.25);
        Assert.Equal((true, ""), (Input.IsBlocked, _bench.Stack));

        _bench.Stage.Run(0.1);
        // The count of 3 includes the popup that is now open.
        Assert.Equal((false, 3), (Input.IsBlocked, _bench.Ui.PopUpQueueCount));
        Assert.Equal(["Second", "Third", "First"], CloseOneByOne());
    }

    [Fact]
    public void Behind_an_open_popup_one_waits_in_its_turn_or_is_refused_and_none_is_queued_twice()
    {
        var refusals = 0;
        _bench.Ui.Open<IFirst>();
        _bench.Stage.ExpectError("to queue again");

        var impatient = new NoteProperties { OnFailedToShow = () => refusals++ };
        // The first value, false, means that it will not wait: with First open, the request is
        // refused and its callback runs. The refusal leaves no trace, so Second can be queued
        // below.
        Assert.False(Queue.Add(typeof(Second), new(false, 0), impatient));
        Assert.True(Queue.Add(typeof(Third), new(true, 1)));
        Assert.True(Queue.Add(typeof(Second), new(true, 2)));
        // Third is already waiting. The repeat is logged as an error and does not raise its
        // priority from 1 to 0.
        Assert.False(Queue.Add(typeof(Third), new(true, 0)));

        Assert.Equal(1, refusals);
        Assert.Equal(["First", "Third", "Second"], CloseOneByOne());
    }

    [Fact]
    public void Screen_tasks_run_by_priority_and_one_that_cannot_open_does_not_hold_up_the_rest()
    {
        var tasks = new ScreenQueueManager();
        // Second can no longer be opened, and its place between the other two shows that the queue
        // steps over it.
        _bench.Frame.RemoveScreenInfo(typeof(Second));

        tasks.AddToQueue(new ScreenTask<First>(3, frame: _bench.Frame));
        tasks.AddToQueue(new ScreenTask<Second>(2, frame: _bench.Frame));
        tasks.AddToQueue(new ScreenTask<Third>(1, frame: _bench.Frame));
        _bench.Stage.Step(2);

        Assert.Equal(["Third", "First"], CloseOneByOne());
    }

    /// <summary>
    /// Goes on only while exactly one screen is visible, so overlapping popups end the loop early
    /// and shorten the list. No frames run between closings: the next popup must appear at once.
    /// </summary>
    private List<string> CloseOneByOne()
    {
        var order = new List<string>();
        while (_bench.Layer.GetVisibleScreens() is [var only])
        {
            order.Add(only.Object.Name);
            only.UI_Close();
        }

        return order;
    }
}
