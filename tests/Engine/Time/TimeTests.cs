using R3;

namespace Grimhold.Tests;

public sealed class TimeTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_pause_lasts_while_a_living_owner_holds_it_and_the_eased_scale_holds_afterwards()
    {
        var (a, b) = (new SceneObject("a"), new object());
        Time.Pause(a);
        Time.Pause(b);
        Time.Pause(b);
        Time.Scale = 0.25f;

        a.Destroy();
        Time.Release(b);
        _stage.Step();
        Assert.Equal((0, Time.FrameLength), (Time.Delta, Time.RealDelta));

        Time.Release(b);
        _stage.Step();
        Assert.Equal(Time.FrameLength * 0.25f, Time.Delta);
    }

    [Fact]
    public void A_timer_rings_on_its_frame_unless_cancelled_or_orphaned()
    {
        var rung = new List<string>();
        var owner = new SceneObject("owner").Add(new Diarist([]));
        var orphan = new SceneObject("orphan").Add(new Diarist([]));
        owner.After(0.2f, () => rung.Add("hidden"));
        owner.After(0.1f, () => rung.Add("cancelled")).Cancel();
        orphan.After(0.1f, () => rung.Add("orphan"));
        owner.Object.SetActive(false);
        orphan.Object.Destroy();

        _stage.Step(11);
        Assert.Empty(rung);
        _stage.Step();
        Assert.Equal(["hidden"], rung);
    }

    [Fact]
    public void Intervals_run_on_the_clock_that_they_are_given_and_end_with_their_owner()
    {
        var (game, real) = (0, 0);
        var owner = new SceneObject("owner").Add(new Diarist([]));
        Observable.Interval(TimeSpan.FromSeconds(0.25)).Subscribe(_ => game++).EndWith(owner);
        Observable.Interval(TimeSpan.FromSeconds(0.25), Time.Real).Subscribe(_ => real++).EndWith(owner);
        Time.Scale = 0.5f;

        _stage.Run(2);
        owner.Object.Destroy();
        _stage.Run(2);

        Assert.Equal((4, 8), (game, real));
    }
}
