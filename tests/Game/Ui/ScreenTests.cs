/*
 * Checks how screens are opened, closed, removed, refreshed and looked up through the manager, the
 * frame and the layer, and what listeners and input see of it. Each test has a ScreenBench of its
 * own, moves time on with the stage, and compares the bench's events, stack and interactability
 * with what it expects. Moving screens take 0.25 s to open and 0.15 s to close, and the lengths of
 * the runs follow from that; with moving: false a call has its full effect at once. An expected
 * error is announced to the stage before the call that logs it.
 */
using UI.Management;
using static Corvane.UIFramework.OnScreenEvent;

namespace Grimhold.Tests;

public sealed class ScreenTests
{
    /// <summary>
    /// Has no implementing class and no entry in the bench's layer, so a lookup by it finds
    /// nothing.
    /// </summary>
    private interface IUnbuilt : IScreen;

    [Fact]
    public void A_popup_closed_twice_while_it_opens_in_a_pause_reports_each_step_once()
    {
        using var bench = new ScreenBench();
        var (opened, closed) = (0, 0);
        // Stops game time, so the popup can arrive and leave only if its transition runs on real
        // time.
        Time.Scale = 0;
        var screen =
            bench.Ui.Open<IFirst>(new NoteProperties { OnOpened = () => opened++, OnClosed = () => closed++ })!;
        bench.Stage.Run(0.1);

        // The two calls take different routes, manager and layer, to the same screen; the second
        // must add neither an event nor a callback.
        bench.Ui.Close<IFirst>();
        bench.Layer.CloseScreen<First>();
        Assert.Equal(ScreenState.Closing, screen.GetState());
        Assert.False(bench.Frame.IsInteractable());
        // Covers the 0.15 s left of the opening and 0.15 s of closing, 0.3 s together.
        bench.Stage.Run(0.4);

        // Closing comes before Opened because it is raised by the call to close, while the opening
        // is still under way.
        Assert.Equal([Created, Opening, Closing, Opened, Closed], bench.Events);
        Assert.Equal((1, 1), (opened, closed));
        Assert.Equal("", bench.Stack);
        Assert.True(bench.Frame.IsInteractable());
    }

    /// <summary>
    /// The second popup arrives at 0.25 s and the first, opened at 0.15 s, at 0.4 s. At 0.3 s one
    /// has arrived but input stays blocked for the other; at 0.45 s both are there. An arrival may
    /// therefore lift its own block but not that of another screen.
    /// </summary>
    [Fact]
    public void Input_returns_when_the_last_of_two_popups_has_arrived_each_over_its_blocker()
    {
        using var bench = new ScreenBench();
        bench.Ui.Open<ISecond>();
        bench.Stage.Run(0.15);
        bench.Ui.Open<IFirst>();
        bench.Stage.Run(0.15);
        Assert.False(bench.Frame.IsInteractable());

        bench.Stage.Run(0.15);
        Assert.True(bench.Frame.IsInteractable());
        Assert.Equal("- Second - First", bench.Stack);
    }

    /// <summary>
    /// Removal of an open screen is refused with an error and leaves it registered and visible in
    /// both frame and layer. After the close the same call destroys the instance, and a later
    /// opening returns null without leaving input blocked.
    /// </summary>
    [Fact]
    public void A_screen_can_be_taken_out_of_the_frame_only_while_it_is_closed()
    {
        using var bench = new ScreenBench(moving: false);
        var screen = bench.Layer.OpenScreen<First>()!;
        bench.Stage.ExpectError("[UIFrame] Screen should be in closed state.");
        bench.Frame.RemoveScreenInfo(typeof(First));
        Assert.All([bench.Frame.GetScreen<First>(), bench.Layer.GetScreen<First>()], it => Assert.Same(screen, it));
        Assert.True(bench.Frame.IsVisible<First>() && bench.Frame.GetLayerByScreenType<First>()!.IsAnyScreenVisible());

        bench.Frame.Close<First>();
        Assert.False(bench.Layer.IsAnyScreenVisible());
        bench.Frame.RemoveScreenInfo(typeof(First));

        Assert.False(screen.IsAlive());
        Assert.Null(bench.Frame.Open<First>());
        Assert.True(bench.Frame.IsInteractable());
    }

    [Fact]
    public void Properties_of_the_wrong_class_leave_neither_block_nor_blocker()
    {
        using var bench = new ScreenBench();
        bench.Stage.ExpectError("[UIFrame] Properties passed have wrong type!");

        bench.Ui.Open<IFirst>(new ScreenPropertiesBase());

        // The screen is made before its properties are checked, hence Created; the refusal comes
        // before Opening, the input block and the blocker.
        Assert.Equal([Created], bench.Events);
        Assert.Equal("", bench.Stack);
        Assert.True(bench.Frame.IsInteractable());
    }

    /// <summary>
    /// The close arrives while the opening is still on the stack. Opened is then left out, unlike
    /// after a close from outside during the animation, and the blocker must go back to the second
    /// popup. Both cases are run because without a transition there is no later frame in which to
    /// put things right.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_popup_that_closes_inside_its_opening_leaves_the_other_popups_blocker(bool moving)
    {
        using var bench = new ScreenBench(moving);
        bench.Ui.Open<ISecond>();

        bench.Ui.Open<IFirst>(new NoteProperties { WhileOpening = screen => screen.UI_Close() });
        bench.Stage.Run(1);

        Assert.Equal([Created, Opening, Closing, Closed], bench.Events);
        Assert.Equal("- Second", bench.Stack);
        Assert.True(bench.Frame.IsInteractable());
    }

    /// <summary>
    /// The exception is logged instead of reaching the caller; if it broke off the opening, the
    /// input block would remain.
    /// </summary>
    [Fact]
    public void A_screen_whose_hook_throws_still_opens_and_frees_the_input()
    {
        using var bench = new ScreenBench(moving: false);
        bench.Stage.ExpectError("no such price");

        var screen =
            bench.Ui.Open<IFirst>(new NoteProperties { WhileOpening = _ => throw new IOException("no such price") });

        Assert.Equal(ScreenState.Opened, screen!.GetState());
        Assert.True(bench.Frame.IsInteractable());
    }

    /// <summary>
    /// The first round adds "in" and "out". The second opening passes no properties and adds
    /// nothing, yet its close calls the kept OnClosed, which gives the second "out". The single
    /// Created shows that the instance was reused.
    /// </summary>
    [Fact]
    public void An_opening_without_properties_keeps_the_old_ones_but_repeats_only_their_closing_call()
    {
        using var bench = new ScreenBench(moving: false);
        var calls = new List<string>();
        bench.Ui.Open<IFirst>(
            new NoteProperties { OnOpened = () => calls.Add("in"), OnClosed = () => calls.Add("out") });
        bench.Ui.Close<IFirst>();

        bench.Ui.Open<IFirst>();
        bench.Ui.Close<IFirst>();

        Assert.Equal(["in", "out", "out"], calls);
        Assert.Single(bench.Events, Created);
    }

    /// <summary>
    /// IsOpen and PopUpQueueCount part ways during a closing: the screen still counts as open until
    /// its animation ends, but leaves the count as soon as the close is asked for. Code that waits
    /// for the screen to be gone has to ask IsOpen.
    /// </summary>
    [Fact]
    public void A_closing_screen_is_open_but_not_counted_and_refuses_to_open()
    {
        using var bench = new ScreenBench();
        bench.Ui.Open<IFirst>();
        Assert.Equal(1, bench.Ui.PopUpQueueCount);
        bench.Ui.Close<IFirst>();
        bench.Stage.ExpectError("is already open");

        bench.Ui.Open<IFirst>(new NoteProperties { OnOpened = () => Assert.Fail("It was refused.") });
        Assert.True(bench.Ui.IsOpen<IFirst>());
        Assert.Equal(0, bench.Ui.PopUpQueueCount);

        bench.Stage.Run(1);
        Assert.False(bench.Ui.IsOpen<IFirst>());
    }

    [Fact]
    public void A_screen_that_is_opened_again_from_its_closing_call_stays_on_top_and_alive()
    {
        using var bench = new ScreenBench();
        bench.Layer.GetScreenInfo(typeof(First))!.DestroyOnClose = true;
        // The inner opening brings fresh properties, since without them the old OnClosed would be
        // kept and a later close would open the screen yet again.
        bench.Ui.Open<IFirst>(new NoteProperties { OnClosed = () => bench.Ui.Open<IFirst>(new NoteProperties()) });

        bench.Ui.Close<IFirst>();
        bench.Stage.Run(1);

        // DestroyOnClose applies to the closing that has just ended, so it must not take away the
        // screen that its callback has reopened.
        Assert.Equal("- First", bench.Stack);
        Assert.True(bench.Frame.IsInteractable());
    }

    /// <summary>
    /// The outer close runs OnClosed, in which one opening closes itself at once and another
    /// follows. When the callback returns, the outer closing still has its own end to carry out,
    /// and that must not touch the screen opened meanwhile.
    /// </summary>
    [Fact]
    public void The_end_of_a_closing_does_not_destroy_the_instance_that_has_taken_its_place()
    {
        using var bench = new ScreenBench(moving: false);
        bench.Layer.GetScreenInfo(typeof(First))!.DestroyOnClose = true;
        bench.Ui.Open<IFirst>(new NoteProperties
        {
            OnClosed = () =>
            {
                bench.Ui.Open<IFirst>(new NoteProperties { WhileOpening = screen => screen.UI_Close() });
                bench.Ui.Open<IFirst>();
            },
        });

        bench.Ui.Close<IFirst>();
        bench.Stage.Run(1);

        Assert.Equal("- First", bench.Stack);
    }

    [Fact]
    public void A_screen_that_is_destroyed_on_closing_is_made_anew_and_its_listeners_hear_both()
    {
        using var bench = new ScreenBench(moving: false);
        bench.Layer.GetScreenInfo(typeof(First))!.DestroyOnClose = true;
        var first = bench.Ui.Open<IFirst>();
        bench.Ui.Close<IFirst>();
        // The destroyed instance is looked for after a step, not straight after the close.
        bench.Stage.Step();
        Assert.False(bench.Ui.TryGetScreen<IFirst>(out _));

        Assert.NotSame(first, bench.Ui.Open<IFirst>());
        // The listeners belong to the manager and not to the instance, so they hear the second
        // Created without being added again.
        Assert.Equal([Created, Opening, Opened, Closing, Closed, Destoryed, Created, Opening, Opened], bench.Events);
    }

    /// <summary>
    /// The screens are opened in the order 3, 1, 2 but stand by OrderInLayer. They still report
    /// ScreenType.Popup, so it is the type of the layer that keeps the blockers away.
    /// </summary>
    [Fact]
    public void Panels_take_their_place_by_rank_and_dim_nothing()
    {
        using var bench = new ScreenBench(layerType: LayerType.Panel);

        bench.Ui.Open<IThird>();
        bench.Ui.Open<IFirst>();
        bench.Ui.Open<ISecond>();

        Assert.Equal("First Second Third", bench.Stack);
    }

    /// <summary>
    /// The load begins during the 0.15 s of closing, and afterwards the screen must be fully closed
    /// with input free. The bench's manager was given the first scene's container, so a new manager
    /// with the new container does the opening, and the surviving instance must be injected again.
    /// </summary>
    [Fact]
    public void A_scene_load_finishes_a_closing_and_the_next_opener_injects_the_screen()
    {
        using var bench = new ScreenBench();
        var screen = (First)bench.Ui.Open<IFirst>()!;
        bench.Stage.Run(0.5);
        bench.Ui.Close<IFirst>();

        Scenes.Register("Next", _ => { });
        bench.Stage.Await(Scenes.Load("Next"));
        Assert.Equal((ScreenState.Closed, ""), (screen.GetState(), bench.Stack));
        Assert.True(bench.Frame.IsInteractable());

        new UIManager(Scenes.Active.Container, bench.Frame).Open<IFirst>();
        Assert.Same(Scenes.Active.Container, screen.InjectedBy);
    }

    [Fact]
    public void A_screen_that_stays_open_is_given_the_services_of_the_next_scene()
    {
        using var bench = new ScreenBench(moving: false);
        var screen = (First)bench.Ui.Open<IFirst>()!;
        Scenes.Register("Next", _ => { });
        bench.Stage.Await(Scenes.Load("Next"));

        // Nothing is opened here: finishing the manager's initialization is enough to inject the
        // screens that are already open.
        new UIManager(Scenes.Active.Container, bench.Frame).OnInitFinishedFor(null!);

        Assert.Same(Scenes.Active.Container, screen.InjectedBy);
    }

    [Fact]
    public void A_screen_that_does_not_exist_is_named_in_the_log_and_closed_at_once()
    {
        using var bench = new ScreenBench();
        var closed = 0;

        var flow =
            bench.Ui.OpenAndWaitTillClosed<IUnbuilt>(CancellationToken.None, new() { OnClosed = () => closed++ });

        // Checked without a step of the stage, so the wait must be over when the call returns; a
        // caller would otherwise wait for a closing that cannot come.
        Assert.True(flow.IsCompletedSuccessfully);
        Assert.Equal(1, closed);
        Assert.Contains(bench.Stage.Lines, line => line.Text.Contains(nameof(IUnbuilt)));
    }

    [Fact]
    public void A_wait_for_a_screen_ends_with_its_closing_or_with_a_cancellation_that_leaves_it_open()
    {
        using var bench = new ScreenBench();
        using var impatience = new CancellationTokenSource();
        var patient = bench.Ui.OpenAndWaitTillClosed<IFirst>(CancellationToken.None);
        var impatient = bench.Ui.OpenAndWaitTillClosed<IFirst>(impatience.Token);

        impatience.Cancel();
        bench.Stage.Step();
        // A cancelled wait ends as a normal completion, so awaiting it throws nothing. The other
        // wait goes on because the screen itself stays open.
        Assert.True(impatient.IsCompletedSuccessfully);
        bench.Stage.Run(1);
        Assert.False(patient.IsCompleted);

        bench.Ui.Close<IFirst>();
        // The wait ends with the closing animation of 0.15 s, with a few frames allowed on top.
        Assert.InRange(bench.Stage.RunUntil(() => patient.IsCompleted), 0.15, 0.2);
    }

    [Fact]
    public void A_refreshed_screen_is_open_again_and_its_listeners_are_not_doubled()
    {
        using var bench = new ScreenBench();
        bench.Ui.Open<IFirst>();
        bench.Stage.Run(0.5);
        bench.Events.Clear();

        bench.Ui.RefreshScreenPrefab<IFirst>();

        // Opened is missing because the 0.25 s opening has only just begun. A listener that was
        // registered twice would show up as a repeated entry.
        Assert.Equal([Closing, Closed, Opening], bench.Events);
    }

    [Fact]
    public void Clearing_the_listeners_of_one_screen_spares_those_of_another()
    {
        using var bench = new ScreenBench(moving: false);
        var heard = new List<string>();
        bench.Frame.AddEventForScreen<First>(Opened, () => heard.Add("first"));
        bench.Frame.AddEventForScreen<Second>(Opened, () => heard.Add("second"));

        // Removal has to find an equal delegate, so a named local function is used; a second
        // lambda with the same body need not be equal to the first.
        bench.Frame.AddEventForScreen<Second>(Opened, Ignored);
        bench.Frame.RemoveEventForScreen<Second>(Opened, Ignored);

        bench.Frame.ClearEventsForScreen(typeof(First));
        bench.Ui.Open<IFirst>();
        bench.Ui.Open<ISecond>();

        Assert.Equal(["second"], heard);

        void Ignored() => heard.Add("ignored");
    }

    [Fact]
    public void A_popup_that_is_closing_no_longer_counts_among_the_open_ones()
    {
        using var bench = new ScreenBench();
        bench.Ui.Open<IFirst>();
        bench.Ui.Open<ISecond>();
        // Both popups have arrived by now, so the one missing below is missing because of its
        // close and not because of an unfinished opening.
        bench.Stage.Run(0.4);

        bench.Ui.Close<ISecond>();

        var open = Assert.Single(bench.Ui.GetOpenScreensOfType(ScreenType.Popup));
        Assert.IsType<First>(open);
        Assert.Empty(bench.Ui.GetOpenScreensOfType(ScreenType.Panel));
    }

    [Fact]
    public void A_new_layer_lies_directly_below_the_one_that_it_names()
    {
        using var bench = new ScreenBench();

        bench.Frame.AddLayer("Top", LayerType.Panel);
        bench.Frame.AddLayer("Middle", LayerType.Panel, beforeThisLayerName: "Top");

        var layers = bench.Frame.MainCanvas.FindAllBelow<UILayer>();
        // Without a name, "Top" goes to the end; "Middle" is then inserted just before it, which
        // leaves "Layer" first.
        Assert.Equal(["Layer", "Middle", "Top"], layers.Select(layer => layer.Object.Name));
    }

    [Fact]
    public void A_screen_is_found_by_its_interface_and_remembers_by_which()
    {
        using var bench = new ScreenBench(moving: false);
        var types = new ScreenTypeHandler(bench.Frame);
        // The handler learns which interface stands for a class when a prefab is looked up by that
        // interface. Before that it throws; afterwards it answers for another instance of the
        // class too.
        Assert.Throws<ArgumentException>(() => types.GetDefiningType(new First()));

        Assert.IsType<First>(types.GetScreenPrefab<IFirst>());
        Assert.Equal(typeof(IFirst), types.GetDefiningType(new First()));
        Assert.True(bench.Ui.TryOpen<IFirst>(out var screen) && screen is First);
        Assert.False(bench.Ui.TryOpen<IUnbuilt>(out _));

        // A block is kept by the object that asked for it, so the bench, which asked for none,
        // gets false.
        bench.Ui.RequestUIInteractionBlock(this);
        Assert.Equal([true, false], [
            bench.Ui.HasUIInteractionUnblockRequest(this), bench.Ui.HasUIInteractionUnblockRequest(bench),
        ]);
    }
}
