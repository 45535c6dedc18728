/*
 * Tests two queues that share the screen: ActionQueue, which runs flows one after another by
 * priority, and the menu queue, which shows one UIMenu at a time. Flows wait while a menu is
 * shown, and may block input while they run. Tests add flows or open menus, step the stage, and
 * compare what started and when. The constructor sets up the menu controller and the signal before
 * the queue is initialised, and the queue is disposed before the bench.
 */
namespace Grimhold.Tests;

public sealed class QueueTests : IDisposable
{
    private readonly ScreenBench _bench = new();
    private readonly SignalBus _signals = new();
    private readonly ActionQueue _queue;
    /// <summary>
    /// Filled by the flows made with Flow, in the order in which they start; flows built directly
    /// from ActionPair leave no entry.
    /// </summary>
    private readonly List<(int Priority, int Frame)> _started = [];

    public QueueTests()
    {
        new SceneObject("Menus").Add<MenusQueueController>();
        _signals.Declare<EnqueueActionRequestSignal>();
        _queue = new ActionQueue(_signals, _bench.Ui);
        _queue.Initialize();
    }

    private Stage Stage => _bench.Stage;

    private int[] Order => [.. _started.Select(start => start.Priority)];

    public void Dispose()
    {
        _queue.Dispose();
        _bench.Dispose();
    }

    [Fact]
    public void Flows_wait_for_the_menus_and_then_run_by_priority_two_frames_apart()
    {
        var (shown, waiting) = (Menu(), Menu());
        shown.Open();
        waiting.Open();
        _queue.AddAction(Flow(2000));
        // A request by signal joins the same queue as AddAction, and here it even goes first.
        _signals.Fire(new EnqueueActionRequestSignal(Flow(0)));
        _queue.AddAction(Flow(500));
        Stage.Run(1);
        Assert.Empty(_started);

        // waiting is never closed, yet the flows run once shown is gone.
        shown.Close();
        Stage.Run(1);

        var first = _started[0].Frame;
        // The order is by number, lowest first, not by arrival (2000, 0, 500), with two frames
        // from one start to the next.
        Assert.Equal([(0, first), (500, first + 2), (2000, first + 4)], _started);
        Assert.False(_queue.IsActive);
    }

    [Fact]
    public void An_urgent_flow_overtakes_those_that_wait_but_not_the_one_that_runs_and_blocks()
    {
        var running = new TaskCompletionSource();
        _queue.AddAction(new ActionPair(_ => running.Task, 10, InteractionBlockType.UiInteraction));
        _queue.AddAction(Flow(500));
        Stage.Step(5);
        _queue.AddAction(Flow(0));
        Stage.Step(5);
        // The running flow records nothing, so an empty list means that neither the flow with 500
        // nor the urgent one started beside it.
        Assert.Empty(_started);
        Assert.True(Input.IsBlocked);

        running.SetResult();
        Stage.Step(10);

        Assert.Equal([0, 500], Order);
        Assert.False(Input.IsBlocked);
    }

    [Fact]
    public void A_flow_that_fails_is_logged_and_frees_the_input_for_the_next()
    {
        Stage.ExpectError("broken intro");
        // The exception is thrown before there is a task to wait for, and it must still release
        // the input block.
        _queue.AddAction(
            new ActionPair(() => throw new IOException("broken intro"), 0, InteractionBlockType.UiInteraction));
        _queue.AddAction(Flow(1));

        Stage.Step(2);

        Assert.Equal([1], Order);
        Assert.False(Input.IsBlocked);
    }

    /// <summary>
    /// With 0 frames the scene changes before the first flow has begun; with 5 it changes while
    /// that flow runs.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void A_change_of_scene_drops_what_waits_and_later_flows_run_one_at_a_time(int framesBefore)
    {
        Scenes.Register("Next", scene => scene.Add("Menus").Add<MenusQueueController>());
        // This task never ends, so only the change of scene can free the queue from it.
        _queue.AddAction(new ActionPair(_ => new TaskCompletionSource().Task, 0));
        _queue.AddAction(Flow(1));
        Stage.Step(framesBefore);
        Stage.Await(Scenes.Load("Next"));

        var running = new TaskCompletionSource();
        _queue.AddAction(new ActionPair(_ => running.Task, 2));
        _queue.AddAction(Flow(3));
        Stage.Run(1);
        // Empty for two reasons: Flow(1) was dropped with the old scene, and Flow(3) waits for the
        // flow that is still running.
        Assert.Empty(_started);

        running.SetResult();
        Stage.Run(1);
        Assert.Equal([3], Order);
    }

    [Fact]
    public void A_menu_holds_the_world_and_the_next_menu_until_its_closing_clip_is_over()
    {
        var (first, second) = (Menu(closingSeconds: 0.5f), Menu());
        first.pause = true;
        first.Open();
        second.Open();
        Stage.Step(2);
        Assert.True(TimeManager.IsPaused);

        first.Close();
        // Input is blocked from the call to Close, not from the next frame, so nothing can be
        // pressed during the clip.
        Assert.True(Input.IsBlocked);

        // RunUntil gives the seconds that passed: the clip's 0.5, run in spite of the pause, and a
        // few frames for the next menu to appear.
        Assert.InRange(Stage.RunUntil(() => second.isActive), 0.5, 0.55);
        Assert.False(first.isActive || TimeManager.IsPaused || Input.IsBlocked);
    }

    [Fact]
    public void Only_a_fast_close_takes_a_waiting_menu_out_of_the_queue_and_a_destroyed_one_is_skipped()
    {
        var (fast, destroyed, closed) = (Menu(), Menu(), Menu());
        foreach (var menu in new[] { fast, destroyed, closed }) menu.Open();

        // No frame has run since the menus were opened, so all three still wait. CloseFast removes
        // its menu from the queue, while an ordinary Close has no effect on one that is not shown
        // yet.
        fast.CloseFast();
        destroyed.Object.Destroy();
        closed.Close();
        Stage.Step();

        Assert.False(fast.isActive);
        Assert.Equal((true, UIMenu.State.Open), (closed.isActive, closed.state));
    }

    [Fact]
    public void A_menu_that_is_opened_while_it_closes_stays()
    {
        var menu = Menu(closingSeconds: 0.5f);
        menu.Open(over: true);
        Stage.Step();
        menu.Close();

        // The close started above would end after 0.5 seconds. The run of one second shows that it
        // no longer hides the menu.
        menu.Open(over: true);
        Stage.Run(1);

        Assert.True(menu.isActive);
    }

    [Fact]
    public void A_menu_that_is_closed_in_the_frame_in_which_it_appears_can_be_opened_again()
    {
        var menu = Menu(closingSeconds: 0.2f);
        menu.anims = menu.Get<Animator>();
        menu.Open(over: true);
        // Closed without a frame in between, so the animator has not yet played the menu's shown
        // state; the close must still finish.
        menu.Close();
        Stage.Run(0.5);
        Assert.False(menu.isActive);

        menu.Open(over: true);
        Assert.True(menu.isActive);
    }

    /// <summary>
    /// The panel starts inactive, so a menu counts as active only once opened. Without closing
    /// seconds it gets no animator and has no clip to wait for; otherwise the "Close" trigger leads
    /// to a clip of that length.
    /// </summary>
    private static UIMenu Menu(float closingSeconds = 0)
    {
        var panel = new SceneObject("Menu", active: false);
        if (closingSeconds > 0)
        {
            var machine = new StateMachine().State("Shown").State("Gone", new TransformClip(closingSeconds));
            panel.Add(new Animator { Machine = machine.OnTrigger("Close", "Gone") });
        }

        return panel.Add<UIMenu>();
    }

    /// <summary>
    /// Notes its priority and the frame, then ends at once, so it never holds up the queue itself.
    /// </summary>
    private ActionPair Flow(int priority) => new(() => _started.Add((priority, Time.Frame)), priority);
}
