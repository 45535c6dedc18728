/*
 * Checks what runs over time around the hero: camera distance, camera flights, screen flashes,
 * areas that fill while he stands in them, and lists of delayed actions. The tests advance the
 * game through Stage and look at a transition at a chosen moment, often just before and just after
 * it should end. Stay serves the area tests by placing the hero and letting time pass.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class CameraAndAreaTests : HeroTest
{
    [Fact]
    public void A_change_of_view_begins_where_the_camera_is()
    {
        var camera = FollowCamera.instance;
        camera.SetFollowCameraSettings(new() { distance = 20, changeTime = 0 });
        Stage.Step();
        camera.SetFollowCameraSettings(new() { distance = 40, changeCurve = Curve.Linear() });
        Stage.Run(0.5);
        camera.SetFollowCameraSettings(new() { distance = 10, changeCurve = Curve.Linear() });
        Stage.Run(0.5);

        // Over one second, the first change has reached 30 when it is broken off, and half the way
        // from 30 to 10 is 20. Starting from the unreached 40 would give 25, from the old 20 only
        // 15.
        Assert.Equal(20, camera.targetDist, 0.01f);
        camera.SetLastFollowCameraSettings();
        Stage.Run(1.5);
        Assert.Equal(20, camera.targetDist, 0.01f);
    }

    [Fact]
    public void A_camera_flight_holds_and_protects_the_hero_until_the_view_is_back()
    {
        var sight = SceneObject.Template("Sight");
        sight.AddTrackCamera(seconds: 1, new PathAnchor(new(0, 9, -9)), new PathAnchor(new(9, 9, 0)));
        var track = sight.Copy().FindBelow<TrackCamera>()!;
        track.ActivateCamera();
        track.ActivateTrack();
        // The key stays down for the whole test, so walking at the end shows that control came
        // back without new input.
        Input.Inject(InputEvent.KeyDown(Key.W));
        Stage.Run(1.2);
        Assert.InRange(Vector3.Distance(new(9, 9, 0), Camera.Main!.Transform.Position), 0, 0.01f);

        track.Deactivate();
        Stage.Run(2.2);
        Strike(10);
        Assert.True(Life.isFullHP && !Player.isWalking);

        // Protection and hold both end between 2.2 and 2.35 seconds after Deactivate.
        Stage.Run(0.15);
        Strike(10);
        Assert.True(!Life.isFullHP && Player.isWalking);
    }

    [Fact]
    public void A_second_flash_begins_at_full_strength_and_fades_in_a_pause()
    {
        var (signals, overlay) = (TestGame.Service<SignalBus>(), Scenes.Find<CameraFlasher>()!.overlay);
        Time.Pause(this);
        signals.Fire(new RequestScreenFlashSignal(0.5f));
        Stage.Run(0.4);
        signals.Fire(new RequestScreenFlashSignal(0.5f));
        Stage.Run(0.15);
        // The first flash is now 0.55 seconds old, an age at which the last assertion finds a
        // flash at zero. What is seen here must come from the second.
        Assert.InRange(overlay.Alpha, 0.4f, 0.6f);

        Stage.Run(0.4);
        Assert.Equal(0, overlay.Alpha);
    }

    [Fact]
    public void An_area_fills_only_while_he_stays_and_then_ignores_him()
    {
        var (inside, story) = (Field + new Vector3(5, 0, 0), "");
        var area = SceneObject.Template("Room").AddActionArea(inside, side: 2, fillSeconds: 1).Copy();
        area.onEnter.Add(() => story += "in ");
        area.onExit.Add(() => story += "out ");
        area.onFillComplete.Add(() => story += "full");

        // He is inside for 1.6 seconds in all, more than the fill time of 1, but the two stays do
        // not add up.
        foreach (var (place, seconds) in new[] { (inside, 0.8), (Field, 0.1), (inside, 0.8) }) Stay(place, seconds);
        Assert.Equal("in out in ", story);

        // He is already inside, so no second "in" is written. After "full", leaving and returning
        // add nothing.
        foreach (var place in new[] { inside, Field, inside }) Stay(place, 1.5);
        Assert.Equal("in out in full", story);
    }

    [Fact]
    public void Of_two_areas_that_fill_in_the_same_frame_one_waits_for_the_screen_of_the_other()
    {
        var (inside, opened) = (Field + new Vector3(5, 0, 0), 0);
        for (var i = 0; i < 2; i++)
        {
            var area = SceneObject.Template("Room").AddActionArea(inside, side: 2, fillSeconds: 1).Copy();
            area.onFillComplete.Add(() =>
            {
                opened++;
                // The first area to fill pauses the game, which holds back the second. The pause
                // belongs to this test object and is lifted with the same one.
                TimeManager.Pause(this);
            });
        }

        Stay(inside, 2);
        Assert.Equal(1, opened);

        TimeManager.Unpause(this);
        // Far shorter than the fill time, so the second area must have kept its progress through
        // the pause.
        Stage.Run(0.1);
        Assert.Equal(2, opened);
    }

    [Fact]
    public void A_list_of_actions_at_double_speed_halves_its_delays()
    {
        var template = SceneObject.Template("List").Add(new ActionListInvoker
        {
            actionToInvokes = [new() { delay = 1 }, new(), new() { delay = 3 }],
            useTimeScale = true,
        });
        // Wired on the template, yet the copy must rename itself and not the template.
        template.actionToInvokes[^1].action.Wire(template.Object, own => own.Name = "Done");
        var (list, start, times) = (template.Copy(), Time.Now, new List<double>());
        foreach (var step in list.actionToInvokes) step.action.Add(() => times.Add(Math.Round(Time.Now - start, 1)));

        list.BeginActions(2);
        Stage.Run(3);

        // Each delay counts from the step before: 1, 0 and 3 seconds become 0.5, 0 and 1.5, which
        // gives 0.5, 0.5 and 2. Without a factor the list takes the full 4 seconds.
        Assert.Equal([0.5, 0.5, 2], times);
        Assert.Equal("Done", list.Object.Name);

        var isOver = false;
        list.BeginActions(() => isOver = true);
        Assert.Equal(4, Stage.RunUntil(() => isOver), 0.05);
    }

    private void Stay(Vector3 place, double seconds)
    {
        Hero.Position = place;
        Stage.Run(seconds);
    }
}
